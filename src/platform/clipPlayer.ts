let element: HTMLAudioElement | null = null;

/** Plays sound files of the web, one at a time, beside the game's own sounds. Tests put in a stand-in. */
export const clipPlayer = {
  /** Stops the present clip and makes a new player. */
  renew() {
    clipPlayer.stop();
    element?.remove();
    element = null;
    if (typeof Audio === 'undefined') return;
    element = new Audio();
    document.body.append(element);
  },

  /** Plays a file. False when it cannot be loaded or read. */
  async play(url: string, volume = 1) {
    if (!element) clipPlayer.renew();
    if (!element) return false;
    element.src = url;
    element.volume = volume;
    // Another clip may interrupt this one, which is no failure.
    return element.play().then(
      () => true,
      ({ name }: Error) => name === 'AbortError',
    );
  },

  stop() {
    element?.pause();
  },
};
