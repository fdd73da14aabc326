import { GameData } from './GameData108';

/** The data of the table for this client. */
export class CGameClientData extends GameData {
  /** The banker's view; -1 while unknown. */
  m_nBanker = -1;
  /** Whether the bombs and 5-10-K sets of the hand's buttons are outdated. */
  _bool_reset_bomb_data = false;
  _bool_reset_wushik_data = false;
}

export const g_GameData = new CGameClientData();
