import { SeatHead } from '../mahjong/widgets/SeatHead';
import { ULS_WUFENG } from './common/GameData';
import { kit } from './kit';

export class HeadNodeUI extends SeatHead {
  static override id = 'HeadNodeUI';
  protected override readonly kit = kit;

  SetUserStatus(status: number): void {
    const hasNoWinds = (status & ULS_WUFENG) !== 0;
    this.m_pImgQue.active = hasNoWinds;
    if (hasNoWinds) this.dress(this.m_pImgQue, 'wf');
  }
}
