import type { Component, Node } from '../../engine';

// Features that the lobby opens and that stand on their own. A lobby without one hides the buttons that lead there.

export interface Panel extends Component {
  ShowLayer(show: boolean): void;
}

export interface SettingsPanel extends Component {
  ShowLayer(show: boolean, toBindPhone?: boolean): void;
}

/** Answers "return" to `onClick` by closing itself. */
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

/** Its children are found by their components' names: "FriendMainLayer", "OpenRoomLayer". */
export interface FriendCentre extends Panel {}

export interface OpenRoomPanel extends Component {
  ShowLayerEx(): void;
}

export interface QuickPay extends Component {
  setParentComponent(scene: Component): void;
  ShowLayer(show: boolean, pack: number): void;
}

/** Where a player chooses the rules of a new friend room. */
export interface RuleDialog extends Panel {
  m_nKindid: number;
  /** Whom to invite. */
  m_setUserids: object;
}

/** A component that this module knows only by its name, on a child of the node. */
export function childPanel<T extends Component>(node: Node, name: string): T | null {
  for (const child of node.children) {
    const found = child.getComponent(name);
    if (found) return found as T;
  }
  return null;
}
