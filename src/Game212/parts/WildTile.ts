/*
 * Stores the wild tile when the server names it, shows it on the table and then has the tiles of
 * the seats marked anew. Loading and clearing hide the block.
 */
import { set } from '../../base/record';
import { type Node, Sprite } from '../../engine';
import { handTilePicture } from '../../mahjong/tiles';
import { type Concern, reader } from '../../table/Concern';
import { m_Logic } from '../common/GameLogic212';
import { ASS_OPEN_MAH, CMD_S_OpenMah } from '../common/GameMessage212';
import type { GameScene212 } from '../GameScene212';

/** The wild tile of the hand, which lies open beside the discards. */
export class WildTile implements Concern {
  constructor(private readonly table: GameScene212) {}

  readonly plays = {
    [ASS_OPEN_MAH]: reader(CMD_S_OpenMah, ({ nPos, bMah }) => {
      set(this.table.data, { m_nCaiShen: nPos, m_bCaiShen: bMah });
      this.SetCaishen();
      // Comes after the data is set, because IsBaoPai compares tiles with the stored m_bCaiShen.
      for (const { m_pMahNode } of this.table.players) m_pMahNode.markAll();
    }),
  };

  load() {
    this.clear();
  }

  /**
   * Hides the block only; the tile in the table data is left alone.
   */
  clear() {
    this.table.m_pPnlCaishenShowBlock.active = false;
  }

  /**
   * Takes the tile from the table data, so that must be set first. For the wild tile 17 the one
   * before it is 25, because the ring wraps.
   */
  SetCaishen() {
    const { m_pPnlCaishenShowBlock, m_pImgMahCaishen, m_pImgMahOpen, data } = this.table;
    this.show(m_pImgMahCaishen, data.m_bCaiShen);
    // The tile that was turned over in the wall is the one before it.
    this.show(m_pImgMahOpen, m_Logic.GetMahByOffSet(data.m_bCaiShen, -1));
    m_pImgMahOpen.active = false;
    m_pPnlCaishenShowBlock.active = true;
  }

  private show(node: Node, tile: number) {
    node.getComponent(Sprite)!.picture = this.table.ownTiles.m_pHandMahAtlas(handTilePicture(tile));
  }
}
