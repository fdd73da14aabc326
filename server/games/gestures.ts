import { SUB_C_PLAY_CHAT, SUB_C_PLAY_EMOTION, struct_play_chat } from '../../src/base/wire/talk';
import type { Packet } from '../wire/packet';
import type { GameMessage } from './TableGame';

/** By sub id, what the whole table hears when a player sends it. The sender's chair is the true one. */
export type Gestures = { readonly [sub: number]: (chair: number, packet: Packet) => GameMessage };

const sameToAll = (chair: number, packet: Packet): GameMessage => {
  const gesture = packet.read(struct_play_chat);
  gesture._int_chair_id = chair;
  return [packet.sub, gesture];
};

/** Quick phrases and emotions as most games send them. */
export const usualGestures: Gestures = {
  [SUB_C_PLAY_CHAT]: sameToAll,
  [SUB_C_PLAY_EMOTION]: sameToAll,
};
