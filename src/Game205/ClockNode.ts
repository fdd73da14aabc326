/*
 * Binds the shared turn clock to this game's own kit.
 */
import { TurnClock } from '../mahjong/widgets/felt/TurnClock';
import { kit } from './kit';

export class ClockNode extends TurnClock {
  static override id = 'ClockNode';
  protected override readonly kit = kit;
}
