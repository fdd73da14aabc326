import { weightByJokerByte } from '../../../src/cards/cards';

/** How many cards a hand has of each weight. */
type Counts = number[];

const ACE = 14;
const SMALL_JOKER = 16;
const BIG_JOKER = 17;

/** What each high card adds, by weight, because it wins the lead back. */
const POWER: Record<number, number> = { 14: 1, 15: 3, 16: 5, 17: 7 };
const BOMB = 8;
const TURN = 7;

/** Estimates how soon a hand can be played out; higher is sooner. */
export function handValue(hand: readonly number[]) {
  const counts = countWeights(hand);
  const power = counts.reduce((sum, count, weight) => sum + count * (POWER[weight] ?? 0), 0);
  const bombs = counts.filter((count) => count === 4).length + Number(hasRocket(counts));
  return power + BOMB * bombs - TURN * leastTurns(counts);
}

/** The number of plays that the hand needs if no other player interferes. */
export const turnsNeeded = (hand: readonly number[]) => leastTurns(countWeights(hand));

function countWeights(hand: readonly number[]): Counts {
  const counts = Array<number>(BIG_JOKER + 1).fill(0);
  for (const card of hand) counts[weightByJokerByte(card)]++;
  return counts;
}

/** Results by hand, because bots ask for the same hands again and again. */
const known = new Map<string, number>();
const MOST_KNOWN = 50_000;

/**
 * The least number of plays: tries every straight, chain and plane first, and counts the groups that are
 * left.
 */
function leastTurns(counts: Counts) {
  const key = counts.join('');
  const before = known.get(key);
  if (before !== undefined) return before;
  let least = turnsWithoutLines(counts);
  for (const rest of withoutALine(counts)) least = Math.min(least, 1 + leastTurns(rest));
  if (known.size >= MOST_KNOWN) known.clear();
  known.set(key, least);
  return least;
}

/**
 * The number of plays without straights, chains and planes. Each triple takes along a single card or a pair.
 */
function turnsWithoutLines(counts: Counts) {
  const groups = counts.filter((count) => count > 0);
  const triples = groups.filter((count) => count === 3).length;
  const rocket = Number(hasRocket(counts));
  const company = groups.filter((count) => count < 3).length - 2 * rocket;
  return groups.length - rocket - Math.min(triples, company);
}

/** The hands that are left after each possible straight, chain of pairs, or plane. */
function* withoutALine(counts: Counts): Generator<Counts> {
  for (const [size, shortest] of [
    [1, 5],
    [2, 3],
    [3, 2],
  ]) {
    for (let first = 3; first + shortest - 1 <= ACE; first++) {
      const rest = [...counts];
      for (let last = first; last <= ACE && counts[last] >= size; last++) {
        rest[last] -= size;
        const length = last - first + 1;
        if (length >= shortest) yield size === 3 ? withoutWings(rest, length) : [...rest];
      }
    }
  }
}

/** A plane takes a single card or a pair for each triple, if there are enough. */
function withoutWings(counts: Counts, wings: number): Counts {
  const weights = [1, 2]
    .map((size) => [...counts.keys()].filter((weight) => counts[weight] === size).slice(0, wings))
    .find(({ length }) => length === wings);
  return counts.map((count, weight) => (weights?.includes(weight) ? 0 : count));
}

const hasRocket = (counts: Counts) => counts[SMALL_JOKER] > 0 && counts[BIG_JOKER] > 0;
