import { tableAbove } from '../../../table/tableAbove';
import { SeatClock } from '../../../table/widgets/clocks/SeatClock';
import type { LandlordScene } from './LandlordScene';

/** The clock of a seat. It copies its seconds into the game's data. */
export abstract class LandlordClock extends SeatClock {
  protected override showSeconds() {
    super.showSeconds();
    tableAbove<LandlordScene>(this)!.data.m_nTime = this._int_timer;
  }
}
