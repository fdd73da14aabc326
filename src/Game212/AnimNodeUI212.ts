/*
 * Gives the shared table animations the kit of this game.
 */
import { TableAnimations } from '../mahjong/widgets/felt/TableAnimations';
import { kit } from './kit';

export class AnimNodeUI212 extends TableAnimations {
  static override id = 'AnimNodeUI212';
  protected override readonly kit = kit;
}
