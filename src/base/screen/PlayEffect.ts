import { app } from '../../platform/app';

/** Plays the packaged sound at that path, once or over and over. */
export function PlayEffect(path: string, volume: number, isLoop = false) {
  if (path) app.playSound(path, volume, isLoop);
}
