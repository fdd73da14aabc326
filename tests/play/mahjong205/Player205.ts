/*
 * Adapts the shared headless mahjong player to game 205. The handlers write what the server tells
 * into `CGameClientData`, and `decide` reads the player as a `TableView` to choose a move. A tile
 * laid out is remembered until the next power, which then refers to it.
 */
import { kind } from '../../../server/games/mahjong205/kind';
import { CGameClientData } from '../../../src/Game205/common/GameClientData';
import { INVALID_MAH, PlayerAction } from '../../../src/Game205/common/GameData';
import * as ids from '../../../src/Game205/common/GameMessage';
import { MahjongPlayer, on, type Take } from '../support/MahjongPlayer';
import { decide, type TableView } from './TableView';

export class Player205 extends MahjongPlayer<CGameClientData> implements TableView {
  constructor(chair: number, random: () => number) {
    super(new CGameClientData(), kind, chair, random);
  }

  protected decide() {
    // Calls the imported function, not this method.
    return decide(this);
  }

  /** If a tile laid out can be claimed, the power is meant for that, and not for the last discard. */
  protected override takePower(...[power]: Parameters<MahjongPlayer<CGameClientData>['takePower']>) {
    const { data } = this;
    // Comes first, so that the tile laid out replaces what the base class has put into `offered`.
    super.takePower(power);
    if (data.m_bWaitTanMah !== INVALID_MAH) this.offered = data.m_bWaitTanMah;
    data.m_bWaitTanMah = INVALID_MAH;
    // Without the `AT_TING` bit, the information from an earlier power must not linger.
    if (!(power.dwActionType & PlayerAction.AT_TING)) data.m_tJiaoInfo2.reset();
  }

  protected ownHandlers(): Record<number, Take> {
    const { data } = this;
    // Keyed by message id; each handler overwrites the old state rather than adding to it.
    return {
      [ids.ASS_PLAYTING_USER]: on(ids.CMD_S_PlayingUser, ({ bPlaying }) => {
        data.m_bPlayingUser = bPlaying.map(Boolean);
      }),
      [ids.ASS_TAN_MAH]: on(ids.CMD_TanMah, ({ bMah, nCount, nChair }) => {
        data.m_bTanMah[nChair] = bMah;
        data.m_nTanCount[nChair] = nCount;
      }),
      [ids.ASS_WAIT_TAN_MAH]: on(ids.CMD_S_WaitTanMah, ({ bMah }) => {
        data.m_bWaitTanMah = bMah;
      }),
      [ids.ASS_USER_STATUS]: on(ids.CMD_S_UserStatus, ({ dwUserStatus }) => {
        data.m_dwUserStatus = dwUserStatus;
      }),
      [ids.ASS_JIAO_INFO2]: (packet) => {
        data.m_tJiaoInfo2 = packet.read(ids.CMD_S_JiaoInfo2);
      },
      // The two endings are kept apart: this one sets `m_bEnd`, the other `m_bDiss`, each with a
      // record of its own.
      [ids.SUB_S_GAMEEND]: (packet) => {
        data.m_tEnd = packet.read(ids.CMD_S_GameEnd);
        data.m_bEnd = true;
      },
      [ids.SUB_S_GAMEEND3]: (packet) => {
        data.m_tEnd3 = packet.read(ids.CMD_S_GameEnd3);
        data.m_bDiss = true;
      },
    };
  }
}
