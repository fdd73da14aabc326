import { games } from '../../base/games';

/** Where emotions start, measured from the ends of the bubble's space. */
const usual = { fromRight: -50, fromLeft: -50 };

/** By game kind, what differs. */
const places: Readonly<Record<number, Partial<typeof usual>>> = {
  102: { fromLeft: 0 },
  106: { fromLeft: 0 },
  107: { fromLeft: 0 },
  110: { fromRight: 0 },
};

/** Start and direction of an emotion: out of the player's picture, towards the middle of the table. */
export function startOfEmotion(kind: number, view: number, from: number, width: number) {
  const { fromRight, fromLeft } = { ...usual, ...places[kind] };
  const isRight = games[kind]?.rightViews.includes(view);
  return isRight ? { x: from + width + fromRight, way: -100 } : { x: from + fromLeft, way: 100 };
}
