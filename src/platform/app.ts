import { sounds } from '../engine/audio';
import { openWindow } from './browserPage';

/** The client as an app among others. Tests put in stand-ins. */
export const app = {
  /** One that is not there is silent. */
  playSound: (path: string, volume: number, isLoop: boolean) => void sounds.play(path, volume, isLoop),
  pauseSounds: () => sounds.pauseAll(),
  resumeSounds: () => sounds.resumeAll(),
  /** Begins anew, with the newest page. */
  reload: () => globalThis.location?.reload(),
  /** On the tab of the browser. */
  showName(name: string) {
    if (globalThis.document) document.title = name;
  },
  openWindow,
  end: () => globalThis.close?.(),
};
