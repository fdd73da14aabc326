let element: HTMLAudioElement | null = null;

/** Plays sound files of the web, one at a time, beside the game's own sounds. Tests put in a stand-in. */
export const clipPlayer = {
  /** Begins with a fresh player. */
  renew(): void {
    clipPlayer.stop();
    element?.remove();
    element = null;
    if (typeof Audio === 'undefined') return;
    element = new Audio();
    document.body.append(element);
  },

  /** False when the file can't be had or read. */
  async play(url: string, volume = 1): Promise<boolean> {
    if (!element) clipPlayer.renew();
    if (!element) return false;
    element.src = url;
    element.volume = volume;
    // Another clip may take the player over: nothing is wrong then.
    return element.play().then(
      () => true,
      ({ name }: Error) => name === 'AbortError',
    );
  },

  stop(): void {
    element?.pause();
  },
};
