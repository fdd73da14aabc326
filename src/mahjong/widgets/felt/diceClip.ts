/*
 * Builds one action that plays on the parts `first` and `second` together, spinning them in
 * opposite directions.
 */
import { markAtlas } from '../../../art/marks/atlas';
import { type Action, easeOut, frames, jumpBy, onPart, rotateBy, spawn } from '../../../engine';

const seconds = 0.9;
const facesPerSecond = 14;

/** Two dice that tumble over the table. Their result is shown afterwards. */
export function diceClip(): Action {
  // Runs anew for each die, so the two roll independently; 0.9 × 14 = 12.6 rounds to 13 random
  // faces.
  const faces = () =>
    Array.from(
      { length: Math.round(seconds * facesPerSecond) },
      () => markAtlas(`shaizi${1 + Math.floor(6 * Math.random())}`)!,
    );
  const tumble = (turn: number) =>
    spawn(
      frames(faces(), facesPerSecond),
      rotateBy(seconds, turn).eased(easeOut),
      jumpBy(seconds, 0, 0, 46, 2),
    );
  return spawn(onPart('first', tumble(360)), onPart('second', tumble(-360)));
}
