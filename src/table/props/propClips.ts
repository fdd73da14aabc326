import { prop, scatter } from '../../art/props/props';
import { type PropClip, props } from '../../base/facts/props';
import { set } from '../../base/record';
import {
  type Action,
  type Clip,
  call,
  delay,
  easeIn,
  easeOut,
  fadeIn,
  fadeOut,
  fadeTo,
  frames,
  jumpBy,
  moveBy,
  type Node,
  onPart,
  repeat,
  rotateTo,
  scaleTo,
  sequence,
  spawn,
} from '../../engine';

/** Movement of each thing when it hits. */
const deeds: Readonly<Record<PropClip, () => Action>> = {
  qiubite: () => repeat(sequence(scaleTo(0.12, 1.25), scaleTo(0.22, 1)), 3),
  qian: () => repeat(jumpBy(0.34, 0, 0, 22), 3),
  hua: () => sequence(rotateTo(0.3, 14), rotateTo(0.5, -10), rotateTo(0.25, 0)),
  dian: () => repeat(sequence(fadeTo(0.05, 70), fadeTo(0.12, 255)), 6),
  jiqiang: () => repeat(sequence(moveBy(0.04, -9, 0), moveBy(0.08, 9, 0)), 8),
  poshui: () => sequence(rotateTo(0.14, -32).eased(easeIn), delay(0.6), rotateTo(0.26, 0)),
  tuoxie: () => repeat(sequence(rotateTo(0.08, 48).eased(easeIn), rotateTo(0.24, -8).eased(easeOut)), 3),
  ji: () => repeat(sequence(jumpBy(0.22, 0, 0, 26), delay(0.1)), 3),
};

/** Direction in which each thing is drawn: 1 right, -1 left. */
export const facing = [1, -1, -1, -1, 1, 1, -1, -1] as const;

/**
 * Movement of a thing from the throw to the hit. The flight takes 0.2 seconds; a short pause after it lets
 * players see the thing.
 */
const thrown = () =>
  sequence(
    call(beNew(0.3)),
    scaleTo(0.1, 1).eased(easeOut),
    delay(0.1),
    rotateTo(0.3, 16).eased(easeOut),
    delay(0.1),
    rotateTo(0.1, 0).eased(easeIn),
  );

/**
 * The bits that spread after the hit. They wait invisibly at full size, because they are painted for their
 * first size.
 */
const spread = () =>
  sequence(
    call(beNew(1, 0)),
    delay(0.7),
    scaleTo(0, 0.4),
    spawn(fadeIn(0.08), scaleTo(0.3, 1).eased(easeOut)),
    delay(0.7),
    spawn(fadeOut(0.4), moveBy(0.4, 0, -26).eased(easeIn)),
  );

/** Resets a node that another clip has used. */
const beNew =
  (scale: number, opacity = 255) =>
  (node: Node) =>
    set(node, { x: 0, y: 0, scale, opacity, rotation: 0 });

/** Clips by name. Each lasts longer than 0.7 seconds, because its sound plays only then. */
export const propClips: Record<string, Clip> = Object.fromEntries(
  props.map(({ clip }, index) => [
    clip,
    () =>
      spawn(
        onPart('thing/picture', frames([prop(index)!])),
        onPart('thing/picture', sequence(thrown(), deeds[clip](), delay(0.2), fadeOut(0.3))),
        onPart('bits', frames([scatter(index)!])),
        onPart('bits', spread()),
      ),
  ]),
);
