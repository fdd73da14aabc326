/*
 * Brings a three-player hand to some point, then has records tried on the table that do not belong
 * there, and checks that the hand's step, deal, turn and trick stay as they were.
 */
import { test } from 'vitest';
import { landlord102 } from '../../../server/games/landlord';
import type { Landlord } from '../../../server/games/landlord/Landlord';
import { fill } from '../../../src/base/record';
import * as ids from '../../../src/GameSRDDZ/common/GameMessageSRDDZ';
import { expectNoEffect } from '../support/nonsense';
import { PlayTable } from '../support/PlayTable';
import { LandlordPlayer } from './LandlordPlayer';
import { threePlayers } from './threePlayers';

/**
 * The count is given apart from the cards, so that the two can disagree: `out(255, 5)` announces
 * 255 cards and holds one.
 */
const out = (bCardCount: number, ...bCardData: number[]) =>
  [ids.SUB_C_OUT_CART, fill(ids.CMD_C_OutCard, { bCardCount, bCardData })] as const;
const records = [
  [ids.SUB_C_JIAO_FEN, fill(ids.CMD_C_JiaoFen, { bJiaoFen: 200 })],
  [ids.SUB_C_QUIT],
  // Among them a card twice, though each exists only once, and a byte that is no card.
  ...[out(0), out(255, 5), out(2, 5, 5), out(3, 0, 0, 0), out(1, 0x4e)],
  [9999],
] as const;

test.each([1, 4, 12])('moves that are not offered change nothing (%i)', (seed) => {
  const table = new PlayTable(
    landlord102,
    seed,
    (chair, random) => new LandlordPlayer(threePlayers, chair, random),
  );
  table.sitDown(3);
  table.startHand();
  // 3, 12 or 36 steps, so that the records meet hands at different depths; `play` may still be
  // undefined then.
  for (let step = 0; step < 3 * seed; step++) table.step();
  expectNoEffect(table, records, () => {
    const { step, deal, turn, play } = (table.serverGame as Landlord).hand!;
    return [step, deal, turn.chair, play?.trick];
  });
});
