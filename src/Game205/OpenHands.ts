import { instantiate, type Node, type NodeData } from '../engine';
import { MAX_JIAO_CNT } from '../mahjong/tableRecords';
import {
  CMD_S_ComboMah2,
  CMD_S_JiaoInfo2,
  CMD_S_MingMah2,
  CMD_S_UserStatus,
  CMD_S_WFMah,
} from './common/GameMessage';
import type { PlayerUI } from './PlayerUI';
import { TanTable } from './TanTable';

/** Between the cells of the panel that shows winning tiles, and before the first. */
const CELL_GAP = 5;
const PANEL_MARGIN = 10;

/** What may be seen of a hand that is still played: for a moment, in a replay, or as a hint to its player. */
export abstract class OpenHands extends TanTable {
  declare players: PlayerUI[];
  /** The tiles that the hand would win on without the raised one, and a cell of it. */
  m_pImgHuTipBack: Node | null = null;
  m_pHuPrefab: NodeData | null = null;
  /** Chairs whose hands lie open for a moment, and whether they did so before. */
  private readonly revealed = new Map<number, boolean>();

  override onLoad() {
    super.onLoad();
    this.fillHintPanel();
  }

  /** Tiles that equal the raised one are marked, wherever they lie. In an open hand none is raised. */
  override update(dt: number) {
    super.update(dt);
    const { ownTiles } = this;
    const tile = ownTiles.m_phandMahsNode.activeInHierarchy ? ownTiles.GetUpMah() : 0;
    ownTiles.SetHuTip(this.m_pImgHuTipBack, tile);
    for (const { m_pMahNode } of this.players) m_pMahNode.SetMahColor(tile);
  }

  OnSubJiaoInfo2(view: DataView, size: number) {
    this.take(CMD_S_JiaoInfo2, view, size, (hints) => {
      if (hints.nJiao > hints.bMah.length) return;
      this.data.m_tJiaoInfo2 = hints;
      this.ownTiles.HandMahUpdate();
    });
  }

  OnSubUserStatus(view: DataView, size: number) {
    this.take(CMD_S_UserStatus, view, size, ({ dwUserStatus }) => {
      this.data.m_dwUserStatus = dwUserStatus;
      for (const chair of this.chairs.filter((chair) => this.playing[chair])) {
        const seat = this.seatAt(chair) as PlayerUI | undefined;
        seat?.m_pHeadNode.SetUserStatus(dwUserStatus[chair]);
      }
    });
  }

  OnSubWFMah(view: DataView, size: number) {
    this.take(CMD_S_WFMah, view, size, ({ bMah, nCount, nChair, nSec }) => {
      const seat = this.seatAt(nChair, nCount, bMah.length);
      if (!seat) return;
      const tiles = this.showTiles(seat);
      if (!this.revealed.has(nChair)) this.revealed.set(nChair, tiles.m_pMingMahNode.active);
      tiles.MingMahSet(this.viewOf(nChair), bMah, nCount);
      this.coverRevealed();
      this.unschedule(this.on_wfmah_timeout);
      this.scheduleOnce(this.on_wfmah_timeout, nSec);
    });
  }

  /** Every seat shows again what it showed before. */
  on_wfmah_timeout() {
    const revealed = [...this.revealed];
    this.revealed.clear();
    for (const [chair, wasOpen] of revealed) {
      const tiles = this.seatAt(chair)?.m_pMahNode;
      if (wasOpen) this.layOpen(chair);
      else if (tiles) {
        tiles.m_pMingMahNode.active = false;
        tiles.m_phandMahsNode.active = true;
      }
    }
  }

  override OnSubHandMah(view: DataView, size: number) {
    super.OnSubHandMah(view, size);
    this.coverRevealed();
  }

  override OnSubHandMah2(view: DataView, size: number) {
    super.OnSubHandMah2(view, size);
    this.coverRevealed();
  }

  /** Only replays show the others' hands. */
  OnSubMingMah2(view: DataView, size: number) {
    if (!this.isReplay) return;
    this.take(CMD_S_MingMah2, view, size, ({ bMah, nCount, nChair }) => {
      const seat = this.seatAt(nChair, nCount, bMah.length);
      if (!seat) return;
      this.keepHand(nChair, bMah, nCount);
      if (seat.m_pMahNode !== this.ownTiles) this.layOpen(nChair);
    });
  }

  OnSubComboMah2(view: DataView, size: number) {
    if (this.isReplay) this.takeMelds(CMD_S_ComboMah2, view, size);
  }

  override Clear() {
    this.revealed.clear();
    this.unschedule(this.on_wfmah_timeout);
    super.Clear();
  }

  protected override layOpen(chair: number) {
    this.revealed.delete(chair);
    super.layOpen(chair);
  }

  protected override get ownTiles() {
    return super.ownTiles as PlayerUI['m_pMahNode'];
  }

  protected override forgetReadyHints() {
    this.data.m_tJiaoInfo.reset();
    this.data.m_tJiaoInfo2.reset();
  }

  private coverRevealed() {
    for (const chair of this.revealed.keys()) {
      const tiles = this.seatAt(chair)?.m_pMahNode;
      if (tiles) tiles.m_phandMahsNode.active = false;
    }
  }

  /** The tiles find their cells by number. */
  private fillHintPanel() {
    const { m_pImgHuTipBack: panel, m_pHuPrefab: cell } = this;
    if (!panel || !cell) return;
    const start = panel.child('ImageHu').width / 2 + PANEL_MARGIN;
    for (let i = 0; i < MAX_JIAO_CNT; i++) {
      const made = instantiate(cell);
      panel.addChild(made, 0, String(i));
      made.x = start + i * (CELL_GAP + made.width) + made.width / 2;
      made.active = false;
    }
  }
}
