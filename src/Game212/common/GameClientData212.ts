import { GameData } from './GameData212';
import { CMD_S_GameEnd, CMD_S_GameEnd2, CMD_S_GameEnd3, CMD_S_JiaoInfo, GAME_PLAYER } from './GameMessage212';

/** The table with the data that only the client needs. */
export class CGameClientData extends GameData {
  m_bPlayingChair = Array<boolean>(GAME_PLAYER).fill(true);
  m_tJiaoInfo = new CMD_S_JiaoInfo();
  override m_tEnd = new CMD_S_GameEnd();
  m_tEnd2 = new CMD_S_GameEnd2();
  override m_tEnd3 = new CMD_S_GameEnd3();
}

export const g_GameData = new CGameClientData();
