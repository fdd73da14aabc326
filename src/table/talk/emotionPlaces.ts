/** The views at the right edge, and the start of emotions, measured from the ends of the bubble's space. */
interface Places {
  right: readonly number[];
  fromRight: number;
  fromLeft: number;
}

const usual: Places = { right: [0, 1], fromRight: -50, fromLeft: -50 };

/** By game kind, what differs. */
const places: Readonly<Record<number, Partial<Places>>> = {
  102: { right: [0], fromLeft: 0 },
  106: { right: [0, 3], fromLeft: 0 },
  107: { right: [0, 4], fromLeft: 0 },
  108: { right: [3, 4] },
  110: { right: [0], fromRight: 0 },
  115: { right: [3, 4] },
  119: { right: [0, 3] },
  121: { right: [0] },
  197: { right: [0] },
  199: { right: [1] },
};

/** Start and direction of an emotion: out of the player's picture, towards the middle of the table. */
export function startOfEmotion(kind: number, view: number, from: number, width: number) {
  const { right, fromRight, fromLeft } = { ...usual, ...places[kind] };
  return right.includes(view) ? { x: from + width + fromRight, way: -100 } : { x: from + fromLeft, way: 100 };
}
