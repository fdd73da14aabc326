/*
 * Gives the shared turn clock this game's kit and id.
 */
import { TurnClock } from '../mahjong/widgets/felt/TurnClock';
import { kit } from './kit';

export class ClockNode212 extends TurnClock {
  static override id = 'ClockNode212';
  protected override readonly kit = kit;
}
