import { HandTouches } from '../mahjong/widgets/HandTouches';
import { kit } from './kit';

/** The tiles before one seat; the own ones can be touched. */
export class PlayMahUI212 extends HandTouches {
  static override id = 'PlayMahUI212';
  protected override readonly kit = kit;

  /** The server counts the chairs from the winner to the giver, so each seat turns the arrow in its own way. */
  protected override winArrow(value: number): string {
    return `Arrows${(this.viewChair + value) % 4}`;
  }
}
