/*
 * Links a game table to the hands played at it, one after the other. It creates a hand, passes
 * packets and changes of presence on to it, and drops it when the hand reports its end. Between
 * hands there is none: the status falls back to free, and packets are ignored. It also builds the
 * messages about stakes and times, which do not depend on a running hand.
 */
import { fill } from '../../../src/base/record';
import { toGbk } from '../../../src/base/tools/encodings';
import {
  BUTTON_POWER_CHANGETABLE,
  BUTTON_POWER_START,
  GAME_STATUS_FREE,
} from '../../../src/Game119/common/GameDef119';
import * as ids from '../../../src/Game119/common/GameMessage119';
import type { Packet } from '../../wire/packet';
import type { GameMessage, GameTable, TableGame, Viewer } from '../TableGame';
import { BURIAL_SECONDS } from './Burying';
import { buttons } from './facts';
import { Hand } from './Hand';
import { FIRST_SECONDS, TURN_SECONDS } from './Tricks';
import { WRAP_SECONDS } from './Wrapping';

const READY_SECONDS = 20;

/** The table from one hand to the next. */
export class Trump implements TableGame {
  hand?: Hand;

  constructor(private readonly table: GameTable) {}

  get status() {
    return this.hand?.phase.status ?? GAME_STATUS_FREE;
  }

  /** Starts a hand. Clients clear their table at its first message, so the stakes follow after that. */
  startHand() {
    // Assigned before start runs, so that status and show already find the new hand while it sends
    // its first messages.
    this.hand = new Hand(this.table, () => {
      this.hand = undefined;
    });
    this.hand.start();
    this.table.tell(...this.baseFact);
  }

  show(viewer: Viewer) {
    // The length sent is that of the encoded text, not of the string: in GBK a Chinese character
    // takes two bytes, so three of them count as 6.
    const rules = toGbk(this.table.description);
    const snapshot = fill(ids.CMD_S_StatusFree, { nLen: rules.length, szRoomInfo: rules });
    const messages = [this.baseFact, this.configFact(READY_SECONDS), ...(this.hand?.facts(viewer) ?? [])];
    return { snapshot, messages };
  }

  receive(chair: number, packet: Packet) {
    // The switch to automatic play goes straight to the waits, whatever phase the hand is in;
    // other packets are left to the hand.
    if (packet.sub !== ids.SUB_S_USER_TRUST) this.hand?.receive(chair, packet);
    else this.hand?.waits.setTrustee(chair, packet.read(ids.struct_user_trust)._bool_trust !== 0);
  }

  presenceChanged(chair: number) {
    this.hand?.waits.presenceChanged(chair);
  }

  goesOn() {
    for (const clock of this.hand?.waits.clocks ?? []) this.table.tell(...clock);
  }

  /** The clock and the button to get ready. The client takes the clock's time from the configuration. */
  readyClock(chair: number, seconds: number): GameMessage {
    // The time goes out here, to this player alone, while the button message is returned to the
    // caller.
    this.table.tellEach((viewer) =>
      viewer.chair === chair && !viewer.isOnlooker ? this.configFact(seconds) : undefined,
    );
    // The button to change tables is visible but not enabled.
    return buttons(BUTTON_POWER_START | BUTTON_POWER_CHANGETABLE, BUTTON_POWER_START);
  }

  bill(nWinLose: number[], nTime: number): GameMessage {
    return [ids.SUB_S_GAMEEND3, fill(ids.CMD_S_GameEnd3, { nWinLose, nTime })];
  }

  private get baseFact(): GameMessage {
    return [ids.SUB_S_BASEPOINT, fill(ids.CMD_S_BasePoint, { wBasePoint: this.table.rules.df })];
  }

  private configFact(_int_start_time: number): GameMessage {
    const config = {
      _int_base_gold: this.table.rules.df,
      _int_start_time,
      _int_first_out_card_time: FIRST_SECONDS,
      _int_out_card_time: TURN_SECONDS,
      _int_trust_time: TURN_SECONDS,
      _int_wrap_cards_time: WRAP_SECONDS,
      _int_koudi_time: BURIAL_SECONDS,
    };
    return [ids.SUB_S_GAME_CONFIG, fill(ids.struct_game_config, config)];
  }
}
