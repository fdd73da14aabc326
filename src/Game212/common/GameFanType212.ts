import { FanEvaluator } from '../../mahjong/fans/FanEvaluator';
import type { HandTest } from '../../mahjong/fans/handParts';
import * as sameSuit from '../../mahjong/fans/sameSuitPatterns';
import type { FanMah } from '../../mahjong/fans/splits';
import { HuType } from './GameData212';
import { m_Logic } from './GameLogic212';

export { type FanMah, FanMahType } from '../../mahjong/fans/splits';

/** Adapts a test to callers that pass the tiles first, which it does not need. */
const afterTiles =
  (test: HandTest) =>
  (_tiles: readonly number[], _count: number, ...hand: Parameters<HandTest>) =>
    test(...hand);

/** Names and counts the fans of this game, which gives only three of them a bit. */
export class CGameFanType extends FanEvaluator {
  IsYiSeSanTongShun = afterTiles(sameSuit.IsYiSeSanTongShun);
  IsYiSeSiTongShun = afterTiles(sameSuit.IsYiSeSiTongShun);
  IsYiSeSanBuGao = afterTiles(sameSuit.IsYiSeSanBuGao);
  IsYiSeSiBuGao = afterTiles(sameSuit.IsYiSeSiBuGao);
  IsYiSeSanJieGao = afterTiles(sameSuit.IsYiSeSanJieGao);
  IsYiSeSiJieGao = afterTiles(sameSuit.IsYiSeSiJieGao);

  /** The wild tile is that of the logic. */
  constructor(logic = m_Logic) {
    super(HuType, logic);
  }

  override GetFanName(type: unknown) {
    const names = super.GetFanName(type);
    console.log(`GetFanName = ${names}`);
    return names;
  }

  /** Adds every split of the counted tiles and the wild ones to `splits`. */
  Test3N2FanEx(table: number[], splits: FanMah[][], hasPair: boolean, wilds: number) {
    this.collectSplits(table, [], hasPair, wilds, splits);
  }
}

export const m_FanType = new CGameFanType();
