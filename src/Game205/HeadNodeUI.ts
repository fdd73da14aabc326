/*
 * Draws a seat's head with this game's kit and rules for its mark and points.
 */
import { MahjongHead } from '../mahjong/widgets/seats/MahjongHead';
import { isPointTable } from '../table/rooms';
import { ULS_WUFENG } from './common/GameData';
import { kit } from './kit';

export class HeadNodeUI extends MahjongHead {
  static override id = 'HeadNodeUI';
  protected override readonly kit = kit;

  SetUserStatus(status: number) {
    // Only bit 16 counts: status 18 passes 'wf', status 2 passes false.
    this.showMark(this.m_pImgQue, (status & ULS_WUFENG) !== 0 && 'wf');
  }

  protected override get showsPoints() {
    return isPointTable(false);
  }
}
