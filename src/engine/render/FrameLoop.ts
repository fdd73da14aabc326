import { stage } from '../Stage';
import { Pace } from './Pace';

/** Calls `frame` with the screen while the page can be seen, and tells the stage when it cannot. */
export class FrameLoop {
  private readonly pace = new Pace();
  private request = 0;
  /** By the wall clock: the other one may stand still while a phone sleeps. */
  private hiddenSince = 0;

  constructor(private readonly frame: (seconds: number) => void) {
    document.addEventListener('visibilitychange', () => (document.hidden ? this.hide() : this.show()));
  }

  start(secondsAway = 0): void {
    this.stop();
    this.pace.start(performance.now(), secondsAway);
    this.request = requestAnimationFrame(this.tick);
  }

  stop(): void {
    cancelAnimationFrame(this.request);
    this.request = 0;
  }

  private hide(): void {
    this.hiddenSince = this.request ? Date.now() : 0;
    this.stop();
    stage.events.emit('hide');
  }

  private show(): void {
    const away = this.hiddenSince ? Math.max(0, (Date.now() - this.hiddenSince) / 1000) : 0;
    stage.events.emit('show', away);
    if (this.hiddenSince) this.start(away);
  }

  private tick = (now: number) => {
    this.request = requestAnimationFrame(this.tick);
    this.pace.rate = Math.min(60, Math.max(1, stage.frameRate));
    const seconds = this.pace.take(now);
    if (seconds !== null) this.frame(seconds);
  };
}
