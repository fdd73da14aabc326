import type { tagUserData } from '../base/GlobalDef';
import type { Component, Node } from '../engine';

// Panels and services that tables only call. A scene does without those that it has not bound.

interface Panel extends Component {
  ShowLayer(show: boolean): void;
}

export interface SettingsPanel extends Panel {}

export interface QuickPay extends Component {
  setParentComponent(scene: Component): void;
  ShowLayer(show: boolean, pack: number, lacking: number): void;
}

/** A player's picture, name and marks at a seat. */
export interface SeatHead extends Component {
  /** One of the `HN_MODE_` values. */
  m_nMode: number;
  /** How far the name reaches that stands on the right of the picture, if it stands there. */
  readonly nameBeside?: number;
  /** Takes away all marks. */
  Clear(): void;
  SetMode(mode: number): void;
  SetUserData(user: tagUserData): void;
  SetOffline(on: boolean): void;
  SetTuGuan(on: boolean): void;
}

/** What a table shows of whoever sits at one of its views. */
export interface Seat {
  m_pHeadNode: SeatHead;
  m_pImgReady: Node;
  /** Stands at an empty seat in place of the head, where a game has such a button. */
  invite?: Node;
}
