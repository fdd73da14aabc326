import type { GameMessage, GameTable } from './TableGame';
import { Turns } from './Turns';

/**
 * Whose turn it is and for how long, and for which chairs the server plays. Each game sends this in messages
 * of its own.
 */
export abstract class PlayerTurn {
  chair = 0;
  readonly isTrustee: boolean[];
  protected readonly turns = new Turns(
    this.table,
    (chair) => this.timeIsUp(chair),
    (chair) => this.isAutomatic(chair),
  );

  constructor(
    protected readonly table: GameTable,
    private readonly answerFor: (chair: number) => void,
  ) {
    this.isTrustee = Array<boolean>(table.chairs).fill(false);
  }

  /** The messages that tell which clock runs, and whether the server plays for a chair. */
  abstract get clockFact(): GameMessage;
  protected abstract trusteeFact(chair: number): GameMessage;

  give(chair: number, seconds: number) {
    this.turns.ask(chair, seconds);
    this.tellClock(chair);
  }

  isWith(chair: number) {
    return this.turns.isAsked(chair);
  }

  end() {
    this.turns.clear();
  }

  /** The server plays on for a player who leaves, until the player comes back and asks to play again. */
  presenceChanged(chair: number) {
    if (this.table.isAbsent(chair)) this.setTrustee(chair, true);
    else this.turns.presenceChanged(chair);
  }

  setTrustee(chair: number, isTrustee: boolean) {
    if (this.isTrustee[chair] === isTrustee) return;
    this.isTrustee[chair] = isTrustee;
    this.table.tell(...this.trusteeFact(chair));
    if (!this.isWith(chair)) return;
    if (isTrustee) return this.turns.presenceChanged(chair);
    this.turns.takeOver(chair);
    this.tellClock(chair);
  }

  protected get secondsLeft() {
    return this.turns.secondsLeft(this.chair);
  }

  isAutomatic(chair: number) {
    return this.table.isAbsent(chair) || this.isTrustee[chair];
  }

  /**
   * Whether silence is an answer to the present question. If so, a player whose time is up keeps the game;
   * else the server plays for them from then on.
   */
  protected isOptional(_chair: number) {
    return false;
  }

  private tellClock(chair: number) {
    this.chair = chair;
    this.table.tell(...this.clockFact);
  }

  private timeIsUp(chair: number) {
    if (!this.isOptional(chair) && !this.isAutomatic(chair)) this.setTrustee(chair, true);
    this.answerFor(chair);
  }
}
