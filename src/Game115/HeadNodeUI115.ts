import { CardHead } from '../cards/widgets/seats/CardHead';
import { kit } from './kit';

export class HeadNodeUI extends CardHead {
  static override id = 'HeadNodeUI115';
  protected override readonly kit = kit;
}
