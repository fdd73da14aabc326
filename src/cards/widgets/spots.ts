import type { NodeData } from '../../engine';
import type { HeadLook } from '../../table/widgets/seats/playerHead';

type Place = Pick<NodeData, 'pos' | 'align' | 'anchor' | 'scale'>;

/** The places of everything at a seat. */
export interface Spot {
  look: HeadLook;
  head: Place;
  /** Number of cards left; missing at the own seat. */
  count?: Place;
  /** Distance of the warning lamp above or below that number. */
  lamp?: number;
  clock: Place;
  /** A figure of the player: multiple or points. */
  amount: Place;
  /** Words; played cards, with the width of each and the longest row; and the name of a strong play. */
  said: Place;
  played: Place & { width: number; longest?: number };
  moment: Place;
}

/** The size of the picture, and the place of its plate: beside the own one, below the others. */
const lookOf = (size: number, isOwn = false): HeadLook => ({
  size,
  words: isOwn ? { side: 'right', width: 150 } : { side: 'below', width: 136 },
});

/** Places parts at a distance from the middle of the head, towards the middle of the table. */
interface Side {
  line(from: number, top: number): Place;
  /** For a part with nodes of its own, which has to keep its middle as anchor. */
  box(from: number, top: number, width: number): Place;
}

/** A head at the left or right edge; `middle` is the distance of its middle from there. */
const atEdge = (edge: 'left' | 'right', middle = 90): Side => {
  const place = (from: number, top: number): Place => ({ align: { [edge]: middle + from, top } });
  return {
    line: (from, top) => ({ ...place(from, top), anchor: [edge === 'left' ? 0 : 1, 0.5] }),
    box: place,
  };
};

/** A head at the upper edge; `middle` is its distance from the screen's middle. */
const atTop = (middle: number, towards: 1 | -1): Side => ({
  line: (from, top) => ({
    pos: [middle + towards * from, 0],
    anchor: [towards > 0 ? 0 : 1, 0.5],
    align: { top },
  }),
  box: (from, top, width) => ({ pos: [middle + towards * (from + width / 2), 0], align: { top } }),
});

interface Measures {
  size: number;
  top: number;
  /** Start of the number of cards, and of words and played cards. */
  count: number;
  plays: number;
  /** Distance from the top of the picture down to the played cards. */
  drop: number;
  /** Place of the player's figure. */
  amount: readonly [from: number, drop: number];
  longest?: number;
}

function spot({ line, box }: Side, { size, top, count, plays, drop, amount, longest }: Measures): Spot {
  return {
    look: lookOf(size),
    head: box(-size / 2, top, size),
    count: box(count, top + 8, 50),
    // The highest counters have no space above them.
    lamp: top < 60 ? -62 : 66,
    clock: box(plays + 16, top + 8, 72),
    amount: box(amount[0], top + amount[1], 82),
    said: line(plays + 10, top + 21),
    played: { ...line(plays, top + drop), width: 84, longest },
    moment: box(plays + 20, top + 38, 300),
  };
}

/** Heights above the screen's lower edge of things over the own hand, and the middle of the buttons. */
export const handLines = {
  oneRow: { head: 202, buttons: 210, talk: 208, middle: 87 },
  piles: { head: 230, buttons: 236, talk: 242, middle: 166 },
  twoRows: { head: 256, buttons: 264, talk: 270, middle: 87 },
} as const;
export type HandLine = keyof typeof handLines;

const middle = { align: { centerX: 0, centerY: 6 } } as const;
/** Own plays, by the kind of hand below them. Above piles, those of four other players lie around them. */
const ownPlays: Record<HandLine, Spot['played']> = {
  oneRow: { ...middle, width: 92 },
  piles: { align: { centerX: 0, centerY: 12 }, width: 92, longest: 310 },
  twoRows: { pos: [0, 41], width: 84 },
};

/** The own seat: the head is above the hand, and the played cards are in the middle of the table. */
export const ownSpot = (line: HandLine = 'oneRow'): Spot => {
  const { head, buttons } = handLines[line];
  return {
    look: lookOf(84, true),
    head: { align: { left: 24, bottom: head } },
    clock: { pos: [-268, 0], align: { bottom: buttons - 2 } },
    // Above piles the only space is beside the plate.
    amount: { align: line === 'piles' ? { left: 268, bottom: head + 45 } : { left: 176, bottom: head + 82 } },
    said: middle,
    played: ownPlays[line],
    moment: middle,
  };
};

const beside = { size: 84, top: 150, count: 110, plays: 180, drop: 18, amount: [94, 88] } as const;
const close = { size: 76, count: 52, plays: 108, drop: -19, amount: [76, 99] } as const;
/** One of four seats above the hand, at a table for five. */
const closeSpot = (side: Side, top: number, longest = 284) => spot(side, { ...close, top, longest });

export const spots = {
  own: ownSpot(),
  /** The only opponent. The hand lies beside the picture, and played cards below it. */
  facing: {
    look: lookOf(84),
    head: { align: { centerX: -280, top: 30 } },
    count: { align: { centerX: -197, top: 21 } },
    clock: { align: { centerX: 0, top: 186 } },
    amount: { align: { centerX: -197, top: 96 } },
    said: { align: { centerX: 0, top: 200 } },
    played: { align: { centerX: 0, top: 168 }, width: 84, longest: 400 },
    moment: { align: { centerX: 0, top: 188 } },
  },
  left: spot(atEdge('left'), beside),
  right: spot(atEdge('right'), beside),
  /** The fourth player, with the cards on the right of the picture. */
  top: spot(atTop(-56, 1), {
    size: 84,
    top: 18,
    count: 61,
    plays: 123,
    drop: 2,
    // Below the played cards.
    amount: [74, 122],
    longest: 286,
  }),
  /** The fourth player, with the cards on the left of the picture. */
  topRight: spot(atTop(203, -1), { size: 84, top: 18, count: 61, plays: 76, drop: 6, amount: [74, 84] }),
  /** Without a number of cards, plays lie directly beside the picture. */
  uncountedLeft: spot(atEdge('left'), { ...beside, plays: beside.count }),
  uncountedRight: spot(atEdge('right'), { ...beside, plays: beside.count }),
  lowerLeft: closeSpot(atEdge('left', 87), 250),
  upperLeft: closeSpot(atTop(-320, 1), 85, 208),
  upperRight: closeSpot(atTop(320, -1), 85, 208),
  lowerRight: closeSpot(atEdge('right', 87), 250),
} as const satisfies Record<string, Spot>;

export type TableSide = keyof typeof spots;
