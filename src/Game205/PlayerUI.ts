/*
 * Narrows the shared seat's head and tiles to this game's classes, for type checking only.
 */
import { Seat } from '../mahjong/widgets/seats/Seat';
import type { HeadNodeUI } from './HeadNodeUI';
import type { PlayMahUI } from './PlayMahUI';

export class PlayerUI extends Seat {
  static override id = 'PlayerUI';
  declare m_pHeadNode: HeadNodeUI;
  declare m_pMahNode: PlayMahUI;
}
