/*
 * Builds the two places where balls are seen: the hall with its pile, and the single ball that
 * drops out of the door. The nodes carry only the starting state; BallAniNode gets the balls of
 * the hall, and BallDownNode the dropping one together with its clip.
 */
import {
  AnimationPlayer,
  delay,
  easeIn,
  jumpBy,
  moveTo,
  type NodeData,
  node,
  part,
  place,
  Sprite,
  scaleTo,
  sequence,
  spawn,
  use,
} from '../../engine';
import { hall, hallGlass } from '../art/hall';
import { type BallColour, prizeBall } from '../art/prizeBall';
import { BallAniNode } from '../BallAniNode';
import { BallDownNode } from '../widgets';

const [, , width, height] = hall;

/** The balls before the first twist: distance from the left end of the floor, height, and turn. */
const pile: [BallColour, number, number, number][] = [
  ['red', 39, 34, 20],
  ['yellow', 107, 34, -35],
  ['blue', 175, 34, 160],
  ['pink', 243, 34, 12],
  ['green', 311, 34, -80],
  ['yellow', 383, 34, 40],
  ['green', 72, 93, -20],
  ['pink', 140, 93, 70],
  ['red', 209, 93, -12],
  ['blue', 277, 93, 30],
  ['red', 349, 92, -150],
  ['blue', 107, 152, 8],
  ['yellow', 176, 152, -24],
  ['green', 244, 151, 100],
  ['pink', 316, 151, -8],
];

/**
 * The pile is measured from the lower left corner and nodes from the middle, hence the halves
 * taken off. The names ball_0, ball_1 and so on tie the list of the component to the children, so
 * both must come from the same index. The glass stands last, to lie over the balls.
 */
export const ballHall = (pos: readonly [number, number]): NodeData => ({
  name: 'balls',
  pos,
  size: [width, height],
  components: [use(BallAniNode, { m_pBall: pile.map((_, t) => node(`ball_${t}`)) })],
  children: [
    ...pile.map(
      ([colour, x, y, rotation], t): NodeData => ({
        name: `ball_${t}`,
        pos: [x - width / 2, y - height / 2],
        rotation,
        sprite: { picture: prizeBall(colour) },
      }),
    ),
    { name: 'glass', sprite: { picture: hallGlass() } },
  ],
});

/** The way of the ball out of the door to its sill. */
const fall = () =>
  spawn(
    scaleTo(0.35, 1),
    sequence(
      place(0, 26),
      moveTo(0.35, 0, -14).eased(easeIn),
      jumpBy(0.28, 0, 0, 16),
      jumpBy(0.14, 0, 0, 4),
      delay(0.13),
    ),
  );

/**
 * Stays inactive until a ball is due. The clip first sets the scale to 0.4, so it can be played
 * again from the start; the ball then grows to full size in the same 0.35 seconds in which it
 * falls from 26 to -14. Two hops of 16 and 4 follow, and both end on the sill.
 */
export const droppingBall = (pos: readonly [number, number]): NodeData => ({
  name: 'BallDownNode',
  pos,
  active: false,
  components: [use(BallDownNode, { m_pAniBall: part(Sprite, 'ball') })],
  children: [
    {
      name: 'ball',
      sprite: { picture: prizeBall('red') },
      components: [
        use(AnimationPlayer, { clips: { BallDownClip: () => sequence(scaleTo(0, 0.4), fall()) } }),
      ],
    },
  ],
});
