import {
  GAME_PLAYER,
  HOLES,
  MalletEnum,
  struct_game_config,
  struct_game_mah_data,
  ZodiacEnum,
} from './GameMessage315';

export const INVALID_BYTECHAIR = 255;

/** The side at which a chair is shown. The user's own is always in the south. */
export enum ViewDirection {
  enDirectionError = -1,
  enDirectionNorth,
  enDirectionSouth,
  enDirectionWest,
  enDirectionCount,
}

/** Places around a hole where coins can appear. */
export const COIN_SLOTS = 12;

/** Makes a flag for each animal in each hole. */
const flags = () => Array.from({ length: HOLES }, () => Array<boolean>(ZodiacEnum.Zodiac_count).fill(false));

/** The state of the field on this client. */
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
  /** Animals that were caught, by hole and animal, until the server puts them there again. */
  m_bStopAni!: boolean[][];
  m_bStandAni!: boolean[][];
  m_nStructConfig!: struct_game_config;
  m_nMahData!: struct_game_mah_data;
  /** The animal and the hole that the auto mode keeps hitting, or -1. */
  m_nMarkId!: number;
  m_nHoleId!: number;
  /** Whether the next hit of the user has a sound. Hits in quick succession have only one. */
  m_bPlayEffect!: boolean;

  constructor() {
    this.Reset();
  }

  Reset() {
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

  SetMyChair(chair: number) {
    this.m_bMyChair = chair;
  }

  GetMyChair() {
    return this.m_bMyChair;
  }

  GetDirectionFromChair(chair: number): ViewDirection {
    if (this.m_bMyChair === INVALID_BYTECHAIR) return ViewDirection.enDirectionError;
    return (((chair + GAME_PLAYER - this.m_bMyChair) % GAME_PLAYER) + 1) % GAME_PLAYER;
  }

  GetChairFromDirection(view: number) {
    for (let chair = 0; chair < GAME_PLAYER; chair++)
      if (this.GetDirectionFromChair(chair) === view) return chair;
    return INVALID_BYTECHAIR;
  }

  /** Different coin places at random, in the order in which they were drawn. */
  GetArrNumber(count: number) {
    const drawn = new Set<number>();
    while (drawn.size < Math.min(count, COIN_SLOTS)) drawn.add(Math.floor(COIN_SLOTS * Math.random()));
    return [...drawn];
  }
}

export const g_GameData = new CGameClientData();
