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
import type { TalkTraits } from './TableTraits';

/** Phrases and emotions in most games. The server sends the same messages to all players. */
export const usualTalk: TalkTraits = {
  phrase: (_int_chair_id, _int_index) => [
    SUB_C_PLAY_CHAT,
    fill(struct_play_chat, { _int_chair_id, _int_index }),
  ],
  emotion: (_int_chair_id, _int_index) => [
    SUB_C_PLAY_EMOTION,
    fill(struct_play_emotion, { _int_chair_id, _int_index }),
  ],
  heard: (talk) => ({
    [SUB_C_PLAY_CHAT]: reader(struct_play_chat, (said) => talk.PlayChat(said._int_chair_id, said._int_index)),
    [SUB_C_PLAY_EMOTION]: reader(struct_play_emotion, (said) =>
      talk.PlayEmotion(said._int_chair_id, said._int_index),
    ),
  }),
};

/** Handler for a text from the server, which may end before its field. */
export const toastNews = reader(CMD_S_Message, ({ szMessage }) => toast(fromGbk(szMessage)), 1);
