/*
 * Describes the messages for phrases and emotions, and builds each as a pair of command number and
 * filled record.
 */
import { int, record } from '../base/record';
import type { GameRequest } from './TableTraits';

/**
 * Both records have the chair at byte 0 and the index at byte 4, so only the command number tells
 * them apart.
 */
export class struct_play_emotion extends record(8, { _int_chair_id: int(0), _int_index: int(4) }) {}
export class struct_play_chat extends record(8, { _int_chair_id: int(0), _int_index: int(4) }) {}

export const SUB_C_PLAY_EMOTION = 103;
export const SUB_C_PLAY_CHAT = 104;

/** Phrases and emotions as most games send them. */
export const usualTalk = {
  phrase: (_int_chair_id: number, _int_index: number): GameRequest => [
    SUB_C_PLAY_CHAT,
    Object.assign(new struct_play_chat(), { _int_chair_id, _int_index }),
  ],
  emotion: (_int_chair_id: number, _int_index: number): GameRequest => [
    SUB_C_PLAY_EMOTION,
    Object.assign(new struct_play_emotion(), { _int_chair_id, _int_index }),
  ],
};
