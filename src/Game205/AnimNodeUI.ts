/*
 * Binds the shared table animations to this game's own kit.
 */
import { TableAnimations } from '../mahjong/widgets/felt/TableAnimations';
import { kit } from './kit';

export class AnimNodeUI extends TableAnimations {
  static override id = 'AnimNodeUI';
  protected override readonly kit = kit;
}
