import type { Node } from '../engine';
import { HandTouches } from '../mahjong/widgets/hands/HandTouches';
import { g_GameData } from './common/GameClientData';
import type { GameScene205 } from './GameScene205';
import { MahHuTipNode } from './widgets';

/** Beside the cells of the panel that shows winning tiles, and between them. */
const panelMargin = 100;
const cellGap = 10;

/** The tiles before a seat. The user's own can be touched. */
export class PlayMahUI extends HandTouches {
  static override id = 'PlayMahUI';
  /** The last tile for which winning tiles were looked up, even if there were none. */
  m_iLastHuMah = 0;

  override ResetData() {
    super.ResetData();
    this.m_iLastHuMah = 0;
  }

  /** Shows the tiles on which the hand would win without that tile. */
  SetHuTip(panel: Node | null, tile: number) {
    if (!panel) return;
    if (tile === this.m_iLastHuMah && tile !== 0) return;
    this.m_iLastHuMah = tile;
    const { nJiao, bMah, nTingCount, sJiaoInfo2 } = g_GameData.m_tJiaoInfo2;
    const at = tile === 0 ? -1 : bMah.slice(0, nJiao).indexOf(tile);
    panel.active = at >= 0;
    if (at < 0) return;
    const { tingmah, leftcnt } = sJiaoInfo2[at];
    const cells = panel.getComponentsBelow(MahHuTipNode);
    const count = Math.min(nTingCount[at], cells.length);
    panel.width = panelMargin + count * ((cells[0]?.node.width ?? 0) + cellGap);
    panel.realign();
    cells.forEach((cell, i) => {
      cell.node.active = i < count;
      if (i < count) cell.SetJiaoInfo(tingmah[i], leftcnt[i]);
    });
  }

  protected override get readyDiscards() {
    const { nJiao, bMah } = g_GameData.m_tJiaoInfo2;
    return bMah.slice(0, nJiao);
  }

  protected override tileRaised(tile: number) {
    this.SetHuTip((this.scene as GameScene205).m_pImgHuTipBack, tile);
  }
}
