import { countTiles, type Gamelogic } from '../Gamelogic';
import type { Meld } from '../melds';
import { IS_VALID_MAH } from '../tiles';
import { type FanBits, type FanType, fanTable, mergeFans, readWords } from './fanTable';
import * as handPatterns from './handPatterns';
import * as meldPatterns from './meldPatterns';
import { type FanMah, FanMahType, visitSplits, withRealTiles } from './splits';
import * as tilePatterns from './tilePatterns';
import * as waitPatterns from './waitPatterns';

const patterns = { ...tilePatterns, ...meldPatterns, ...handPatterns, ...waitPatterns };
/** A class with every pattern test as a method, so that the evaluator has them, too. */
const Patterns = class {} as new () => typeof patterns;
Object.assign(Patterns.prototype, patterns);

/** Most splits that are compared. A hand with many wild tiles can have more than are needed. */
const MOST_SPLITS = 3125;

/** Splits hands into sets and a pair, tests them for patterns, and names and counts their fans. */
export class FanEvaluator extends Patterns {
  readonly g_pFanTypes: readonly FanType[];

  constructor(
    private readonly bits: FanBits,
    private readonly logic: Gamelogic,
  ) {
    super();
    this.g_pFanTypes = fanTable(bits);
  }

  GetFanNum(type: unknown) {
    return this.matchingFans(type).reduce((total, fan) => total + fan.nMul, 1);
  }

  GetFanName(type: unknown) {
    const names = this.matchingFans(type).map((fan) => fan.strName);
    if (names.length === 0 && readWords(type).low === this.bits.HT_HU_PIHU) return '平胡';
    return names.join(' ');
  }

  FixFanType(type: number) {
    return mergeFans(type, this.bits);
  }

  /**
   * True when the counted tiles split into sets and at most one pair; they are then all taken
   * out of the table.
   */
  Test3N2(table: number[], hasPair: boolean) {
    return this.Test3N2Fan(table, [], 0, hasPair);
  }

  /** Does the same, and writes the groups of the first split into the list, from `at` on. */
  Test3N2Fan(table: number[], groups: FanMah[], at: number, hasPair = false) {
    let isSplit = false;
    visitSplits(table, hasPair, 0, (split) => {
      for (const [i, group] of split.entries()) groups[at + i] = group;
      return (isSplit = true);
    });
    if (isSplit) table.fill(0);
    return isSplit;
  }

  GetFanMah(tiles: readonly number[], count: number, groups: FanMah[]) {
    return tiles.slice(0, count).every(IS_VALID_MAH) && this.Test3N2Fan(countTiles(tiles, count), groups, 0);
  }

  /** True when the hand wins, wild tiles included; `splits` receives every way to see it. */
  IsPiHu(tiles: readonly number[], count: number, splits: FanMah[][]) {
    if (count % 3 !== 2 || !tiles.slice(0, count).every(IS_VALID_MAH)) return false;
    const { rest, wilds } = this.takeOutWilds(tiles, count);
    const table: number[] = [];
    this.logic.SwitchToIndex2(rest, rest.length, table);
    if (table.some((copies) => copies > 4)) return false;
    const before = splits.length;
    this.collectSplits(table, [], false, wilds, splits);
    return splits.length > before;
  }

  /** Always 0: the server counts the fans of a hand. */
  GetMaxFanCount(_tiles: readonly number[], _count: number) {
    return 0;
  }

  /**
   * The fans of the split that counts most. `tiles` is the whole hand with three tiles for every meld, kongs too;
   * `hand` the concealed part of it, the winning tile last. `groups` receives the split.
   */
  GetFanType(
    tiles: readonly number[],
    count: number,
    hand: readonly number[],
    handCount: number,
    melds: readonly Meld[],
    meldCount: number,
    groups: FanMah[],
  ) {
    if (count % 3 !== 2) return 0;
    const oneSuit = this.IsQingYiSe(tiles, count) ? this.bit('HT_HU_QINGYISE') : 0;
    if (this.IsQiDui(hand, handCount)) {
      const last = hand[handCount - 1];
      groups[0] = { bType: FanMahType.FMT_JIANG, bMah: [last, last] };
      return this.bit('HT_HU_QIDUI') | oneSuit;
    }
    const splits: FanMah[][] = [];
    this.IsPiHu(hand, handCount, splits);
    let best = 0;
    for (const split of splits) {
      const type = this.basicFans(melds, meldCount, split) | oneSuit;
      if (best !== 0 && this.GetFanNum(`0,${type}`) <= this.GetFanNum(`0,${best}`)) continue;
      best = type;
      groups.splice(0, groups.length, ...split);
    }
    return best;
  }

  /** Eight pairs and a single tile among 17: 2 without the help of wild tiles, 1 with it, else 0. */
  IsBaDui(tiles: readonly number[], count: number) {
    if (count !== 17) return 0;
    const { rest, wilds } = this.takeOutWilds(tiles, count);
    const singles = countTiles(rest, rest.length).filter((copies) => copies % 2 === 1).length;
    if (singles <= 1) return 2;
    return singles - 1 <= wilds ? 1 : 0;
  }

  /** True when every wild tile stands for its own face. */
  IsYingPai(_tiles: readonly number[], _count: number, groups: readonly FanMah[], groupCount: number) {
    const wild = this.logic.m_bCaiShen;
    if (!IS_VALID_MAH(wild)) return true;
    return groups.slice(0, groupCount).every(({ bType, bMah }) => {
      // Lists of scripts may have more places than the group needs.
      const tiles = bMah.slice(0, bType === FanMahType.FMT_JIANG ? 2 : 3);
      if (!tiles.includes(wild)) return true;
      if (bType !== FanMahType.FMT_SHUN) return this.logic.GetLogicValue(tiles[0]) === wild;
      const start = wild - tiles.indexOf(wild);
      return tiles.every((tile, i) => tile === start + i);
    });
  }

  /** Adds every split, wild tiles in their places, behind the groups that are placed already. */
  protected collectSplits(
    table: number[],
    placed: readonly FanMah[],
    hasPair: boolean,
    wilds: number,
    splits: FanMah[][],
  ) {
    visitSplits(table, hasPair, wilds, (groups) => {
      if (splits.length < MOST_SPLITS) {
        splits.push(withRealTiles([...placed, ...groups], this.logic.m_bCaiShen));
      }
      return splits.length >= MOST_SPLITS;
    });
  }

  private basicFans(melds: readonly Meld[], meldCount: number, split: readonly FanMah[]) {
    const hand = [melds, meldCount, split, split.length] as const;
    let type = this.bit('HT_HU_PIHU');
    if (this.IsPengPengHu(...hand)) type |= this.bit('HT_HU_PENGPENGHU');
    if (this.IsJiangDui(...hand)) type |= this.bit('HT_HU_JIANGDUI');
    if (this.IsQuanDaiYao(...hand)) type |= this.bit('HT_HU_DAIYAOJIU');
    return type;
  }

  private bit(name: keyof FanBits) {
    return this.bits[name] ?? 0;
  }

  private matchingFans(type: unknown) {
    const { high, low } = readWords(type);
    return this.g_pFanTypes.filter((fan) => ((fan.isHigh ? high : low) & fan.dwFanType) !== 0);
  }

  private takeOutWilds(tiles: readonly number[], count: number) {
    const wild = this.logic.m_bCaiShen;
    const rest = tiles.slice(0, count).filter((tile) => tile !== wild || !IS_VALID_MAH(wild));
    return { rest, wilds: Math.min(count, tiles.length) - rest.length };
  }
}
