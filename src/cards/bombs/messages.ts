import { int, record, uchar, ulong } from '../../base/record';

export { CMD_S_Message } from '../../base/wire/tables';
export {
  SUB_C_PLAY_CHAT,
  SUB_C_PLAY_EMOTION,
  struct_play_chat,
  struct_play_emotion,
} from '../../base/wire/talk';
export * from './subIds';

export const GS_WK_FREE = 0;
export const GS_WK_PLAYING = 100;
/** The view of the own player. */
export const SELFVIEWSEAT = 2;

/** The body is not used: the state of the table follows in other messages. */
export class CMD_S_StatusFree extends record(1, { nEmpty: uchar(0) }) {}
export class CMD_S_StatusPlay extends record(1, { nEmpty: uchar(0) }) {}
/** A base of 0 depends on the players. */
export class CMD_S_BasePoint extends record(4, { wBasePoint: int(0) }) {}

/** Times in seconds. */
export class struct_game_config extends record(24, {
  _int_base_gold: int(0),
  _int_start_time: int(4),
  _int_wrap_cards_time: int(8),
  _int_first_out_card_time: int(12),
  _int_out_card_time: int(16),
  _int_trust_time: int(20),
}) {}

/** Two masks of `BUTTON_POWER_` bits. */
export class struct_button_power extends record(8, {
  _int_visible_power: int(0),
  _int_enable_power: int(4),
}) {}
/** Chair -1 stops all clocks; 0 seconds stop that of the chair. */
export class struct_game_clock extends record(8, { _int_chair_id: int(0), _int_clock: int(4) }) {}
export class struct_user_status extends record(8, { _int_chair_id: int(0), _int_user_status: int(4) }) {}
export class struct_user_rank extends record(8, { _int_chair_id: int(0), _int_user_rank: int(4) }) {}
export class struct_user_trust extends record(5, { _int_chair_id: int(0), _bool_trust: uchar(4) }) {}
/** The count is one byte. Three unused ones follow it. */
export class struct_hand_cards_count extends record(8, {
  _int_chair_id: int(0),
  _int_hand_cards_count: uchar(4),
}) {}

/** Points in the current trick, in games that count them. */
export class struct_one_round_score extends record(5, { _int_score: int(0), nFlag: uchar(4) }) {}

/** Records that are declared but never sent. */
export class CMD_S_Emotion extends record(2, { Chair: uchar(0), bEmotionID: uchar(1) }) {}
export class CMD_S_SoundChat extends record(2, { Chair: uchar(0), bSoundChatID: uchar(1) }) {}
export class CMD_SendGift extends record(16, { from: int(0), to: int(4), gift: int(8), touserid: int(12) }) {}
export class CMD_C_ReqKanPai extends record(1, { nChair: uchar(0) }) {}
export class CMD_C_RespKanPai extends record(5, { dwUserID: ulong(0), bAllow: uchar(4) }) {}

/** Messages whose size depends on the largest hand or play. */

/** `_hand_card_type` is one of the `HAND_CARDS_TYPE_` values. */
export const handCards = (most: number) =>
  record(most + 12, {
    _int_chair_id: int(0),
    _byte_hand_cards: uchar(4, most),
    _int_hand_cards_count: int(most + 4),
    _hand_card_type: int(most + 8),
  });

/** A play with its player. Without cards the player's place on the table is cleared. */
export const outCardsFields = (most: number) => ({
  _int_chair_id: int(0),
  _byte_out_cards: uchar(4, most),
  _int_out_cards_count: int(most + 4),
});

/** The cards to beat, and their player. Without cards the next player leads. */
export const maxCards = (most: number) =>
  record(most + 8, {
    _int_chair_id: int(0),
    _byte_max_cards: uchar(4, most),
    _int_max_cards_count: int(most + 4),
  });
