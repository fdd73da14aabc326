import { app } from '../../platform/app';

/** Plays a packaged sound, once or in a loop. */
export function PlayEffect(path: string, volume: number, isLoop = false) {
  if (path) app.playSound(path, volume, isLoop);
}
