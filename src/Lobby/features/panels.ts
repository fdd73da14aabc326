import type { Component, Node } from '../../engine';

// Panels that the lobby opens. Where one is missing, the lobby hides the buttons that lead to it.

export interface Panel extends Component {
  ShowLayer(show: boolean): void;
}

export interface SettingsPanel extends Component {
  ShowLayer(show: boolean, toBindPhone?: boolean): void;
}

/** A panel that closes itself when `onClick` gets "return". */
interface Slide extends Component {
  onClick(sender: null, data: string): void;
}

export interface Shop extends Slide {
  /** Asks for purchases of earlier runs that have not arrived. */
  begin(): void;
  show(toExchangeDiamonds?: boolean): void;
  Update(): void;
}

export interface Profile extends Slide {
  show(): void;
  Update(): void;
}

export interface Ranks extends Component {
  show(): void;
}

export interface Help extends Component {
  Show(): void;
}

export interface SafeBox extends Component {
  setVisible(show: boolean): void;
}

export interface Notices extends SafeBox {
  HttpGetNotice(): void;
}

export interface DailyGifts extends Panel {
  HttpGetGameList(): void;
  m_pSignNode: { HttpGetSignInfo(): void };
  m_pDiBaoNode: { HttpGetDiBaoInfo(): void };
  m_pWXShareNode: { HttpGetShareInfo(): void } | null;
}

export interface Activities extends Panel {
  HttpGetVersion(startTick: number): void;
}

export interface Promotion extends Component {
  show(): void;
  verifyPromote(referrer: number | string): void;
}

export interface GiftExchange extends Panel {}

export interface Market extends Component {
  Update(): void;
  show(): void;
}

export interface GameRecords extends Component {
  ShowLayer(show: boolean, plaza?: number): void;
}

/**
 * The friend centre. Its panels are children, named by their components: "FriendMainLayer", "OpenRoomLayer".
 */
export interface FriendCentre extends Panel {}

export interface OpenRoomPanel extends Component {
  ShowLayerEx(): void;
}

export interface QuickPay extends Component {
  setParentComponent(scene: Component): void;
  ShowLayer(show: boolean, pack: number): void;
}

/** The dialog for the rules of a new friend room. */
export interface RuleDialog extends Panel {
  m_nKindid: number;
  /** The ids of the friends to invite. */
  m_setUserids: object;
}

/** Finds a component by its name on a child of the node, because this module cannot import it. */
export function childPanel<T extends Component>(node: Node, name: string) {
  for (const child of node.children) {
    const found = child.getComponent(name);
    if (found) return found as T;
  }
  return null;
}
