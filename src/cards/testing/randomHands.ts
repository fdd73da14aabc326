import { expect } from 'vitest';
import { seededRandom } from '../../base/testing/random';
import { shuffled } from '../../base/tools/random';
import { difference, weightByFace } from '../cards';

/**
 * The rules of a game for the random checks. `last` tells whether the cards are all that the player holds.
 */
export interface RulesUnderTest {
  deck: readonly number[];
  handSize: number;
  /** The kind of play; falsy if the cards are not a valid play. */
  typeOf(cards: number[], last: boolean): unknown;
  beats(play: number[], table: number[], last: boolean): boolean;
  /** The hints in their order. With an empty `table` the player leads. */
  hints(hand: number[], table: number[]): number[][];
  /** Valid plays that are too rare to occur at random. */
  rarePlays?: readonly number[][];
}

/** Deals random hands and plays, and checks what must be true for every card game. */
export function checkRandomHands(rules: RulesUnderTest, rounds = 2000, seed = 1) {
  const random = seededRandom(seed);
  let previous: number[] = [];
  for (let round = 0; round < rounds; round++) {
    const cards = shuffled(rules.deck, random);
    const hand = cards.slice(0, 1 + Math.floor(random() * rules.handSize));
    const table = randomPlay(rules, cards.slice(hand.length), random);
    checkHints(rules, hand, [], random);
    checkHints(rules, hand, table, random);
    expectOneWay(rules, table, previous);
    previous = table;
  }
}

/**
 * Checks that whoever can beat a play is offered something. Without a hint, tables take it that the player has to
 * pass.
 */
export function checkNothingMissed(rules: RulesUnderTest, rounds = 500, seed = 3) {
  const random = seededRandom(seed);
  for (let round = 0; round < rounds; round++) {
    const cards = shuffled(rules.deck, random);
    // Few different faces, so that lines, planes and bombs are frequent.
    const [lowest, faces] = [3 + (round % 9), 3 + (round % 4)];
    const hand = cards.filter((card) => Math.floor((weightByFace(card) - lowest) / faces) === 0).slice(0, 9);
    const table = randomPlay(rules, difference(cards, cards.length, hand, hand.length), random);
    if (rules.hints([...hand], [...table]).length > 0) continue;
    const missed = partsOf(hand).find((play) => {
      const last = play.length === hand.length;
      return rules.typeOf([...play], last) && rules.beats([...play], [...table], last);
    });
    expect(missed, `missed in ${hand} on ${table}`).toBeUndefined();
  }
}

/**
 * Checks invalid hands, which a broken or foreign peer might send: the rules must not throw, and must return.
 */
export function checkStrangeHands(rules: RulesUnderTest, rounds = 500, seed = 2) {
  const random = seededRandom(seed);
  const strange = () => {
    const length = Math.floor(random() * (rules.handSize + 1));
    return Array.from({ length }, () => (random() < 0.3 ? 0 : Math.floor(random() * 256)));
  };
  for (let round = 0; round < rounds; round++) {
    const [hand, table] = [strange(), strange().slice(0, 1 + (round % 12))];
    rules.typeOf([...hand], round % 2 === 0);
    rules.beats([...hand], [...table], false);
    rules.hints([...hand], [...table]);
    rules.hints([...hand], []);
  }
  expect(rules.typeOf([], false), 'no cards are no play').toBeFalsy();
  expect(rules.hints([], [])).toEqual([]);
}

function checkHints(rules: RulesUnderTest, hand: number[], table: number[], random: () => number) {
  const hints = rules.hints([...hand], [...table]);
  expect(rules.hints(shuffled(hand, random), [...table]), `hints of ${hand} on ${table}`).toEqual(hints);
  for (const hint of hints) {
    const last = hint.length === hand.length;
    const about = `${hint} of ${hand} on ${table}`;
    expect(isPartOf(hint, hand), `held: ${about}`).toBe(true);
    const type = rules.typeOf([...hint], last);
    expect(type, `legal: ${about}`).toBeTruthy();
    expect(rules.typeOf(shuffled(hint, random), last), `same in any order: ${about}`).toEqual(type);
    if (table.length > 0) expect(rules.beats([...hint], [...table], last), `beats: ${about}`).toBe(true);
  }
}

function expectOneWay(rules: RulesUnderTest, a: number[], b: number[]) {
  const both = rules.beats([...a], [...b], false) && rules.beats([...b], [...a], false);
  expect(both, `${a} and ${b} beat each other`).toBe(false);
}

/** Every choice of one or more of the cards. */
const partsOf = (cards: readonly number[]) =>
  Array.from({ length: 2 ** cards.length - 1 }, (_, i) => cards.filter((_, place) => ((i + 1) >> place) & 1));

function isPartOf(cards: readonly number[], hand: readonly number[]) {
  const rest = [...hand];
  return cards.every((card) => rest.includes(card) && rest.splice(rest.indexOf(card), 1).length === 1);
}

/**
 * A random valid play: consecutive weights with the same number of cards each, sometimes with further cards.
 * This covers singles, pairs, lines, planes with wings, and bombs.
 */
export function randomPlay(rules: RulesUnderTest, cards: readonly number[], random: () => number) {
  const upTo = (count: number) => Math.floor(random() * count);
  if (rules.rarePlays?.length && random() < 0.2) return [...rules.rarePlays[upTo(rules.rarePlays.length)]];
  for (let attempt = 0; attempt < 50; attempt++) {
    const [lowest, length, size] = [3 + upTo(13), 1 + upTo(random() < 0.5 ? 2 : 7), 1 + upTo(4)];
    const run = Array.from({ length }, (_, i) =>
      cards.filter((card) => weightByFace(card) === lowest + i).slice(0, size),
    ).flat();
    const wings = cards.filter((card) => !run.includes(card)).slice(0, upTo(2) * upTo(2 * length + 1));
    const play = [...run, ...wings];
    if (play.length <= rules.handSize && rules.typeOf([...play], false)) return play;
  }
  return [cards[0]];
}
