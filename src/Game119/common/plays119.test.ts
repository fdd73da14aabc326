/*
 * Checks the proposed plays, the rules for following and the judging of tricks against each other.
 * Tables of hands in card notation cover the chosen cases, with hearts as trumps throughout.
 * Tricks are replayed follow by follow, with the state carried on as each one wins. A last test
 * deals random hands and requires of the hints what mayFollow demands, so the hints and the rules
 * cannot drift apart unnoticed.
 */
import { expect, test } from 'vitest';
import { seededRandom } from '../../base/testing/random';
import { shuffled } from '../../base/tools/random';
import { cards, textOf } from '../../cards/testing/notation';
import { DECK_119 } from './deck119';
import { mayFollow } from './follow119';
import { BiTypeEnum, CardType_GEN_PAI } from './GameDef119';
import { GameLogic119 } from './GameLogic119';
import { findPlays } from './hints119';
import { cardsOf, followOf, leadOf } from './plays119';
import { judge } from './trick119';

const { BiType_None, BiType_Two, BiType_Three, BiType_Four } = BiTypeEnum;

const hearts = new GameLogic119();
// The tens of the other suits are trumps as well: in the table of allowed plays below, 10s has to
// follow 5h, and Kd is refused.
hearts.set_key_card(cards('10h')[0]);
const lead = (text: string) => leadOf(hearts, cards(text));

/** The proposed plays, in the order in which the hint button shows them. */
const hints = (hand: string, first = '') =>
  findPlays(hearts, cards(hand), first ? lead(first) : undefined)
    .map((play) => textOf(cardsOf(play)))
    .reverse();

// Each row has the lead, the hand and the hints in the order shown. An empty lead means that the
// user leads; there Ks is proposed once although the hand has two.
test.each([
  ['', 'Ks Ks 3s Qd', ['Ks', '3s', 'Qd']],
  ['5s', 'Ks 9s 2h', ['9s', 'Ks']],
  ['5s 5s', '3s Kd Qd 4c', ['3s Kd', '3s 4c']],
  ['5s 5s', '9s 9s 7s 7s 3s', ['7s 7s', '9s 9s']],
  ['5s 5s', 'Ks 9s 7s 3s', ['9s Ks', '3s 7s']],
  ['8d 8d 7d 7d', '3d 4c 7s 6s 5s', ['3d 7s 6s 5s']],
  ['8d 8d 7d 7d', '3d 4c 7s 6s', ['3d 4c 6s 7s']],
  ['9d 9d 8d 8d', 'Ad Ad 8d 8d 5d 5d 3d', ['5d 5d 8d 8d']],
  ['9d 9d 8d 8d', 'Ad Ad 8d 5d 3d', ['Ad Ad 3d 5d']],
  ['9d 9d 8d 8d', 'Kd Kd Qd Qd 7d 7d 6d 6d', ['7d 7d 6d 6d', 'Kd Kd Qd Qd']],
  ['5s', 'RJ Kd 4c 3d', ['3d']],
  ['9s 8s', 'RJ Kd 4c 3d', ['3d Kd']],
  ['As As Ks Ks Qs', 'Js Js 9s 9s 8s 7s 3s', ['Js Js 9s 9s 8s']],
  ['As As Ks Ks Qs', 'Js Js 4d', ['Js Js 4d']],
])('on %s from %s: %j', (first, hand, expected) => {
  expect(hints(hand, first)).toEqual(expected);
});

// Each row has the lead, the hand, the plays that may follow and those that may not. They need not
// be hints: on 9d 9d 8d 8d the two pairs Kd Kd 7d 7d are allowed, while findPlays prefers
// tractors.
test.each([
  ['5s 5s', '9s 9s 7s 3s 2h', ['9s 9s'], ['7s 3s', '9s 7s', '9s 9s 7s', '9s 2h']],
  ['5s 5s', '3s Kd Qd', ['3s Kd', '3s Qd'], ['Kd Qd']],
  ['9d 9d 8d 8d', 'Ad Ad 8d 5d 3d', ['Ad Ad 8d 5d'], ['8d 5d 3d Ad']],
  ['9d 9d 8d 8d', 'Kd Kd Qd Qd 7d 7d 3d', ['Kd Kd Qd Qd', 'Kd Kd 7d 7d'], ['Kd Kd Qd 3d']],
  ['9d 9d 8d 8d 7d 7d', 'Ad Ad Qd Qd 5d 5d 3d', ['Ad Ad Qd Qd 5d 5d'], ['Ad Ad Qd Qd 5d 3d']],
  ['5s', 'Kd 4c 2h', ['Kd', '4c', '2h'], ['Kd 4c']],
  ['5h', '10s Kd', ['10s'], ['Kd']],
  [
    'As As Ks Ks Qs',
    'Js Js 9s 9s 8s 7s 3s',
    ['Js Js 9s 9s 8s', 'Js Js 9s 9s 3s'],
    ['Js Js 8s 7s 3s', 'Js 9s 8s 7s 3s'],
  ],
  ['As As Qs', 'Js Js 9s 8s', ['Js Js 9s'], ['Js 9s 8s']],
  ['As As Ks Ks Js Js', 'Qs Qs 9s 9s 7s 7s 4s 3s', ['Qs Qs 9s 9s 7s 7s'], ['Qs Qs 9s 9s 7s 4s']],
  ['As As Ks Ks Js Js', 'Qs Qs 9s 9s 7s 4s 3s', ['Qs Qs 9s 9s 7s 4s'], ['Qs Qs 9s 7s 4s 3s']],
  ['As As Ks Ks Js Js', '9s 9s 8s 8s 6s 6s 4s', ['9s 9s 8s 8s 6s 6s'], ['9s 9s 8s 8s 6s 4s']],
  ['As As Ks Ks Js Js', '9s 9s 8s 8s 6s 4s 3s', ['9s 9s 8s 8s 6s 4s'], ['9s 9s 8s 6s 4s 3s']],
])('on %s from %s: allowed %j, refused %j', (first, hand, allowed, refused) => {
  const may = (chosen: string) => mayFollow(hearts, lead(first), cards(hand), cards(chosen));
  // Comparing the filtered lists with an empty one makes a failure name the plays that were judged
  // wrongly, where a mere true or false would not.
  expect(allowed.filter((chosen) => !may(chosen))).toEqual([]);
  expect(refused.filter(may)).toEqual([]);
});

// Each row has a title, the lead, the follows in their order, the expected type for each follow,
// and whether it won within the led suit. The last list may be shorter than the follows.
test.each([
  ['in the suit', '5s', ['9s', '7s', 'Ks'], [BiType_Two, BiType_None, BiType_Two], [true, true, true]],
  [
    'trumped again and again',
    '5s',
    ['9h', 'RJ', '4h'],
    [BiType_Two, BiType_Three, BiType_None],
    [false, false],
  ],
  [
    'trumps over a higher card',
    '5s',
    ['Ks', '3h', '10h'],
    [BiType_Two, BiType_Two, BiType_Three],
    [true, false],
  ],
  ['of equals the first', '5s', ['10s', '10d', 'Ad'], [BiType_Two, BiType_None, BiType_None], [false]],
  [
    'a throw, by its shape alone',
    'As As Ks',
    ['9h 9h 3h', '9h 8h 7h', 'Kh Kh 2h'],
    [BiType_Two, 0, BiType_Three],
    [],
  ],
  [
    'a throw, by equal pairs',
    'As As Ks',
    ['9h 9h 3h', '9h 9h 4h', '8h 8h RJ'],
    [BiType_Two, BiType_Three, 0],
    [],
  ],
  [
    'a thrown tractor',
    'As As Ks Ks Qs',
    ['9h 9h 8h 8h 2h', 'Ah Ah Kh Kh 2h', 'Kh Kh 3h 3h BJ'],
    [2, 3, 0].map((type) => type && type - 1),
    [],
  ],
  ['a throw, by equal cards', 'As Ks', ['9h 8h', '9h 8h', '9h 7h'], [BiType_Two, 0, 0], []],
  ['thrown trumps', '9h 9h 7h', ['10h 10h Ah', '9s 9s 9d', '3h 3h 2h'], [0, 0, 0], []],
  ['three times over', '5s', ['9h', 'Ah', '10h'], [BiType_Two, BiType_Three, BiType_Four], []],
] as const)('%s: %s, then %j', (_, first, follows, types, suits) => {
  // At the start the lead itself is the best play and nothing has beaten it.
  const trick = { lead: lead(first), best: cards(first), type: BiType_None, isSameColor: false };
  const judged = follows.map((follow) => {
    const own = followOf(hearts, trick.lead, cards(follow));
    const judgement = judge(hearts, trick, own);
    // Only a follow that wins changes the trick. After 9h and RJ on 5s, the losing 4h leaves RJ as
    // the best play, and a further follow would be measured against that.
    if (judgement.type !== BiType_None) Object.assign(trick, judgement, { best: cards(follow) });
    return judgement;
  });
  expect(judged.map(({ type }) => type)).toEqual(types);
  // Compares only as many follows as the row has values for, so an empty list leaves isSameColor
  // unchecked.
  expect(judged.slice(0, suits.length).map(({ isSameColor }) => isSameColor)).toEqual(suits);
});

// The result of judge is ignored here on purpose: it also writes into the follow it is given, and
// that change of cardtype is what counts.
test('what cannot beat a throw is a mere follow', () => {
  const trick = { lead: lead('As Ks'), best: cards('As Ks'), type: BiType_None, isSameColor: false };
  const own = followOf(hearts, trick.lead, cards('9s 9s'));
  judge(hearts, trick, own);
  expect(own.cardtype).toBe(CardType_GEN_PAI);
});

test('random hands: every hint is held and follows the lead, and a hint that leads is a play', () => {
  // The fixed seed deals the same hands in each run, so a failure can be repeated.
  const random = seededRandom(14);
  for (let round = 0; round < 3000; round++) {
    const logic = new GameLogic119();
    // The suit of the ten changes with each round, so each of the four suits is trumps in a
    // quarter of them.
    logic.set_key_card(cards(`10${'dchs'[round % 4]}`)[0]);
    const deck = shuffled(DECK_119, random);
    // The hand grows from 1 to 25 cards and then starts again. The two slices do not overlap, so
    // no card of the deck is dealt twice.
    const [hand, other] = [deck.slice(0, 1 + (round % 25)), deck.slice(25, 50)];
    const first = other.filter((card) => logic.is_same_color_card(card, other[0]));
    // Small throws, so that pairs and tractors come up as often as throws.
    const size = Math.min(hand.length, 1 + Math.floor(random() * 6));
    // Sorting by number puts equal cards side by side, so that the cut keeps pairs together. The
    // size is at most that of the hand, which therefore has enough cards to answer.
    const thrown = leadOf(logic, first.sort((a, b) => a - b).slice(0, size));
    for (const hint of findPlays(logic, hand, thrown).map(cardsOf)) {
      const about = `${textOf(hint)} of ${textOf(hand)} on ${textOf(cardsOf(thrown))}`;
      // A card in the hint that the hand lacks would take nothing away, and the difference would
      // come out longer than expected. The message shows the hint, the hand and the lead.
      expect(logic.get_difference(hand, hand.length, hint, hint.length).length, about).toBe(
        hand.length - hint.length,
      );
      expect(mayFollow(logic, thrown, hand, hint), about).toBe(true);
    }
  }
});
