import { sideOfChair } from '../../base/tools/sides';
import {
  BiTypeEnum,
  CARD_INVALID,
  CallState,
  MAX_BASECARD_COUNT,
  MAX_HANDCARD_COUNT,
  RetOutComb,
} from './GameDef119';
import { GAME_PLAYER, INVALID_BYTECHAIR, struct_game_config } from './GameMessage119';

/** Sides of the table; the player's own is 2. */
export enum ViewDirection {
  enDirectionError = -1,
  enDirectionEast,
  enDirectionSouth,
  enDirectionWest,
  enDirectionNorth,
  enDirectionCount,
}

/** Posted when a dealt card has reached the hand, and after the last one. */
export const ENUM_GAME_FLAY_END_ONE_CARD = 'ENUM_GAME_FLAY_END_ONE_CARD';
export const ENUM_GAME_TAKE_FIRST_OVER = 'ENUM_GAME_TAKE_FIRST_OVER';

const list = (length: number, value = CARD_INVALID) => Array<number>(length).fill(value);
const chairs = [...Array(GAME_PLAYER).keys()];

/**
 * The state of the table on this client. There is one object for the whole run, also after
 * its table has closed.
 */
export class CGameData {
  m_bMyChair = INVALID_BYTECHAIR;
  /** The banker's view, from which the partner's mark starts. */
  m_nBanker = INVALID_BYTECHAIR;
  m_wBasePoint = 1;
  m_bFudongBase = false;
  /** For which chairs the server plays. */
  m_bTuoGuan = chairs.map(() => false);
  _the_game_config = new struct_game_config();
  _int_max_cards_chair_id = ViewDirection.enDirectionError as number;
  /** Set when the friend table is over. */
  m_bDiss = false;

  /** The best play of the trick. It is empty when the player leads. */
  _byte_max_cards!: number[];
  _int_max_cards_count!: number;
  /** The first play of the trick, and its combination. */
  _byte_first_cards!: number[];
  _int_first_cards_count!: number;
  _first_out_comb!: RetOutComb;
  /** The combination of the chosen cards. */
  _self_out_comb!: RetOutComb;
  /** The plays that the hint button shows, from the last to the first. */
  ret_outcomb_list!: RetOutComb[];
  /** Cards dealt so far, by colour. */
  _int_color_cnt!: number[];
  _int_call_state!: CallState;
  _byte_base_cards!: number[];
  _int_base_cards_count!: number;
  /** How often the best play was beaten, and whether within the led suit or by trump. */
  _int_bi_type!: BiTypeEnum;
  _bool_same_color!: boolean;
  _bool_first_play!: boolean;
  /** Trumps in the user's hand. */
  _int_zhu_cnt!: number;
  /** Set when the user has declined to call trump. */
  _bool_no_call!: boolean;
  _int_banker_parnter_chair!: number;

  constructor() {
    this.Reset();
  }

  /** Resets the state for a new hand. */
  Reset() {
    this._byte_max_cards = list(MAX_HANDCARD_COUNT);
    this._byte_first_cards = list(MAX_HANDCARD_COUNT);
    this._int_max_cards_count = this._int_first_cards_count = 0;
    this._first_out_comb = new RetOutComb();
    this._self_out_comb = new RetOutComb();
    this.ret_outcomb_list = [];
    this._int_color_cnt = list(5);
    this._int_call_state = CallState.Call_State_Zero;
    this._byte_base_cards = list(MAX_BASECARD_COUNT);
    this._int_base_cards_count = this._int_zhu_cnt = 0;
    this._int_bi_type = BiTypeEnum.BiType_None;
    this._bool_same_color = this._bool_first_play = this._bool_no_call = false;
    this._int_banker_parnter_chair = -1;
  }

  SetMyChair(chair: number) {
    this.m_bMyChair = chair;
  }

  GetMyChair() {
    return this.m_bMyChair;
  }

  GetDirectionFromChair(chair: number): ViewDirection {
    if (this.m_bMyChair === INVALID_BYTECHAIR) return ViewDirection.enDirectionError;
    return sideOfChair(chair, this.m_bMyChair);
  }

  GetChairFromDirection(view: number) {
    return chairs.find((chair) => this.GetDirectionFromChair(chair) === view) ?? INVALID_BYTECHAIR;
  }

  GetNextChair(chair: number) {
    return (chair + GAME_PLAYER - 1) % GAME_PLAYER;
  }

  IS_VALID_DIRECTION(view: number) {
    return view >= 0 && view < ViewDirection.enDirectionCount;
  }
}

export const g_GameData = new CGameData();
