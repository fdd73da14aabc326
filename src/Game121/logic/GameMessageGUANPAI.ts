import { char, int, longlong, record, uchar, ulong, ushort } from '../../base/record';
import { handCards, maxCards, outCardsFields } from '../../cards/bombs/messages';
import { MAX_121_HANDCARD_COUNT } from './GameDefineGUANPAI';

export {
  CMD_C_RespKanPai,
  CMD_C_RespKanPai as CMD_S_RespKanPai,
  CMD_S_BasePoint,
  CMD_S_Emotion,
  CMD_S_Message,
  CMD_S_SoundChat,
  CMD_SendGift,
  struct_button_power,
  struct_game_clock,
  struct_play_chat,
  struct_play_emotion,
  struct_user_status,
  struct_user_trust,
} from '../../cards/bombs/messages';

export const KIND_ID = 121;
export const GAME_NAME = '关牌';
export const GAME_PLAYER = 3;
/** The view of the own player. */
export const SELFVIEWSEAT = 1;
export const GS_WK_FREE = 0;

export const SUB_S_121_GAMESTART = 1;
export const SUB_S_121_GAMEEND = 2;
export const SUB_S_121_MESSAGE = 3;
export const SUB_S_121_REQKANPAI = 4;
export const SUB_S_121_RESPKANPAI = 5;
export const SUB_S_121_TUOGUAN_STATE = 6;
export const SUB_S_121_BASEPOINT = 7;
export const SUB_S_121_GAMEEND3 = 9;
export const SUB_S_121_GAME_CONFIG = 120;
export const SUB_S_121_GAME_BANKER = 121;
export const SUB_S_121_BUTTON_POWER = 122;
export const SUB_S_121_HAND_CARDS = 123;
/** Players' answers have the same id here, and for `USER_TRUST` and `PASS`. */
export const SUB_S_121_OUT_CARDS = 124;
export const SUB_S_121_MAX_CARDS = 126;
export const SUB_S_121_USER_STATUS = 127;
export const SUB_S_121_RED_THREE = 128;
export const SUB_S_121_GAME_CLOCK = 129;
export const SUB_S_121_GAME_FINISH = 131;
export const SUB_S_121_USER_TRUST = 132;
export const SUB_S_121_REMAIN_CARDS = 133;
export const SUB_S_121_LEFT_CARDS = 134;
export const SUB_S_121_AWARD = 136;
export const SUB_S_121_PASS = 137;
export const SUB_S_121_MISSON_INFO = 138;
export const SUB_S_121_GET_MISSON = 139;
export const SUB_S_121_TAKE_FIRST = 142;
export const SUB_S_121_MING_CARDS = 143;
export const SUB_S_121_PLAYING_USER = 144;

export const SUB_C_OUT_CART = 5;
export const SUB_C_QUIT = 7;
export const SUB_C_EMOTION = 8;
export const SUB_C_TUOGUAN = 9;
export const SUB_C_SOUNDCHAT = 10;
export const SUB_C_SENDGIFT = 11;
export const SUB_C_121_REQKANPAI = 101;
export const SUB_C_121_RESPKANPAI = 102;
export const SUB_C_121_PLAY_EMOTION = 103;
export const SUB_C_121_PLAY_CHAT = 104;
export const SUB_C_121_SENDGIFT = 105;
export const SUB_C_121_TUOGUAN = 106;
export const SUB_C_121_TAKE_FIRST_END = 108;

/** Sizes of fields with an entry for each chair. */
const each = { bytes: GAME_PLAYER, ints: 4 * GAME_PLAYER, longs: 8 * GAME_PLAYER };
const most = MAX_121_HANDCARD_COUNT;

/** The rules of the table in a line. */
const roomInfo = () => record(129, { nLen: uchar(0), szRoomInfo: char(1, 128) });
export class CMD_S_StatusFree extends roomInfo() {}
export class CMD_S_StatusPlay extends roomInfo() {}

/** Times in seconds. `_int_biya` is 0 if players must beat the trick when they can. */
export class struct_game_config extends record(28, {
  _int_base_gold: int(0),
  _int_start_time: int(4),
  _int_first_out_card_time: int(8),
  _int_out_card_time: int(12),
  _int_trust_time: int(16),
  _int_biya: int(20),
  _int_player_count: int(24),
}) {}
export class struct_game_banker extends record(4, { _int_banker_chair_id: int(0) }) {}
/** The holder of the card that decides the first lead. */
export class struct_red_three extends record(5, { _int_thre_chair: int(0), _byte_three_card: uchar(4) }) {}
export class struct_playing_user extends record(4, { bPlaying: uchar(0, each.bytes) }) {}

export class struct_hand_cards extends handCards(most) {}
/** A play. `_bool_last_hand` tells whether the player has no cards left. */
export class struct_out_cards extends record(26, { ...outCardsFields(most), _bool_last_hand: uchar(25) }) {}
export class struct_max_cards extends maxCards(most) {}
export class struct_user_pass extends record(4, { _int_chair_id: int(0) }) {}
export class struct_remain_cards extends record(9, {
  _int_chair_id: int(0),
  _int_remain_cards_count: int(4),
  _bool_ani: uchar(8),
}) {}
/** The remaining cards of all players at the end of a hand. */
export class struct_left_cards extends record(63, {
  _byte_hand_cards: uchar(0, GAME_PLAYER * most, most),
  _int_hand_cards_count: int(51, each.ints),
}) {}
/** A whole hand, for replays. */
export class struct_ming_cards extends record(22, {
  _int_chair_id: int(0),
  _byte_hand_cards: uchar(4, most),
  _byte_hand_count: uchar(21),
}) {}

/** The result of a hand. `_bool_quan_guan` marks a player who has not played a single card. */
export class struct_game_finish extends record(51, {
  _int_gold: longlong(0, each.longs),
  _int_hand_cards_count: int(24, each.ints),
  _bool_quan_guan: uchar(36, each.bytes),
  _int_bomb_num: int(39, each.ints),
}) {}
/** The gains and losses of a bomb. */
export class struct_award extends record(17, {
  _int_chair_id: int(0),
  _int_gold: int(4, each.ints),
  _bool_only_show_count: uchar(16),
}) {}
/** The result of a friend table. Its lists have one entry more than there are chairs. */
export class CMD_S_GameEnd3 extends record(37, {
  nWinLose: int(0, 16),
  nAwardCount: int(16, 16),
  nTime: int(32),
  bool_dismiss: uchar(36),
}) {}

/** Lets the server play. */
export class CMD_C_TuoGuan extends record(1, { bTuoGuan: uchar(0) }) {}

/** Records that are declared but not used at this table. */
export class CMD_S_ReqKanPai extends record(204, { dwUserID: ulong(0), szReqMessage: char(4, 200) }) {}
export class CMD_C_ReqKanPai extends record(1, { nChair: uchar(0) }) {}
export class CMD_S_TuoGuan extends record(4, { bTuoGuan: uchar(0, 4) }) {}
export class struct_take_first extends record(1, { _bool_take_first: uchar(0) }) {}
export class struct_c_take_first_end extends record(1, { _byt_chair_id: uchar(0) }) {}
export class struct_mission_info extends record(16, {
  _bool_show_btn: uchar(0),
  _int_three_wushik_gift: int(4),
  _int_four_joker_gift: int(8),
  _int_eight_bomb_gift: int(12),
}) {}
export class struct_get_mission extends record(8, { _int_chair_id: int(0), _int_mission_num: int(4) }) {}
export class CMD_C_Emotion extends record(1, { bEmotionID: uchar(0) }) {}
export class CMD_C_SoundChat extends record(1, { bSoundChatID: uchar(0) }) {}
export class CMD_S_RobotStatus extends record(1, { bStatus: uchar(0) }) {}
export class CMD_S_StatusScore extends record(40, {
  wCurrentUser: ushort(0),
  dwGameMultiple: ushort(2, 12),
  wGameStages: ushort(14),
  bCardData: uchar(16, 20),
  bCardCount: uchar(36),
  wLandUser: ushort(37),
  bMaxFen: uchar(39),
}) {}
export class CMD_C_OutCard extends record(21, { bCardCount: uchar(0), bCardData: uchar(1, 20) }) {}
/** Only the first byte is sent. */
export class CMD_QUIT_GAME extends record(2, { length: uchar(0) }) {}
export class CMD_S_Clock extends record(2, { nSec: uchar(0), nChair: uchar(1) }) {}
export class CMD_S_AllowSanDaiEr extends record(2, { bAllow: uchar(0), bKindID: uchar(1) }) {}
export class CMD_S_LookOnData extends record(22, {
  bCardData: uchar(0, 20),
  bCardCount: uchar(20),
  bAllow: uchar(21),
}) {}
export class CMD_S_RefreshHandData extends record(22, {
  bCardData: uchar(0, 20),
  bCardCount: uchar(20),
  bShowCard: uchar(21),
}) {}
