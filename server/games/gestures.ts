import { struct_play_chat } from '../../src/mahjong/messages';
import type { Packet } from '../wire/packet';
import type { GameTable } from './TableGame';

/** Quick phrases and emotions go to everybody, under the chair that truly sent them. */
export function relayGesture(table: GameTable, chair: number, packet: Packet) {
  const gesture = packet.read(struct_play_chat);
  gesture._int_chair_id = chair;
  table.tell(packet.sub, gesture);
}
