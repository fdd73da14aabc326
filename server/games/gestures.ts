import { fill } from '../../src/base/record';
import { SUB_C_PLAY_CHAT, SUB_C_PLAY_EMOTION, struct_play_chat } from '../../src/base/wire/talk';
import type { Packet } from '../wire/packet';
import type { GameMessage } from './TableGame';

/** One of several that a player chooses by number, and that the whole table then hears. */
export interface Gesture {
  /** Under this sub id players send it. */
  sub: number;
  read(packet: Packet): number;
  /** The chair is the true one, whatever the player has sent. */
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

/** As most games send them. */
export const usualGestures: Gestures = {
  phrase: sameToAll(SUB_C_PLAY_CHAT),
  emotion: sameToAll(SUB_C_PLAY_EMOTION),
};
