import type { Method } from '../../../Public/Constant';
import { Countdown } from './Countdown';

/** The clock of one seat, at tables where each has its own. */
export abstract class SeatClock extends Countdown {
  SetClock(id: number, seconds: number, target?: object, selector?: Method): void {
    this.begin(id, seconds, target, selector);
  }
}
