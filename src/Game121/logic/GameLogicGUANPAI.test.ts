/*
 * Tables of hands in a short text notation pin down the game's logic. Cards are first recognised,
 * which gives a type and a filled record; the comparison and hint tests then work on such records.
 * The expected texts fix the order of cards and hints too, not just which ones appear. A separate
 * group covers the landlord reading of the same cards, whose rules differ. The random checks at
 * the end receive the same operations as callbacks and therefore need no listed results.
 */
import { describe, expect, test } from 'vitest';
import { cards, textOf } from '../../cards/testing/notation';
import { checkNothingMissed, checkRandomHands, checkStrangeHands } from '../../cards/testing/randomHands';
import { CARD_TYPE, CardTypeEnum, MAX_121_HANDCARD_COUNT, RetOutComb } from './GameDefineGUANPAI';
import { GameLogic, m_Logic } from './GameLogicGUANPAI';

/**
 * Uses the reverse mapping of the numeric enum: 1 gives CT_121_SINGLE and, without its prefix of
 * seven characters, SINGLE.
 */
const nameOf = (type: number) => CardTypeEnum[type].slice('CT_121_'.length);
const cardsOf = (play: RetOutComb) => textOf(play.singlecards.slice(0, play.singlecardscount));

/**
 * Passes a copy, so that the caller's cards stay as they are whatever the logic does to its array.
 * The type comes back twice, as the result and inside the record, and the tests compare the two.
 */
function recognise(list: number[], last = false) {
  const out = new RetOutComb();
  const type = m_Logic.get_card_type([...list], list.length, out, last);
  return { type, out };
}

/**
 * The list starts with an empty record on purpose. The expected texts have no empty entry in
 * front, so the logic has to drop what an earlier call left in the list.
 */
function hintsOn(trick: RetOutComb, hand: number[]) {
  const list: RetOutComb[] = [new RetOutComb()];
  m_Logic.get_all_hint_comb_list(hand, hand.length, trick, list);
  return list;
}

describe('recognition', () => {
  const twoTriples = '7h 7s 7d 8c 8h 8d';
  // The third column is the order in the record: the key group first, then the wings. A fourth
  // equal card can be a wing, as in 7d 7c 7h 9h 7s. Runs may end with the ace but never contain a
  // 2, and a plane needs neighbouring triples, so kings with threes fail.
  test.each([
    ['7h 7s 7d 9c 9h', 'SAN_DAI_ER', '7d 7h 7s 9h 9c'],
    ['7h 7s 7d 9c Jh', 'SAN_DAI_ER', '7d 7h 7s Jh 9c'],
    ['7h 7s 7d 7c 9h', 'SAN_DAI_ER', '7d 7c 7h 9h 7s'],
    ['2h 2s 2d 3c 3h', 'SAN_DAI_ER', '2d 2h 2s 3h 3c'],
    ['7h 7s 7d', 'WRONG', ''],
    ['7h 7s 7d 7c', 'FOUR_BOMB', '7d 7c 7h 7s'],
    ['2h 2s 2d', 'THREE_2_BOMB', '2h 2s 2d'],
    ['7s 7h', 'DOUBLE', '7s 7h'],
    ['7s', 'SINGLE', '7s'],
    ['10h Js Qd Kc Ah', 'SHUN_ZI', 'Ah Kc Qd Js 10h'],
    ['Jh Qs Kd Ac 2h', 'WRONG', ''],
    ['3h 4s 5d 6c 7h 8d', 'SHUN_ZI', '8d 7h 6c 5d 4s 3h'],
    ['3h 3s 4d 4c', 'LIAN_DUI', '4d 4c 3h 3s'],
    ['Kh Ks Ad Ac', 'LIAN_DUI', 'Ad Ac Kh Ks'],
    ['Ah As 2d 2c', 'WRONG', ''],
    ['3h 3s 4d 4c 5h 5s', 'LIAN_DUI', '5h 5s 4d 4c 3h 3s'],
    ['3h 3s 4d 4c 4h 5d 5s 6c', 'WRONG', ''],
    [`${twoTriples} 3c 4h 5d 6s`, 'FEIJI', '8d 8c 8h 7d 7h 7s 6s 5d 4h 3c'],
    [`${twoTriples} 9c 9h 9d Jc`, 'FEIJI', '9d 9c 9h 8d 8c 8h 7d 7h 7s Jc'],
    [twoTriples, 'WRONG', ''],
    ['Kh Ks Kd 3c 3h 3d 4c 5h 6d 7s', 'WRONG', ''],
    ['2h 2s 2d Ah As Ad 3c 4c 5c 6c', 'WRONG', ''],
    ['Kh Ks Kd Ah As Ad 3c 4c 5c 6c', 'FEIJI', 'Ad Ah As Kd Kh Ks 6c 5c 4c 3c'],
    ['7h 7s 7d 7c 9h Jc', 'SIDAIER', '7d 7c 7h 7s 9h Jc'],
    ['7h 7s 7d 7c 8h 8s 8d 8c', 'WRONG', ''],
    ['', 'WRONG', ''],
  ])('%s is %s', (text, type, order) => {
    const found = recognise(cards(text));
    expect([nameOf(found.type), cardsOf(found.out)]).toEqual([type, order]);
    expect(nameOf(found.out.cardtype)).toBe(type);
    // The deciding card has to be the first in the expected order. For WRONG it is 0, which the
    // filter removes, so both sides are empty texts.
    expect(textOf([found.out.maxcard].filter(Boolean))).toBe(order.split(' ')[0]);
    expect(found.out.singlecards).toHaveLength(MAX_121_HANDCARD_COUNT);
  });

  // Only the last flag makes these valid. Eight cards of two fours are WRONG in the table above,
  // but here they are the triples of 8 and 7 with just two wings, 8s and 7s.
  test.each([
    ['7h 7s 7d', 'SAN_DAI_ER', '7d 7h 7s'],
    ['7h 7s 7d 9c', 'SAN_DAI_ER', '7d 7h 7s 9c'],
    [twoTriples, 'FEIJI', '8d 8c 8h 7d 7h 7s'],
    ['7h 7s 7d 7c 8h 8s 8d 8c', 'FEIJI', '8d 8c 8h 7d 7c 7h 8s 7s'],
  ])('%s is %s as the last hand', (text, type, order) => {
    const found = recognise(cards(text), true);
    expect([nameOf(found.type), cardsOf(found.out)]).toEqual([type, order]);
  });

  test('a plane tells its triples, and a failed test leaves the record alone', () => {
    const { out } = recognise(cards(`${twoTriples} 9c 9h 9d Jc`));
    // The ten cards would also fit two triples with four wings. The longest run counts instead: 9,
    // 8 and 7 make three triples, with Jc as the only wing.
    expect(out.feijicount).toBe(3);
    // The copy is needed because the next call gets the same record, which would otherwise be
    // compared with itself.
    const before = structuredClone(out);
    expect(m_Logic.get_card_type(cards('3d 4d'), 2, out)).toBe(CardTypeEnum.CT_121_WRONG);
    expect(out).toEqual(before);
  });

  test('only ordinary types are confirmed by name', () => {
    const judge = (text: string, type: CardTypeEnum) =>
      m_Logic.judge_cards_type(cards(text), cards(text).length, new RetOutComb(), type);
    expect(judge('3d 3c', CardTypeEnum.CT_121_DOUBLE)).toBe(true);
    expect(judge('3d 4c', CardTypeEnum.CT_121_DOUBLE)).toBe(false);
    // Four threes are a bomb for get_card_type, yet asking for that type by name gives false.
    expect(judge('3d 3c 3h 3s', CardTypeEnum.CT_121_FOUR_BOMB)).toBe(false);
  });

  test('empty places of an array stay where they are', () => {
    // The count 5 covers both zeros and the three cards, but not 0x01 behind them. The cards are
    // sorted among the places that held cards, so 5d 3s 3d becomes 3d 3s 5d between the zeros.
    const array = [0, ...cards('5d 3s 3d'), 0, 0x01];
    m_Logic.sort_cards_by_size_up(array, 5);
    expect(array).toEqual([0, ...cards('3d 3s 5d'), 0, 0x01]);
  });
});

describe('comparison', () => {
  const planeOf7 = '7h 7s 7d 8c 8h 8d 3c 4h 5d 6s';
  // Within a type the size must agree as well: six cards in a row do not beat five, and three
  // triples do not beat two although both plays have ten cards. Equal weights do not win, whatever
  // the suits. Four with two wings is no bomb, so four threes beat it.
  test.each([
    ['8h 8s 8d 3c 4h', '7h 7s 7d 9c 9h', true],
    ['Qh Qs Qd', 'Jh Js Jd 9c 9h', true],
    ['4h 5s 6d 7c 8h', '3h 4s 5d 6c 7h', true],
    ['4h 5s 6d 7c 8h 9d', '3h 4s 5d 6c 7h', false],
    ['4h 4s 5d 5c 6h 6s', '3h 3s 4d 4c', false],
    ['Jc Jd', 'Jh Js', false],
    ['2h', 'Ah', true],
    ['9h 9s 9d 10c 10h 10d 4h 5c 6d Js', planeOf7, true],
    ['7h 7s 7d 8c 8h 8d 9c 9h 9d Jc', '5h 5s 5d 6c 6h 6d 3c 4h 10d Js', false],
    ['8h 8s 8d 8c 3h 4h', '7h 7s 7d 7c 9h Jc', true],
    ['3h 3s 3d 3c', '10h Js Qd Kc Ah', true],
    ['3h 3s 3d 3c', '7h 7s 7d 7c 9h Jc', true],
    ['Kh Ks Kd Kc', 'Ah As Ad Ac', false],
    ['2h 2s 2d', 'Ah As Ad Ac', true],
    ['Ah As Ad Ac', '2h 2s 2d', false],
  ])('%s on %s: %s', (play, trick, wins) => {
    // Only the play is read as a last hand. That is why Qh Qs Qd without wings can beat jacks with
    // two wings, while the trick has to be a complete play.
    const [own, other] = [recognise(cards(play), true).out, recognise(cards(trick)).out];
    expect(m_Logic.compare_tow_comb_cards(own, other)).toBe(wins);
  });
});

describe('hints', () => {
  // Holds singles, a pair, triples and a four, so the rows show which groups are broken up for a
  // play, and in which order.
  const mixed = '3d 5c 5h 7d 7c 7h 9s Jd Jc Jh Js Kd 2h 2s 2d';
  const fours = '6d 6c 6h 6s 3d 9c 9h Jd Qc Qh Qs Qd 2d';
  const plane = '4h 4s 4d 5c 5h 5s 9d 10d Jh Qs';
  const [sixes, queens] = ['6d 6c 6h 6s', 'Qd Qc Qh Qs'];

  // On a single card, true singles come first, then cards out of pairs and triples, then bombs;
  // the four jacks are not split. On a triple, the wings 3, 9 and K give three choices for each of
  // 7 and 2, then pairs serve as wings. Four with two does split the other four for wings. Runs
  // are offered from the highest down.
  test.each([
    ['4h', mixed, '9s; Kd; 5c; 7d; 2d; Jd Jc Jh Js; 2d 2h 2s'],
    ['4h 4s', mixed, '5c 5h; 7d 7c; 2d 2h; Jd Jc Jh Js; 2d 2h 2s'],
    [
      '4h 4s 4d 6c 8h',
      mixed,
      '7d 7c 7h 3d 9s; 7d 7c 7h 3d Kd; 7d 7c 7h 9s Kd; 2d 2h 2s 3d 9s; 2d 2h 2s 3d Kd; 2d 2h 2s 9s Kd; ' +
        '7d 7c 7h 5c 5h; 2d 2h 2s 5c 5h; 7d 7c 7h 2d 2h; 2d 2h 2s 7d 7c; Jd Jc Jh Js; 2d 2h 2s',
    ],
    ['3h 4s 5d 6c 7h', '3d 5c 5h 7d 7c 7h 9s 10d Jc Qh Ks Kd Ad', 'Ad Kd Qh Jc 10d; Kd Qh Jc 10d 9s'],
    [
      '3h 3s 4d 4c',
      '3d 4c 4h 5d 5c 6h 6s 7d 7c 7h 8s 8d 10d 10c Jh Js 2d',
      'Jh Js 10d 10c; 8d 8s 7d 7c; 7d 7c 6h 6s; 6h 6s 5d 5c; 5d 5c 4c 4h',
    ],
    [plane, '3d 5c 5h 7d 7c 7h 8s 8d 8c 9h Jd Qc Kh 2s', '8d 8c 8s 7d 7c 7h 3d 9h Jd Qc'],
    [plane, '3d 5c 5h 7d 7c 7h 8s 8d 8c 9h 9d Qc Kh Ks', '8d 8c 8s 7d 7c 7h 3d Qc 5c 5h'],
    [plane, '7d 7c 7h 8s 8d 8c 3h 4d 5s 6s 9c 9h', '8d 8c 8s 7d 7c 7h 3h 4d 5s 6s'],
    [
      plane,
      '7d 7c 7h 8s 8d 8c 9h 9d 9s Kh Ks',
      '9d 9h 9s 8d 8c 8s 7d 7c 7h Kh; 8d 8c 8s 7d 7c 7h 9d 9h 9s Kh',
    ],
    [
      '5h 5s 5d 5c 3c 4h',
      fours,
      [
        ...[sixes, queens].flatMap((four) => ['3d Jd', '3d 2d', 'Jd 2d'].map((wings) => `${four} ${wings}`)),
        `${sixes} 9c 9h; ${queens} 9c 9h; ${sixes} Qd Qc; ${queens} 6d 6c; ${sixes}; ${queens}`,
      ].join('; '),
    ],
    ['5h 5s 5d 5c', `${fours} 2s 2h`, `${sixes}; ${queens}; 2d 2h 2s`],
    ['2c 2s 2d', `${fours} 2s 2h`, ''],
    ['4h', '5d 5c 5h 5s 9d', '9d; 5d 5c 5h 5s'],
    ['4h 4s', '5d 5c 5h 5s 9d', '5d 5c 5h 5s'],
    ['4h 4s 4d 6c 8h', '5d 5c 5h 9d', '5d 5c 5h 9d'],
  ])('on %s the hand %s offers %s', (trick, hand, plays) => {
    expect(
      hintsOn(recognise(cards(trick)).out, cards(hand))
        .map(cardsOf)
        .join('; '),
    ).toBe(plays);
  });

  // An empty record stands for no trick. Both calls add to one list, so the bomb follows the
  // singles. The pair of fives gives one single, and the four nines appear only as a bomb.
  test('a lead asks for single cards and bombs without a target', () => {
    const [hand, list]: [number[], RetOutComb[]] = [cards('3d 5c 5h 9d 9c 9h 9s'), []];
    m_Logic.get_all_single_cards(new RetOutComb(), hand, hand.length, list);
    m_Logic.get_all_targetbomb_four_cards(new RetOutComb(), hand, hand.length, list);
    expect(list.map(cardsOf)).toEqual(['3d', '5c', '9d 9c 9h 9s']);
  });
});

// Three twos are a plain triple here and no bomb, two neighbouring pairs are too short, and a
// triple cannot take two different cards.
describe('the landlord plays of the same deck', () => {
  const logic = new GameLogic();
  test.each([
    ['2h 2s 2d', 'THREE', '2h'],
    ['7h 7s 7d 7c', 'BOMB_CARD', '7d'],
    ['7h 7s 7d 9c', 'THREE_TAKE_ONE', '7d'],
    ['7h 7s 7d 9c 9h', 'THREE_TAKE_TWO', '7d'],
    ['7h 7s 7d 9c Jh', 'INVALID', ''],
    ['3h 3s 4d 4c', 'INVALID', ''],
    ['3h 3s 4d 4c 5h 5s', 'DOUBLE_LINE', '3h'],
    ['7h 7s 7d 8c 8h 8d', 'THREE_LINE', '7d'],
    ['7h 7s 7d 8c 8h 8d 3c 4h', 'THREE_LINE_TAKE_ONE', '8h'],
    ['7h 7s 7d 8c 8h 8d 3c 3h 4h 4d', 'THREE_LINE_TAKE_TWO', '8h'],
    ['7h 7s 7d 8c 8h 8d 9c 9h 9d 9s', 'THREE_LINE_TAKE_TWO', '9s'],
    ['7h 7s 7d 8c 8h 8d 9c 9h 9d Jc', 'INVALID', ''],
    ['7h 7s 7d 7c 9h Jc', 'FOUR_TAKE_TWO', '7s'],
    ['7h 7s 7d 7c 9h 9c Jd Jh', 'INVALID', ''],
  ])('%s is %s with key %s', (text, type, key) => {
    // Without a combo the type falls back to 0, whose name is CT_INVALID, and the key is an empty
    // text. The list of readings must agree: one entry for a valid play, none otherwise.
    const combo = logic.cardsToCombo(cards(text));
    expect([CARD_TYPE[combo?.type ?? 0], textOf(combo ? [combo.key_card] : [])]).toEqual([`CT_${type}`, key]);
    expect(logic.getAllCombs(cards(text)).map((reading) => reading.type)).toEqual(combo ? [combo.type] : []);
  });

  // Each stretch of five or more ranks is a line of its own, shorter ones first: 3 to 8 gives 3 to
  // 7, 4 to 8 and 3 to 8. A rank held several times supplies one card. Neither the 2 nor the ace
  // extends a line below 3.
  test.each([
    ['3d 4c 5h 6s 7d 9h 10c Jd Qs Ks', '3d 4c 5h 6s 7d; 9h 10c Jd Qs Ks'],
    ['3d 4c 5h 6s 7d 8h', '3d 4c 5h 6s 7d; 4c 5h 6s 7d 8h; 3d 4c 5h 6s 7d 8h'],
    ['7d 7c 7h 8s 8d 8c 9c 10h Jd Qc', '7d 8d 9c 10h Jd; 8d 9c 10h Jd Qc; 7d 8d 9c 10h Jd Qc'],
    ['2d 3c 4h 5s 6d Ac Kd', ''],
  ])('straights in %s: %s', (text, lines) => {
    expect(
      logic
        .getAllHintOneLine(cards(text))
        .map((line) => textOf(line.cards))
        .join('; '),
    ).toBe(lines);
  });

  // Lines need at least three pairs. Four pairs in a row give two lines of three and one of four;
  // the missing 6 in the second hand separates its two lines.
  test.each([
    ['3d 3c 4h 4s 5d 5c 6h 6s 9d', '3d 3c 4h 4s 5d 5c; 4h 4s 5d 5c 6h 6s; 3d 3c 4h 4s 5d 5c 6h 6s'],
    ['3d 3c 4h 4s 5d 5c 7h 7s 8d 8c 9h 9s Jc', '3d 3c 4h 4s 5d 5c; 7h 7s 8d 8c 9h 9s'],
  ])('runs of pairs in %s: %s', (text, lines) => {
    expect(
      logic
        .getAllHintDoubleLine(cards(text))
        .map((line) => textOf(line.cards))
        .join('; '),
    ).toBe(lines);
  });
});

describe('random hands', () => {
  // The suit is the upper half of the byte and the rank, 1 to 13, the lower. For i = 40 this gives
  // 3 * 16 + 2 = 0x32, the one code left out, so 51 remain.
  const deck = Array.from({ length: 52 }, (_, i) => Math.floor(i / 13) * 16 + (i % 13) + 1).filter(
    (card) => card !== 0x32,
  );
  /** Whether a plane has the intended length. It is longer if a neighbouring triple is among its wings. */
  const keepsLength = (hint: RetOutComb, last: boolean) =>
    recognise(hint.singlecards.slice(0, hint.singlecardscount), last).out.feijicount === hint.feijicount;
  const rules = {
    deck,
    handSize: MAX_121_HANDCARD_COUNT,
    typeOf: (list: number[], last: boolean) => recognise(list, last).type,
    // The last flag applies to the play alone, as in the comparison table.
    beats: (play: number[], trick: number[], last: boolean) =>
      m_Logic.compare_tow_comb_cards(recognise(play, last).out, recognise(trick).out),
    // A hint that uses up the hand is read as a last hand, or its short wings would count as
    // WRONG. The length filter drops planes that read back longer: nines and eights with 7 7 7 K
    // as wings count as three triples, which cannot beat two.
    hints: (hand: number[], trick: number[]) =>
      hintsOn(recognise(trick).out, hand)
        .filter((hint) => keepsLength(hint, hint.singlecardscount === hand.length))
        .map((hint) => hint.singlecards.slice(0, hint.singlecardscount)),
  };

  test('every hint is a play that beats the trick', () => checkRandomHands(rules));
  // Covers the opposite direction: the check before it would also pass if hints were missing.
  test('who can beat a play gets a hint', () => checkNothingMissed(rules));
  test('bytes that are no card do no harm', () => checkStrangeHands(rules));
});
