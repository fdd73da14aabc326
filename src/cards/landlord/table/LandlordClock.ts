import { SeatClock } from '../../../table/widgets/clocks/SeatClock';
import type { LandlordData } from '../LandlordData';

/** The clock of a seat. It copies its seconds into the game's data. */
export abstract class LandlordClock extends SeatClock {
  protected abstract readonly data: LandlordData;

  protected override showSeconds() {
    super.showSeconds();
    this.data.m_nTime = this._int_timer;
  }
}
