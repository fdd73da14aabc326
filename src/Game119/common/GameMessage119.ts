import { int, longlong, record, uchar } from '../../base/record';
import { MAX_BASECARD_COUNT, MAX_HANDCARD_COUNT } from './GameDef119';

export * from '../../base/wire/tables';
export * from '../../base/wire/talk';
export * from './subIds119';

export const KIND_ID = 119;
export const GAME_PLAYER = 4;
/** No chair. */
export const INVALID_BYTECHAIR = 255;
export const GS_PLAYING_BAO = 101;

/**
 * An answer to the question whether a player plays alone. With the last one the server removes
 * all marks of it.
 */
export enum Warp {
  KIND_WRAP_CARDS_NO,
  KIND_WRAP_CARDS_YES,
  KIND_WRAP_CARDS_CLEAR,
}

/** The form of the hand: in pairs, or one against three, openly or in secret. */
export enum identity {
  KIND_WRAP_NOBAO,
  KIND_WRAP_MING,
  KIND_WRAP_AN,
}

/** The hand's result by the points that were caught. */
export enum EndKindEnum {
  Kind_DaGuang,
  Kind_5_20,
  Kind_25_40,
  Kind_45_60,
  Kind_65_75,
  Kind_80_95,
  Kind_100_115,
  Kind_120_135,
  Kind_140_155,
  Kind_160_175,
  Kind_180_195,
  Kind_than_200,
  Kind_count,
}

export enum FailCallEnum {
  Fail_Not_first,
  Fail_Not_Power,
  Fail_Coniue,
  Fail_Count,
}

// Sent in both directions: the client asks under the id by which the server then tells the table.

export class struct_out_cards extends record(42, {
  _int_chair_id: int(0),
  /** Set when an earlier play is repeated for a player who has come back. */
  _bool_relink: uchar(4),
  _byte_out_cards: uchar(5, MAX_HANDCARD_COUNT),
  _int_out_cards_count: int(38),
}) {}

export class struct_base_cards extends record(19, {
  _int_chair_id: int(0),
  _byte_base_cards: uchar(4, MAX_BASECARD_COUNT),
  _byte_base_cards_count: uchar(12),
  /** An `EndTypeEnum`: whether the cards are shown because the hand is over. */
  _end_type: int(13),
  /** Whether the banker's side has kept the bottom cards. */
  _bool_shou_di: uchar(17),
  _bool_ani: uchar(18),
}) {}

export class struct_user_trust extends record(5, { _int_chair_id: int(0), _bool_trust: uchar(4) }) {}

/** A ten that a player shows to call trump. Without a card the server asks the player to show one. */
export class struct_c_call_zhu extends record(15, {
  _int_chair_id: int(0),
  _byte_call_card: uchar(4),
  _int_call_times: int(5),
  _int_check_color: int(9),
  /** Set when a player has to call, because all have declined. */
  _boo_bi_zhuang: uchar(13),
  _bool_relink: uchar(14),
}) {}

export class struct_c_kou_di extends record(8, { _int_chiar_id: int(0), _int_kou_style: int(4) }) {}
/** Tells that a player declined to call trump. Chair -1 removes all marks. */
export class struct_c_no_call extends record(5, { int_chair_id: int(0), bool_no_call: uchar(4) }) {}
export class struct_c_wrap_cards extends record(8, { _int_chair_id: int(0), _int_wrap_kind: int(4) }) {}

// From the client.

export class struct_c_take_first_end extends record(1, { _bye_chair_id: uchar(0) }) {}
export class struct_make_cards extends record(38, {
  _int_chair_id: int(0),
  _byte_hand_cards: uchar(4, MAX_HANDCARD_COUNT),
  _byt_hand_count: uchar(37),
}) {}
export class struct_c_choose_zhu extends record(5, { int_chair_id: int(0), byte_choose_card: uchar(4) }) {}

// From the server.

/** The end of a friend table, with the result of each chair. */
export class CMD_S_GameEnd3 extends record(20, { nWinLose: int(0, 4 * GAME_PLAYER), nTime: int(16) }) {}

/** Stakes and seconds. */
export class struct_game_config extends record(28, {
  _int_base_gold: int(0),
  _int_start_time: int(4),
  _int_first_out_card_time: int(8),
  _int_out_card_time: int(12),
  _int_trust_time: int(16),
  _int_wrap_cards_time: int(20),
  _int_koudi_time: int(24),
}) {}

export class struct_game_banker extends record(4, { _int_banker_chair_id: int(0) }) {}

/** `BUTTON_POWER_` bits. */
export class struct_button_power extends record(12, {
  _int_power_chiar: int(0),
  _int_visible_power: int(4),
  _int_enable_power: int(8),
}) {}

export class struct_hand_cards extends record(46, {
  _int_chair_id: int(0),
  _byte_hand_cards: uchar(4, MAX_HANDCARD_COUNT),
  _int_hand_cards_count: int(37),
  /** The key card. Its suit is trump for all players. */
  _byt_key_card: uchar(41),
  _hand_card_type: int(42),
}) {}

export class struct_hand_cards_count extends record(8, {
  _int_chair_id: int(0),
  _int_hand_cards_count: int(4),
}) {}

/** The best play of the trick, and the first one. */
export class struct_max_cards extends record(78, {
  _int_chair_id: int(0),
  _byte_max_cards: uchar(4, MAX_HANDCARD_COUNT),
  _int_max_cards_count: int(37),
  _byte_first_cards: uchar(41, MAX_HANDCARD_COUNT),
  _int_first_cards_count: int(74),
}) {}

/** The clock of a chair. 0 seconds stop it, and chair -1 stops all clocks. */
export class struct_game_clock extends record(8, { _int_chair_id: int(0), _int_clock: int(4) }) {}

export class struct_user_identity extends record(13, {
  _bool_ani: uchar(0),
  _int_chair_id: int(1),
  _int_identity: int(5),
  _int_warp_style: int(9),
}) {}

export class struct_game_finish extends record(36, {
  _int_kind: int(0),
  _int_gold: longlong(4, 8 * GAME_PLAYER),
}) {}

/** The penalty for a throw that another player could beat. */
export class struct_award extends record(20, {
  _int_lose_chiar: int(0),
  _int_gold: int(4, 4 * GAME_PLAYER),
}) {}

export class struct_refresh_table_score extends record(10, {
  _boo_refresh_turn_score: uchar(0),
  _int_table_score: int(1),
  _int_turn_score: int(5),
  _boo_po_80: uchar(9),
}) {}

export class struct_take_first extends record(1, { _bool_take_first: uchar(0) }) {}
export class CMD_S_MakeCards extends record(4, { _int_chair_id: int(0) }) {}
export class struct_call_state extends record(4, { _int_call_state: int(0) }) {}

export class struct_call_zhu_fail extends record(12, {
  _int_fail_flag: int(0),
  _int_color_color: int(4),
  _int_call_chair: int(8),
}) {}

export class struct_shuai_pai_fail extends record(12, {
  _long_long_award_score: longlong(0),
  _int_fail_chiar: int(8),
}) {}

export class struct_game_state extends record(4, { _int_game_state: int(0) }) {}
/** The chair whose cards stay on the table. */
export class struct_clear_outcards extends record(4, { _byte_out_chiar: uchar(0) }) {}

/** How a play has beaten those before it. */
export class struct_sound_bi extends record(6, {
  _int_bi_type: int(0),
  _bool_same_color: uchar(4),
  _bFirst_play: uchar(5),
}) {}

/** The last trick, by chair. */
export class struct_last_out_cards extends record(148, {
  _byte_last_out_cards: uchar(0, GAME_PLAYER * MAX_HANDCARD_COUNT, MAX_HANDCARD_COUNT),
  _int_last_out_count: int(132, 4 * GAME_PLAYER),
}) {}

export class struct_ming_cards extends record(38, {
  _int_chair_id: int(0),
  _byte_hand_cards: uchar(4, MAX_HANDCARD_COUNT),
  _byte_hand_count: uchar(37),
}) {}

export class struct_bi_zhuang extends record(1, { bool_show: uchar(0) }) {}
export class struct_zhu_cnt extends record(8, { _int_chair_id: int(0), _int_zhu_cnt: int(4) }) {}
