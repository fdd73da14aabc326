import { fill } from '../../base/record';
import { INVALID_BYTECHAIR } from '../../cards/bombCodes';
import { BombData } from '../../cards/bombs/BombData';
import { READY_SECONDS } from '../../cards/landlord/LandlordData';
import {
  BASEPOINT_BYTE_CHAIR,
  INVALID_BYTE_CHAIR,
  MAX_121_HANDCARD_COUNT,
  MAX_PLAYER,
  VIEW_121_INDEX_SELF,
  ViewDirection,
} from './GameDefineGUANPAI';
import { struct_game_config } from './GameMessageGUANPAI';

const unknown = {
  _int_base_gold: -1,
  _int_start_time: -1,
  _int_first_out_card_time: -1,
  _int_out_card_time: -1,
  _int_trust_time: -1,
  _int_biya: -1,
  _int_player_count: -1,
};

/**
 * The data of the table for this client. It is used for all tables, one after another; `Reset` clears what
 * belongs to a hand.
 */
export class CGameClientData extends BombData {
  override _the_game_config = fill(struct_game_config, unknown);
  /** The chair that leads the hand first. */
  m_nBanker = INVALID_BYTE_CHAIR;
  override m_wBasePoint = BASEPOINT_BYTE_CHAIR;
  /** By chair, whether the player takes part in this hand; null until the server sends it. */
  _bool_playing_user: boolean[] | null = null;

  /** The result of the last hand, by view: gold, or points at friend tables. */
  m_nWinLoseGold = Array<number>(MAX_PLAYER).fill(0);
  m_nWinLoseScore = Array<number>(MAX_PLAYER).fill(0);
  m_nGameMul = 1;
  m_bSpringMul = 0;

  get m_nBasePoint() {
    return this.m_wBasePoint;
  }

  constructor() {
    super(MAX_PLAYER, MAX_121_HANDCARD_COUNT);
  }

  /** The size of the last trick may outlast its cards. It means nothing then. */
  override get trick() {
    return this._byte_max_cards.some(Boolean) ? super.trick : undefined;
  }

  override Reset() {
    const { _int_max_cards_count: count, _int_max_cards_chair_id: chair } = this;
    super.Reset();
    this._int_max_cards_count = count;
    this._int_max_cards_chair_id = chair;
    this.m_nTime = READY_SECONDS;
    this.m_bOutCard = [];
    this.m_nBanker = INVALID_BYTE_CHAIR;
    this.m_wBasePoint = BASEPOINT_BYTE_CHAIR;
    this.m_bDiss = false;
    this._bool_playing_user = null;
  }

  /** The view of a chair while another one is free. At a full table the scene swaps the sides. */
  GetDirectionFromChair(chair: number) {
    if (this.m_bMyChair === INVALID_BYTECHAIR) return ViewDirection.enDirectionError;
    return (chair - this.m_bMyChair + VIEW_121_INDEX_SELF + MAX_PLAYER) % MAX_PLAYER;
  }

  // Scripts may read these names; the client itself needs none of them.
  /** Seconds left on the clock that runs. */
  m_nTime = READY_SECONDS;
  /** The cards that the server told last: the own hand, or a play. */
  m_bOutCard: readonly number[] = [];
}

export const g_GameData = new CGameClientData();
