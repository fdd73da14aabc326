import { fill } from '../base/record';
import { fromGbk } from '../base/tools/encodings';
import { CMD_S_Message } from '../base/wire/tables';
import {
  SUB_C_PLAY_CHAT,
  SUB_C_PLAY_EMOTION,
  struct_play_chat,
  struct_play_emotion,
} from '../base/wire/talk';
import { toast } from '../Public/speech';
import { reader } from './Concern';
import type { GameRequest } from './TableTraits';

/** Requests for phrases and emotions in most games. */
export const usualTalk = {
  phrase: (_int_chair_id: number, _int_index: number): GameRequest => [
    SUB_C_PLAY_CHAT,
    fill(struct_play_chat, { _int_chair_id, _int_index }),
  ],
  emotion: (_int_chair_id: number, _int_index: number): GameRequest => [
    SUB_C_PLAY_EMOTION,
    fill(struct_play_emotion, { _int_chair_id, _int_index }),
  ],
};

/** Handler for a text from the server, which may end before its field. */
export const toastNews = reader(CMD_S_Message, ({ szMessage }) => toast(fromGbk(szMessage)), 1);

interface Listener {
  PlayChat(chair: number, index: number): void;
  PlayEmotion(chair: number, index: number): void;
}

/** Handlers for the same messages, which the server sends to all players. */
export const talkNews = (table: Listener) => ({
  [SUB_C_PLAY_CHAT]: reader(struct_play_chat, (said) => table.PlayChat(said._int_chair_id, said._int_index)),
  [SUB_C_PLAY_EMOTION]: reader(struct_play_emotion, (said) =>
    table.PlayEmotion(said._int_chair_id, said._int_index),
  ),
});
