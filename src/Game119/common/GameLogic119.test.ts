/*
 * Checks the trump rules on hands written as text, such as `10s` for the ten of spades, and turns
 * results back into text for comparison. Small helpers build an instance with a chosen trump suit
 * and read a text as a lead or as a follow on another lead; many fixed cases share one instance
 * with spades as trump. Tables pin down sort order, combinations, comparison, searches and the
 * splitting of throws. Random rounds then check general properties and odd input, with fixed seeds
 * so that a failure can be repeated.
 */
import { describe, expect, test } from 'vitest';
import { seededRandom } from '../../base/testing/random';
import { shuffled } from '../../base/tools/random';
import { cards, textOf } from '../../cards/testing/notation';
import {
  CardType_DOUBLE,
  CardType_GEN_PAI,
  CardType_LIAN_DUI,
  CardType_SHUAI_PAI,
  CardType_SINGLE,
  CardType_WRONG,
  MAX_HANDCARD_COUNT,
  RetOutComb,
} from './GameDef119';
import { GameLogic119, g_GameLogic } from './GameLogic119';

/**
 * The index of a suit is its colour in the card code, which is colour * 16 + rank: the ten of
 * spades is 3 * 16 + 10 = 58. Reordering the list would change the cards.
 */
const SUITS = ['d', 'c', 'h', 's'];
const DECKS = [
  ...SUITS.flatMap((suit) => Array.from({ length: 13 }, (_, i) => i + 1 + SUITS.indexOf(suit) * 16)),
  0x4e,
  0x4f,
].flatMap((card) => [card, card]);

/** The rules with the ten of a suit as key card. Without a suit there is no trump suit. */
function rules(trump = 's') {
  const logic = new GameLogic119();
  if (trump) logic.set_key_card(cards(`10${trump}`)[0]);
  return logic;
}
const spades = rules('s');

function lead(text: string, logic = spades) {
  const [list, out] = [cards(text), new RetOutComb()];
  logic.get_card_type(new RetOutComb(), list, list.length, out, true);
  return out;
}

function follow(first: string, text: string) {
  const [list, out] = [cards(text), new RetOutComb()];
  spades.get_card_type(lead(first), list, list.length, out, false);
  return out;
}

/**
 * A record pads `singlecards` to 33 places with CARD_INVALID, so the count decides how much of it
 * is real.
 */
const cardsOf = (play: RetOutComb) => textOf(play.singlecards.slice(0, play.singlecardscount));

describe('order', () => {
  // The off-trump ten of the same red or black colour as trump comes first: with hearts it is 10d,
  // then 10s and 10c, although plain spades sort before plain diamonds. Without a trump suit each
  // ten stays in its own suit, above the ace.
  test.each([
    ['s', 'RJ BJ 10s 10c 10h 10d As Ks Qs Js 9s 2s Ah 2h Ac 2c Ad 2d'],
    ['c', 'RJ BJ 10c 10s 10h 10d Ac 2c As 2s Ah 2h Ad 2d'],
    ['h', 'RJ BJ 10h 10d 10s 10c Ah 2h As 2s Ac 2c Ad 2d'],
    ['d', 'RJ BJ 10d 10h 10s 10c Ad 2d As 2s Ah 2h Ac 2c'],
    ['', 'RJ BJ 10s As Ks 9s 2s 10h Ah 10c Ac 10d Ad Kd'],
  ])('a hand with trump %s', (trump, text) => {
    const hand = shuffled(cards(text), seededRandom(7));
    rules(trump).sort_cards_by_colorsize_down(hand, hand.length);
    expect(textOf(hand)).toBe(text);
  });

  // The tail holds 0x01, the ace of diamonds, so a sort that ran past the count would move a real
  // card. The last call sorts only four cards, which leaves 3d fifth although it is the lowest.
  test('only the first cards of an array are sorted', () => {
    const hand = [...cards('3d As 10c 3s BJ'), 0, 0, 0x01];
    spades.sort_cards_by_colorsize_down(hand, 5);
    expect(hand).toEqual([...cards('BJ 10c As 3s 3d'), 0, 0, 0x01]);
    spades.sort_cards_by_size_down(hand, 5);
    expect(textOf(hand.slice(0, 5))).toBe('BJ 10c As 3s 3d');
    spades.sort_cards_by_size_up(hand, 4);
    expect(textOf(hand.slice(0, 5))).toBe('3s As 10c BJ 3d');
  });

  // Run keys close the gap that the tens leave: Js has 10 and 9s has 9, so they are neighbours.
  // Above the trump ace (13) come the off-trump tens (14) and the trump ten (15). Jokers reuse 14
  // and 13, so a key alone does not tell them from tens and aces.
  test.each([
    // card, sort colour, rank, voice rank, run key, power
    ['RJ', 14, 18, 17, 14, 30],
    ['BJ', 14, 17, 16, 13, 29],
    ['10s', 9, 15, 10, 15, 17],
    ['10c', 8, 15, 10, 14, 16],
    ['10h', 7, 15, 10, 14, 16],
    ['10d', 6, 15, 10, 14, 16],
    ['As', 5, 14, 14, 13, 15],
    ['Js', 5, 11, 11, 10, 12],
    ['9s', 5, 9, 9, 9, 10],
    ['2s', 5, 2, 15, 2, 3],
    ['Ah', 2, 14, 14, 13, 14],
    ['2d', 0, 2, 15, 2, 2],
  ])('values of %s when spades are trump', (text, ...values) => {
    const [card] = cards(text);
    expect([
      spades.get_card_sort_color(card),
      spades.get_card_size(card),
      spades.get_card_size_ex(card),
      spades.get_sort_key_size(card),
      spades.get_card_power(card),
    ]).toEqual(values);
  });

  test('a joker as key card makes no suit trump', () => {
    const joker = rules('');
    joker.set_key_card(0x4e);
    for (const card of new Set(DECKS)) {
      expect(joker.get_card_sort_color(card)).toBe(rules('').get_card_sort_color(card));
    }
  });
});

describe('combinations', () => {
  // Pairs are neighbours when their run keys differ by one, as with 10h (14) and As (13), or Jh
  // (10) and 9h (9). The input may be in any order; the record holds it sorted, with the highest
  // card as `maxcard`.
  test.each([
    ['As As Ks Ks', 'As As Ks Ks'],
    ['10h 10h 10s 10s', '10s 10s 10h 10h'],
    ['10s 10s 10h 10h As As', '10s 10s 10h 10h As As'],
    ['10s 10s 10h 10h As As Ks Ks', '10s 10s 10h 10h As As Ks Ks'],
    ['10h 10h As As', '10h 10h As As'],
    ['BJ RJ BJ RJ', 'RJ RJ BJ BJ'],
    ['Kh Ah Kh Ah', 'Ah Ah Kh Kh'],
    ['Jh Jh 9h 9h', 'Jh Jh 9h 9h'],
  ])('%s is a tractor', (text, sorted) => {
    const play = lead(text);
    expect([play.cardtype, cardsOf(play), play.maxcard]).toEqual([
      CardType_LIAN_DUI,
      sorted,
      cards(sorted)[0],
    ]);
  });

  // Two off-trump tens share key 14, and 10s (15) to As (13) leaves a gap, so neither makes a run.
  // Four jokers are a tractor only by themselves, and the ace does not wrap round to the two.
  test.each([
    '10h 10h 10c 10c',
    '10s 10s As As',
    '10h 10h Ks Ks',
    'RJ RJ BJ BJ As As',
    'RJ RJ BJ BJ 10s 10s',
    'BJ BJ 10s 10s',
    'As As 2s 2s',
    'As As Ks',
    'As As Ks Ks Qs',
    'As As Kh Kh',
  ])('%s is none', (text) => {
    expect(spades.is_liandui(cards(text), cards(text).length, new RetOutComb())).toBe(false);
  });

  // 10h and 10c have equal rank but are different cards, so they make a throw and no pair. Cards
  // of two suit classes, or no cards at all, cannot be led.
  test.each([
    ['Kh', CardType_SINGLE],
    ['Kh Kh', CardType_DOUBLE],
    ['Kh Qh', CardType_SHUAI_PAI],
    ['BJ RJ', CardType_SHUAI_PAI],
    ['10h 10c', CardType_SHUAI_PAI],
    ['Kh 3s', CardType_WRONG],
    ['', CardType_WRONG],
  ])('leading %s is type %i', (text, type) => {
    const list = cards(text);
    expect(spades.get_card_type(new RetOutComb(), list, list.length, new RetOutComb(), true)).toBe(type);
  });

  // A pair in the wrong plain suit still cannot win, so it gets the same type as loose cards. 5h
  // 5h on a throw keeps its own type: the type does not say that it beats the lead.
  test.each([
    ['Kh Kh', '3s 3s', CardType_DOUBLE],
    ['Kh Kh', '5h 5c', CardType_GEN_PAI],
    ['Kh Kh', '5h 3s', CardType_GEN_PAI],
    ['Kh Kh', '5c 5c', CardType_GEN_PAI],
    ['Kh Qh', '5h 5h', CardType_DOUBLE],
    ['Kh', '9c', CardType_GEN_PAI],
    ['Kh', '9s', CardType_SINGLE],
    ['Ks', '9h', CardType_GEN_PAI],
  ])('on %s, %s is type %i', (first, text, type) => {
    const play = follow(first, text);
    expect(play.cardtype).toBe(type);
    expect(play.singlecardscount).toBe(cards(text).length);
  });

  test('a follow of another number of cards is wrong and leaves the record alone', () => {
    const out = new RetOutComb();
    expect(spades.get_card_type(lead('Kh Kh'), cards('3s 3s 3s'), 3, out, false)).toBe(CardType_WRONG);
    expect(out).toEqual(new RetOutComb());
  });

  // The first play is the challenger and the second the one to beat. Equal plays give false both
  // ways, as with 10c and 10h, so the earlier one stands.
  test.each([
    ['3s 3s', 'Kh Kh', true],
    ['10c', '10h', false],
    ['10h', '10c', false],
    ['10s', '10c', true],
    ['Ah', 'Kh', true],
    ['Kh', 'Kh', false],
    ['Ac', 'Kh', false],
    ['2s', 'Ah', true],
    ['Ah', '2s', false],
    ['10s 10s 10h 10h', '10c 10c As As', true],
    ['10c 10c As As', 'As As Ks Ks', true],
    ['10c 10c As As', '10h 10h As As', false],
    ['Kh Qh', '5h 3h', false],
    ['Kh Kh', '5h', false],
  ])('%s beats %s: %s', (a, b, beats) => {
    expect(spades.compare_two_comb_cards(lead(a), lead(b))).toBe(beats);
  });

  test('points, and what is left of a hand', () => {
    // The count of 4 leaves out Kd: 5 + 10 + 10 = 25, where the whole list would give 35.
    expect(spades.get_score_from_wsk(cards('5h Ks 10c 3d Kd'), 4)).toBe(25);
    // The method is handed over unbound, so it must work without `this`.
    expect(cards('5h Ks 10c 3d').map(spades.is_wsk_card)).toEqual([true, true, true, false]);
    // Each removed card takes away one copy, and 9h, which the hand lacks, is ignored.
    expect(textOf(spades.get_difference(cards('5s 5s 4s'), 3, cards('5s 9h'), 2))).toBe('5s 4s');
  });
});

describe('throws and searches', () => {
  // Only one off-trump pair of tens can join a run, and a throw uses the lowest. With 10s, 10h,
  // 10c and As pairs, 10h links 10s to As while 10c stands alone.
  test.each([
    ['Ah Ah Kh Kh Qh 9h 9h', ['Qh', 'Ah Ah Kh Kh', '9h 9h']],
    ['Ah Ah 9h 9h 7h 7h 5h 5h', ['Ah Ah', '9h 9h', '7h 7h', '5h 5h']],
    ['RJ RJ BJ 10s 10s 10h 10h As As Ks', ['RJ RJ', 'BJ', 'Ks', '10s 10s 10h 10h As As']],
    ['10s 10s As As 3s', ['3s', '10s 10s', 'As As']],
    ['10s 10s 10h 10h 10c 10c 10d As As', ['10d', '10c 10c', '10s 10s 10h 10h As As']],
    ['RJ RJ BJ BJ As', ['RJ RJ BJ BJ', 'As']],
    ['RJ BJ BJ', ['RJ', 'BJ BJ']],
  ])('%s comes apart', (text, parts) => {
    const list: RetOutComb[] = [];
    spades.analyse_shuaipai_cards(cards(text), cards(text).length, list);
    expect(list.map(cardsOf)).toEqual(parts);
    const types = [CardType_SINGLE, CardType_DOUBLE];
    expect(list.map((part) => part.cardtype)).toEqual(
      list.map((part) => types[part.singlecardscount - 1] ?? CardType_LIAN_DUI),
    );
  });

  const trumps = cards('RJ RJ BJ BJ 10s 10s 10c 10c 10h 10h 10d As As Ks Ks Qs 9s 9s 8s 8s 3s');
  const tractors = (hand: number[], length: number) => {
    const list: RetOutComb[] = [];
    spades.get_all_targetliandui_cards(hand, hand.length, list, length);
    return list.map(cardsOf);
  };

  // Here the highest off-trump pair of tens is used, so 10c appears and 10h does not. The windows
  // slide over the pairs 10s 10c As Ks 9s 8s, and Ks (12) to 9s (9) breaks the run.
  test('all tractors of a length', () => {
    expect(tractors(trumps, 4)).toEqual([
      'RJ RJ BJ BJ',
      '10s 10s 10c 10c',
      '10c 10c As As',
      'As As Ks Ks',
      '9s 9s 8s 8s',
    ]);
    expect(tractors(trumps, 6)).toEqual(['10s 10s 10c 10c As As', '10c 10c As As Ks Ks']);
    expect(tractors(trumps, 8)).toEqual(['10s 10s 10c 10c As As Ks Ks']);
    expect(tractors(cards('9h 9h 8h 8h 7h 7h'), 4)).toEqual(['9h 9h 8h 8h', '8h 8h 7h 7h']);
    expect(tractors(cards('9h 9h 8h'), 4)).toEqual([]);
  });

  // 10d has no twin but shares its size with the other tens, so it comes in the later group,
  // unlike Qs and 3s.
  test('all pairs and all singles', () => {
    const [pairs, singles]: RetOutComb[][] = [[], []];
    spades.get_all_double_cards(trumps, trumps.length, pairs);
    spades.get_all_single_cards([...trumps], trumps.length, singles);
    expect(pairs.map((pair) => textOf([pair.maxcard])).join(' ')).toBe('RJ BJ 10s 10c 10h As Ks 9s 8s');
    expect(singles.map(cardsOf).join(' ')).toBe('Qs 3s RJ BJ 10s 10c 10h 10d As Ks 9s 8s');
  });
});

test('random throws: every card is in one part, in any order, and no two parts beat each other', () => {
  const random = seededRandom(119);
  for (let round = 0; round < 2000; round++) {
    const logic = rules(SUITS[round % 4]);
    const deck = shuffled(DECKS, random);
    const hand: number[] = [];
    // The first card of the deck sets the suit class and is itself among the cards searched, so
    // the throw has at least one card.
    logic.get_same_color_cards(deck, 1 + Math.floor(random() * MAX_HANDCARD_COUNT), hand, deck[0]);

    const split = (list: number[]) => {
      const parts: RetOutComb[] = [];
      logic.analyse_shuaipai_cards(list, list.length, parts);
      return parts;
    };
    const parts = split(hand);
    expect(split(shuffled(hand, random))).toEqual(parts);
    // The default sort compares numbers as text, which is enough to match two lists card by card.
    expect(parts.flatMap((part) => part.singlecards.slice(0, part.singlecardscount)).sort()).toEqual(
      hand.sort(),
    );
    for (const part of parts) {
      const again = new RetOutComb();
      logic.get_card_type(
        part,
        shuffled(part.singlecards.slice(0, part.singlecardscount), random),
        part.singlecardscount,
        again,
        true,
      );
      expect(again).toEqual(part);
      // Each part is also compared with itself, so a part that beat itself would fail here.
      const mutual = parts.filter(
        (other) => logic.compare_two_comb_cards(part, other) && logic.compare_two_comb_cards(other, part),
      );
      expect(mutual).toEqual([]);
    }
  }
});

test('bytes that are no card do no harm', () => {
  const random = seededRandom(4);
  for (let round = 0; round < 500; round++) {
    // Every fifth round finds no suit in the list and plays without trump.
    const logic = rules(SUITS[round % 5] ?? '');
    const hand = Array.from({ length: round % 34 }, () => (random() < 0.3 ? 0 : Math.floor(random() * 256)));
    const out = new RetOutComb();
    const list: RetOutComb[] = [];
    // The same record serves as lead and as result, and then as the lead of the follow below.
    // These calls pass if they do not throw.
    logic.get_card_type(out, [...hand], hand.length, out, true);
    logic.get_card_type(out, [...hand], hand.length, new RetOutComb(), false);
    logic.get_all_single_cards([...hand], hand.length, list);
    logic.get_all_double_cards(hand, hand.length, list);
    logic.get_all_targetliandui_cards(hand, hand.length, list, 4);
    logic.analyse_shuaipai_cards(hand, hand.length, list);
    expect(list.every((part) => part.singlecardscount > 0)).toBe(true);
  }
});

// The other tests build their own instances, so none of them has set a key card on this one.
test('the shared instance starts without a trump suit', () => {
  expect(g_GameLogic.get_key_card()).toBe(0);
});
