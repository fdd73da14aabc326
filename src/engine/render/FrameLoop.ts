import { stage } from '../Stage';
import { scheduler } from '../scheduler';
import { Pace } from './Pace';

/** Calls `frame` with the screen while the page can be seen, and tells the stage when it cannot. */
export class FrameLoop {
  private readonly pace = new Pace();
  private request = 0;
  /**
   * Until the first frame after it. By the wall clock: the other one may stand still while a phone sleeps.
   */
  private hiddenSince = 0;

  constructor(private readonly frame: (seconds: number) => void) {
    document.addEventListener('visibilitychange', () => (document.hidden ? this.hide() : this.show()));
    // Messages arrive while the page is hidden; timers that they start must not count the time before.
    scheduler.lag = () => this.away;
  }

  start(secondsAway = 0) {
    this.stop();
    this.pace.start(performance.now(), secondsAway);
    this.request = requestAnimationFrame(this.tick);
  }

  stop() {
    cancelAnimationFrame(this.request);
    this.request = 0;
  }

  private hide() {
    if (this.request) this.hiddenSince ||= Date.now();
    this.stop();
    stage.events.emit('hide');
  }

  private show() {
    const { away } = this;
    stage.events.emit('show', away);
    if (this.hiddenSince) this.start(away);
  }

  /** Seconds out of sight that no frame has brought yet. */
  private get away() {
    return this.hiddenSince ? Math.max(0, (Date.now() - this.hiddenSince) / 1000) : 0;
  }

  private tick = (now: number) => {
    this.request = requestAnimationFrame(this.tick);
    this.pace.rate = Math.min(60, Math.max(1, stage.frameRate));
    const seconds = this.pace.take(now);
    if (seconds === null) return;
    this.hiddenSince = 0;
    this.frame(seconds);
  };
}
