import { fill } from '../../src/base/record';
import { SUB_C_PLAY_CHAT, SUB_C_PLAY_EMOTION, struct_play_chat } from '../../src/base/wire/talk';
import type { Packet } from '../wire/packet';
import type { GameMessage } from './TableGame';

/** A phrase or emotion that a player chooses by its number, and that is then sent to the whole table. */
export interface Gesture {
  /** Sub id of the packet from the player. */
  sub: number;
  read(packet: Packet): number;
  /** The message to the table. The server sets the chair, so that no player can speak for another one. */
  tell(chair: number, number: number): GameMessage;
}

export interface Gestures {
  phrase: Gesture;
  emotion: Gesture;
}

const sameToAll = (sub: number): Gesture => ({
  sub,
  read: (packet) => packet.read(struct_play_chat)._int_index,
  tell: (_int_chair_id, _int_index) => [sub, fill(struct_play_chat, { _int_chair_id, _int_index })],
});

/** The layout that most games have. */
export const usualGestures: Gestures = {
  phrase: sameToAll(SUB_C_PLAY_CHAT),
  emotion: sameToAll(SUB_C_PLAY_EMOTION),
};
