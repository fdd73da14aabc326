import { fill } from '../../../src/base/record';
import { BUTTON_POWER_CHANGETABLE, BUTTON_POWER_START } from '../../../src/cards/bombCodes';
import {
  CMD_S_BasePoint,
  CMD_S_StatusFree,
  GS_WK_FREE,
  GS_WK_PLAYING,
  SUB_S_BASEPOINT,
  SUB_S_GAME_CONFIG,
  struct_game_config,
} from '../../../src/cards/bombs/messages';
import type { Packet } from '../../wire/packet';
import type { GameMessage, GameTable, TableGame, Viewer } from '../TableGame';
import type { BombHand } from './BombHand';
import type { House } from './House';
import { buttonsFact, clockFact } from './Turn';

const READY_SECONDS = 20;

/** The table from one hand to the next. */
export abstract class BombGame<Hand extends BombHand = BombHand> implements TableGame {
  hand?: Hand;

  constructor(
    protected readonly table: GameTable,
    protected readonly house: House,
  ) {}

  /** Makes the next hand, which calls `onEnd` before it is paid. */
  protected abstract newHand(onEnd: () => void): Hand;
  abstract bill(totals: number[], number: number, isDissolved: boolean): GameMessage;

  get status() {
    return this.hand ? GS_WK_PLAYING : GS_WK_FREE;
  }

  startHand() {
    this.hand = this.newHand(() => {
      this.hand?.turn.end();
      this.hand = undefined;
    });
    this.tellRoom();
    this.hand.start();
  }

  show(viewer: Viewer): ReturnType<TableGame['show']> {
    const buttons = buttonsFact(BUTTON_POWER_START | BUTTON_POWER_CHANGETABLE);
    const messages = [...this.roomFacts, ...(this.hand?.factsFor(viewer) ?? [buttons])];
    return { snapshot: fill(CMD_S_StatusFree, {}), messages };
  }

  receive(chair: number, packet: Packet) {
    this.hand?.receive(chair, packet);
  }

  presenceChanged(chair: number) {
    this.hand?.turn.presenceChanged(chair);
  }

  goesOn() {
    if (this.hand) this.table.tell(...this.hand.turn.clockFact);
  }

  readyClock(chair: number, seconds: number) {
    return clockFact(chair, seconds);
  }

  /**
   * Friends are told again with each hand, because their table shows a count of the hands. Elsewhere only the
   * replay needs it.
   */
  private tellRoom() {
    const { table } = this;
    for (const fact of this.roomFacts) {
      if (table.isFriendTable) table.tell(...fact);
      else table.tellReplay(...fact);
    }
  }

  /** The stakes of the table, and the seconds for each step. */
  protected get roomFacts(): GameMessage[] {
    const { seconds } = this.house;
    const base = this.table.rules.df;
    const config = fill(struct_game_config, {
      _int_base_gold: base,
      _int_start_time: READY_SECONDS,
      _int_wrap_cards_time: seconds.play,
      _int_first_out_card_time: seconds.first,
      _int_out_card_time: seconds.play,
      _int_trust_time: 1,
    });
    return [
      [SUB_S_GAME_CONFIG, config],
      [SUB_S_BASEPOINT, fill(CMD_S_BasePoint, { wBasePoint: base })],
    ];
  }
}
