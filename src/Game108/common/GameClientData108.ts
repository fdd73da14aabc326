import { GameData } from './GameData108';

/** The table as this player sees it. */
export class CGameClientData extends GameData {
  /** The view of the banker, as soon as there is one. */
  m_nBanker = -1;
  /** The bombs and 5-10-K sets that the buttons go through belong to another hand. */
  _bool_reset_bomb_data = false;
  _bool_reset_wushik_data = false;
}

export const g_GameData = new CGameClientData();
