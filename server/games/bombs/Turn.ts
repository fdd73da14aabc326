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

/** Chair -1 stops every clock. */
export const clockFact = (_int_chair_id: number, seconds = 0): GameMessage => [
  SUB_S_GAME_CLOCK,
  fill(struct_game_clock, { _int_chair_id, _int_clock: Math.ceil(seconds) }),
];

export const buttonsFact = (
  _int_visible_power: number,
  _int_enable_power = _int_visible_power,
): GameMessage => [SUB_S_BUTTON_POWER, fill(struct_button_power, { _int_visible_power, _int_enable_power })];

/** A turn with the buttons that its player has. Whoever has handed over to the server has none. */
export class Turn extends PlayerTurn {
  private power = 0;
  private resting = 0;

  /** Every answer has the same few buttons; `power` names them, and `resting` those that can't be pressed. */
  ask(chair: number, seconds: number, power: number, resting = 0) {
    this.end();
    Object.assign(this, { chair, power, resting });
    this.table.tell(...clockFact(-1));
    this.remind();
    this.give(chair, seconds);
  }

  /** The player has answered, or the server for them. */
  take() {
    this.end();
    this.power = 0;
    this.remind();
  }

  /** Tells the player again what there is to press. */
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

  /** What somebody needs to know who comes now. */
  factsFor(viewer: Viewer): GameMessage[] {
    const trustees = this.isTrustee.flatMap((is, chair) => (is ? [this.trusteeFact(chair)] : []));
    const buttons = viewer.isOnlooker ? buttonsFact(0) : this.buttonsFor(viewer.chair);
    return [...trustees, buttons, ...(this.isWith(this.chair) ? [this.clockFact] : [])];
  }

  private buttonsFor(chair: number) {
    const isAsked = chair === this.chair && !this.isTrustee[chair] && this.power !== 0;
    return isAsked ? buttonsFact(this.power | this.resting, this.power) : buttonsFact(0);
  }
}
