import type { Align, NodeData } from '../../../engine';

/** The number of places before a seat in one game. */
export interface SeatPlaces {
  hand: number;
  melds: number;
  discards: number;
  /** Places for laid-out tiles; 0 in games without them. */
  laidOut: number;
}

/** A tile's middle and size, in design units from where its row begins. */
export interface Place {
  pos: [x: number, y: number];
  size: [width: number, height: number];
}

/**
 * The rows of a seat. Each begins at its player's left, where the melds lie, and runs to the right; the side
 * seats' rows therefore run up and down the screen.
 */
interface SeatLayout {
  /** Where hand, melds and open hand begin. */
  row: Pick<NodeData, 'pos' | 'align'>;
  hand(slot: number): Place;
  open(slot: number): Place;
  meld(meld: number, tile: number): Place;
  /** The place of the arrow to the player who gave the tile. */
  giver(meld: number): [x: number, y: number];
  /** Each line has ten; the first lies nearest to the clock. */
  discards: Pick<NodeData, 'pos'>;
  discard(slot: number): Place;
  laidOutRow: Pick<NodeData, 'pos' | 'align'>;
  laidOut(slot: number): Place;
  /** The scale of melds by their number, where there is no room for all in full size. */
  meldScales?: number[];
  /** The tile that was just discarded, and the arrow to the player whose tile won. */
  played: Pick<NodeData, 'pos' | 'align'>;
  winArrow: Pick<NodeData, 'pos' | 'align'>;
}

const inLine = 10;
const column = (slot: number) => (slot % inLine) - (inLine - 1) / 2;
const line = (slot: number) => Math.floor(slot / inLine);
/** The gap before the drawn tile. */
const drawnGap = (slot: number, hand: number, gap: number) => (slot === hand - 1 ? gap : 0);

/** Own tiles keep to the lower edge; they are as large here as on the screen. */
function south({ hand }: SeatPlaces): SeatLayout {
  const along = (slot: number) => 35 + 70 * slot + drawnGap(slot, hand, 14);
  return {
    row: { align: { bottom: 60 } },
    hand: (slot) => ({ pos: [along(slot), 0], size: [70, 104] }),
    open: (slot) => ({ pos: [along(slot), -4], size: [69, 96] }),
    meld: (meld, tile) => ({
      pos: [31 + 210 * meld + 62 * (tile === 3 ? 1 : tile), tile === 3 ? 9 : -9],
      size: [62, 86],
    }),
    giver: (meld) => [93 + 210 * meld, 58],
    discards: { pos: [0, -2] },
    discard: (slot) => ({ pos: [34 * column(slot), -24 - 42 * line(slot)], size: [34, 48] }),
    laidOutRow: { pos: [-390, 0], align: { bottom: 161 } },
    // A row of fourteen ends where the buttons begin; the others lie above it, beside the mark of a winner.
    laidOut: (slot) => ({ pos: slot < 14 ? [15 + 30 * slot, 0] : [30 * slot - 345, 40], size: [30, 42] }),
    played: { pos: [0, -130] },
    winArrow: { align: { left: 254, bottom: 206 } },
  };
}

function north({ hand }: SeatPlaces): SeatLayout {
  const along = (slot: number) => -49 - 30 * slot - drawnGap(slot, hand, 8);
  return {
    row: { pos: [-186 + 30 * (hand - 2), 0], align: { top: 36 } },
    hand: (slot) => ({ pos: [along(slot), 0], size: [30, 44] }),
    open: (slot) => ({ pos: [along(slot), 0], size: [30, 44] }),
    meld: (meld, tile) => ({
      pos: [-15 - 96 * meld - 30 * (tile === 3 ? 1 : tile), tile === 3 ? 8 : 0],
      size: [30, 44],
    }),
    giver: (meld) => [-45 - 96 * meld, -28],
    discards: { pos: [0, 134] },
    discard: (slot) => ({ pos: [-34 * column(slot), 24 + 42 * line(slot)], size: [34, 48] }),
    // The row lies between the line with the rules of a friend table and the mark of a winner.
    laidOutRow: { pos: [372, 0], align: { top: 94 } },
    laidOut: (slot) => ({ pos: [-12 - 24 * (slot % 8), -34 * Math.floor(slot / 8)], size: [24, 34] }),
    played: { pos: [0, 210] },
    winArrow: { pos: [416, 0], align: { top: 122 } },
  };
}

/** `up` is 1 for the right side, whose player has the lower edge at the left hand, and -1 for the other. */
function side(up: 1 | -1, { hand, melds }: SeatPlaces): SeatLayout {
  const edge = (distance: number): Align => (up > 0 ? { right: distance } : { left: distance });
  const start = Math.min(24 * melds, 390 - 20 * hand);
  const row = { pos: [0, up > 0 ? -130 : 264] } as const;
  const openPitch = Math.min(26, Math.floor(381 / hand));
  const openSize: Place['size'] = [Math.round(openPitch * 1.54), Math.round(openPitch * 1.27)];
  return {
    row: { ...row, align: edge(167) },
    hand: (slot) => ({ pos: [0, up * (start + 20 + 20 * slot + drawnGap(slot, hand, 8))], size: [26, 40] }),
    open: (slot) => ({ pos: [0, up * (404 - openPitch * (hand - 1 - slot))], size: openSize }),
    meld: (meld, tile) => ({
      pos: [0, up * (17 + 84 * meld + 26 * (tile === 3 ? 1 : tile)) + (tile === 3 ? 7 : 0)],
      size: [40, 33],
    }),
    giver: (meld) => [-30 * up, up * (43 + 84 * meld)],
    discards: { pos: [190 * up, 64] },
    discard: (slot) => ({ pos: [up * (24 + 48 * line(slot)), up * 33 * column(slot)], size: [47, 40] }),
    laidOutRow: { ...row, align: edge(226) },
    laidOut: (slot) => ({ pos: [0, up * (14 + 20 * slot)], size: [32, 26] }),
    played: { pos: [0, 84], align: edge(245) },
    winArrow: { pos: [0, 189], align: edge(106) },
    // The more melds, the smaller they are, because each needs more room than the tiles it was made of.
    meldScales: Array.from({ length: melds + 1 }, (_, count) =>
      Math.min(1, (start + 60 * count - 2) / (84 * count + 2)),
    ),
  };
}

/** By view. */
export const seatLayout = (view: number, places: SeatPlaces): SeatLayout =>
  [north, (all: SeatPlaces) => side(1, all), south, (all: SeatPlaces) => side(-1, all)][view](places);
