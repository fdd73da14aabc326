import { fill } from '../../../src/base/record';
import * as ids from '../../../src/cards/landlord/messages';
import type { Gestures } from '../gestures';

/** In landlord games the messages to the table have another layout than those from the players. */
export const gestures: Gestures = {
  phrase: {
    sub: ids.SUB_C_SOUNDCHAT,
    read: (packet) => packet.read(ids.CMD_C_SoundChat).bSoundChatID,
    tell: (Chair, bSoundChatID) => [ids.SUB_S_SOUNDCHAT, fill(ids.CMD_S_SoundChat, { Chair, bSoundChatID })],
  },
  emotion: {
    sub: ids.SUB_C_EMOTION,
    read: (packet) => packet.read(ids.CMD_C_Emotion).bEmotionID,
    tell: (Chair, bEmotionID) => [ids.SUB_S_EMOTION, fill(ids.CMD_S_Emotion, { Chair, bEmotionID })],
  },
};
