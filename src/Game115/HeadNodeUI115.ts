/*
 * Gives the common card head this game's own id, nothing more.
 */
import { CardHead } from '../cards/widgets/seats/CardHead';

export class HeadNodeUI extends CardHead {
  static override id = 'HeadNodeUI115';
}
