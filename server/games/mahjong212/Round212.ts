import { fill } from '../../../src/base/record';
import { ASS_DICE_POWER, CMD_Dice_Power, POWER } from '../../../src/Game212/common/GameMessage212';
import type { Packet } from '../../wire/packet';
import { Round } from '../mahjong/Round';
import type { GameMessage, Viewer } from '../TableGame';
import { Turns } from '../Turns';
import type { Actions212 } from './Actions212';

const DICE_SECONDS = 5;

/** A hand that begins when the banker throws the dice. */
export class Round212 extends Round<Actions212> {
  private readonly lastNews: GameMessage[] = [];
  private readonly dice = new Turns(this.actions.table, () => this.dealTiles());

  start() {
    const { table } = this.actions;
    this.actions.open();
    this.dice.ask(this.deal.banker, DICE_SECONDS);
    table.tellEach((viewer) => this.dicePower(viewer));
    this.tellClocks();
  }

  override facts(viewer: Viewer) {
    const dice = [this.dicePower(viewer), this.diceClock()].filter((fact) => fact !== undefined);
    return [...super.facts(viewer), ...dice, ...this.lastNews];
  }

  override presenceChanged(chair: number) {
    this.dice.presenceChanged(chair);
    super.presenceChanged(chair);
  }

  override tellClocks() {
    super.tellClocks();
    this.actions.table.tellEach(() => this.diceClock());
  }

  override receive(chair: number, packet: Packet) {
    if (packet.sub !== ASS_DICE_POWER) super.receive(chair, packet);
    else if (this.dice.isAsked(chair)) this.dealTiles();
  }

  /** Tells a message of the end, and keeps it for players and onlookers who enter before the result. */
  tellLast(message: GameMessage) {
    this.lastNews.push(message);
    this.actions.table.tell(...message);
  }

  protected override tellOthers(chairs: number[]) {
    for (const chair of chairs) this.powers.withdraw(chair);
  }

  private dealTiles() {
    this.dice.clear();
    this.actions.dealTiles();
    this.begin();
  }

  /** The banker's clock for the dice, for all viewers. */
  private diceClock(): GameMessage | undefined {
    const { banker } = this.deal;
    return this.dice.isAsked(banker)
      ? this.actions.facts.clockOf(banker, this.dice.secondsLeft(banker))
      : undefined;
  }

  /** The button for the dice, for the banker only. */
  private dicePower({ chair, isOnlooker }: Viewer): GameMessage | undefined {
    if (isOnlooker || !this.dice.isAsked(chair)) return undefined;
    return [ASS_DICE_POWER, fill(CMD_Dice_Power, { nPower: POWER.DICE2 })];
  }
}
