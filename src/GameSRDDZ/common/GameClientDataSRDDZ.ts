import { INVALID_BYTECHAIR, LandlordData } from '../../cards/landlord/LandlordData';
import { INVALID_BYTE_CHAIR } from './GameDefineSRDDZ';
import { DetailGameMul, GAME_PLAYER } from './GameMessageSRDDZ';

export { INVALID_BYTECHAIR };

export class CGameClientData extends LandlordData {
  /** The factors of each chair's multiple. */
  m_cDetailGameMul!: DetailGameMul[];

  constructor() {
    super(GAME_PLAYER, INVALID_BYTE_CHAIR);
  }

  /** Clears the data of the last hand, including the stakes. */
  override Reset() {
    super.Reset();
    this.m_nBasePoint = this.m_nBaseType = 0;
    this.m_strBaseDesc = '';
    this.m_cDetailGameMul = Array.from({ length: GAME_PLAYER }, () => new DetailGameMul());
  }
}

export const g_GameData = new CGameClientData();
