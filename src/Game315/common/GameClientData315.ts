import {
  GAME_PLAYER,
  HOLES,
  MalletEnum,
  struct_game_config,
  struct_game_mah_data,
  ZodiacEnum,
} from './GameMessage315';

export const INVALID_BYTECHAIR = 255;

/** Where a chair is shown; the own one always in the south. */
export enum ViewDirection {
  enDirectionError = -1,
  enDirectionNorth,
  enDirectionSouth,
  enDirectionWest,
  enDirectionCount,
}

/** Where in a hole coins can spring up. */
export const COIN_SLOTS = 12;

/** A flag for each animal in each hole. */
const flags = () => Array.from({ length: HOLES }, () => Array<boolean>(ZodiacEnum.Zodiac_count).fill(false));

/** The field as this player sees it. */
export class CGameClientData {
  /** Seconds for which the auto mode runs. */
  static aimKeepTime = 240;

  m_bMyChair!: number;
  m_nMalletType!: number;
  /** The animal in each hole. */
  m_nTotalData!: number[];
  m_bAutoPlay!: boolean;
  /** Animals that the auto mode hits. */
  m_nVecAutoAni!: number[];
  /** Who was caught where, until the server puts that animal there again. */
  m_bStopAni!: boolean[][];
  m_bStandAni!: boolean[][];
  m_nStructConfig!: struct_game_config;
  m_nMahData!: struct_game_mah_data;
  /** The animal and the hole that the auto mode stays with, or -1. */
  m_nMarkId!: number;
  m_nHoleId!: number;
  /** The own hits may be heard again. */
  m_bPlayEffect!: boolean;

  constructor() {
    this.Reset();
  }

  Reset(): void {
    this.m_bMyChair = INVALID_BYTECHAIR;
    this.m_nMalletType = MalletEnum.MalletOne;
    this.m_nTotalData = Array<number>(HOLES).fill(0);
    this.m_bAutoPlay = false;
    this.m_nVecAutoAni = [];
    this.m_bStopAni = flags();
    this.m_bStandAni = flags();
    this.m_nStructConfig = new struct_game_config();
    this.m_nMahData = new struct_game_mah_data();
    this.m_nMarkId = this.m_nHoleId = -1;
    this.m_bPlayEffect = true;
  }

  SetMyChair(chair: number): void {
    this.m_bMyChair = chair;
  }

  GetMyChair(): number {
    return this.m_bMyChair;
  }

  GetDirectionFromChair(chair: number): ViewDirection {
    if (this.m_bMyChair === INVALID_BYTECHAIR) return ViewDirection.enDirectionError;
    return (((chair + GAME_PLAYER - this.m_bMyChair) % GAME_PLAYER) + 1) % GAME_PLAYER;
  }

  GetChairFromDirection(view: number): number {
    for (let chair = 0; chair < GAME_PLAYER; chair++)
      if (this.GetDirectionFromChair(chair) === view) return chair;
    return INVALID_BYTECHAIR;
  }

  /** So many different coin slots, in the order in which they were drawn. */
  GetArrNumber(count: number): number[] {
    const drawn = new Set<number>();
    while (drawn.size < Math.min(count, COIN_SLOTS)) drawn.add(Math.floor(COIN_SLOTS * Math.random()));
    return [...drawn];
  }
}

export const g_GameData = new CGameClientData();
