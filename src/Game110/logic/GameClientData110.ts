import type { tagUserData } from '../../base/GlobalDef';
import { LandlordData } from '../../cards/landlord/LandlordData';
import { INVALID_BYTE_CHAIR } from './GameDefine110';
import { DetailGameMul, GAME_PLAYER } from './GameMessage110';

export class CGameClientData extends LandlordData {
  /** Number of cards that the landlord concedes to the farmer. */
  m_nBenefitCardCount!: number;
  /** The marked card of the deal. */
  m_bRandCard!: number;
  /** The factors of the multiple. */
  m_cDetailGameMul!: DetailGameMul;
  /** 1 during the own turn. */
  m_wUserStatus!: number;
  /** Hands by view. */
  m_bHandCard!: number[][];
  /** Whether to ignore the next clock. */
  m_bAutoPassCard!: boolean;
  m_allowSan = 0;
  /** 1 if an onlooker may see the cards. */
  m_allowLook = 0;
  /** By chair, the last player there. */
  m_strNickName = ['', ''];
  m_UserData: (tagUserData | null)[] = [null, null];

  constructor() {
    super(GAME_PLAYER, INVALID_BYTE_CHAIR);
  }

  override get announced() {
    return { ...super.announced, m_bRandCard: this.m_bRandCard } as Partial<this>;
  }

  override Reset() {
    super.Reset();
    this.m_nBenefitCardCount = this.m_bRandCard = this.m_wUserStatus = 0;
    this.m_cDetailGameMul = new DetailGameMul();
    this.m_bHandCard = [[], []];
    this.m_bAutoPassCard = false;
  }
}

export const g_GameData = new CGameClientData();
