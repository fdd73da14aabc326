/*
 * Describes the byte layout of this game's messages and passes on the shared ones, so that
 * importers need only this module. Each record names its total size and gives each field its byte
 * offset. Integers are packed without padding, so one may start at an odd offset. The card limit
 * sets the width of the card lists, and the sizes and later offsets are written out to match it.
 */
import { char, int, long, record, uchar, ushort } from '../../base/record';
import { handCards, maxCards, outCardsFields } from '../../cards/bombs/messages';

export * from '../../cards/bombs/messages';

export const KIND_ID = 108;
export const GAME_PLAYER = 4;
/**
 * Offsets and sizes below count on 27. The open hand, for example, takes 4 bytes for the chair, 27
 * for cards and 1 for the count, which makes 32. A new limit means new numbers there too.
 */
export const MAX_HANDCARD_COUNT = 27;

/** Messages that only this game has. */
export const SUB_S_MING_CARDS = 127;
export const SUB_S_BAWANG_AWARD = 128;
export const SUB_S_FRIEND_RULE = 129;
export const SUB_S_OPEN_AWARD = 130;
export const SUB_S_LEFT_CARDS = 131;
export const SUB_S_BI_JIANG_END = 132;
export const SUB_S_OPEN_AWARD_CARDS = 133;
export const SUB_S_AWARD_HAND_CARDS = 134;
export const SUB_S_PLAY_STYLE = 135;
export const SUB_S_REPLY_FP_CARDS = 136;
export const SUB_S_BIJIANG_CLOCK = 137;

/** Whether a player plays alone against all others; the server also uses it to clear the answers. */
export enum KIND_WRAP {
  /**
   * The members number themselves from 0, so their order is part of the message format.
   */
  KIND_WRAP_CARDS_NO,
  KIND_WRAP_CARDS_YES,
  KIND_WRAP_CARDS_CLEAR,
}

/** Ways in which a hand can end. */
export enum KIND_ANI {
  /**
   * Numbered from 0 by position as well; a member inserted in between would shift the later
   * values.
   */
  KIND_ANI_WRAP_CARD,
  KIND_ANI_DOUBLE_CLOSE,
  KIND_ANI_SINGLE_CLOSE,
  KIND_ANI_TIED,
}

export class struct_hand_cards extends handCards(MAX_HANDCARD_COUNT) {}
/**
 * The 35 bytes are the chair (4), the card list (27) and the count (4).
 */
export class struct_out_cards extends record(35, outCardsFields(MAX_HANDCARD_COUNT)) {}
export class struct_max_cards extends maxCards(MAX_HANDCARD_COUNT) {}
export class struct_user_pass extends record(4, { _int_chair_id: int(0) }) {}
/**
 * The count is a single byte at offset 31, right behind the full list; only that many leading
 * entries are cards.
 */
export class struct_ming_cards extends record(32, {
  _int_chair_id: int(0),
  _byte_hand_cards: uchar(4, MAX_HANDCARD_COUNT),
  _byte_hand_count: uchar(31),
}) {}
/** The cards that were not dealt: live, and in a replay. */
export class struct_fp_cards extends record(4, { _byte_left_cards: uchar(0, 4) }) {}
export class struct_replay_fp_cards extends record(4, { _byte_replay_fp_cards: uchar(0, 4) }) {}
export class struct_partner_card extends record(1, { _byte_partner_card: uchar(0) }) {}

export class struct_game_banker extends record(4, { _int_banker_chair_id: int(0) }) {}
/**
 * The flag takes one byte and the integers follow at once, at 1 and 5, which gives 9 bytes rather
 * than an aligned 12.
 */
export class struct_user_identity extends record(9, {
  _bool_ani: uchar(0),
  _int_chair_id: int(1),
  _int_identity: int(5),
}) {}
export class struct_wrap_cards extends record(8, { _int_chair_id: int(0), _int_wrap_kind: int(4) }) {}
/**
 * One flag byte for each of the four chairs, while the message of a client carries a single flag.
 */
export class CMD_S_TuoGuan extends record(4, { bTuoGuan: uchar(0, GAME_PLAYER) }) {}
export class CMD_C_TuoGuan extends record(1, { bTuoGuan: uchar(0) }) {}
export class CMD_S_RobotStatus extends record(1, { bStatus: uchar(0) }) {}
/**
 * The text field is always 128 bytes behind the length byte, which makes 129.
 */
export class CMD_S_Friend_Rule extends record(129, { nLen: uchar(0), szRoomInfo: char(1, 128) }) {}

/** Gains and remaining cards of each chair. */
export class struct_game_finish extends record(144, {
  _int_kind: int(0),
  _int_gold: int(4, 16),
  _byte_hand_cards: uchar(20, GAME_PLAYER * MAX_HANDCARD_COUNT, MAX_HANDCARD_COUNT),
  _int_hand_cards_count: int(128, 16),
}) {}
/**
 * For integers the second number is a length in bytes: 16 at offset 8 hold four amounts, one for
 * each chair, and end at 24, where the flag stands.
 */
export class struct_award extends record(25, {
  _int_chair_id: int(0),
  _int_award_count: int(4),
  _int_gold: int(8, 16),
  _bool_only_show_count: uchar(24),
}) {}
export class struct_bawang_award extends record(4, { _int_chair_id: int(0) }) {}
/** Gift vouchers for three special plays. */
export class struct_mission_info extends record(13, {
  _bool_show_btn: uchar(0),
  _int_three_wushik_gift: int(1),
  _int_four_joker_gift: int(5),
  _int_eight_bomb_gift: int(9),
}) {}
export class struct_get_mission extends record(8, { _int_chair_id: int(0), _int_mission_num: int(4) }) {}
/**
 * Four results of 4 bytes each fill offsets 0 to 15, and the time follows at 16.
 */
export class CMD_S_GameEnd3 extends record(20, { nWinLose: int(0, 16), nTime: int(16) }) {}

/** Results in older forms, which are not used. */
export class CMD_S_GameEnd extends record(64, {
  lGameTax: long(0),
  lGameScore: long(4, 8),
  bCardCount: uchar(12, 2),
  bCardData: uchar(14, 46),
  wSpring: ushort(60),
  wBomb: ushort(62),
}) {}
export class CMD_S_GameEnd2 extends record(16, {
  nWinLoseScore: int(0, 8),
  nTime: int(8),
  nReason: int(12),
}) {}
