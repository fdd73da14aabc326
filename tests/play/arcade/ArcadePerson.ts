import { scheduler } from '../../../src/engine/scheduler';
import type { TableScene } from '../../../src/table/TableScene';
import { TablePerson } from '../support/TablePerson';

/** A player with the real scene of an arcade game, where bots take the other chairs. */
export abstract class ArcadePerson<Scene extends TableScene> extends TablePerson<Scene> {
  private secondsAway: number | null = null;

  /** Hides the page: messages still arrive, but no frames are drawn. */
  lookAway() {
    this.secondsAway = 0;
    scheduler.lag = () => this.secondsAway ?? 0;
  }

  /** Shows the page again. A single frame brings it up to date. */
  lookBack() {
    const seconds = this.secondsAway ?? 0;
    this.secondsAway = null;
    this.stage.step(seconds);
  }

  override passTime(seconds: number) {
    if (this.secondsAway === null) super.passTime(seconds);
    else this.secondsAway += seconds;
  }

  /** These games start without getting ready. */
  getReady() {}

  /** Whether the table on the screen is up to date. */
  get isThere() {
    return !this.scene.wayBack.isUnderWay;
  }

  get chair() {
    return this.scene.get_self_chair_id();
  }

  /** Numbers of nodes, actions and timers on the stage. */
  get counts() {
    return this.stage.counts();
  }
}
