import { SeatClock } from '../table/widgets/SeatClock';
import { g_GameData } from './common/GameClientDataSRDDZ';
import { kit } from './kit';

export class ClockNode extends SeatClock {
  static override id = 'ClockNodeSRDDZ';
  protected override readonly kit = kit;

  protected override showSeconds(): void {
    super.showSeconds();
    g_GameData.m_nTime = this._int_timer;
  }
}
