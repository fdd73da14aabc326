import type { Node } from '../engine';
import type { SeatHead } from './widgets/seats/SeatHead';

/** The nodes of a seat. */
export interface Seat {
  m_pHeadNode: SeatHead;
  m_pImgReady: Node;
  /** Button for an empty seat in place of the head, in games that have one. */
  invite?: Node;
}
