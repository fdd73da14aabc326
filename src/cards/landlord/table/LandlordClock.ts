import { SeatClock } from '../../../table/widgets/clocks/SeatClock';
import type { LandlordData } from '../LandlordData';

/** The clock of a seat at a landlord table, whose game knows what it shows. */
export abstract class LandlordClock extends SeatClock {
  protected abstract readonly data: LandlordData;

  protected override showSeconds(): void {
    super.showSeconds();
    this.data.m_nTime = this._int_timer;
  }
}
