import { SeatHead } from '../table/widgets/seats/SeatHead';
import { AudioUtils315 } from './AudioUtils315';

export class HeadNodeUI315 extends SeatHead {
  static override id = 'HeadNodeUI315';
  protected override readonly kit = { scene: 'GameScene315', sounds: AudioUtils315 };
}
