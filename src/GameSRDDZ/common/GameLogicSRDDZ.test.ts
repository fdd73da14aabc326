/*
 * Checks the rules of the game without a table: the order of cards, the recognition and comparison
 * of plays, the hints, and the helpers that choose cards. Plays are written as text such as '3 3 3
 * 4'; `faces` turns them into card bytes and `facesOf` turns them back. Fixed examples come first,
 * and random hands then test the same `logic` against general rules.
 */
import { describe, expect, test } from 'vitest';
import { underTest } from '../../cards/testing/landlord';
import { faces, facesOf } from '../../cards/testing/landlordNotation';
import { checkNothingMissed, checkRandomHands, checkStrangeHands } from '../../cards/testing/randomHands';
import { CARD_TYPE, COLOR, Combo, MAX_HAND_CARD, SIZE, WEIGHT } from './GameDefineSRDDZ';
import { GameLogic } from './GameLogicSRDDZ';

const logic = new GameLogic();
const comboOf = (text: string) => logic.cardsToCombo(faces(text));
/**
 * A numeric enum also maps its values back to names, and `slice` drops the prefix, so CT_DOUBLE
 * reads DOUBLE. Cards that are no play count as 0, which reads INVALID.
 */
const typeOf = (text: string) => CARD_TYPE[comboOf(text)?.type ?? 0].slice(3);
/**
 * Without a trick there is nothing to beat, so the hints are those for a lead.
 */
const hints = (hand: string, trick = '') =>
  logic.hintAllOut(faces(hand), comboOf(trick)).map(({ cards }) => facesOf(cards));

describe('cards', () => {
  test('a sorted hand is the same whatever order it arrived in', () => {
    // The low half of a byte is the face and the high half the suit. The A (0x01) and the 2 (0x12)
    // rank above the other faces although their numbers are low, and equal faces are ordered by
    // suit. The 0 is no card and ranks lowest.
    const hand = [0x33, 0x42, 0x03, 0x01, 0x23, 0, 0x12, 0x13, 0x41];
    logic.sortCardsBySizeUp(hand);
    expect(hand).toEqual([0, 0x03, 0x13, 0x23, 0x33, 0x01, 0x12, 0x41, 0x42]);
    logic.sortCardsBySizeDown(hand);
    expect(hand).toEqual([0x42, 0x41, 0x12, 0x01, 0x33, 0x23, 0x13, 0x03, 0]);
  });

  test('a suit and a face make a card, also a joker', () => {
    const cards = [SIZE._K, SIZE._A, SIZE._2].map((face) => 16 * COLOR.HEI + face);
    const jokers = [SIZE._BJOKER, SIZE._RJOKER].map((face) => 16 * COLOR.JOKER + face);
    const { _K, _A, _2, _BJOKER, _RJOKER } = WEIGHT;
    expect([...cards, ...jokers].map((card) => logic.getCardSize(card))).toEqual([
      _K,
      _A,
      _2,
      _BJOKER,
      _RJOKER,
    ]);
  });

  test('larger groups come first in count order', () => {
    // Three 4s, three 3s, a 6 and a 5. Groups of the same size go from high to low, and so do the
    // suits within a group.
    const hand = [0x03, 0x35, 0x13, 0x36, 0x23, 0x04, 0x14, 0x24];
    logic.sortCardsByCount(hand);
    expect(hand).toEqual([0x24, 0x14, 0x04, 0x23, 0x13, 0x03, 0x36, 0x35]);
  });

  test('a combination keeps its own copy of the cards', () => {
    const cards = [0x03, 0x13];
    const combo = new Combo(CARD_TYPE.CT_DOUBLE, 0x03, cards);
    cards.length = 0;
    expect(combo.cards).toEqual([0x03, 0x13]);
  });

  test.each([
    ['BJ RJ 3', true],
    ['BJ 3', false],
  ])('%s holds a rocket: %s', (hand, rocket) => {
    expect(logic.isHaveRocket(faces(hand))).toBe(rocket);
  });
});

describe('recognition', () => {
  // The columns are the cards, the type and the key. A line takes no 2, and needs five single
  // cards, three pairs or two triples. The key is not at the same end for each type: 3 3 3 4 4 4
  // has the 3, but with 5 6 as wings it has the 4.
  test.each([
    ['', 'INVALID', ''],
    ['BJ', 'SINGLE', 'BJ'],
    ['BJ RJ', 'MISSILE_CARD', 'BJ'],
    ['BJ 3', 'INVALID', ''],
    ['2 2', 'DOUBLE', '2'],
    ['2 2 2', 'THREE', '2'],
    ['A A A A', 'BOMB_CARD', 'A'],
    ['3 4 5 6 7', 'ONE_LINE', '3'],
    ['A K Q J 10', 'ONE_LINE', '10'],
    ['3 4 5 6 7 8 9 10 J Q K A', 'ONE_LINE', '3'],
    ['J Q K A 2', 'INVALID', ''],
    ['A 2 3 4 5', 'INVALID', ''],
    ['3 3 4 4', 'INVALID', ''],
    ['3 3 4 4 5 5', 'DOUBLE_LINE', '3'],
    ['K K A A 2 2', 'INVALID', ''],
    ['3 3 3 4 4 4', 'THREE_LINE', '3'],
    ['2 2 2 A A A', 'INVALID', ''],
    ['3 3 3 BJ', 'THREE_TAKE_ONE', '3'],
    ['3 3 3 4 4', 'THREE_TAKE_TWO', '3'],
    ['3 3 4 4 4', 'THREE_TAKE_TWO', '4'],
    ['3 3 3 4 4 4 5 6', 'THREE_LINE_TAKE_ONE', '4'],
    ['3 3 3 4 4 4 5 5', 'THREE_LINE_TAKE_ONE', '4'],
    ['3 3 3 4 4 4 BJ RJ', 'THREE_LINE_TAKE_ONE', '4'],
    ['3 3 3 3 4 4 4 5', 'THREE_LINE_TAKE_ONE', '3'],
    ['3 3 3 3 4 4 4 4', 'THREE_LINE_TAKE_ONE', '4'],
    ['3 3 3 4 4 4 5 5 5 9 9 9', 'INVALID', ''],
    ['3 3 3 4 4 4 5 5 6 6', 'THREE_LINE_TAKE_TWO', '4'],
    ['3 3 3 4 4 4 5 5 5 5', 'THREE_LINE_TAKE_TWO', '5'],
    ['3 3 3 4 4 4 5 5 6 6 7', 'INVALID', ''],
    ['3 3 3 4 4 4 5 5 6 7', 'INVALID', ''],
    ['3 3 3 4 4 4 5 5 5 7 7 8 8 9 9', 'THREE_LINE_TAKE_TWO', '5'],
    ['5 5 5 5 3 4', 'FOUR_TAKE_TWO', '5'],
    ['5 5 5 5 3 3', 'FOUR_TAKE_TWO', '5'],
    ['5 5 5 5 BJ RJ', 'FOUR_TAKE_TWO', '5'],
    ['5 5 5 5 3 3 4 4', 'FOUR_TAKE_TWO', '5'],
    ['5 5 5 5 3 3 4 6', 'INVALID', ''],
  ])('%s is %s with key %s', (text, type, key) => {
    // A missing combination becomes an empty list, which `facesOf` writes as an empty text.
    expect([typeOf(text), facesOf([comboOf(text)?.key_card ?? []].flat())]).toEqual([type, key]);
    // The first of all readings must agree with `cardsToCombo`, and there must be none where that
    // finds no play.
    const [reading] = logic.getAllCombs(faces(text), false);
    expect(CARD_TYPE[reading?.type ?? 0].slice(3)).toBe(type);
  });

  test('a reading is keyed by its lowest card and leaves the list sorted', () => {
    const cards = faces('4 4 3 4');
    // The key is the single 3 and not the triple of 4s. `cardsToCombo` keys 3 3 4 4 4 by its
    // triple, so keys from the two methods must not be mixed.
    expect(logic.getAllCombs(cards, false)).toEqual([
      new Combo(CARD_TYPE.CT_THREE_TAKE_ONE, 0x03, [0x03, 0x04, 0x14, 0x24]),
    ]);
    expect(facesOf(cards)).toBe('3 4 4 4');
    expect(logic.getAllCombs(faces('3 3 3 4 4 4 5 6'), true)).toEqual([]);
  });

  // Lines of different length do not beat each other. Four 4s with two more cards are no bomb any
  // longer, so they do not beat one.
  test.each([
    ['4 4', '3 3', true],
    ['4 4', '4 4', false],
    ['4', '3 3', false],
    ['3 3 3 3', '2 2', true],
    ['2 2 2 2', 'A A A A', true],
    ['BJ RJ', '2 2 2 2', true],
    ['4 5 6 7 8', '3 4 5 6 7 8', false],
    ['4 4 4 4 3 5', '3 3 3 3', false],
  ])('%s on %s: %s', (play, trick, beats) => {
    expect(logic.compareTwoCombos(comboOf(play)!, comboOf(trick)!)).toBe(beats);
    // The reverse is checked only for a play that beats the trick, because plays that do not fit
    // together beat each other in neither direction.
    if (beats) expect(logic.compareTwoCombos(comboOf(trick)!, comboOf(play)!)).toBe(false);
  });
});

describe('hints', () => {
  // The order of the plays counts. On a 3 the hand 4 4 5 9 offers 5 and 9 first, and the 4 last
  // because it breaks a pair. Four 9s are offered as a bomb, not as a pair, and both jokers
  // together as the rocket. The three Qs as single wings are listed here, although that is no
  // valid play.
  test.each([
    ['3', '4 4 5 9', ['5', '9', '4']],
    ['2', '2 2 BJ 7', ['BJ']],
    ['K', '2 2 BJ RJ 7', ['2', 'BJ RJ']],
    ['3 3', '9 9 9 9 5', ['9 9 9 9']],
    ['5 5 5 5', '3 3 3 3 6 6 6 6 BJ RJ', ['6 6 6 6', 'BJ RJ']],
    ['BJ RJ', '3 3 3 3 2 2 2 2', []],
    ['3 3 3 4 4 4 5 6', '5 5 5 6 6 6 7 8', ['5 5 5 6 6 6 7 8']],
    ['3 3 3 4 4 4 5 6', '4 4 4 5 5 5 7 8', ['4 4 4 5 5 5 7 8']],
    [
      '3 3 3 4 4 4 5 5 5 9 10 J',
      '6 6 6 7 7 7 8 8 8 Q Q Q 3 K',
      ['3 K Q', '3 Q Q', 'K Q Q', 'Q Q Q'].map((wings) => `6 6 6 7 7 7 8 8 8 ${wings}`),
    ],
    ['3 3 3 3 5 5 6 6', '4 4 4 4 7 7 8 8 8 9', ['4 4 4 4 7 7 8 8', '4 4 4 4']],
    [
      '3 3 3 3 5 6',
      '4 4 4 4 7 7 8 9',
      ['8 9', '8 7', '9 7'].map((two) => `4 4 4 4 ${two}`).concat('4 4 4 4'),
    ],
    ['3 3 3 4 4 4 5 5 6 6', '5 5 5 6 6 6 7 7 9 9', ['5 5 5 6 6 6 7 7 9 9']],
    ['3 3 3 4 4', '5 5 5 6 6 6 7 7', ['5 5 5 7 7', '6 6 6 7 7', '5 5 5 6 6', '6 6 6 5 5']],
    ['3 4 5 6 7', '4 5 6 7 8 8 9 2', ['4 5 6 7 8', '5 6 7 8 9']],
  ])('on %s the hand %s offers %s', (trick, hand, plays) => {
    expect(hints(hand, trick)).toEqual(plays);
  });

  test('a hand that is one play leads with all of it, another with everything it has', () => {
    expect(hints('3 3 3 4')).toEqual(['3 3 3 4']);
    // Single cards that break no pair come first, then the 3 out of its pair, then the pair
    // itself.
    expect(hints('3 3 4 7')).toEqual(['4', '7', '3', '3 3']);
  });

  test('lines inside a selection come shorter first, then lower first', () => {
    const lines = (list: Combo[]) => list.map(({ cards }) => facesOf(cards));
    // The 2 belongs to no line and is left out. Of the six other cards there are two lines of five
    // and one of six.
    expect(lines(logic.getAllHintOneLine(faces('8 7 6 5 4 3 2')))).toEqual([
      '3 4 5 6 7',
      '4 5 6 7 8',
      '3 4 5 6 7 8',
    ]);
    // The third 5 is spare, and the 7s do not join because there is no 6.
    expect(lines(logic.getAllHintDoubleLine(faces('3 3 4 4 5 5 5 7 7')))).toEqual(['3 3 4 4 5 5']);
  });

  test('choices of cards', () => {
    expect(logic.getAllNumbersCombo([1, 2, 3], 2, false)).toEqual([
      [1, 2],
      [1, 3],
      [2, 3],
    ]);
    // Without the third argument the order counts, so each choice comes in both orders.
    expect(logic.getAllNumbersCombo([1, 2], 2)).toEqual([
      [1, 2],
      [2, 1],
    ]);
    const lists = ['3 4', '4 3', '3 3'].map(faces);
    // Lists with the same cards in another order count as equal. The first one stays, and the list
    // is changed in place.
    logic.getNoSameArr(lists);
    expect(lists.map(facesOf)).toEqual(['3 4', '3 3']);
    const pair = comboOf('3 3')!;
    expect(['3 3', '4 4', '3'].map((text) => logic.isHaveCombo(pair, [comboOf(text)!]))).toEqual([
      true,
      false,
      false,
    ]);
  });
});

describe('random hands', () => {
  /**
   * Whether single wings contain a whole triple. Such hints are offered, although they are not valid plays.
   */
  const hasTripleWing = ({ type, cards }: Combo) =>
    type === CARD_TYPE.CT_THREE_LINE_TAKE_ONE && logic.cardsToCombo(cards)?.type !== type;
  const rules = {
    ...underTest(logic, MAX_HAND_CARD),
    // Stands after the spread, so that it replaces a `hints` from there. Hints with a triple as
    // wings are taken out, because the checks demand valid plays.
    hints: (hand: number[], trick: number[]) =>
      logic
        .hintAllOut(hand, logic.cardsToCombo(trick))
        .filter((combo) => !hasTripleWing(combo))
        .map(({ cards }) => cards),
  };

  test('every hint is a play that beats the trick', () => checkRandomHands(rules));
  test('who can beat a play gets a hint', () => checkNothingMissed(rules));
  test('bytes that are no card do no harm', () => checkStrangeHands(rules));
});
