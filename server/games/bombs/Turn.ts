import { fill } from '../../../src/base/record';
import {
  SUB_S_BUTTON_POWER,
  SUB_S_GAME_CLOCK,
  SUB_S_USER_TRUST,
  struct_button_power,
  struct_game_clock,
  struct_user_trust,
} from '../../../src/cards/bombs/messages';
import { PlayerTurn } from '../PlayerTurn';
import type { GameMessage, Viewer } from '../TableGame';

/** Tells whose clock runs. Chair -1 stops every clock. */
export const clockFact = (_int_chair_id: number, seconds = 0): GameMessage => [
  SUB_S_GAME_CLOCK,
  fill(struct_game_clock, { _int_chair_id, _int_clock: Math.ceil(seconds) }),
];

export const buttonsFact = (
  _int_visible_power: number,
  _int_enable_power = _int_visible_power,
): GameMessage => [SUB_S_BUTTON_POWER, fill(struct_button_power, { _int_visible_power, _int_enable_power })];

/** A turn and the buttons that its player sees. A player who has handed over to the server sees none. */
export class Turn extends PlayerTurn {
  private power = 0;
  private resting = 0;

  /** Asks a player. `power` names the buttons that can be pressed, `resting` those that are only shown. */
  ask(chair: number, seconds: number, power: number, resting = 0) {
    this.end();
    this.chair = chair;
    this.power = power;
    this.resting = resting;
    this.table.tell(...clockFact(-1));
    this.remind();
    this.give(chair, seconds);
  }

  /** Ends the question, after an answer from the player or from the server in their place. */
  take() {
    this.end();
    this.power = 0;
    this.remind();
  }

  /** Sends the player in turn their buttons again. */
  remind() {
    const { chair, table } = this;
    const fact = this.buttonsFor(chair);
    table.tellEach((viewer) => (viewer.chair === chair && !viewer.isOnlooker ? fact : undefined));
  }

  override setTrustee(chair: number, isTrustee: boolean) {
    super.setTrustee(chair, isTrustee);
    if (chair === this.chair) this.remind();
  }

  get clockFact() {
    return clockFact(this.chair, this.secondsLeft);
  }

  trusteeFact(_int_chair_id: number): GameMessage {
    const _bool_trust = Number(this.isTrustee[_int_chair_id]);
    return [SUB_S_USER_TRUST, fill(struct_user_trust, { _int_chair_id, _bool_trust })];
  }

  /** The state of the turn, for a player or onlooker who enters. */
  factsFor(viewer: Viewer): GameMessage[] {
    const trustees = this.isTrustee.map((_, chair) => this.trusteeFact(chair));
    const buttons = viewer.isOnlooker ? buttonsFact(0) : this.buttonsFor(viewer.chair);
    return [...trustees, buttons, ...(this.isWith(this.chair) ? [this.clockFact] : [])];
  }

  private buttonsFor(chair: number) {
    const isAsked = chair === this.chair && !this.isTrustee[chair] && this.power !== 0;
    return isAsked ? buttonsFact(this.power | this.resting, this.power) : buttonsFact(0);
  }
}
