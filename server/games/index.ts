/*
 * Gathers the games of the server into one list. The record is checked against `Brought`, so a
 * game that is in that type but has no entry here does not compile.
 */
import type { Brought } from '../../src/base/games';
import { bombs108 } from './bombs108';
import { bombs115 } from './bombs115';
import { bombs121 } from './bombs121';
import { capsules314 } from './capsules';
import { fish311 } from './fish';
import { hammer315 } from './hammer';
import { landlord102, landlord110 } from './landlord';
import { mahjong205 } from './mahjong205';
import { mahjong212 } from './mahjong212';
import type { GameKind } from './TableGame';
import { trump119 } from './trump';

/** What the server plays: all games that the client brings. The lobby shows only these. */
const played = {
  102: landlord102,
  108: bombs108,
  110: landlord110,
  115: bombs115,
  119: trump119,
  121: bombs121,
  205: mahjong205,
  212: mahjong212,
  311: fish311,
  314: capsules314,
  315: hammer315,
} satisfies Record<Brought, GameKind>;

/**
 * Whole-number keys come out in ascending order, so the list runs from 102 to 315 however the
 * entries are written.
 */
export const games: GameKind[] = Object.values(played);
