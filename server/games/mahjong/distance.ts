import { enumMahType, GET_MAH_TYPE, GET_MAH_VALUE } from '../../../src/mahjong/tiles';

const MOST_SETS = 5;
/** A number higher than any count of partial sets, below zero. */
const NEVER = -99;

/**
 * What can be made of some tiles: for so many sets, without or with a pair besides, the most partial sets (two
 * tiles that lack a third) that the others still give.
 */
type Makings = readonly [withoutPair: readonly number[], withPair: readonly number[]];

const none = () => Array<number>(MOST_SETS + 1).fill(NEVER);
const NOTHING: Makings = [[0, ...none().slice(1)], none()];
const known = new Map<string, Makings>();

/**
 * How many tiles a hand still has to exchange until any one tile more wins: 0 is a ready hand, -1 a complete
 * one. It may hold a tile more than its sets need.
 */
export function distance(hand: readonly number[]): number {
  const sets = Math.floor(hand.length / 3);
  const [withoutPair, withPair] = suitsOf(hand).reduce<Makings>(
    (total, { counts, hasRuns }) => joined(total, makings(counts, hasRuns)),
    NOTHING,
  );
  const lacking = (partials: readonly number[]) =>
    Math.min(
      ...partials
        .slice(0, sets + 1)
        .map((most, made) => (most < 0 ? Infinity : 2 * (sets - made) - Math.min(most, sets - made))),
    );
  return Math.min(lacking(withoutPair), lacking(withPair) - 1, distanceToPairs(hand));
}

/** Seven pairs win too, when one meld lies on the table. Four equal tiles are two pairs. */
function distanceToPairs(hand: readonly number[]) {
  if (hand.length !== 13 && hand.length !== 14) return Infinity;
  const copies = suitsOf(hand).flatMap(({ counts }) => counts);
  return 6 - copies.reduce((pairs, count) => pairs + Math.floor(count / 2), 0);
}

function suitsOf(hand: readonly number[]) {
  return [1, 2, 3, 4].map((type) => {
    const counts = Array<number>(9).fill(0);
    for (const tile of hand) if (GET_MAH_TYPE(tile) === type) counts[GET_MAH_VALUE(tile) - 1]++;
    return { counts, hasRuns: type !== enumMahType.MT_ZI };
  });
}

/** Tries all that the lowest tile can be part of. Few different suits occur, so each is worked out once. */
function makings(counts: readonly number[], hasRuns: boolean): Makings {
  const at = counts.findIndex((count) => count > 0);
  if (at < 0) return NOTHING;
  const key = `${counts.join('')}${hasRuns}`;
  const before = known.get(key);
  if (before) return before;

  const without = (...steps: number[]) => {
    const rest = [...counts];
    for (const step of steps) rest[at + step]--;
    return rest.every((count) => count >= 0) ? makings(rest, hasRuns) : undefined;
  };
  const isHeld = (step: number) => hasRuns && counts[at + step] > 0;
  const choices = [without(0)];
  if (counts[at] >= 2) {
    const rest = without(0, 0)!;
    choices.push(withPartial(rest), [none(), rest[0]]);
  }
  if (counts[at] >= 3) choices.push(withSet(without(0, 0, 0)!));
  if (isHeld(1) && isHeld(2)) choices.push(withSet(without(0, 1, 2)!));
  for (const step of [1, 2]) if (isHeld(step)) choices.push(withPartial(without(0, step)!));

  const best = choices.reduce<Makings>(
    (total, choice) => (choice ? better(total, choice) : total),
    [none(), none()],
  );
  known.set(key, best);
  return best;
}

const each = ([a, b]: Makings, change: (partials: readonly number[]) => number[]): Makings => [
  change(a),
  change(b),
];
const withPartial = (from: Makings) => each(from, (partials) => partials.map((most) => most + 1));
const withSet = (from: Makings) => each(from, (partials) => [NEVER, ...partials.slice(0, MOST_SETS)]);

const larger = (a: readonly number[], b: readonly number[]) => a.map((most, sets) => Math.max(most, b[sets]));
const better = (a: Makings, b: Makings): Makings => [larger(a[0], b[0]), larger(a[1], b[1])];

/** Both together; there is one pair at most. */
function joined(a: Makings, b: Makings): Makings {
  return [sum(a[0], b[0]), larger(sum(a[1], b[0]), sum(a[0], b[1]))];
}

function sum(a: readonly number[], b: readonly number[]) {
  const total = none();
  for (let i = 0; i <= MOST_SETS; i++) {
    for (let j = 0; a[i] >= 0 && i + j <= MOST_SETS; j++) total[i + j] = Math.max(total[i + j], a[i] + b[j]);
  }
  return total;
}
