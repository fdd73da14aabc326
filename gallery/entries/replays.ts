/*
 * Poses a table as a replay, once running and once paused near its end.
 */
import { asReplay } from '../asReplay';
import { atPlay } from '../mahjong/atPlay';

export default [
  atPlay('replay, running', ({ scene }) => asReplay(scene, { played: 132 })),
  atPlay('replay, paused at the end', ({ scene }) =>
    asReplay(scene, { played: 330, speed: 2, isRunning: false }),
  ),
];
