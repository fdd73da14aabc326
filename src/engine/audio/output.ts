/**
 * The way to the loudspeaker. Browsers open it in a gesture only, and phones close it for a call or another
 * app whenever they like.
 */
class Output {
  private context: AudioContext | null = null;
  /** Set while the game has to be silent, also in speech. */
  isPaused = false;
  /** Called whenever sounds can be heard again. */
  onOpen = () => {};

  /** False where nothing will ever be heard. */
  get exists() {
    return typeof AudioContext !== 'undefined';
  }

  /** For each gesture of the user, from within its event. */
  open() {
    if (!this.context) {
      this.context = new AudioContext();
      this.context.addEventListener('statechange', () => this.changed());
    }
    this.wake();
  }

  /** Null while nothing can be heard. */
  get opened() {
    return this.context?.state === 'running' ? this.context : null;
  }

  pause() {
    this.isPaused = true;
    this.context?.suspend();
  }

  resume() {
    this.isPaused = false;
    this.wake();
  }

  /** A phone call ends without a touch, and some browsers begin a short pause only when it is over. */
  private changed() {
    this.wake();
    if (this.opened) this.onOpen();
  }

  private wake() {
    if (this.isPaused || !this.context || this.context.state === 'running') return;
    // Some phones refuse outside a gesture; the next gesture asks again.
    this.context.resume().catch(() => {});
  }
}

export const output = new Output();
