/*
 * Gathers the table settings as plain data plus a few small functions that translate between talk
 * or trustee actions and messages. Outgoing functions only build a pair of message number and
 * filled record, and sending is left to the caller. Incoming talk goes the other way, through
 * readers keyed by message number. `satisfies` checks the object against a partial type yet keeps
 * its exact keys, so traits left out here raise no error.
 */
import { fill } from '../../../base/record';
import { reader } from '../../../table/Concern';
import { type TableTraits, usualNodes } from '../../../table/TableTraits';
import {
  CMD_C_Emotion,
  CMD_C_SoundChat,
  CMD_C_TuoGuan,
  CMD_S_Emotion,
  CMD_S_SoundChat,
  SELFVIEWSEAT,
  SUB_C_EMOTION,
  SUB_C_SOUNDCHAT,
  SUB_C_TUOGUAN,
  SUB_S_EMOTION,
  SUB_S_SOUNDCHAT,
} from '../messages';

/** Traits that the landlord games share. */
export const landlordTraits = {
  ownView: SELFVIEWSEAT,
  showsBroadcasts: true,
  frameRate: 60,
  stateHasHand: true,
  nodes: {
    ready: 'ReadyBtn',
    changeTable: 'ChangeTableBtn',
    trustee: usualNodes.trustee,
    cancelTrustee: 'CancelTuo',
    dissolve: 'ButtonDiss',
    dissolveMatch: 'ButtonDissMatch',
    askForCards: 'CheckBoxApplyLook',
    onlookers: 'LookBtn',
    onlookersPoint: 'LookBtn/ImageLookRedPoint',
    friends: 'FriendBtn',
    friendsPoint: 'FriendBtn/ImageLookRedPoin2',
    chat: 'MesBtn',
    voice: 'VoiceBtn',
    plate: 'MutipleBack',
    time: 'BatteryBack/Time',
    rules: 'RuleBack/Rule',
  },
  rulesPlace: { centerX: 0, top: 118 },
  replayPlace: { centerX: 0, bottom: 196 },
  say: {
    // The chair is ignored here, so the record is filled with the phrase number alone.
    phrase: (_chair, bSoundChatID) => [SUB_C_SOUNDCHAT, fill(CMD_C_SoundChat, { bSoundChatID })],
    emotion: (_chair, bEmotionID) => [SUB_C_EMOTION, fill(CMD_C_Emotion, { bEmotionID })],
    // Unlike the outgoing records, these name the speaker's chair, which is passed on with the
    // number.
    heard: (talk) => ({
      [SUB_S_SOUNDCHAT]: reader(CMD_S_SoundChat, (said) => talk.PlayChat(said.Chair, said.bSoundChatID)),
      [SUB_S_EMOTION]: reader(CMD_S_Emotion, (said) => talk.PlayEmotion(said.Chair, said.bEmotionID)),
    }),
  },
  // The record takes a number, so true becomes 1 and false 0.
  trustee: (_chair, isOn) => [SUB_C_TUOGUAN, fill(CMD_C_TuoGuan, { bTuoGuan: Number(isOn) })],
} satisfies Partial<TableTraits>;
