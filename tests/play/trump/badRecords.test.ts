/*
 * Sends the server moves that are not on offer or make no sense, at several points of a hand, and
 * expects the phase, the cards and the trustee flags to stay as they were. Each case plays some
 * steps with headless players first, then hands the whole list to the shared check.
 */
import { test } from 'vitest';
import { trump119 } from '../../../server/games/trump';
import type { Trump } from '../../../server/games/trump/Trump';
import { fill } from '../../../src/base/record';
import * as ids from '../../../src/Game119/common/GameMessage119';
import { expectNoEffect } from '../support/nonsense';
import { PlayTable } from '../support/PlayTable';
import { TrumpPlayer } from './TrumpPlayer';

/**
 * Takes the count apart from the cards, so that the two can disagree, as in -1 with one card.
 */
const out = (_int_out_cards_count: number, ..._byte_out_cards: number[]) =>
  [ids.SUB_S_OUT_CARDS, fill(ids.struct_out_cards, { _int_out_cards_count, _byte_out_cards })] as const;
const records = [
  [ids.SUB_C_CALL_ZHU, fill(ids.struct_c_call_zhu, { _int_check_color: 4 })],
  [ids.SUB_C_CALL_ZHU, fill(ids.struct_c_call_zhu, { _int_check_color: -7 })],
  [ids.SUB_S_BASE_CARDS, fill(ids.struct_base_cards, { _byte_base_cards_count: 8 })],
  [ids.SUB_S_BASE_CARDS, fill(ids.struct_base_cards, { _byte_base_cards: [1, 1, 1, 1, 1, 1, 1, 1] })],
  [ids.SUB_C_KOU_DI, fill(ids.struct_c_kou_di, { _int_kou_style: 2 })],
  // Among them a card three times, where only two exist, and a byte that is no card.
  ...[out(0), out(-1, 5), out(2e9, 5, 5), out(3, 5, 5, 5), out(3, 0, 0, 0), out(1, 0x3e)],
  [9999],
] as const;

// The seed is the same in every case; only the number of steps differs.
test.each([1, 12, 40, 42, 90])('moves that are not offered change nothing (%i)', (steps) => {
  const table = new PlayTable(trump119, 3, (chair, random) => new TrumpPlayer(chair, random));
  table.sitDown(4);
  table.startHand();
  for (let step = 0; step < steps; step++) table.step();
  expectNoEffect(table, records, () => {
    const { phase, cards, waits } = (table.serverGame as Trump).hand!;
    return [phase.status, cards, waits.isTrustee];
  });
});
