/*
 * Gives the shared mahjong head this game's kit and id.
 */
import { MahjongHead } from '../mahjong/widgets/seats/MahjongHead';
import { kit } from './kit';

export class HeadNodeUI212 extends MahjongHead {
  static override id = 'HeadNodeUI212';
  protected override readonly kit = kit;
}
