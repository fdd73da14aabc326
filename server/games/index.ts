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

/** The games that the server can play. The lobby shows only these. */
export const games: GameKind[] = [
  mahjong205,
  mahjong212,
  landlord102,
  landlord110,
  bombs108,
  bombs115,
  bombs121,
  trump119,
  fish311,
  hammer315,
  capsules314,
];
