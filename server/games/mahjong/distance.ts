import { enumMahType, GET_MAH_TYPE, GET_MAH_VALUE } from '../../../src/mahjong/tiles';

const { MT_ZI } = enumMahType;
const MOST_SETS = 5;
/** A number higher than any count of partial sets, below zero. */
const NEVER = -99;

/**
 * What some tiles can form. The index is the number of complete sets; the value is the most partial sets (two
 * tiles that lack a third) that the other tiles form besides. One list leaves no pair aside, the other one
 * does.
 */
type Makings = readonly [withoutPair: readonly number[], withPair: readonly number[]];

const none = () => Array<number>(MOST_SETS + 1).fill(NEVER);
const NOTHING: Makings = [[0, ...none().slice(1)], none()];
/** Results for suits that were worked out before. When there are too many, it begins anew. */
const known = new Map<number, Makings>();
const MOST_KNOWN = 50_000;
/** Larger than any count, so that no two suits share a key, whatever a caller asks for. */
const KEY_BASE = 32;

/**
 * Number of tiles that a hand still has to exchange until one more tile completes it: 0 is a ready hand, -1 a
 * complete one. It may hold one tile more than its sets need. `hand` has no wild tiles; `wilds` is their
 * number.
 */
export function distance(hand: readonly number[], wilds = 0): number {
  const size = hand.length + wilds;
  const sets = Math.floor(size / 3);
  const suits = [1, 2, 3, 4].map(() => [0, 0, 0, 0, 0, 0, 0, 0, 0]);
  for (const tile of hand) suits[GET_MAH_TYPE(tile) - 1][GET_MAH_VALUE(tile) - 1]++;
  let total = NOTHING;
  for (const [i, counts] of suits.entries()) total = joined(total, makings(counts, i + 1 !== MT_ZI));

  let least = Infinity;
  for (let made = 0; made <= sets; made++) {
    const lacking = (partials: number) => 2 * (sets - made) - Math.min(partials, sets - made);
    if (total[0][made] >= 0) least = Math.min(least, lacking(total[0][made]));
    if (total[1][made] >= 0) least = Math.min(least, lacking(total[1][made]) - 1);
  }
  // Each wild tile stands in for a missing one. Only a hand with all its tiles can be complete.
  const isWhole = size % 3 === 2;
  return Math.min(Math.max(least - wilds, isWhole ? -1 : 0), distanceToPairs(size, suits, wilds));
}

/**
 * The distance to seven pairs, which win as well, also beside one meld on the table. Four equal tiles count
 * as two pairs.
 */
function distanceToPairs(size: number, suits: readonly number[][], wilds: number) {
  if (size !== 13 && size !== 14) return Infinity;
  const pairs = suits.flat().reduce((pairs, count) => pairs + (count >> 1), 0);
  const singles = size - wilds - 2 * pairs;
  const helped = Math.min(singles, wilds);
  return 6 - pairs - helped - ((wilds - helped) >> 1);
}

/** Tries every set, pair and partial set that the lowest tile can belong to. */
function makings(counts: readonly number[], hasRuns: boolean): Makings {
  const at = counts.findIndex((count) => count > 0);
  if (at < 0) return NOTHING;
  const key = counts.reduce((code, count) => code * KEY_BASE + count, hasRuns ? 1 : 0);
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
  if (known.size >= MOST_KNOWN) known.clear();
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

/** Joins the results of two suits; a hand has one pair at most. */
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
