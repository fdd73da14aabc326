import { sounds } from '../engine/audio';
import { openPage, openWindow, renewFiles } from './browserPage';
import { hosts } from './hosts';

/** What the client does as a page or an app. Tests put in stand-ins. */
export const app = {
  /** Plays a sound by its path; an unknown path is silent. */
  playSound: (path: string, volume: number, isLoop: boolean) => void sounds.play(path, volume, isLoop),
  pauseSounds: () => sounds.pauseAll(),
  resumeSounds: () => sounds.resumeAll(),
  /** Set while another page replaces this one, which runs on until then. */
  isLeaving: false,
  /** Loads the page again, with the newest client. */
  reload() {
    app.isLeaving = globalThis.location !== undefined;
    globalThis.location?.reload();
  },
  /** The same after a file of the client was missing or broken. The browser may have kept it so. */
  async renew() {
    await renewFiles();
    app.reload();
  },
  /** Shows the name on the browser's tab. */
  showName(name: string) {
    if (globalThis.document) document.title = name;
  },
  openWindow,
  openPage,
  end: () => hosts.native.end(),
};
