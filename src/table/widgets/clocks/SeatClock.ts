import type { Method } from '../../../Public/Constant';
import { Countdown } from './Countdown';

/** The clock of a seat, at tables where each seat has one. */
export abstract class SeatClock extends Countdown {
  SetClock(id: number, seconds: number, target?: object, selector?: Method) {
    this.begin(id, seconds, target, selector);
  }
}
