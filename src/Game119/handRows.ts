/** Most cards in one row. Larger hands have two, the smaller one above. */
const LARGEST_ROW = 17;
export const CARD_WIDTH = 112;
/** From the screen's edges. */
const margin = 24;
/** Rows with fewer cards than this keep the distances of one with as many. */
const usualRow = 14;

/** Height of a card, and of its lower edge above the screen's: in two rows, and in one. */
const low = { height: 126, upper: 104, lower: 4 };
const single = { height: 152, foot: 18 };

export interface Place {
  x: number;
  foot: number;
  height: number;
}

/**
 * Where each card of a hand lies, from the middle of the screen's lower edge; `room` is the screen's width. Two rows keep
 * clear of a notch, below which a single one may reach.
 */
export function handPlaces(count: number, room: number, notch: number): Place[] {
  if (count <= LARGEST_ROW) return rowPlaces(count, room, single.foot, single.height);
  const upper = Math.floor(count / 2);
  const free = room - 2 * notch;
  return [
    ...rowPlaces(upper, free, low.upper, low.height),
    ...rowPlaces(count - upper, free, low.lower, low.height),
  ];
}

function rowPlaces(count: number, room: number, foot: number, height: number): Place[] {
  const step = (room - 2 * margin - CARD_WIDTH) / (Math.max(usualRow, count) - 1);
  return Array.from({ length: count }, (_, i) => ({ x: (i - (count - 1) / 2) * step, foot, height }));
}
