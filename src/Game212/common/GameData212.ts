import { MahjongData } from '../../mahjong/MahjongData';
import { INVALID_BYTECHAIR } from '../../mahjong/tableRecords';
import { INVALID_MAH } from '../../mahjong/tiles';
import {
  GAME_PLAYER,
  MAH_COMBO_COUNT,
  MAH_COUNT,
  MAH_HAND_COUNT,
  MAH_HUA_COUNT,
  MAH_MA_COUNT,
  MAH_PLAY_COUNT,
} from './sizes';

export * from '../../mahjong/vocabulary';
export * from './sizes';

export const MAH_WALL_COUNT = MAH_COUNT / GAME_PLAYER;
/** Copies of the wild tile. */
export const MAH_CAISHEN_COUNT = 4;
export const MAH_TING_COUNT = 34;
export const MAH_FENG_COUNT = 7;
export const MAH_FAN_COUNT = 5;
export const MAH_LEFT_COUNT = 0;

/** What a player's seat is marked with. */
export const ULS_NONE = 0;

/** The actions that the server offers and the player answers with. */
export enum PlayerAction {
  /** Passes on what was offered. */
  AT_NONE = 0,
  AT_QCHOW = 1,
  AT_ZCHOW = 2,
  AT_HCHOW = 4,
  AT_PENG = 8,
  AT_MKONG = 16,
  AT_AKONG = 32,
  AT_BKONG = 64,
  AT_HU = 128,
  AT_TING = 256,
}

/** What a hand was won by; the bits of a hand's type. */
export enum HuType {
  HT_HU_NULL = 0,
  HT_HU_PINGHU = 1,
  /** With the last tile of the wall. */
  HT_HU_HAIDI = 2,
  HT_HU_QIANGGANG = 16384,
  HT_HU_TIANHU = 1 << 24,
  HT_HU_DIHU = 1 << 25,
}

/** The table as the server tells it to all players. */
export class GameData extends MahjongData {
  /** The throw of the dice that the server asks the user for. */
  m_nDicePower!: number;
  /** Bonus horses by chair, and which of them win. */
  m_bMaMah!: number[][];
  m_bMaWin!: number[][];
  m_bMaCount!: number[];
  /** Flowers, directions and turned tiles are received but never shown. */
  m_bOpenMah!: number;
  m_bBuHua!: boolean[];
  m_bHuaMah!: number[][];
  m_nHuaCount!: number[];
  m_nDirection!: number[];
  m_canFeibao!: boolean[];
  m_nLoseThreeNum!: number[];

  constructor() {
    super({
      players: GAME_PLAYER,
      wall: MAH_COUNT,
      hand: MAH_HAND_COUNT,
      melds: MAH_COMBO_COUNT,
      discards: MAH_PLAY_COUNT,
    });
  }

  override Reset() {
    super.Reset();
    const zeros = () => this.perChair(() => 0);
    const noTiles = (places: number) => this.perChair(() => Array<number>(places).fill(INVALID_MAH));
    this.m_nDicePower = this.m_bOpenMah = INVALID_MAH;
    this.m_bMaMah = noTiles(MAH_MA_COUNT);
    this.m_bMaWin = noTiles(MAH_MA_COUNT);
    this.m_bMaCount = zeros();
    this.m_bBuHua = this.perChair(() => false);
    this.m_bHuaMah = noTiles(MAH_HUA_COUNT);
    this.m_nHuaCount = zeros();
    this.m_nDirection = this.perChair(() => INVALID_BYTECHAIR);
    this.m_canFeibao = this.perChair(() => false);
    this.m_nLoseThreeNum = zeros();
  }

  /** Whether the tile is the wild one, which can stand for any other. */
  IsBaoPai(tile: number) {
    return this.m_bCaiShen !== INVALID_MAH && tile === this.m_bCaiShen;
  }
}
