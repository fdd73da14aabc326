/**
 * A card is one byte: the colour in the high four bits, the face in the low four; 0 stands for no card. The
 * own hand may set marks above the byte, which colour, face and weight ignore. Lists have a separate count,
 * because callers often use fixed arrays with zeros at the end.
 */

/** The strength of a card: 3 to 13 as the face, ace 14, two 15, small joker 16, big joker 17. */
export type Weigh = (card: number) => number;

export const WEIGHT_2 = 15;

export const makeCard = (color: number, face: number) => color * 16 + face;
export const colorOf = (card: number) => (card & 0xf0) >> 4;
export const faceOf = (card: number) => card & 0x0f;

/** Weight where the jokers are the faces 14 and 15, bytes 0x4e and 0x4f. */
export const weightByFace: Weigh = (card) => {
  const face = faceOf(card);
  if (face === 1) return 14;
  if (face === 2) return WEIGHT_2;
  return face > 13 ? face + 2 : face;
};

/** Weight where the jokers are the bytes 0x41 and 0x42. */
export const weightByJokerByte: Weigh = (card) => {
  const byte = card & 0xff;
  if (byte === 0x41) return 16;
  if (byte === 0x42) return 17;
  const face = faceOf(byte);
  return face === 1 || face === 2 ? face + 13 : face;
};

/** Name of the card's picture in the atlases: "2d" is the king of hearts. */
export const frameName = (card: number) => (card & 0xff).toString(16).padStart(2, '0');

/** A card list for log lines: "[0x03,0x2d]". */
export const cardsToText = (cards: readonly number[]) =>
  `[${cards.map((card) => `0x${card.toString(16).padStart(2, '0')}`).join(',')}]`;

/** Ascending weight, equal weights by ascending colour. The first `count` entries change places. */
export function sortUp(cards: number[], count = cards.length, weigh = weightByFace) {
  sortFirst(cards, count, (a, b) => weigh(a) - weigh(b) || colorOf(a) - colorOf(b));
}

/** Descending weight, equal weights by descending colour. The first `count` entries change places. */
export function sortDown(cards: number[], count = cards.length, weigh = weightByFace) {
  sortFirst(cards, count, (a, b) => weigh(b) - weigh(a) || colorOf(b) - colorOf(a));
}

/**
 * Sorts by the size of groups, then by weight and colour, all descending. The first `count` entries change
 * places.
 */
export function sortByCount(cards: number[], count = cards.length, weigh = weightByFace) {
  const sorted = groupsOf(cards, count, weigh)
    .sort((a, b) => a.length - b.length)
    .flat()
    .reverse();
  replaceFirst(cards, sorted);
}

/** The first `count` cards split by weight: groups in ascending weight, each in ascending colour. */
export function groupsOf(cards: readonly number[], count = cards.length, weigh = weightByFace) {
  const sorted = cards.slice(0, count);
  sortUp(sorted, sorted.length, weigh);
  return splitByWeight(sorted, weigh);
}

/** Splits sorted cards into groups of equal weight. */
export function splitByWeight(sorted: readonly number[], weigh = weightByFace) {
  const groups: number[][] = [];
  let last = -1;
  for (const card of sorted) {
    const weight = weigh(card);
    if (weight !== last) groups.push([]);
    groups[groups.length - 1].push(card);
    last = weight;
  }
  return groups;
}

/** The card of the lowest colour for each weight, ascending. */
export const onePerWeight = (cards: readonly number[], count = cards.length, weigh = weightByFace) =>
  groupsOf(cards, count, weigh).map((group) => group[0]);

/** The cards in a list of fixed length, with zeros at the end. */
export const padded = (cards: readonly number[], length: number) =>
  Array.from({ length }, (_, place) => cards[place] ?? 0);

/** The number of cards of each face from 0 to 15; 0 stands for empty entries. */
export function countFaces(cards: readonly number[]) {
  const counts = new Array<number>(16).fill(0);
  for (const card of cards) counts[faceOf(card)]++;
  return counts;
}

/** The first `count` cards less one equal card for each of the first `takenCount`, ascending by byte. */
export function difference(
  cards: readonly number[],
  count: number,
  taken: readonly number[],
  takenCount: number,
) {
  const rest = cards.slice(0, count).sort((a, b) => a - b);
  for (const card of taken.slice(0, takenCount)) {
    const at = rest.indexOf(card);
    if (at >= 0) rest.splice(at, 1);
  }
  return rest;
}

export function sortFirst(cards: number[], count: number, compare: (a: number, b: number) => number) {
  replaceFirst(cards, cards.slice(0, count).sort(compare));
}

function replaceFirst(cards: number[], sorted: readonly number[]) {
  for (let i = 0; i < sorted.length; i++) cards[i] = sorted[i];
}
