/*
 * Narrows the tiles of a seat to PlayMahUI212, in type only.
 */
import { Seat } from '../mahjong/widgets/seats/Seat';
import type { PlayMahUI212 } from './PlayMahUI212';

export class PlayerUI212 extends Seat {
  static override id = 'PlayerUI212';
  declare m_pMahNode: PlayMahUI212;
}
