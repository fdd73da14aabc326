import { fill } from '../../base/record';
import { shown } from '../../mahjong/table/parts/Tiles';
import { MAH_SUO_YI } from '../../mahjong/tileNames';
import { IS_FENGMAH, IS_JIANMAH } from '../../mahjong/tiles';
import { type Concern, reader } from '../../table/Concern';
import { MAH_TAN_COUNT, PlayerAction } from '../common/GameData';
import { m_Logic } from '../common/GameLogic';
import { ASS_TAN_MAH, ASS_WAIT_TAN_MAH, CMD_S_WaitTanMah, CMD_TanMah } from '../common/GameMessage';
import type { GameScene205 } from '../GameScene205';

const { AT_NONE, AT_TAN1, AT_TAN2 } = PlayerAction;

/**
 * Laying out tiles: all winds, all dragons and the one of bamboo as a set, or a single tile that others may
 * still claim.
 */
export class LayingOut implements Concern {
  constructor(private readonly table: GameScene205) {}

  readonly plays = {
    [ASS_TAN_MAH]: reader(CMD_TanMah, (laidOut) => this.show(laidOut)),
    // The next offer to claim is for this tile, not for a discard.
    [ASS_WAIT_TAN_MAH]: reader(CMD_S_WaitTanMah, ({ bMah, nChair }) => {
      if (!this.table.seatAt(nChair)) return;
      this.table.data.m_bWaitTanMah = bMah;
      this.table.data.m_bWaitTanChair = nChair;
    }),
  };
  readonly obeys = { TanOK: this.OnClickTanOK, TanCancel: this.OnClickTanCancel };

  clear() {
    this.endChoice();
  }

  /** Begins again with the offer: the tiles come back with the line, all lowered, and the offer maybe not. */
  forgetTurn() {
    if (!this.table.data.m_dwWaitAction) return;
    this.endChoice();
    this.table.m_pActionNode.active = true;
  }

  stopChoosing() {
    if (this.table.data.m_dwWaitAction) this.endChoice();
  }

  /** Checks the chosen tiles after one was raised or lowered. */
  OnClickMah() {
    const { data, m_pImgTanBack, ownTiles } = this.table;
    const chosen = ownTiles.GetUpMahs();
    if (data.m_dwWaitAction === AT_TAN1) {
      m_pImgTanBack.node.child('ButtonTanOK').active = isWholeSet(chosen);
    } else if (data.m_dwWaitAction === AT_TAN2 && chosen.length > 0 && this.table.mayPlayNow) {
      this.endChoice();
      this.table.ActionCommon(AT_TAN2, chosen[0]);
      // As after a discard: the server says when the turn goes on.
      data.m_bCanPlay = 0;
    }
  }

  OnClickTanOK() {
    this.answer(this.table.ownTiles.GetUpMahs());
  }

  OnClickTanCancel() {
    this.answer([]);
  }

  /** Lays out the tiles; without any the user declines. */
  ActionTanMah(tiles: readonly number[] | null, count: number) {
    const { data, claims } = this.table;
    if (!(data.m_dwActionPower & AT_TAN1)) return;
    const bMah = Array.from({ length: MAH_TAN_COUNT }, (_, i) => (i < count ? (tiles?.[i] ?? 0) : 0));
    const laidOut = fill(CMD_TanMah, { nChair: data.GetMyChair(), nCount: count, bMah });
    if (this.table.sendPlay(ASS_TAN_MAH, laidOut)) claims.withdraw();
  }

  private answer(chosen: readonly number[]) {
    if (!this.table.mayPlayNow) return;
    this.endChoice();
    this.ActionTanMah(chosen, chosen.length);
  }

  private show({ nChair, nCount, bMah }: CMD_TanMah) {
    const seat = this.table.seatAt(nChair, nCount, bMah.length);
    if (!seat) return;
    this.table.data.m_bTanMah[nChair] = bMah;
    this.table.data.m_nTanCount[nChair] = nCount;
    shown(seat).TanMahSet(this.table.viewOf(nChair), bMah, nCount);
  }

  /** Ends the choice, so that the user can discard again. */
  private endChoice() {
    const { data, m_pImgTanBack, ownTiles } = this.table;
    data.m_dwWaitAction = AT_NONE;
    m_pImgTanBack.node.active = false;
    // The next choice begins with a whole set.
    m_pImgTanBack.node.child('ButtonTanOK').active = true;
    if (ownTiles.m_pImgTanHint) ownTiles.m_pImgTanHint.active = false;
    ownTiles.m_bMulSelect = false;
    ownTiles.HandMahUpdate();
  }
}

/** Whether the tiles are a whole set. Winds and dragons count only when all their faces are there. */
function isWholeSet(tiles: readonly number[]) {
  const sets = m_Logic.HasQiXing(tiles, tiles.length);
  const [hasWinds, hasDragons] = [sets >= 4, sets === 3 || sets === 7];
  return tiles.every(
    (tile) => tile === MAH_SUO_YI || (hasWinds && IS_FENGMAH(tile)) || (hasDragons && IS_JIANMAH(tile)),
  );
}
