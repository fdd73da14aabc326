/*
 * A player without a screen for game 121, whose messages have ids of their own. Ids are translated
 * on the way in and on the way out, so BombPlayer works with the common ones alone.
 */
import { Packet } from '../../../server/wire/packet';
import { commonId, ownId } from '../../../src/Game121/logic/commonIds';
import * as records from '../../../src/Game121/logic/GameMessageGUANPAI';
import { rules121 } from '../../../src/Game121/logic/rules121';
import { BombPlayer } from '../bombs/BombPlayer';
import type { Move } from '../support/PlayerSeat';

/** Knows the messages of all games with bombs by this game's ids. */
export class Player121 extends BombPlayer {
  constructor(chair: number, random: () => number) {
    super({ players: records.GAME_PLAYER, rules: rules121, records }, chair, random);
  }

  override receive(packet: Packet) {
    super.receive(new Packet(packet.main, commonId(packet.sub), packet.body));
  }

  override move(): Move | undefined {
    // No move stays undefined; otherwise only the id changes, not the record.
    const move = super.move();
    return move && [ownId(move[0]), move[1]];
  }
}
