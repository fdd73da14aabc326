/*
 * Fits the shared table and Mahjong widgets to Game205. Each class extends a shared one and gives
 * it an id of its own, and several add no more than that. The others supply what differs here: the
 * mark and the point display at a head, the marks and opening place of the gift panel, and the
 * narrower types of a seat's parts.
 */
import { markAtlas } from '../art/marks/atlas';
import type { Point } from '../engine';
import type { MissionInfo2 } from '../mahjong/tableRecords';
import { TableAnimations } from '../mahjong/widgets/felt/TableAnimations';
import { TableInfo } from '../mahjong/widgets/felt/TableInfo';
import { TurnClock } from '../mahjong/widgets/felt/TurnClock';
import { WinningTile } from '../mahjong/widgets/hands/WinningTile';
import { MahjongHead } from '../mahjong/widgets/seats/MahjongHead';
import { Seat } from '../mahjong/widgets/seats/Seat';
import { isPointTable } from '../table/rooms';
import { TableTools } from '../table/widgets/buttons/TableTools';
import { GiftPanel } from '../table/widgets/gifts/GiftPanel';
import { GiftPopup } from '../table/widgets/gifts/GiftPopup';
import { g_GameData } from './common/GameClientData';
import { ULS_WUFENG } from './common/GameData';
import { GAME_PLAYER } from './common/sizes';
import type { PlayMahUI } from './PlayMahUI';

export class AnimNodeUI extends TableAnimations {
  static override id = 'AnimNodeUI';
}

export class ClockNode extends TurnClock {
  static override id = 'ClockNode';
}

export class GetGiftNode extends GiftPopup {
  static override id = 'GetGiftNode';
}

export class HeadNodeUI extends MahjongHead {
  static override id = 'HeadNodeUI';

  /**
   * Only the bit ULS_WUFENG counts. Without it showMark gets false instead of a name.
   */
  SetUserStatus(status: number) {
    this.showMark(this.m_pImgQue, (status & ULS_WUFENG) !== 0 && 'wf');
  }

  protected override get showsPoints() {
    return isPointTable(false);
  }
}

export class InfoNode extends TableInfo {
  static override id = 'InfoNode';
}

export class MahHuTipNode extends WinningTile {
  static override id = 'MahHuTipNode';

  SetJiaoInfo(tile: number, count: number) {
    this.show(tile, count);
  }
}

export class MissionNode extends GiftPanel {
  static override id = 'MissionNode';
  m_pFanAtlas = markAtlas;
  /** By view: where the panel opens if nobody can sit there. */
  places: readonly (Point | undefined)[] = [];

  get m_pImgBack() {
    return this.node;
  }

  /**
   * The order of the array sets the cells: nTSJGift goes to cell 0, nZAGGift to 1 and nTQXGift to
   * 2.
   */
  SetMissionInfo2({ nTSJGift, nZAGGift, nTQXGift }: MissionInfo2) {
    for (const [cell, gift] of [nTSJGift, nZAGGift, nTQXGift].entries()) this.showGift(cell, gift);
  }

  /**
   * Chairs count from 0, so GAME_PLAYER is the number of the first chair without a player. If
   * places has nothing for its view, m_vBig keeps its value. It is set before the base class shows
   * the panel.
   */
  override ShowLayer(show: boolean) {
    // The side of a fourth chair is free of tiles.
    this.m_vBig = this.places[g_GameData.GetDirectionFromChair(GAME_PLAYER)] ?? this.m_vBig;
    super.ShowLayer(show);
  }
}

export class PlayerUI extends Seat {
  static override id = 'PlayerUI';
  /**
   * declare narrows the type without creating a field, so nothing overwrites what the base class
   * holds.
   */
  declare m_pHeadNode: HeadNodeUI;
  declare m_pMahNode: PlayMahUI;
}

export class ToolbarLayer extends TableTools {
  static override id = 'ToolbarLayer';
}
