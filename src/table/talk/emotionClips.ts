import { emotion, emotions } from '../../art/emotions/emotions';
import { set } from '../../base/record';
import {
  type Action,
  type Clip,
  call,
  delay,
  easeInOut,
  easeOut,
  fadeOut,
  frames,
  jumpBy,
  moveBy,
  type Node,
  repeat,
  rotateTo,
  scaleTo,
  sequence,
  spawn,
} from '../../engine';

/** Movement of a tile by its mood; each takes 1.5 seconds. */
const moves: Readonly<Record<(typeof emotions)[number]['mood'], () => Action>> = {
  calm: () => sequence(turn(0.375, 9), turn(0.75, -9), turn(0.375, 0)),
  glad: () => repeat(sequence(jumpBy(0.36, 0, 0, 16), delay(0.14)), 3),
  moved: () => repeat(sequence(grow(1.1), grow(1)), 3),
  sad: () => sequence(turn(0.5, -7), delay(1)),
  cross: () => repeat(sequence(moveBy(0.04, 5, 0), moveBy(0.08, -10, 0), moveBy(0.04, 5, 0)), 9),
};

const grow = (size: number) => scaleTo(0.25, size).eased(easeInOut);
const turn = (seconds: number, degrees: number) => rotateTo(seconds, degrees).eased(easeInOut);

/** Name of an emotion's clip; undefined for an unknown number. */
export const emotionClip = (index: number) =>
  emotions[index] && `anim_emotion${String(index).padStart(2, '0')}`;

/** Resets a node that another clip has used. */
const beSmall = (face: Node) => set(face, { scale: 0.4, rotation: 0, opacity: 255 });

/** Clips of the emotions: the tile grows, moves by its mood, and fades. */
export const emotionClips: Record<string, Clip> = Object.fromEntries(
  emotions.map(({ mood }, index) => [
    emotionClip(index),
    () =>
      spawn(
        frames([emotion(index)!]),
        sequence(call(beSmall), scaleTo(0.2, 1).eased(easeOut), moves[mood](), delay(0.2), fadeOut(0.2)),
      ),
  ]),
);
