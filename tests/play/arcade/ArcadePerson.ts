import { scheduler } from '../../../src/engine/scheduler';
import type { TableScene } from '../../../src/table/TableScene';
import { TablePerson } from '../support/TablePerson';

/** Somebody at a table that plays all the time, with whoever is there. */
export abstract class ArcadePerson<Scene extends TableScene> extends TablePerson<Scene> {
  private secondsAway: number | null = null;

  /** The page is out of sight: messages come, but no frames. */
  lookAway() {
    this.secondsAway = 0;
    scheduler.lag = () => this.secondsAway ?? 0;
  }

  /** One frame brings all that has passed. */
  lookBack() {
    const seconds = this.secondsAway ?? 0;
    this.secondsAway = null;
    this.stage.step(seconds);
  }

  override passTime(seconds: number) {
    if (this.secondsAway === null) super.passTime(seconds);
    else this.secondsAway += seconds;
  }

  /** Nobody waits for that here. */
  getReady() {}

  get chair() {
    return this.scene.get_self_chair_id();
  }

  /** What lives on the stage. */
  get counts() {
    return this.stage.counts();
  }
}
