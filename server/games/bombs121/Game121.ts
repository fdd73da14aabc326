/*
 * Fits the common game of bombs to a client with message ids of its own. What a hand tells goes
 * through the wrapped table and is translated there; messages that the base class returns instead
 * of telling are translated here, and incoming packets are turned back into common ids before the
 * base class reads them. The winner of each hand is remembered here, since a hand object serves
 * only once.
 */
import { fill } from '../../../src/base/record';
import { toGbk } from '../../../src/base/tools/encodings';
import { commonId } from '../../../src/Game121/logic/commonIds';
import * as ids from '../../../src/Game121/logic/GameMessageGUANPAI';
import { Packet } from '../../wire/packet';
import { BombGame } from '../bombs/BombGame';
import type { GameMessage, GameTable, Viewer } from '../TableGame';
import { Hand121 } from './Hand121';
import { houseOf } from './house';
import { inOwnIds, tableInOwnIds } from './ownIds';
import { playersOf } from './players';

/**
 * Only announced in the room's configuration; `readyClock` gets its seconds from its caller.
 */
const READY_SECONDS = 20;

/** Friends can choose that the winner leads the next hand. Else the holder of the three leads each time. */
export class Game121 extends BombGame<Hand121> {
  private winner?: number;

  constructor(table: GameTable) {
    super(tableInOwnIds(table), houseOf(table.rules));
  }

  protected newHand(onEnd: () => void) {
    // Undefined for the first hand too, so then the holder of the leading card starts even if
    // winners lead.
    const winner = this.table.rules.nof === 0 ? this.winner : undefined;
    const hand = new Hand121(this.table, this.house, winner, () => {
      this.winner = hand.play.places[0];
      onEnd();
    });
    return hand;
  }

  override show(viewer: Viewer) {
    const text = toGbk(this.table.description);
    // nLen is the length after the encoding, not that of the description.
    const snapshot = fill(ids.CMD_S_StatusFree, { nLen: text.length, szRoomInfo: text });
    // These messages are returned and so bypass the wrapped table. Those without a counterpart in
    // this game come back undefined and are dropped.
    const messages = super
      .show(viewer)
      .messages.map(inOwnIds)
      .filter((message) => message !== undefined);
    return { snapshot, messages };
  }

  override receive(chair: number, packet: Packet) {
    super.receive(chair, new Packet(packet.main, commonId(packet.sub), packet.body));
  }

  override readyClock(chair: number, seconds: number) {
    // Only the message with the places translates to undefined, so a clock message is there.
    return inOwnIds(super.readyClock(chair, seconds))!;
  }

  bill(nWinLose: number[], nTime: number, isDissolved: boolean): GameMessage {
    const bool_dismiss = Number(isDissolved);
    return [ids.SUB_S_121_GAMEEND3, fill(ids.CMD_S_GameEnd3, { nWinLose, nTime, bool_dismiss })];
  }

  protected override get roomFacts(): GameMessage[] {
    const { rules } = this.table;
    const { seconds, mustBeat } = this.house;
    const config = fill(ids.struct_game_config, {
      _int_base_gold: rules.df,
      _int_start_time: READY_SECONDS,
      _int_first_out_card_time: seconds.first,
      _int_out_card_time: seconds.play,
      _int_trust_time: 1,
      _int_biya: mustBeat ? 0 : 1,
      _int_player_count: playersOf(rules),
    });
    return [
      [ids.SUB_S_121_GAME_CONFIG, config],
      [ids.SUB_S_121_BASEPOINT, fill(ids.CMD_S_BasePoint, { wBasePoint: rules.df })],
    ];
  }
}
