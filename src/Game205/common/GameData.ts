import { MahjongData } from '../../mahjong/MahjongData';
import { INVALID_BYTECHAIR } from '../../mahjong/tableRecords';
import {
  MAH_BAI_BAN,
  MAH_BEI_FENG,
  MAH_DONG_FENG,
  MAH_FA_CAI,
  MAH_HONG_ZHONG,
  MAH_NAN_FENG,
  MAH_SUO_YI,
  MAH_XI_FENG,
} from '../../mahjong/tileNames';
import { enumMahType, INVALID_MAH, tilesOf } from '../../mahjong/tiles';
import { GAME_PLAYER, MAH_COMBO_COUNT, MAH_COUNT, MAH_HAND_COUNT, MAH_PLAY_COUNT } from './sizes';

export * from '../../mahjong/vocabulary';
export * from './sizes';

export const MAH_WALL_COUNT = MAH_COUNT / GAME_PLAYER;
export const MAH_FENG_COUNT = 7;
export const MAH_FAN_COUNT = 6;
export const MAH_LEFT_COUNT = 0;

export const PLAY_THREE_PEOPLE = 1;
export const PLAY_TWO_PEOPLE = 2;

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
  AT_SHAO = 128,
  AT_HU = 256,
  AT_TING = 512,
  /** Winds, dragons or the one of bamboo are laid out: several at once, or a single tile. */
  AT_TAN1 = 1024,
  AT_TAN2 = 2048,
}

/** What a winning hand scores for; the bits of a hand's type. */
export enum HuType {
  HT_HU_NULL = 0,
  HT_HU_PIHU = 1,
  HT_HU_ZIMO = 2,
  HT_HU_PENGPENGHU = 4,
  HT_HU_QINGYISE = 8,
  HT_HU_DAIYAOJIU = 16,
  HT_HU_QIDUI = 32,
  HT_HU_QINGDUI = 64,
  HT_HU_JIANGDUI = 128,
  HT_HU_LONGQIDUI = 256,
  HT_HU_QINGQIDUI = 512,
  HT_HU_QINGYAOJIU = 1024,
  HT_HU_QINGLONGQIDUI = 2048,
  HT_HU_GANGSHANGHUA = 4096,
  HT_HU_GANGSHANGPAO = 8192,
  HT_HU_QIANGGANG = 16384,
  HT_HU_HU28 = 1 << 15,
  HT_HU_HU19 = 1 << 16,
  HT_HU_HUZI = 1 << 17,
  HT_HU_TIANHU = 1 << 24,
  HT_HU_DIHU = 1 << 25,
  HT_HU_RENHU = 1 << 26,
  HT_HU_TIANTING = 1 << 27,
}

/** What a player's seat is marked with. */
export const ULS_NONE = 0;
export const ULS_TANF = 1;
export const ULS_TANJ = 2;
export const ULS_WAITTAN = 2;
export const ULS_WUFENG = 16;

export class goldlv_data {
  constructor(
    public _int_max: number,
    public _int_base: number,
    public _str_name: string,
  ) {}
}

const dots = tilesOf(enumMahType.MT_TONG);
const characters = tilesOf(enumMahType.MT_WAN);
const honours = [
  MAH_DONG_FENG,
  MAH_NAN_FENG,
  MAH_XI_FENG,
  MAH_BEI_FENG,
  MAH_HONG_ZHONG,
  MAH_FA_CAI,
  MAH_BAI_BAN,
];
const fourTimes = (tiles: number[]) => [tiles, tiles, tiles, tiles].flat();

/** A whole wall: of the third suit it has two tiles only. */
export const g_pAllMahs = [
  ...fourTimes(dots),
  ...fourTimes(characters),
  MAH_SUO_YI,
  MAH_SUO_YI,
  ...fourTimes(honours),
];
export const g_pTingMahs = [...characters, ...dots, ...honours];
export const MAH_TING_COUNT = g_pTingMahs.length;

/** The table as the server tells it to all players. */
export class GameData extends MahjongData {
  /** A laid-out tile that others can still claim, and the chair it came from. */
  m_bWaitTanMah!: number;
  m_bWaitTanChair!: number;
  m_bTanMah!: number[][];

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
    this.m_bWaitTanMah = INVALID_MAH;
    this.m_bWaitTanChair = INVALID_BYTECHAIR;
    this.m_bTanMah = this.perChair(() => []);
  }
}
