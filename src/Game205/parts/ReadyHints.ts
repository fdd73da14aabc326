import { instantiate, type Node, stage } from '../../engine';
import { MAX_JIAO_CNT } from '../../mahjong/tableRecords';
import { type Concern, reader } from '../../table/Concern';
import { PlayerAction } from '../common/GameData';
import { ASS_ACTION_POWER, ASS_JIAO_INFO2, CMD_S_ActionPower, CMD_S_JiaoInfo2 } from '../common/GameMessage';
import type { GameScene205 } from '../GameScene205';

/** Between the cells of the panel that shows winning tiles, and before the first. */
const cellGap = 5;
const panelMargin = 10;
/** From the screen's foot. */
const aboveHand = 154;
const aboveClaims = 230;
/** Right edge of the user's name and gold. */
const ownHeadEnds = -385;
/** Width of the column of voice and chat. */
const buttonsAtRight = 84;

/** Marks discards that leave the hand ready, and shows on which tiles it would then win. */
export class ReadyHints implements Concern {
  constructor(private readonly table: GameScene205) {}

  readonly plays = {
    [ASS_JIAO_INFO2]: reader(CMD_S_JiaoInfo2, (hints) => {
      if (hints.nJiao > hints.bMah.length) return;
      this.table.data.m_tJiaoInfo2 = hints;
      this.table.ownTiles.HandMahUpdate();
    }),
    [ASS_ACTION_POWER]: reader(CMD_S_ActionPower, ({ dwActionType }) => {
      if (!(dwActionType & PlayerAction.AT_TING)) this.forget();
      this.table.ownTiles.markReadyDiscards();
    }),
  };

  load() {
    this.fillPanel();
    // Those of a hand that the user has left.
    this.forget();
  }

  clear() {
    this.forget();
  }

  enter() {
    this.table.schedule(() => {
      const { m_pImgHuTipBack: panel, ownTiles, raisedTile } = this.table;
      ownTiles.SetHuTip(panel, raisedTile);
      if (panel?.active) this.placePanel(panel);
    });
  }

  /** Removes the hints when the hand is over, or the server plays for the user. */
  refresh() {
    const { data, hand } = this.table;
    if (!hand.isOn || data.m_bTuoGuan[data.GetMyChair()]) this.forget();
  }

  /**
   * Places the panel beside what the player has laid out, and beside the claims or above them. Without room
   * for all it covers the tiles, which count no more.
   */
  private placePanel(panel: Node) {
    const half = panel.width / 2;
    const edge = panelMargin + half;
    const last = this.table.claims.leftEdge - edge;
    const besideTiles = this.laidOutEnd + edge;
    const isFree = besideTiles > 0 && besideTiles <= Math.min(last, stage.width / 2 - buttonsAtRight - edge);
    const centerX = isFree ? besideTiles : Math.min(0, last);
    const hasRoom = centerX - half > ownHeadEnds;
    const place = hasRoom ? { centerX, bottom: aboveHand } : { centerX: 0, bottom: aboveClaims };
    if (panel.align?.centerX === place.centerX && panel.align.bottom === place.bottom) return;
    panel.align = place;
    panel.realign();
  }

  /** Right edge of the tiles that the player has laid out. */
  private get laidOutEnd() {
    const { node, ownTiles } = this.table;
    const tiles = ownTiles.m_pImgTanMah.filter(({ activeInHierarchy }) => activeInHierarchy);
    return Math.max(...tiles.map(({ worldBox: { x, width } }) => node.fromWorld(x + width, 0).x));
  }

  private forget() {
    this.table.data.m_tJiaoInfo.reset();
    this.table.data.m_tJiaoInfo2.reset();
    // Has a raised tile looked up again, which empties the panel.
    this.table.ownTiles.m_iLastHuMah = 0;
  }

  /** Fills the panel. The cells are found by number. */
  private fillPanel() {
    const { m_pImgHuTipBack: panel, m_pHuPrefab: cell } = this.table;
    if (!panel || !cell) return;
    const start = panel.child('ImageHu').width / 2 + panelMargin;
    for (let i = 0; i < MAX_JIAO_CNT; i++) {
      const made = instantiate(cell);
      panel.addChild(made, 0, String(i));
      made.x = start + i * (cellGap + made.width) + made.width / 2;
      made.active = false;
    }
  }
}
