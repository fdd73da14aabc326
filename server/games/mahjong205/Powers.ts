import { MDM_GF_GAME } from '../../../src/base/CMD_Frame';
import { INVALID_MAH, PlayerAction } from '../../../src/Game205/common/GameData';
import {
  ASS_ACTION_POWER,
  ASS_JIAO_INFO2,
  CMD_S_ActionPower,
  CMD_S_Clock,
  SUB_S_CLOCK,
} from '../../../src/Game205/common/GameMessage';
import { bytesOf, fill, Packet } from '../../wire/packet';
import type { GameMessage, GameTable, Viewer } from '../TableGame';
import { Turns } from '../Turns';
import { chooseMove } from './brain';
import type { Deal } from './Deal';
import { trusteesFact, waitingFact } from './facts';
import { readyHints } from './hints';

const CLOCK_ID = 1;
/** For a player who takes over again from the server. */
const LEAST_SECONDS = 5;

/** What each player may do now, for how long, and who does it when the player does not. */
export class Powers {
  private readonly given = new Map<number, CMD_S_ActionPower>();
  private readonly turns = new Turns(
    this.table,
    (chair) => this.moveFor(chair),
    (chair) => this.isAutomatic(chair),
  );

  constructor(
    private readonly table: GameTable,
    private readonly deal: Deal,
    private readonly move: (chair: number, packet: Packet) => void,
  ) {}

  of(chair: number) {
    return this.given.get(chair);
  }

  /** Also in place of an earlier power, which then keeps its time. */
  give(chair: number, power: CMD_S_ActionPower, seconds = this.turns.secondsLeft(chair)) {
    this.given.set(chair, power);
    this.turns.ask(chair, seconds);
    this.tell(chair);
  }

  /** The player makes use of it. What else was offered on the own turn must not stay on the screen. */
  use(chair: number) {
    const { bCanPlay, dwActionType } = this.given.get(chair)!;
    if (bCanPlay && dwActionType & ~PlayerAction.AT_TING) this.withdraw(chair);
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
    for (const chair of this.given.keys()) this.table.tellEach((viewer) => this.clockFact(viewer, chair));
  }

  setTrustee(chair: number, isTrustee: boolean) {
    const seat = this.deal.seats[chair];
    if (seat.isTrustee === isTrustee) return;
    seat.isTrustee = isTrustee;
    this.table.tell(...trusteesFact(this.deal));
    const power = this.given.get(chair);
    if (!power) return;
    if (isTrustee) {
      this.turns.presenceChanged(chair);
      this.tellPower(chair);
    } else this.give(chair, power, Math.max(LEAST_SECONDS, this.turns.secondsLeft(chair)));
  }

  /** For somebody who comes in the middle of it. */
  factsFor(viewer: Viewer): GameMessage[] {
    return [...new Set([...this.given.keys(), viewer.chair])]
      .flatMap((chair) => this.facts.map((fact) => fact(viewer, chair)))
      .filter((fact) => fact !== undefined);
  }

  /** In the order that clients rely on: a power without hints wipes those that are there. */
  private readonly facts = [this.clockFact, this.waitingFact, this.powerFact, this.hintsFact].map((fact) =>
    fact.bind(this),
  );

  private end(chair: number) {
    this.given.delete(chair);
    this.turns.answered(chair);
  }

  private tell(chair: number) {
    for (const fact of this.facts) this.table.tellEach((viewer) => fact(viewer, chair));
  }

  private tellPower(chair: number) {
    this.table.tellEach((viewer) => this.powerFact(viewer, chair));
  }

  /** Everybody sees whose turn it is; a claim is that player's own business. */
  private clockFact(viewer: Viewer, nChair: number): GameMessage | undefined {
    const power = this.given.get(nChair);
    if (!power || (!power.bCanPlay && viewer.chair !== nChair)) return undefined;
    const nSec = Math.ceil(this.turns.secondsLeft(nChair));
    return [SUB_S_CLOCK, fill(CMD_S_Clock, { nID: CLOCK_ID, nSec, nChair })];
  }

  private waitingFact(viewer: Viewer, chair: number) {
    const { offer } = this.deal;
    const isAsked = viewer.chair === chair && this.usablePower(chair) !== undefined;
    return isAsked && offer?.origin === 'layOut' ? waitingFact(offer) : undefined;
  }

  private powerFact(viewer: Viewer, chair: number): GameMessage | undefined {
    if (viewer.chair !== chair || viewer.isOnlooker) return undefined;
    return [ASS_ACTION_POWER, this.usablePower(chair) ?? new CMD_S_ActionPower()];
  }

  private hintsFact(viewer: Viewer, chair: number): GameMessage | undefined {
    if (viewer.chair !== chair || viewer.isOnlooker) return undefined;
    const isReady = (this.usablePower(chair)?.dwActionType ?? 0) & PlayerAction.AT_TING;
    return isReady ? [ASS_JIAO_INFO2, readyHints(this.deal, chair)] : undefined;
  }

  /** When the time is up, or the server plays for somebody, there is nothing to touch. */
  private usablePower(chair: number) {
    const isOpen = this.turns.isAsked(chair) && !this.deal.seats[chair].isTrustee;
    return isOpen ? this.given.get(chair) : undefined;
  }

  private isAutomatic(chair: number) {
    return this.table.isAbsent(chair) || this.deal.seats[chair].isTrustee;
  }

  private moveFor(chair: number) {
    const power = this.given.get(chair);
    if (!power) return;
    if (!this.isAutomatic(chair)) this.takeOver(chair, power);
    const { hand } = this.deal.seats[chair];
    const offered = this.deal.offer?.tile ?? INVALID_MAH;
    const unseen = (tile: number) => this.deal.unseen(chair, tile);
    const [sub, record] = chooseMove({ chair, hand, offered, unseen }, power);
    this.move(chair, new Packet(MDM_GF_GAME, sub, bytesOf(record)));
  }

  /** Time is up. Whoever lets a tile go by did not want it, unless it wins. */
  private takeOver(chair: number, power: CMD_S_ActionPower) {
    if (power.bCanPlay) return this.setTrustee(chair, true);
    power.dwActionType &= PlayerAction.AT_HU;
    this.tellPower(chair);
  }
}
