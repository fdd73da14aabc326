/*
 * Gives the clock of the bomb games this game's kit.
 */
import { BombClock } from '../cards/bombs/table/BombClock';
import { kit } from './kit';

export class ClockNode extends BombClock {
  static override id = 'ClockNodeGUANPAI';
  protected override readonly kit = kit;
}
