/*
 * Adds the client's own state to the table data and exports the one object that the scene and its
 * widgets share.
 */
import { GameData } from './GameData';
import {
  CMD_S_GameEnd,
  CMD_S_GameEnd2,
  CMD_S_GameEnd3,
  CMD_S_JiaoInfo,
  CMD_S_JiaoInfo2,
  GAME_PLAYER,
} from './GameMessage';

/** The table with the data that only the client needs. */
export class CGameClientData extends GameData {
  /**
   * Everyone counts as playing until the server's list replaces this.
   */
  m_bPlayingUser = Array<boolean>(GAME_PLAYER).fill(true);
  m_tJiaoInfo = new CMD_S_JiaoInfo();
  m_tJiaoInfo2 = new CMD_S_JiaoInfo2();
  override m_tEnd = new CMD_S_GameEnd();
  m_tEnd2 = new CMD_S_GameEnd2();
  override m_tEnd3 = new CMD_S_GameEnd3();
  m_nPlayStyle?: number;
  m_nTimeOut!: number;

  override Reset() {
    super.Reset();
    this.m_nTimeOut = 0;
  }
}

export const g_GameData = new CGameClientData();
