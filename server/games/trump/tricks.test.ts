import { expect, test } from 'vitest';
import { fill } from '../../../src/base/record';
import { cards } from '../../../src/cards/testing/notation';
import { USER_IDE_WRAPER } from '../../../src/Game119/common/GameDef119';
import { GameLogic119 } from '../../../src/Game119/common/GameLogic119';
import {
  SUB_S_OUT_CARDS,
  struct_base_cards,
  struct_out_cards,
  struct_user_identity,
} from '../../../src/Game119/common/GameMessage119';
import { bytesOf, Packet } from '../../wire/packet';
import type { GameTable } from '../TableGame';
import { Cards } from './Cards';
import { Ending } from './Ending';
import type { Hand } from './Hand';
import { Roles } from './Roles';
import { Tricks } from './Tricks';

/** A hand with hearts as trump. Chairs 0 and 2 play together, and turns go towards the lower chairs. */
function open(hands: readonly string[], bottom = '') {
  const [turns, booked]: [number[], number[][]] = [[], []];
  const logic = new GameLogic119();
  logic.set_key_card(cards('10h')[0]);
  const table = {
    chairs: 4,
    tell() {},
    tellEach() {},
    tellReplay() {},
    tellPurse() {},
    // Delayed steps run at once, so a whole trick is over by the time receive returns and the
    // tests need no clock.
    after: (_: number, act: () => void) => act(),
    closeHand() {},
    book: (points: number[]) => booked.push(points) && points,
  };
  const waits = {
    ask: (chair: number) => turns.push(chair),
    answered() {},
    setTrustee() {},
    isOpenTo: () => true,
    clocks: [],
  };
  const hand = {
    table: table as unknown as GameTable,
    logic,
    cards: Object.assign(new Cards(() => 0), { hands: hands.map(cards), bottom: cards(bottom) }),
    roles: new Roles(0, 2),
    waits,
    // Adding 3 modulo 4 is one step down: after chair 0 come 3, 2 and 1.
    next: (chair: number) => (chair + 3) % 4,
    tellOffers() {},
    tellHands() {},
    tellOnlookers() {},
    tellTo() {},
  };
  return { hand: hand as unknown as Hand, turns, booked };
}

/** The plays come in the order of the turns; those that are refused are followed by another of that chair. */
test.each([
  [
    'the best card takes the trick and leads the next, and only opponents catch points',
    ['5s 3d', 'Ks 4d', '9s 5d', 'As 10d'],
    ['5s', 'As', '9s', 'Ks', '10d', '5d', '4d', '3d'],
    { turns: [0, 3, 2, 1, 3, 2, 1, 0], end: [3, 30], booked: [] },
  ],
  [
    'points stay with the banker’s side when the partner takes them',
    ['5s', '3s', '2h', 'As'],
    ['5s', 'As', '2h', '3s'],
    { turns: [0, 3, 2, 1], end: [2, 0], booked: [] },
  ],
  [
    'the suit has to be followed, with cards that the player has',
    ['5s', '3s 4d', '2s', 'As 9d'],
    ['5s', '9d', 'Ks', 'As', '2s', '4d', '3s'],
    { turns: [0, 3, 2, 1, 3], end: undefined, booked: [] },
  ],
  [
    'a throw that another player can beat costs gold, and only the beaten part is played',
    ['As Ks 3d', '4d 6d 7d', '5d 8d 9d', 'As 2s 2d'],
    ['As Ks', 'As', '5d', '4d'],
    { turns: [0, 3, 2, 1, 3], end: undefined, booked: [[-3, 1, 1, 1]] },
  ],
])('%s', (_, hands, plays, expected) => {
  const { hand, turns, booked } = open(hands);
  let end: number[] | undefined;
  // Called with the winner of the last trick and the points caught. It stays undefined while
  // players still hold cards, as in the last two cases.
  const tricks = new Tricks(hand, 0, (...outcome) => {
    end = outcome;
  });
  tricks.start();
  for (const text of plays) {
    const _byte_out_cards = cards(text);
    const record = fill(struct_out_cards, { _byte_out_cards, _int_out_cards_count: _byte_out_cards.length });
    // The chair asked last is the sender. A refused play adds no entry to turns, so the next text
    // comes from the same chair: in the third case chair 3 tries 9d and Ks before As is taken.
    tricks.receive(turns.at(-1)!, new Packet(0, SUB_S_OUT_CARDS, bytesOf(record)));
  }
  expect({ turns, end, booked }).toEqual(expected);
});

// The bottom holds 15 points. If chair 2 wins last, the caught points stay at 60, band 3, worth 2.
// If chair 1 does, they become 60 + 2 × 15 = 90, band 5, worth 1 to the opponents. Counted once,
// the bottom would give 75 and the banker would still win.
test.each([
  ['the banker’s side keeps the bottom', 2, [2, -2, 2, -2]],
  ['opponents who take the last trick catch the bottom twice', 1, [-1, 1, -1, 1]],
])('%s', (_, lastWinner, points) => {
  const { hand, booked } = open(['', '', '', ''], '5d 10c 3d');
  new Ending(hand, { lastWinner, caught: 60, times: 1 }, () => {}).start();
  expect(booked).toEqual([points]);
});

// The banker is chair 1. In the last case the bottom is left empty: it is enough that no hand
// holds a second 10h, and the tens of other suits don't count.
test.each([
  ['who holds the other ten', ['10h', '10h', '', ''], 0],
  ['who sits opposite, if the banker has both', ['', '10h 10h', '', ''], 3],
  ['nobody, if it lies at the bottom', ['10d', '10h', '10s', ''], undefined],
])('the banker’s partner is %s', (_, hands, partner) => {
  expect(Roles.of(1, 2, open(hands).hand.cards).partner).toBe(partner);
});

// The 2 is the sum over both kinds of record for chair 0, the banker; chair 1 must get neither.
// Roles without a second chair stands for a banker who plays alone.
test('the banker alone sees the buried cards, and knows of playing alone in secret', () => {
  const { hand } = open(['5s', '6s', '7s', '8s'], '5d');
  const tricks = new Tricks(hand, 0, () => {});
  const told = [0, 1].map((chair) => {
    const viewer = { chair, isOnlooker: false, seesCards: true };
    const facts = [...tricks.facts(viewer), ...new Roles(0).facts(viewer)];
    return facts.filter(
      ([, record]) =>
        record instanceof struct_base_cards ||
        (record instanceof struct_user_identity && record._int_identity === USER_IDE_WRAPER),
    ).length;
  });
  expect(told).toEqual([2, 0]);
});
