/*
 * Shows three mission gifts in the shared gift panel, with this game's kit and mark atlas.
 */
import { markAtlas } from '../art/marks/atlas';
import type { MissionInfo2 } from '../mahjong/tableRecords';
import { GiftPanel } from '../table/widgets/gifts/GiftPanel';
import { kit } from './kit';

export class MissionNode extends GiftPanel {
  static override id = 'MissionNode';
  protected override readonly kit = kit;
  m_pFanAtlas = markAtlas;

  get m_pImgBack() {
    return this.node;
  }

  SetMissionInfo2({ nTSJGift, nZAGGift, nTQXGift }: MissionInfo2) {
    // The order of this list picks the cell: nTSJGift goes to 0, nTQXGift to 2.
    for (const [cell, gift] of [nTSJGift, nZAGGift, nTQXGift].entries()) this.showGift(cell, gift);
  }
}
