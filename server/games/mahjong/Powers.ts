import { MDM_GF_GAME } from '../../../src/base/GlobalFrame';
import { INVALID_MAH } from '../../../src/mahjong/tiles';
import { bytesOf, Packet } from '../../wire/packet';
import type { Viewer } from '../TableGame';
import { Turns } from '../Turns';
import type { Actions } from './Actions';
import type { Move, Situation } from './brain';
import type { Question } from './Facts';
import type { PowerRecord } from './MahjongKind';

/**
 * What each player may do now, and for how long. When the time is up, the server moves in the player's place.
 */
export class Powers {
  private readonly given = new Map<number, PowerRecord>();
  private readonly table = this.actions.table;
  private readonly deal = this.actions.deal;
  private readonly facts = this.actions.facts;
  private readonly turns = new Turns(
    this.table,
    (chair) => this.moveFor(chair),
    (chair) => this.isAutomatic(chair),
  );

  constructor(
    private readonly actions: Actions,
    private readonly choose: (situation: Situation, power: PowerRecord) => Move,
    private readonly move: (chair: number, packet: Packet) => void,
  ) {}

  of(chair: number) {
    return this.given.get(chair);
  }

  /** Asks a player. */
  give(chair: number, power: PowerRecord, seconds: number) {
    this.turns.ask(chair, seconds);
    this.change(chair, power);
  }

  /** Gives a player another power in place of the open one, for the rest of its time. */
  change(chair: number, power: PowerRecord) {
    this.given.set(chair, power);
    this.tellQuestion(chair);
  }

  /**
   * The player makes a move. On the own turn other actions may have been offered too; then the client is told
   * to take their buttons away.
   */
  use(chair: number) {
    const { bCanPlay, dwActionType } = this.given.get(chair)!;
    if (bCanPlay && dwActionType & ~this.bits.AT_TING) this.withdraw(chair);
    else this.end(chair);
  }

  withdraw(chair: number) {
    this.end(chair);
    this.tellPower(chair);
  }

  clear() {
    for (const chair of [...this.given.keys()]) this.end(chair);
  }

  presenceChanged(chair: number) {
    this.turns.presenceChanged(chair);
  }

  tellClocks() {
    for (const chair of this.given.keys()) {
      this.table.tellEach((viewer) => this.facts.clock(this.question(viewer, chair)));
    }
  }

  setTrustee(chair: number, isTrustee: boolean) {
    const seat = this.deal.seats[chair];
    if (seat.isTrustee === isTrustee) return;
    seat.isTrustee = isTrustee;
    this.table.tell(...this.facts.trustees());
    if (!this.given.has(chair)) return;
    if (isTrustee) {
      this.turns.presenceChanged(chair);
      this.tellPower(chair);
    } else {
      this.turns.takeOver(chair);
      this.tellQuestion(chair);
    }
  }

  /** The open questions, for a player or onlooker who enters. */
  factsFor(viewer: Viewer) {
    return [...new Set([...this.given.keys(), viewer.chair])]
      .flatMap((chair) => this.facts.question.map((fact) => fact(this.question(viewer, chair))))
      .filter((fact) => fact !== undefined);
  }

  private get bits() {
    return this.deal.kind.actions;
  }

  private end(chair: number) {
    this.given.delete(chair);
    this.turns.answered(chair);
  }

  private tellQuestion(chair: number) {
    for (const fact of this.facts.question) {
      this.table.tellEach((viewer) => fact(this.question(viewer, chair)));
    }
  }

  private tellPower(chair: number) {
    this.table.tellEach((viewer) => this.facts.power(this.question(viewer, chair)));
  }

  /**
   * The question as this viewer sees it. It is no longer open when the time is up, or when the server plays
   * for the player.
   */
  private question(viewer: Viewer, chair: number): Question {
    const power = this.given.get(chair);
    const isOpen = power !== undefined && this.turns.isAsked(chair) && !this.deal.seats[chair].isTrustee;
    return { viewer, chair, power, isOpen, secondsLeft: this.turns.secondsLeft(chair) };
  }

  private isAutomatic(chair: number) {
    return this.table.isAbsent(chair) || this.deal.seats[chair].isTrustee;
  }

  private moveFor(chair: number) {
    const power = this.given.get(chair);
    if (!power) return;
    if (!this.isAutomatic(chair)) this.takeOver(chair, power);
    const { deal } = this;
    const [sub, record] = this.choose(
      {
        chair,
        hand: deal.seats[chair].hand,
        offered: deal.offer?.tile ?? INVALID_MAH,
        unseen: (tile) => deal.unseen(chair, tile),
        distance: (hand) => deal.distance(hand),
      },
      power,
    );
    this.move(chair, new Packet(MDM_GF_GAME, sub, bytesOf(record)));
  }

  /**
   * The player's time is up. On the own turn the server plays on from now on. A claim is let go, unless the
   * tile wins.
   */
  private takeOver(chair: number, power: PowerRecord) {
    if (power.bCanPlay) return this.setTrustee(chair, true);
    power.dwActionType &= this.bits.AT_HU;
    this.tellPower(chair);
  }
}
