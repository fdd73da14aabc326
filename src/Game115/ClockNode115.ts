/*
 * Gives the shared bomb clock an id of this game.
 */
import { BombClock } from '../cards/bombs/table/BombClock';

export class ClockNode extends BombClock {
  static override id = 'ClockNode115';
}
