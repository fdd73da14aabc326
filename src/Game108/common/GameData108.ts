/*
 * Holds the state of the hand and the table on top of the inherited bomb data, and turns chairs
 * into views relative to the own chair.
 */
import { sideOfChair } from '../../base/tools/sides';
import { INVALID_BYTECHAIR, SORT_TYPE_COUNT } from '../../cards/bombCodes';
import { BombData } from '../../cards/bombs/BombData';
import { enumDirection, MAX_OUTCARD_COUNT, MAX_PLAYER } from './GameDefine108';

export { enumDirection as ViewDirection } from './GameDefine108';

/** The data of the current hand and of the table. */
export class GameData extends BombData {
  /** Remaining cards by view. */
  _int_remain_cards_counts!: number[];
  _int_three_wushik_gift = 0;
  _int_four_joker_gift = 0;
  _int_eight_bomb_gift = 0;
  /** Order of the own hand. */
  _sort_tag = SORT_TYPE_COUNT;

  constructor() {
    super(MAX_PLAYER, MAX_OUTCARD_COUNT);
    this.Reset();
  }

  /**
   * Gifts and `_sort_tag` are left alone here, so they outlast the hand.
   */
  override Reset() {
    super.Reset();
    this._int_remain_cards_counts = Array<number>(MAX_PLAYER).fill(0);
  }

  GetDirectionFromChair(chair: number) {
    const isKnown = this.m_bMyChair !== INVALID_BYTECHAIR;
    return isKnown ? sideOfChair(chair, this.m_bMyChair) : enumDirection.enDirectionError;
  }

  /**
   * Turns run towards lower chairs, so 3 follows 0. Adding `MAX_PLAYER` keeps the remainder from
   * going negative.
   */
  GetNextChair(chair: number) {
    return (chair + MAX_PLAYER - 1) % MAX_PLAYER;
  }

  /**
   * The counts are stored by view, so the chair is converted first. While the own chair is
   * unknown, the view is -1 and the result false.
   */
  protected override get isTrickLast() {
    return this._int_remain_cards_counts[this.GetDirectionFromChair(this._int_max_cards_chair_id)] === 0;
  }
}
