import { int, record, uchar } from '../../base/record';
import { handCards, maxCards, outCardsFields } from '../../cards/bombs/messages';
import { MAX_OUTCARD_COUNT } from './GameDefine115';

export * from '../../cards/bombs/messages';

export const KIND_ID = 115;
export const GAME_PLAYER = 5;
export const MAX_HANDCARD_COUNT = 90;
/** Stands for "no chair" in a field of one byte. */
export const INVALID_BYTECHAIR = 255;

/** Messages that only this game has. */
export const SUB_S_GAME_PLAYER = 127;
export const SUB_S_SCORE = 128;
export const SUB_S_ONE_ROUND_SCORE = 129;

export class struct_hand_cards extends handCards(MAX_HANDCARD_COUNT) {}
/** A play. The last byte tells whether it leads. */
export class struct_out_cards extends record(37, {
  ...outCardsFields(MAX_OUTCARD_COUNT),
  _bool_first_out: uchar(36),
}) {}
export class struct_max_cards extends maxCards(MAX_OUTCARD_COUNT) {}
export class struct_user_pass extends record(1, { _int_chair_id: uchar(0) }) {}

/** The number of players. Before it there are no seats. With `nFlag` 2 the table has a ranking. */
export class struct_game_player extends record(5, { _int_game_player: int(0), nFlag: uchar(4) }) {}
/**
 * A player's points; `_byte_seat` is a chair. Points for remaining cards, and those after a reconnection, are
 * shown without animation.
 */
export class struct_score extends record(11, {
  _byte_seat: uchar(0),
  _int_score: int(1),
  _int_add_score: int(5),
  _bool_hand_cards_score: uchar(9),
  _bReConnect: uchar(10),
}) {}
/** The points on the table. */
export class struct_one_round_score extends record(5, { _int_score: int(0), nFlag: uchar(4) }) {}
export class struct_award extends record(43, {
  _int_award: int(0, 20),
  _int_gold: int(20, 20),
  _bReConnect: uchar(40),
  _byte_chair_id: uchar(41),
  nFlag: uchar(42),
}) {}

/** The results of all chairs, and the remaining cards of one of them. */
export class struct_game_finish extends record(161, {
  _int_gold: int(0, 20),
  _int_jianfen: int(20, 20),
  _int_award: int(40, 20),
  _byte_ranks: uchar(60, GAME_PLAYER),
  _byte_chair_id: uchar(65),
  _byte_hand_cards: uchar(66, MAX_HANDCARD_COUNT),
  _int_hand_cards_count: int(156),
  nFlag: uchar(160),
}) {}
/** `nReason` is one of the `GER_` values. */
export class CMD_S_GameEnd3 extends record(28, { nWinLose: int(0, 20), nTime: int(20), nReason: int(24) }) {}
