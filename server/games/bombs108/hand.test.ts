/*
 * Plays whole hands through Hand108 with fixed cards and compares the points at the end. Each case
 * first answers the question about playing alone, then lays its plays in turn.
 */
import { expect, test } from 'vitest';
import { fill } from '../../../src/base/record';
import { cards } from '../../../src/cards/testing/notation';
import * as ids from '../../../src/Game108/common/GameMessage108';
import { handTable, layCards } from '../../testing/bombHand';
import { bytesOf, Packet } from '../../wire/packet';
import { Hand108 } from './Hand108';

const { KIND_WRAP_CARDS_NO, KIND_WRAP_CARDS_YES } = ids.KIND_WRAP;

/** Chair 0 is the banker and chair 2, who holds the called jack, the partner. An empty play is a pass. */
test.each([
  ['both partners are out first', {}, ['9d', '4d 5d', 'Jd', '6d 7d'], '9d,,Jd', [2, -2, 2, -2]],
  ['one opponent gets between them', {}, ['4d', '5d', 'Jd', '6d 7d'], '4d,5d,Jd', [1, -1, 1, -1]],
  ['the opponents are out first', {}, ['4d 5d', '6d', 'Jd Qd', 'Kd'], '4d,6d,,Kd', [-2, 2, -2, 2]],
  ['one of them plays alone and wins', { loner: 1 }, ['4d', '5d', 'Jd', '6d'], '5d', [-3, 9, -3, -3]],
  ['one of them plays alone and loses', { loner: 1 }, ['4d', '5d 6d', 'Jd', '6d'], '5d,Jd', [3, -9, 3, 3]],
  [
    'only bombs count',
    { rules: { jl: 1 } },
    ['9x7', '4d 5d', 'Jd', '6d 7d'],
    '9x7,,,,4d,Jd',
    [6, -2, -2, -2],
  ],
  [
    'the partner leads on for a player who is out',
    {},
    ['3d Qd', '4d 5d', 'Jd Kd', '6d'],
    '3d,,Jd,,Qd,,,,Kd',
    [2, -2, 2, -2],
  ],
])('%s', (_, { loner, rules }: { loner?: number; rules?: Record<string, number> }, hands, plays, points) => {
  // The defaults switch both optional rules off; a case can override them, as the one with only
  // bombs does.
  const { table, ends } = handTable(4, { bwa: 0, jl: 0, ...rules });
  const [called] = cards('Jd');
  const hand = new Hand108(table, { hands: hands.map(cards), rest: [], called, partner: 2 }, 0, () => {});
  hand.start();
  // The limit of four answers keeps the test from looping forever if the asking does not end.
  for (let asked = 0; asked < 4 && hand.isWrapping; asked++) {
    const _int_wrap_kind = hand.turn.chair === loner ? KIND_WRAP_CARDS_YES : KIND_WRAP_CARDS_NO;
    const answer = bytesOf(fill(ids.struct_wrap_cards, { _int_wrap_kind }));
    hand.receive(hand.turn.chair, new Packet(0, ids.SUB_S_WRAP_CARDS, answer));
  }
  layCards(hand, ids, plays);
  // One list means that the hand ended exactly once. For '4d,5d,Jd' the chairs run out in the
  // order 0, 1, 2, so the banker's side is first and third, which pays 1 each.
  expect(ends).toEqual([points]);
});
