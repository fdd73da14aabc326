/*
 * Lets the common code for bombs keep its own message ids while the client gets those of this
 * game. `inOwnIds` translates one message or drops it, and `tableInOwnIds` applies it to whatever
 * is told through the table. Everything else is handed on to the wrapped table.
 */
import { fill } from '../../../src/base/record';
import * as common from '../../../src/cards/bombs/messages';
import { ownId } from '../../../src/Game121/logic/commonIds';
import { CMD_S_Message, struct_remain_cards } from '../../../src/Game121/logic/GameMessageGUANPAI';
import type { GameMessage, GameTable, Viewer } from '../TableGame';

/**
 * Translates a message of the common game of bombs into this game's ids. Places are left out: the hand ends
 * with the first player without cards.
 */
export function inOwnIds([sub, record, size]: GameMessage): GameMessage | undefined {
  if (sub === common.SUB_S_USER_RANK) return undefined;
  // Keeps its common id, but the content is replaced by an empty message.
  if (sub === common.SUB_S_GAMESTART) return [sub, fill(CMD_S_Message, {})];
  // Chosen by the record's class, not by its id: this game names the count differently, so the
  // record has to be rebuilt.
  if (record instanceof common.struct_hand_cards_count) {
    const { _int_chair_id, _int_hand_cards_count: _int_remain_cards_count } = record;
    return [ownId(sub), fill(struct_remain_cards, { _int_chair_id, _int_remain_cards_count })];
  }
  // Messages that Hand121 writes with ids of this game pass here too, so `ownId` is given both
  // kinds.
  return [ownId(sub), record, size];
}

/** Wraps a table so that a game can send messages in the common ids. */
export function tableInOwnIds(table: GameTable): GameTable {
  // No message stays no message, so `tellEach` can still leave a viewer out.
  const translated = (message?: GameMessage) => message && inOwnIds(message);
  return {
    chairs: table.chairs,
    rules: table.rules,
    isFriendTable: table.isFriendTable,
    description: table.description,
    // Read anew each time, while the four values above are taken once, when the table is wrapped.
    get round() {
      return table.round;
    },
    isPlaying: (chair) => table.isPlaying(chair),
    isAbsent: (chair) => table.isAbsent(chair),
    now: () => table.now(),
    after: (seconds, act) => table.after(seconds, act),
    random: () => table.random(),
    tell(...message) {
      // A dropped message must not reach the real table, as undefined can't be spread into
      // arguments.
      const own = translated(message);
      if (own) table.tell(...own);
    },
    tellEach: (write: (viewer: Viewer) => GameMessage | undefined) =>
      table.tellEach((viewer) => translated(write(viewer))),
    tellReplay(...message) {
      const own = translated(message);
      if (own) table.tellReplay(...own);
    },
    person: (chair) => table.person(chair),
    giveVouchers: (chair, amount) => table.giveVouchers(chair, amount),
    giveDiamonds: (chair, amount) => table.giveDiamonds(chair, amount),
    endHand: (points, tellEnd) => table.endHand(points, tellEnd),
    purse: (chair) => table.purse(chair),
    book: (points) => table.book(points),
    tellPurse: (chair) => table.tellPurse(chair),
    closeHand: () => table.closeHand(),
  };
}
