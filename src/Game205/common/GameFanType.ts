/*
 * Binds the common fan evaluator to this game's hand types and its logic without wild tiles. The
 * one instance, m_FanType, is shared by its users; results of a split search go into the array
 * that the caller passes.
 */
import { FanEvaluator } from '../../mahjong/fans/FanEvaluator';
import * as sameSuit from '../../mahjong/fans/sameSuitPatterns';
import type { FanMah } from '../../mahjong/fans/splits';
import { HuType } from './GameData';
import { m_Logic } from './GameLogic';

export { type FanMah, FanMahType } from '../../mahjong/fans/splits';

export class CGameFanType extends FanEvaluator {
  /**
   * These fields are set after the base constructor returns, so code running in that constructor
   * does not see them yet.
   */
  IsYiSeSanTongShun = sameSuit.IsYiSeSanTongShun;
  IsYiSeSiTongShun = sameSuit.IsYiSeSiTongShun;
  IsYiSeSanJieGao = sameSuit.IsYiSeSanJieGao;
  IsYiSeSiJieGao = sameSuit.IsYiSeSiJieGao;
  IsYiSeSanBuGao = sameSuit.IsYiSeSanBuGao;
  IsYiSeSiBuGao = sameSuit.IsYiSeSiBuGao;

  constructor() {
    super(HuType, m_Logic);
  }

  /**
   * Adds every split of the counted tiles and the wild ones to `splits`, behind the groups placed already.
   */
  Test3N2FanEx(table: number[], placed: FanMah[], hasPair: boolean, wilds: number, splits: FanMah[][]) {
    this.collectSplits(table, placed, hasPair, wilds, splits);
  }
}

export const m_FanType = new CGameFanType();
