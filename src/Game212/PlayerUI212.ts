import { Seat } from '../mahjong/widgets/Seat';

export class PlayerUI212 extends Seat {
  static override id = 'PlayerUI212';
}
