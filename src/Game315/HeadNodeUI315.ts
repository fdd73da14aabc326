/*
 * The head of a seat at the table, under an id of its own.
 */
import { SeatHead } from '../table/widgets/seats/SeatHead';

export class HeadNodeUI315 extends SeatHead {
  static override id = 'HeadNodeUI315';
}
