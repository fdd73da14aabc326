/*
 * Checks `m_Logic` from several sides: the type of a set of cards, which play beats which, the
 * hints for a hand, and the sorting. Fixed tables in card notation pin down the border cases, then
 * random hands run through the same methods. The hint cases mostly pass the table explicitly. One
 * group leaves it out, so it fills the shared `g_GameData` first and resets it afterwards.
 */
import { describe, expect, test } from 'vitest';
import { cards, textOf } from '../../cards/testing/notation';
import {
  checkNothingMissed,
  checkRandomHands,
  checkStrangeHands,
  type RulesUnderTest,
} from '../../cards/testing/randomHands';
import { g_GameData } from './GameClientData108';
import { CARD_TYPE, MAX_OUTCARD_COUNT, SORT_TYPE_A, SORT_TYPE_COLOR, SORT_TYPE_COUNT } from './GameDefine108';
import { m_Logic } from './GameLogic108';

/** Reads a set of cards. The word "last" marks all remaining cards of a player. */
function set(text: string): [cards: number[], count: number, last: boolean] {
  // The mark is cut out before parsing, so `cards` receives card notation alone. The tuple follows
  // the parameter order of `get_card_type` and of each half of `compare_two_cards`, which lets the
  // tests spread it.
  const list = cards(text.replace('last', ''));
  return [list, list.length, text.includes('last')];
}

describe('types', () => {
  // The "last" mark excuses missing wings but not surplus cards: three sevens alone become a play,
  // while two triples with five other cards stay wrong. Six cards in a row are too few for a
  // straight and seven are enough. A 2 does not continue a run after the ace. Three triples in a
  // row are wrong as nine cards, but a tenth card makes them a plane of two, with the third triple
  // counted among the wings.
  test.each([
    ['5h', 'CT_SINGLE'],
    ['3s 3d', 'CT_DOUBLE'],
    ['BJ RJ', 'CT_TWO_DIFF_JOKER_BOMB'],
    ['BJ BJ', 'CT_TWO_BJOKER_BOMB'],
    ['RJ RJ', 'CT_TWO_RJOKER_BOMB'],
    ['5d 10d Kd', 'CT_WUSHI_K_TONGHUA_BOMB'],
    ['5d 10c Kd', 'CT_WUSHI_K_BOMB'],
    ['BJ BJ RJ', 'CT_THREE_JOKER_BOMB'],
    ['BJ BJ RJ RJ', 'CT_FOUR_JOKER_BOMB'],
    ['7s 7h 7d', 'CT_WRONG'],
    ['7s 7h 7d last', 'CT_SAN_DAI_ER'],
    ['7s 7h 7d 9c', 'CT_WRONG'],
    ['7s 7h 7d 9c last', 'CT_SAN_DAI_ER'],
    ['7s 7h 7d 9c 10d', 'CT_SAN_DAI_ER'],
    ['7s 7h 7d 7c 9d', 'CT_SAN_DAI_ER'],
    ['7s 7h 7d 7c', 'CT_FOUR_BOMB'],
    ['7x5', 'CT_FIVE_BOMB'],
    ['7x8', 'CT_EIGHT_BOMB'],
    ['3s 3h 4d 4c 5h 5s', 'CT_LIAN_DUI'],
    ['Ks Kh Ad Ac 2h 2s', 'CT_WRONG'],
    ['3s 3h 3d 4c 4h 4s', 'CT_WRONG'],
    ['3s 3h 3d 4c 4h 4s last', 'CT_FEIJI'],
    ['3s 4h 5d 6c 7h 8s 9d', 'CT_SHUN_ZI'],
    ['3s 4h 5d 6c 7h 8s', 'CT_WRONG'],
    ['8s 9h 10d Jc Qh Ks As', 'CT_SHUN_ZI'],
    ['9s 10h Jd Qc Kh As 2d', 'CT_WRONG'],
    ['3s 3h 3d 4c 4h 4s 9d 10c 9h Jd', 'CT_FEIJI'],
    ['3s 3h 3d 4c 4h 4s 5d 5c 5h Jd', 'CT_FEIJI'],
    ['3s 3h 3d 4c 4h 4s 5d 5c 5h', 'CT_WRONG'],
    ['3s 3h 3d 4c 4h 4s 5d 5c 5h last', 'CT_FEIJI'],
    ['Ks Kh Kd Ac As Ah 2s 2h 2d 2c', 'CT_FEIJI'],
    ['As Ah Ad 2s 2h 2d 3s 4s 6s 7s', 'CT_WRONG'],
    ['3s 3h 3d 4c 4h 4s 6d 8c 9h Js Kd last', 'CT_WRONG'],
    ['3s 3h 3d 4c 4h 4s 7d 7c 7h 8s', 'CT_FEIJI'],
    ['3s 3h 3d 4c 4h 4s 6d 6c 6h 7s 7h 7d 8s 8h 8c', 'CT_FEIJI'],
    ['3s 3h 3d 5c 5h 5s 7d 7c 7h 9s 9h 9c Js Jh Jc', 'CT_WRONG'],
    ['3s 3h 3d 5c 5h 5s 7d 7c 7h 9s 9h 9c Js Jh Jc last', 'CT_WRONG'],
    ['5s 5h 5d 10c 10h 10s Kd Kc Kh', 'CT_THREE_WUSHIK_BOMB'],
    ['5x8 10x8 Kx8', 'CT_EIGHT_WUSHIK_BOMB'],
    ['', 'CT_WRONG'],
  ])('%s is %s', (text, type) => {
    // Indexing the numeric enum by its value yields the name, so a failure shows a readable type.
    expect(CARD_TYPE[m_Logic.get_card_type(...set(text))]).toBe(type);
  });

  // Stray triples do not count. In the second row 3-4 and 6-7-8 are separate runs, and the longer
  // one gives 3 triples up to 8. Without two neighbouring triples both results are 0.
  test.each([
    ['3s 3h 3d 4c 4h 4s 7d 7c 7h 8s', 2, 4],
    ['3s 3h 3d 4c 4h 4s 6d 6c 6h 7s 7h 7d 8s 8h 8c', 3, 8],
    ['3s 3h 3d 5c 5h 5s 7d 7c 7h 9s 9h 9c Js Jh Jc', 0, 0],
  ])('the plane %s has %i triples up to %i', (text, triples, top) => {
    const [list, count] = set(text);
    expect([m_Logic.get_feiji_count(list, count), m_Logic.get_feiji_max_card_size(list, count)]).toEqual([
      triples,
      top,
    ]);
  });
});

/**
 * Two triples with full wings, 10 cards. A plane of three triples matches it only with 10 cards or
 * fewer.
 */
const PLANE = '3s 3h 3d 4c 4h 4s 9d 10c 9h Jd';
/**
 * Read in two ways: normally the length is min(3, 10 / 5) = 2, but as a player's last cards it is
 * 3. Hence `FIFTEEN` beats it only when it is marked "last".
 */
const LONG_RUN = '3s 3h 3d 4c 4h 4s 5d 5c 5h Jd';
/**
 * Three triples with all six wings. Against a length of 2 it fails, since 15 is more than 5 * 2.
 */
const FIFTEEN = '5s 5h 5d 6c 6h 6s 7d 7c 7h Jd Jc 8s 8h 9s 9h';
/**
 * Ranks between three jokers and seven equal cards, which the rows below check from both sides.
 */
const THREE_WUSHIK = '5s 5h 5d 10c 10h 10s Kd Kc Kh';

// Each row reads: play, table, whether the play wins. Plays of equal weight do not beat each
// other, and two 5-10-K of one colour both weigh 0, so neither wins. Straights and pair runs must
// also have the same number of cards.
test.each([
  ['2s', 'As', true],
  ['BJ', '2s', true],
  ['RJ', 'RJ', false],
  ['3s 3h', 'Kd Kc', false],
  ['5s 5h 5d 4c 4h', '4s 4d 4h 3c 3d', true],
  ['5s 5h 5d last', '4s 4d 4h 3c 3d', true],
  ['4s 5h 6d 7c 8h 9s 10d', '3s 4h 5d 6c 7h 8s 9d', true],
  ['4s 5h 6d 7c 8h 9s 10d Jd', '3s 4h 5d 6c 7h 8s 9d', false],
  ['4s 4h 5d 5c 6h 6s 7d 7c', '3s 3h 4d 4c 5h 5s', false],
  ['5d 10d Kd', '5c 10c Kc', false],
  ['5d 10d Kd', '5c 10h Kc', true],
  ['5d 10c Kd', '3s 3h 4d 4c 5h 5s', true],
  ['3s 3h 3d 3c', '5d 10d Kd', true],
  ['3s 3h 3d 3c', '4s 4h 4d 4c', false],
  ['3x5', 'As Ah Ad Ac', true],
  ['BJ RJ', 'As Ah Ad Ac', true],
  ['BJ BJ', 'BJ RJ', true],
  ['3x5', 'RJ RJ', true],
  ['BJ BJ RJ', '2x6', true],
  [THREE_WUSHIK, 'BJ BJ RJ', true],
  ['3x7', THREE_WUSHIK, true],
  ['BJ BJ RJ RJ', '3x8', true],
  ['5x4 10x4 Kx4', 'BJ BJ RJ RJ', true],
  ['5s 5h 5d 6c 6h 6s 9d 10c 9h Jd', PLANE, true],
  ['5s 5h 5d 6c 6h 6s last', PLANE, true],
  ['5s 5h 5d 6c 6h 6s 7d 7c 7h Jd', PLANE, true],
  ['5s 5h 5d 6c 6h 6s 7d 7c 7h Jd last', PLANE, true],
  [FIFTEEN, PLANE, false],
  [FIFTEEN, LONG_RUN, false],
  [FIFTEEN, `${LONG_RUN} last`, true],
])('%s on %s: %s', (play, table, beats) => {
  expect(m_Logic.compare_two_cards(...set(play), ...set(table))).toBe(beats);
});

describe('hints', () => {
  // Puts a play into one fixed order, so the expected texts do not depend on how a finder joins
  // triples and wings. Equal ranks come out as d, c, h, s.
  const ascending = (text: string) => {
    const list = cards(text);
    m_Logic.sortCardsBySizeUp(list, list.length);
    return textOf(list);
  };
  // The table is passed even when empty, so the defaults from `g_GameData` stay out of play. An
  // empty one has count 0 and asks for a lead.
  const hints = (hand: string, table: string) => {
    const [list, count] = set(hand);
    return m_Logic.hintAllOut(list, count, ...set(table)).map((play) => ascending(textOf(play)));
  };
  // On 6s, 3d and the fives are too low. The loose 7s, 10c and Kd come before 9d, which breaks a
  // triple; the four 2s and the two jokers stay whole as bombs.
  const MIXED = '3d 5c 5h 5s 7s 9d 9h 9s 10c Kd 2d 2c 2h 2s BJ RJ';
  const TWO_TRIPLES = '4d 4c 4h 7s 7d 7c';
  // Three triples in a row offer two planes of two, 6-7 and 7-8. The four single cards fill the
  // wings, so the pair of jacks is spared.
  const THREE_TRIPLES = '6d 6c 6h 7s 7d 7c 8d 8c 8h Jh Js Qd Kd Ac 3c';
  // There is no loose card or pair here, so the wings must come out of the bombs, which are still
  // listed whole afterwards.
  const WITH_BOMBS = '6d 6c 6h 7s 7d 7c 9d 9c 9h 9s Kd Kc Kh Ks';

  // The order of the hints is part of the expectation: plays of the table's kind, then a 5-10-K,
  // then bombs. A lead gives a single play: with 3d 3c 3h and four fives, the triple finds no
  // wings, so the fives are led. A hand too small for full wings is played as a whole.
  test.each([
    [MIXED, '', ['3d']],
    [MIXED, '6s', ['7s', '10c', 'Kd', '9d', '5c 10c Kd', '2d 2c 2h 2s', 'BJ RJ']],
    [MIXED, '8s 8h', ['9d 9h', '5c 10c Kd', '2d 2c 2h 2s', 'BJ RJ']],
    ['3d 3c 3h 3s 5d', '', ['3d 3c 3h 3s']],
    ['3d 3c 3h', '', ['3d 3c 3h']],
    ['3d 3c 3h 5d 6d 6c', '', ['3d 3c 3h 6d 6c']],
    ['3d 3c 3h 5d 5c 5h 5s', '', ['5d 5c 5h 5s']],
    [
      '4d 4c 5h 5s 6d 6c 7h 7s 8d 9c 10d Jh Qs Ks',
      '3s 3h 4d 4c 5h 5s',
      ['4d 4c 5h 5s 6d 6c', '5h 5s 6d 6c 7h 7s', '5h 10d Ks'],
    ],
    [
      '4d 5c 6h 7s 8d 9c 10d Jh Qs Ks As 2d',
      '3s 4h 5d 6c 7h 8s 9d',
      [
        '4d 5c 6h 7s 8d 9c 10d',
        '5c 6h 7s 8d 9c 10d Jh',
        '6h 7s 8d 9c 10d Jh Qs',
        '7s 8d 9c 10d Jh Qs Ks',
        '8d 9c 10d Jh Qs Ks As',
        '5c 10d Ks',
      ],
    ],
    [
      `${TWO_TRIPLES} 9d 10c 10h Jh`,
      '3s 3h 3d 8c 8h',
      [
        '4d 4c 4h 9d Jh',
        '7d 7c 7s 9d Jh',
        '4d 4c 4h 10c 10h',
        '7d 7c 7s 10c 10h',
        '4d 4c 4h 7d 7c',
        '4d 4c 7d 7c 7s',
      ],
    ],
    ['4d 4c 4h 7s', '3s 3h 3d 8c 8h', ['4d 4c 4h 7s']],
    ['6d 6c 6h 7s 7d 7c 9d', PLANE, ['6d 6c 6h 7d 7c 7s 9d']],
    [THREE_TRIPLES, PLANE, ['3c 6d 6c 6h 7d 7c 7s Qd Kd Ac', '3c 7d 7c 7s 8d 8c 8h Qd Kd Ac']],
    ['6d 6c 6h 7s 7d 7c 3c 9d Jd Qd', PLANE, ['3c 6d 6c 6h 7d 7c 7s 9d Jd Qd']],
    [
      WITH_BOMBS,
      '3s 3h 3d 4c 4h 4s 5d 6c 7h 8d',
      ['6d 6c 6h 7d 7c 7s 9d 9c Kd Kc', '9d 9c 9h 9s', 'Kd Kc Kh Ks'],
    ],
    ['4d 4c 4h 5d 5c 5h 6d 6c 6h 8x2 9x2 Jx2 Qx2', LONG_RUN, ['5d 5c 5h 6d 6c 6h 8d 8c 9d 9c']],
    [
      '4d 4c 4h 5d 5c 5h 6d 6c 6h 8x2 9x2 Jx2 Qx2',
      `${LONG_RUN} last`,
      ['4d 4c 4h 5d 5c 5h 6d 6c 6h 8d 8c 9d 9c Jd Jc', '5d 5c 5h 6d 6c 6h 8d 8c 9d 9c'],
    ],
    // Ten of eleven cards are a plane of two triples, whatever the wings are.
    [
      '6d 6c 6h 7d 7c 7h 8d 8c 8h 4c Ks',
      '3d 3c 3h 4d 4h 4s 5d 5c 5h 9c 9d Jc Qd Kd Ad last',
      ['4c 6d 6c 6h 7d 7c 7h 8d 8c 8h Ks'],
    ],
    ['5d 10d Kd 5c 10h Kc 3s 3h', '5s 10s Kh', []],
    [
      '5d 10d Kd 5c 10h Kc 5s 10s Ks 4d 4c 4h 4s',
      '3h 3c 3d 3s',
      ['4d 4c 4h 4s', '5d 5c 5s 10d 10h 10s Kd Kc Ks'],
    ],
    ['BJ BJ RJ 3d 4d', '2s 2h 2c 2d', ['BJ BJ RJ']],
    ['BJ RJ 3d 4d', 'As', ['BJ RJ']],
    ['BJ 3d 4d', 'As', ['BJ']],
    ['3d 3c 3h', '2s 2h 2d 4c 4s', []],
  ])('%s on %s', (hand, table, expected) => {
    expect(hints(hand, table)).toEqual(expected);
  });

  test.each([
    ['', ['3d']],
    ['Ks Kh', ['Ac As']],
  ])('at the own table they beat what lies there: %s', (trick, expected) => {
    const _byte_max_cards = cards(trick);
    Object.assign(g_GameData, { _byte_max_cards, _int_max_cards_count: _byte_max_cards.length });
    const hand = cards('3d As Ac');
    // Only the hand is passed, so table, count and `isLast` come from `g_GameData`.
    expect(m_Logic.hintAllOut(hand, hand.length).map((play) => ascending(textOf(play)))).toEqual(expected);
    // The object is shared by the whole module, so the trick must not remain for later cases.
    g_GameData.Reset();
  });

  // Two sets without a common colour give the first card of each rank; otherwise the one-colour
  // set is taken. From three sets on, all nine cards stay together, even if one colour would fit.
  test.each([
    ['5d 10c Kh 5c 10h Ks', '5d 10c Kh'],
    ['5h 10h 5d 10d Kd Kh', '5h 10h Kh'],
    ['5h 10h 5d 10d Kd Kh 5s 10s Ks', '5h 5d 5s 10h 10d 10s Kd Kh Ks'],
  ])('of %s the 5-10-K is %s', (hand, play) => {
    expect(m_Logic.get_all_wushik_cards(cards(hand), cards(hand).length).map(textOf)).toEqual([play]);
  });
});

// By count, the cards run from high to low; `SORT_TYPE_A` puts the pair ahead of the higher 2.
test.each([
  [SORT_TYPE_COUNT, '2s 5h 5c 3d'],
  [SORT_TYPE_A, '5h 5c 2s 3d'],
  [SORT_TYPE_COLOR, '5c 3d 2s 5h'],
])('order %i of a hand', (type, sorted) => {
  const hand = cards('5c 3d 2s 5h');
  m_Logic.sort_cards_by_type(hand, hand.length, type);
  expect(textOf(hand)).toBe(sorted);
});

// `tableLast` reaches both `beats` and `hints`, so the two judge the same table. The `last`
// argument of `beats` concerns the play alone.
describe.each([true, false])(
  'random hands, the table being the last cards of their owner: %s',
  (tableLast) => {
    // Eight of each of 13 ranks plus four jokers make 108 cards, and a hand of 27 is a quarter of
    // them. The rare plays are listed by hand, since random cards seldom form them.
    const rules: RulesUnderTest = {
      deck: cards('Ax8 2x8 3x8 4x8 5x8 6x8 7x8 8x8 9x8 10x8 Jx8 Qx8 Kx8 BJx2 RJx2'),
      handSize: MAX_OUTCARD_COUNT,
      typeOf: (play, last) => m_Logic.get_card_type(play, play.length, last),
      beats: (play, table, last) =>
        m_Logic.compare_two_cards(play, play.length, last, table, table.length, tableLast),
      hints: (hand, table) => m_Logic.hintAllOut(hand, hand.length, table, table.length, tableLast),
      rarePlays: [
        '5d 10d Kd',
        '5d 10d Kc',
        'BJ RJ',
        'RJ RJ',
        'BJ RJ RJ',
        THREE_WUSHIK,
        '5x4 10x4 Kx4',
        '3x7',
        '4x8',
        PLANE,
        '3s 3h 3d 4c 4h 4s 5d 5c 5h Jd',
      ].map(cards),
    };
    test('every hint may be played', () => checkRandomHands(rules));
    test('who can beat a play gets a hint', () => checkNothingMissed(rules));
    test('bytes that are no card do no harm', () => checkStrangeHands(rules));
  },
);
