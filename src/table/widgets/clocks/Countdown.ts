import { g_the_global_data } from '../../../base/class_global_data';
import { g_the_game_room } from '../../../base/room/class_game_room';
import { Component, type DigitLabel, type PictureSource } from '../../../engine';
import { funCallBack, type Method } from '../../../Public/Constant';
import { tableAbove } from '../../tableAbove';

/** From this number of seconds on, each has a sound. */
export const lastSeconds = 3;

/** Whether a replay is paused, which stops its clocks, too. */
const isPaused = () => g_the_global_data._bool_replay && !g_the_game_room.playback.isRunning;

/** Counts down the seconds of a player, and calls back at the end. */
export abstract class Countdown extends Component {
  m_pTextClock!: DigitLabel;
  /** Digits for the last seconds, and for all others. */
  urgentDigits!: PictureSource;
  calmDigits!: PictureSource;

  /** -1 if no clock runs. */
  _int_id = -1;
  _int_timer = -1;
  /** Elapsed part of the current second. */
  _sfTimer = 0;
  readonly callBack = new funCallBack();

  KillClock() {
    this._int_id = -1;
    this._int_timer = 0;
    this.node.active = false;
  }

  /** Counts one second at a time, so that none is skipped after a pause. */
  update_timer(elapsed: number) {
    if (this._int_id < 0 || this._int_timer <= 0 || isPaused()) return;
    this._sfTimer += elapsed;
    if (this._sfTimer < 1) return;
    this._sfTimer -= 1;
    this._int_timer--;
    this.showSeconds();
    if (this._int_timer <= lastSeconds) this.soundSecond();
    if (this._int_timer === 0) this.ring();
  }

  protected begin(id: number, seconds: number, target?: object, selector?: Method) {
    this._int_id = id;
    this._int_timer = seconds;
    this._sfTimer = 0;
    // Scheduled anew, so that the time before does not count.
    this.unschedule(this.update_timer);
    this.schedule(this.update_timer, 0.02);
    this.callBack.set(target, selector);
    this.node.active = true;
    this.showSeconds();
  }

  /** Ends the countdown and calls back. Without a callback the clock stays at 0. */
  private ring() {
    const { pTarget, selector } = this.callBack;
    if (!pTarget || !selector) return;
    this._sfTimer = 0;
    this.node.active = false;
    this.callBack.call();
  }

  /** The sound of each of the last seconds. */
  protected soundSecond() {
    tableAbove(this)?.sounds.playSecond();
  }

  protected showSeconds() {
    this.m_pTextClock.digits = this._int_timer <= lastSeconds ? this.urgentDigits : this.calmDigits;
    this.m_pTextClock.text = this._int_timer;
  }
}
