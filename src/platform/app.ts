/**
 * The client as an app among others. Whoever plays sounds and whoever starts the client put in what they
 * have; tests put in stand-ins.
 */
export const app = {
  /** One that is not there is silent. */
  playSound(_path: string, _volume: number, _isLoop: boolean) {},
  pauseSounds() {},
  resumeSounds() {},
  /** Begins anew, with the newest page. */
  reload: () => globalThis.location?.reload(),
  end: () => globalThis.close?.(),
};
