import type { Sprite } from '../engine';
import { MahjongTable } from '../mahjong/table/MahjongTable';
import { MAH_SUO_YI } from '../mahjong/tileNames';
import { IS_FENGMAH, IS_JIANMAH } from '../mahjong/tiles';
import { type CGameClientData, g_GameData } from './common/GameClientData';
import { MAH_TAN_COUNT, PlayerAction } from './common/GameData';
import { m_Logic } from './common/GameLogic';
import { ASS_TAN_MAH, CMD_S_WaitTanMah, CMD_TanMah } from './common/GameMessage';

const { AT_NONE, AT_TAN1, AT_TAN2 } = PlayerAction;

/**
 * Laying out tiles: all winds, all dragons and the one of bamboo as a set, or a single tile that others may
 * still claim.
 */
export abstract class TanTable extends MahjongTable {
  override readonly data: CGameClientData = g_GameData;
  /** Holds the buttons that end the choice of a set. */
  m_pImgTanBack!: Sprite;

  OnSubTanMah(view: DataView, size: number) {
    this.take(CMD_TanMah, view, size, ({ nChair, nCount, bMah }) => {
      const seat = this.seatAt(nChair, nCount, bMah.length);
      if (!seat) return;
      this.data.m_bTanMah[nChair] = bMah;
      this.data.m_nTanCount[nChair] = nCount;
      this.showTiles(seat).TanMahSet(this.viewOf(nChair), bMah, nCount);
    });
  }

  /** The next offer to claim is about this tile, not about a discard. */
  OnSubWaitTanMah(view: DataView, size: number) {
    this.take(CMD_S_WaitTanMah, view, size, ({ bMah, nChair }) => {
      if (!this.seatAt(nChair)) return;
      this.data.m_bWaitTanMah = bMah;
      this.data.m_bWaitTanChair = nChair;
    });
  }

  /** The player has raised or lowered a tile while choosing. */
  OnClickMah() {
    const chosen = this.ownTiles.GetUpMahs();
    if (this.data.m_dwWaitAction === AT_TAN1) {
      this.m_pImgTanBack.node.child('ButtonTanOK').active = isWholeSet(chosen);
    } else if (this.data.m_dwWaitAction === AT_TAN2 && chosen.length > 0) {
      this.endChoice();
      this.ActionCommon(AT_TAN2, chosen[0]);
    }
  }

  OnClickTanOK() {
    const chosen = this.ownTiles.GetUpMahs();
    this.endChoice();
    this.ActionTanMah(chosen, chosen.length);
  }

  OnClickTanCancel() {
    this.endChoice();
    this.ActionTanMah(null, 0);
  }

  /** Without tiles the player declines. */
  ActionTanMah(tiles: readonly number[] | null, count: number) {
    if (!(this.data.m_dwActionPower & AT_TAN1)) return;
    const bMah = Array.from({ length: MAH_TAN_COUNT }, (_, i) => (i < count ? (tiles?.[i] ?? 0) : 0));
    this.request(ASS_TAN_MAH, new CMD_TanMah(), { nChair: this.data.GetMyChair(), nCount: count, bMah });
    this.m_pActionNode.active = false;
    this.data.m_dwActionPower = AT_NONE;
  }

  override Clear() {
    super.Clear();
    this.endChoice();
  }

  protected readonly tanButtons = this.own({
    obeys: { TanOK: () => this.OnClickTanOK(), TanCancel: () => this.OnClickTanCancel() },
  });

  /** The player can discard again: no tile stays masked, no second tap sends another. */
  protected endChoice() {
    const { ownTiles } = this;
    this.data.m_dwWaitAction = AT_NONE;
    this.m_pImgTanBack.node.active = false;
    if (ownTiles.m_pImgTanHint) ownTiles.m_pImgTanHint.active = false;
    ownTiles.m_bMulSelect = false;
    ownTiles.HandMahUpdate();
  }
}

/** Winds and dragons only count when all their faces are there. */
function isWholeSet(tiles: readonly number[]) {
  const sets = m_Logic.HasQiXing(tiles, tiles.length);
  const [hasWinds, hasDragons] = [sets >= 4, sets === 3 || sets === 7];
  return tiles.every(
    (tile) => tile === MAH_SUO_YI || (hasWinds && IS_FENGMAH(tile)) || (hasDragons && IS_JIANMAH(tile)),
  );
}
