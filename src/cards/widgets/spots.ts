import type { NodeData } from '../../engine';
import type { HeadLook } from '../../table/widgets/seats/playerHead';

type Place = Pick<NodeData, 'pos' | 'align' | 'anchor'>;

/** Where everything that belongs to one seat lies. */
export interface Spot {
  look: HeadLook;
  head: Place;
  /** Cards left; nobody counts the own ones. */
  count?: Place;
  /** How far above or below them the lamp stands that warns of the last ones. */
  lamp?: number;
  ready: Place;
  clock: Place;
  /** What the table keeps for the player: a multiple, points. */
  amount: Place;
  /** Words; cards, each so wide, in a row that is no longer; the name of a strong play. */
  said: Place;
  played: Place & { width: number; longest?: number };
  moment: Place;
}

/** How the picture and its plate look: the own ones lie side by side. */
const lookOf = (size: number, isOwn = false): HeadLook => ({
  size,
  words: isOwn ? { side: 'right', width: 150 } : { side: 'below', width: 136 },
});

/** Things begin that far from the middle of the head, and run towards the middle of the table. */
interface Side {
  line(from: number, top: number): Place;
  /** The same for something with parts of its own, which has to keep its middle. */
  box(from: number, top: number, width: number): Place;
}

/** The head's middle lies that far from the screen's edge. */
const atEdge = (edge: 'left' | 'right', middle = 90): Side => {
  const place = (from: number, top: number): Place => ({ align: { [edge]: middle + from, top } });
  return {
    line: (from, top) => ({ ...place(from, top), anchor: [edge === 'left' ? 0 : 1, 0.5] }),
    box: place,
  };
};

/** The head's middle lies there, seen from the screen's. */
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
  /** Where the number of cards begins, and where words and cards do. */
  count: number;
  plays: number;
  /** How much lower than the picture played cards begin. */
  drop: number;
  /** Where the chips that the table keeps for the player lie. */
  amount: readonly [from: number, drop: number];
  longest?: number;
}

function spot({ line, box }: Side, { size, top, count, plays, drop, amount, longest }: Measures): Spot {
  return {
    look: lookOf(size),
    head: box(-size / 2, top, size),
    count: box(count, top + 8, 50),
    // Above the highest counters there is no room.
    lamp: top < 60 ? -62 : 66,
    ready: line(count, top + 22),
    clock: box(plays + 16, top + 8, 72),
    amount: box(amount[0], top + amount[1], 82),
    said: line(plays + 10, top + 21),
    played: { ...line(plays, top + drop), width: 84, longest },
    moment: box(plays + 20, top + 38, 300),
  };
}

/** How high above the screen's foot things stand that lie over the own hand, and where the buttons' middle is. */
export const handLines = {
  oneRow: { head: 202, buttons: 210, talk: 208, middle: 87 },
  piles: { head: 230, buttons: 236, talk: 242, middle: 166 },
  twoRows: { head: 256, buttons: 264, talk: 270, middle: 87 },
} as const;
export type HandLine = keyof typeof handLines;

const middle = { align: { centerX: 0, centerY: 6 } } as const;
/** Own plays by what lies below them. Over a hand in piles those of four others lie around them. */
const ownPlays: Record<HandLine, Spot['played']> = {
  oneRow: { ...middle, width: 92 },
  piles: { align: { centerX: 0, centerY: 12 }, width: 92, longest: 310 },
  twoRows: { pos: [0, 41], width: 84 },
};

/** The own seat: the head above the hand, and what the player does in the middle of the table. */
export const ownSpot = (line: HandLine = 'oneRow'): Spot => {
  const { head, buttons } = handLines[line];
  return {
    look: lookOf(84, true),
    head: { align: { left: 24, bottom: head } },
    // Beside the plate: in the middle there are buttons.
    ready: { align: { left: 268, bottom: head + 22 } },
    clock: { pos: [-268, 0], align: { bottom: buttons - 2 } },
    // Where players sit close above, there is room only beside the plate.
    amount: { align: line === 'piles' ? { left: 268, bottom: head + 45 } : { left: 176, bottom: head + 82 } },
    said: middle,
    played: ownPlays[line],
    moment: middle,
  };
};

const beside = { size: 84, top: 150, count: 110, plays: 180, drop: 18, amount: [94, 88] } as const;
/** Below the name: beside the picture lies what was left of the last hand. */
const readyBeside = (edge: 'left' | 'right') => ({ align: { [edge]: 37, top: 302 } });
const close = { size: 76, count: 52, plays: 108, drop: -19, amount: [76, 99] } as const;
/** Of five players four share the room above the hand: who is ready wears the mark on the picture. */
const closeSpot = (side: Side, top: number, longest = 284): Spot => ({
  ...spot(side, { ...close, top, longest }),
  ready: side.box(-53, top + 38, 106),
});

export const spots = {
  own: ownSpot(),
  /** The only opponent: the hand lies beside the picture, and what is played below it. */
  facing: {
    look: lookOf(84),
    head: { align: { centerX: -280, top: 30 } },
    count: { align: { centerX: -197, top: 21 } },
    // Below the name: cards lie beside it.
    ready: { align: { centerX: -280, top: 186 } },
    clock: { align: { centerX: 0, top: 186 } },
    amount: { align: { centerX: -197, top: 96 } },
    said: { align: { centerX: 0, top: 200 } },
    played: { align: { centerX: 0, top: 168 }, width: 84, longest: 400 },
    moment: { align: { centerX: 0, top: 188 } },
  },
  left: { ...spot(atEdge('left'), beside), ready: readyBeside('left') },
  right: { ...spot(atEdge('right'), beside), ready: readyBeside('right') },
  /** The fourth player: the cards lie beside the picture. */
  top: {
    ...spot(atTop(-80, 1), {
      size: 84,
      top: 18,
      count: 61,
      plays: 123,
      drop: 2,
      // Below the cards that were played.
      amount: [74, 122],
      longest: 310,
    }),
    // On the other side: here lies what was left of the last hand.
    ready: { pos: [-136, 0], anchor: [1, 0.5], align: { top: 20 } },
  },
  /** The same with the cards on the other side. */
  topRight: spot(atTop(203, -1), { size: 84, top: 18, count: 61, plays: 76, drop: 6, amount: [74, 84] }),
  /** Where nobody's cards are counted, plays lie next to the picture. */
  uncountedLeft: spot(atEdge('left'), { ...beside, plays: beside.count }),
  uncountedRight: spot(atEdge('right'), { ...beside, plays: beside.count }),
  lowerLeft: closeSpot(atEdge('left', 87), 250),
  upperLeft: closeSpot(atTop(-320, 1), 85, 208),
  upperRight: closeSpot(atTop(320, -1), 85, 208),
  lowerRight: closeSpot(atEdge('right', 87), 250),
} as const satisfies Record<string, Spot>;

export type TableSide = keyof typeof spots;
