/*
 * Checks which discards leave a hand ready and how many copies of each wait the player can't see,
 * while another seat has one tile discarded and one laid out.
 */
import { expect, test } from 'vitest';
import { fill } from '../../../src/base/record';
import type { ComboMah } from '../../../src/mahjong/tableRecords';
import { melds, tiles } from '../../../src/mahjong/testing/hands';
import { Deal205 } from '../mahjong205/Deal205';
import { readyDiscards } from './hints';
import { Seat } from './Seat';

// For `12789d`, discarding 1d leaves a wait for 2d: four copies, less one in the hand and one
// discarded by the other seat, make `22d`.
test.each([
  // No tile has a fifth copy.
  ['4444h 8c', '', { '4h': '888c' }],
  ['12789d', '', { '1d': '22d', '2d': '111d' }],
  // Of these tiles the wall has two.
  ['2d 1b', '', { '2d': '1b', '1b': '22d' }],
  ['11b', '', {}],
  ['1d 5h', '111d', { '1d': '55h' }],
  ['23d 55h 9c', '1111d', { '9c': '4444d' }],
  ['147d 25c', '', {}],
])('%s beside "%s" is ready after a discard, with these tiles left to win: %o', (hand, onTable, expected) => {
  const deal = new Deal205(3, 0, () => 0.5);
  deal.seats[0] = fill(Seat, { hand: tiles(hand), melds: melds(onTable) as ComboMah[] });
  deal.seats[1] = fill(Seat, { discards: tiles('2d'), laidOut: tiles('5h') });
  // Repeats a wait once for each unseen copy, so one list shows both tile and number.
  const found = readyDiscards(deal, 0).map(({ tile, waits }) => [
    tile,
    waits.flatMap(({ tile, unseen }) => Array(unseen).fill(tile)),
  ]);
  expect(found).toEqual(Object.entries(expected).map(([tile, waits]) => [tiles(tile)[0], tiles(waits)]));
});
