/*
 * Holds the client data of game 212 without a scene: the handlers write what the server tells into
 * `data`, and `move` and `decide` read it to answer. m_nDicePower links the two sides.
 * ASS_DICE_POWER sets it, and ASS_DICE2 or the throw itself puts it back to INVALID_BYTECHAIR,
 * which stands for no throw being due.
 */
import { kind } from '../../../server/games/mahjong212/kind';
import { fill } from '../../../src/base/record';
import { CGameClientData } from '../../../src/Game212/common/GameClientData212';
import { INVALID_BYTECHAIR, PlayerAction } from '../../../src/Game212/common/GameData212';
import * as ids from '../../../src/Game212/common/GameMessage212';
import { MahjongPlayer, on, type Take } from '../support/MahjongPlayer';
import { decide, type TableView } from './TableView';

export class Player212 extends MahjongPlayer<CGameClientData> implements TableView {
  constructor(chair: number, random: () => number) {
    super(new CGameClientData(), kind, chair, random);
  }

  /** Throws the dice when the player is the banker; else a usual move. */
  override move() {
    const { data } = this;
    if (data.m_nDicePower === INVALID_BYTECHAIR) return super.move();
    const nPower = data.m_nDicePower;
    // Cleared before the answer goes out, so the next call makes a usual move instead of throwing
    // again. The value had to be saved first for the record.
    data.m_nDicePower = INVALID_BYTECHAIR;
    return [ids.ASS_DICE_POWER, fill(ids.CMD_Dice_Power, { nPower })] as ReturnType<typeof decide>;
  }

  protected decide() {
    return decide(this);
  }

  protected override takePower(...[power]: Parameters<MahjongPlayer<CGameClientData>['takePower']>) {
    super.takePower(power);
    // Hints belong to an offer with AT_TING. Any other offer drops the old ones here; new hints
    // are not lost by this, since the server sends ASS_JIAO_INFO after ASS_ACTION_POWER.
    if (!(power.dwActionType & PlayerAction.AT_TING)) this.data.m_tJiaoInfo.reset();
  }

  protected ownHandlers(): Record<number, Take> {
    const { data } = this;
    return {
      [ids.ASS_PLAYING_CHAIRS]: on(ids.CMD_S_PlayingChairs, ({ playing }) => {
        // The message carries numbers, while the comparison with the server counts the true
        // entries.
        data.m_bPlayingChair = playing.map(Boolean);
      }),
      [ids.ASS_OPEN_MAH]: on(ids.CMD_S_OpenMah, ({ bMah }) => {
        data.m_bCaiShen = bMah;
      }),
      [ids.ASS_DICE_POWER]: on(ids.CMD_Dice_Power, ({ nPower }) => {
        data.m_nDicePower = nPower;
      }),
      [ids.ASS_DICE2]: () => {
        data.m_nDicePower = INVALID_BYTECHAIR;
      },
      [ids.ASS_JIAO_INFO]: (packet) => {
        data.m_tJiaoInfo = packet.read(ids.CMD_S_JiaoInfo);
      },
      [ids.ASS_MAI_MA]: on(ids.CMD_MaiMa_Mah, ({ bMah, bWin, nCount }) => {
        Object.assign(data, { m_bMaMah: bMah, m_bMaWin: bWin, m_bMaCount: nCount });
      }),
      // This message ends one hand and sets m_bEnd. SUB_S_GAMEEND3 below ends the whole friend
      // table and sets m_bDiss, which must stay false between hands.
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
