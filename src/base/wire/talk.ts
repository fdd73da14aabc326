import { int, record } from '../record';

/**
 * Phrases and emotions of most games. The client sends the record, and the server sends the same to all
 * players.
 */
export class struct_play_emotion extends record(8, { _int_chair_id: int(0), _int_index: int(4) }) {}
export class struct_play_chat extends record(8, { _int_chair_id: int(0), _int_index: int(4) }) {}

export const SUB_C_PLAY_EMOTION = 103;
export const SUB_C_PLAY_CHAT = 104;
