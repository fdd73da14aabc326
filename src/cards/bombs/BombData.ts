import { INVALID_CHAIR } from '../../base/GlobalDef';
import { fill } from '../../base/record';
import { INVALID_BYTECHAIR } from '../bombCodes';
import type { Play } from './BombRules';
import { struct_game_config } from './messages';

const usualTimes = {
  _int_base_gold: 1,
  _int_start_time: 20,
  _int_wrap_cards_time: 15,
  _int_first_out_card_time: 25,
  _int_out_card_time: 15,
  _int_trust_time: 1,
};

/** The data of a table, as last sent by the server. One object is used for all tables, one after another. */
export abstract class BombData {
  m_bMyChair = INVALID_BYTECHAIR;
  m_wBasePoint = 1;
  /** Whether the base depends on the players. */
  m_bFudongBase = false;
  _the_game_config: Pick<struct_game_config, '_int_start_time'> = fill(struct_game_config, usualTimes);
  /** By chair, whether the server plays for it. */
  m_bTuoGuan: boolean[] = [];
  /** By chair, whether its player votes on dissolving the table. */
  m_bPlayingUser: boolean[];
  /** The play to beat, if there is one. */
  _byte_max_cards: number[] = [];
  _int_max_cards_count = 0;
  _int_max_cards_chair_id = INVALID_CHAIR;
  /** Whether the hints are from an earlier turn. */
  _bool_reset_hint_data = false;
  /** Whether the friend table is over. */
  m_bDiss = false;

  constructor(
    readonly players: number,
    readonly largestPlay: number,
  ) {
    this.m_bPlayingUser = Array<boolean>(players).fill(true);
    this.forgetHand();
  }

  abstract GetDirectionFromChair(chair: number): number;

  SetMyChair(chair: number) {
    this.m_bMyChair = chair;
  }

  GetMyChair() {
    return this.m_bMyChair;
  }

  GetChairFromDirection(view: number) {
    for (let chair = 0; chair < this.players; chair++) {
      if (view >= 0 && this.GetDirectionFromChair(chair) === view) return chair;
    }
    return INVALID_BYTECHAIR;
  }

  /** The cards to beat; a single 0 if there are none. */
  getMaxCards() {
    return this._int_max_cards_count ? this._byte_max_cards.slice(0, this._int_max_cards_count) : [0];
  }

  /** The play to beat, for the rules; undefined while a player leads. */
  get trick(): Play | undefined {
    return this._int_max_cards_count ? { cards: this.getMaxCards(), isLast: this.isTrickLast } : undefined;
  }

  /** Whether the player of the trick has no cards left, in games where this matters. */
  protected get isTrickLast() {
    return false;
  }

  /** Clears the data of the last hand and keeps that of the table. */
  Reset() {
    this.forgetHand();
  }

  private forgetHand() {
    this.m_bTuoGuan = Array<boolean>(this.players).fill(false);
    this._byte_max_cards = Array<number>(this.largestPlay).fill(0);
    this._int_max_cards_count = 0;
    this._int_max_cards_chair_id = INVALID_CHAIR;
  }
}
