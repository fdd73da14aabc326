import { sounds } from '../engine/audio';
import { openWindow } from './browserPage';

/** The client as an app among others. Tests put in stand-ins. */
export const app = {
  /** One that is not there is silent. */
  playSound: (path: string, volume: number, isLoop: boolean) => void sounds.play(path, volume, isLoop),
  pauseSounds: () => sounds.pauseAll(),
  resumeSounds: () => sounds.resumeAll(),
  /** Another page is about to take the place of this one, which runs on until then. */
  isLeaving: false,
  /** Begins anew, with the newest page. */
  reload() {
    app.isLeaving = globalThis.location !== undefined;
    globalThis.location?.reload();
  },
  /** On the tab of the browser. */
  showName(name: string) {
    if (globalThis.document) document.title = name;
  },
  openWindow,
  end: () => globalThis.close?.(),
};
