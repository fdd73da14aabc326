/*
 * Sends a server moves that no player could make in the middle of a hand, and checks that the hand
 * stays as it was. Players without a screen bring the table to different points of the hand first.
 */
import { test } from 'vitest';
import { bombs108 } from '../../../server/games/bombs108';
import type { Game108 } from '../../../server/games/bombs108/Game108';
import { fill } from '../../../src/base/record';
import * as ids from '../../../src/Game108/common/GameMessage108';
import { BombPlayer } from '../bombs/BombPlayer';
import { expectNoEffect } from '../support/nonsense';
import { PlayTable } from '../support/PlayTable';
import { fourPlayers } from './fourPlayers';

/**
 * The count is given apart from the cards, so that the two can disagree: out(-1, 5) and out(2e9,
 * 5) both carry a single card.
 */
const out = (_int_out_cards_count: number, ..._byte_out_cards: number[]) =>
  [ids.SUB_S_OUT_CARDS, fill(ids.struct_out_cards, { _int_out_cards_count, _byte_out_cards })] as const;
const records = [
  // Among them a card three times, where only two exist, and a byte that is no card.
  ...[out(0), out(-1, 5), out(2e9, 5), out(3, 5, 5, 5), out(2, 0, 0), out(1, 0x5f)],
  [ids.SUB_S_USER_TRUST, fill(ids.struct_user_trust, { _bool_trust: 0 })],
  [9999],
] as const;

test.each([1, 3, 20])('moves that are not offered change nothing (%i)', (seed) => {
  const table = new PlayTable(bombs108, seed, (chair, random) => new BombPlayer(fourPlayers, chair, random));
  table.sitDown(4);
  table.startHand();
  // The seed also sets how far the hand goes: 3, 9 or 60 steps.
  for (let step = 0; step < 3 * seed; step++) table.step();
  expectNoEffect(table, records, () => {
    // Reads the hand anew at each call, so it must still be there after the last step.
    const { hands, turn, play, declined } = (table.serverGame as Game108).hand!;
    return [hands, turn.chair, play.trick, [...declined]];
  });
});
