import type { tagUserData } from '../base/GlobalDef';
import type { Component, Node } from '../engine';

/** A player's picture, name and marks at a seat. */
export interface SeatHead extends Component {
  /** One of the `HN_MODE_` values. */
  m_nMode: number;
  /** Width of the name if it stands on the right of the picture. */
  readonly nameBeside?: number;
  /** Takes away all marks. */
  Clear(): void;
  SetMode(mode: number): void;
  SetUserData(user: tagUserData): void;
  SetOffline(on: boolean): void;
  SetTuGuan(on: boolean): void;
}

/** The nodes of a seat. */
export interface Seat {
  m_pHeadNode: SeatHead;
  m_pImgReady: Node;
  /** Button for an empty seat in place of the head, in games that have one. */
  invite?: Node;
}
