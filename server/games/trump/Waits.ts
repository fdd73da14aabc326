import {
  SUB_S_GAME_CLOCK,
  SUB_S_USER_TRUST,
  struct_game_clock,
  struct_user_trust,
} from '../../../src/Game119/common/GameMessage119';
import { fill } from '../../wire/packet';
import type { GameMessage, GameTable } from '../TableGame';
import { Turns } from '../Turns';

/** For a player who takes over again from the server. */
const LEAST_SECONDS = 5;

const clock = (_int_chair_id: number, seconds: number): GameMessage => [
  SUB_S_GAME_CLOCK,
  fill(struct_game_clock, { _int_chair_id, _int_clock: Math.ceil(seconds) }),
];

/** Whom the hand waits for, and for whom the server plays. */
export class Waits {
  readonly isTrustee: boolean[];
  /** Questions that silence answers: nobody loses the game to the server over them. */
  private readonly isOptional: boolean[] = [];
  private readonly turns = new Turns(
    this.table,
    (chair) => this.timeIsUp(chair),
    (chair) => this.isAutomatic(chair),
  );

  constructor(
    private readonly table: GameTable,
    private readonly on: {
      /** In place of a player who does not answer. */
      answerFor(chair: number): void;
      /** The player has the game again. */
      takesOver(chair: number): void;
    },
  ) {
    this.isTrustee = Array<boolean>(table.chairs).fill(false);
  }

  ask(chair: number, seconds: number, isOptional = false) {
    this.isOptional[chair] = isOptional;
    this.turns.ask(chair, seconds);
    this.table.tell(...clock(chair, seconds));
  }

  isAsked(chair: number) {
    return this.turns.isAsked(chair);
  }

  /** Whether that player may answer now. */
  isOpenTo(chair: number) {
    return this.isAsked(chair) && !this.isTrustee[chair];
  }

  get anybody() {
    return this.isTrustee.some((_, chair) => this.isAsked(chair));
  }

  answered(chair: number) {
    if (!this.isAsked(chair)) return;
    this.turns.answered(chair);
    this.table.tell(...clock(chair, 0));
  }

  clear() {
    this.turns.clear();
    this.table.tell(...clock(-1, 0));
  }

  isAutomatic(chair: number) {
    return this.table.isAbsent(chair) || this.isTrustee[chair];
  }

  /** Whoever goes leaves the hand to the server, and takes over again by asking for it. */
  presenceChanged(chair: number) {
    if (this.table.isAbsent(chair)) this.setTrustee(chair, true);
    else this.turns.presenceChanged(chair);
  }

  setTrustee(chair: number, isTrustee: boolean) {
    if (this.isTrustee[chair] === isTrustee) return;
    this.isTrustee[chair] = isTrustee;
    this.table.tell(...this.trust(chair));
    if (!this.isAsked(chair)) return;
    if (isTrustee) return this.turns.presenceChanged(chair);
    this.ask(chair, Math.max(LEAST_SECONDS, this.turns.secondsLeft(chair)), this.isOptional[chair]);
    this.on.takesOver(chair);
  }

  get clocks(): GameMessage[] {
    const asked = [...this.isTrustee.keys()].filter((chair) => this.isAsked(chair));
    return asked.map((chair) => clock(chair, this.turns.secondsLeft(chair)));
  }

  get trustees(): GameMessage[] {
    return this.isTrustee.map((_, chair) => this.trust(chair));
  }

  private trust(chair: number): GameMessage {
    const trust = { _int_chair_id: chair, _bool_trust: Number(this.isTrustee[chair]) };
    return [SUB_S_USER_TRUST, fill(struct_user_trust, trust)];
  }

  private timeIsUp(chair: number) {
    if (!this.isOptional[chair] && !this.isAutomatic(chair)) this.setTrustee(chair, true);
    this.on.answerFor(chair);
  }
}
