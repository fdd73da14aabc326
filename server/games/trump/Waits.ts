import { fill } from '../../../src/base/record';
import {
  SUB_S_GAME_CLOCK,
  SUB_S_USER_TRUST,
  struct_game_clock,
  struct_user_trust,
} from '../../../src/Game119/common/GameMessage119';
import { PlayerTurn } from '../PlayerTurn';
import type { GameMessage, GameTable } from '../TableGame';

const clock = (_int_chair_id: number, seconds: number): GameMessage => [
  SUB_S_GAME_CLOCK,
  fill(struct_game_clock, { _int_chair_id, _int_clock: Math.ceil(seconds) }),
];

/** The players whom the hand waits for. In this game several can be asked at once. */
export class Waits extends PlayerTurn {
  private readonly optional = new Set<number>();

  constructor(
    table: GameTable,
    answerFor: (chair: number) => void,
    /** Called when the server starts or stops playing for a player who is being asked. */
    private readonly changesHands: (chair: number) => void,
  ) {
    super(table, answerFor);
  }

  ask(chair: number, seconds: number, isOptional = false) {
    if (isOptional) this.optional.add(chair);
    else this.optional.delete(chair);
    this.give(chair, seconds);
  }

  /** Whether the player is asked and can answer. */
  isOpenTo(chair: number) {
    return this.isWith(chair) && !this.isTrustee[chair];
  }

  get anybody() {
    return this.isTrustee.some((_, chair) => this.isWith(chair));
  }

  /** Ends the question to a player who has answered, or for whom the server has. */
  answered(chair: number) {
    this.turns.answered(chair);
    this.table.tell(...clock(chair, 0));
  }

  override end() {
    super.end();
    this.table.tell(...clock(-1, 0));
  }

  override setTrustee(chair: number, isTrustee: boolean) {
    const isNew = this.isTrustee[chair] !== isTrustee;
    super.setTrustee(chair, isTrustee);
    if (isNew && this.isWith(chair)) this.changesHands(chair);
  }

  override get clockFact() {
    return clock(this.chair, this.secondsLeft);
  }

  get clocks(): GameMessage[] {
    const asked = [...this.isTrustee.keys()].filter((chair) => this.isWith(chair));
    return asked.map((chair) => clock(chair, this.turns.secondsLeft(chair)));
  }

  get trustees(): GameMessage[] {
    return this.isTrustee.map((_, chair) => this.trusteeFact(chair));
  }

  protected override trusteeFact(chair: number): GameMessage {
    const trust = { _int_chair_id: chair, _bool_trust: Number(this.isTrustee[chair]) };
    return [SUB_S_USER_TRUST, fill(struct_user_trust, trust)];
  }

  protected override isOptional(chair: number) {
    return this.optional.has(chair);
  }
}
