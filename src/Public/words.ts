import { words } from '../base/words';
import type { Node, NodeData } from '../engine';
import { isAndroid } from '../platform/profile';
import { Speaker } from './Speaker';
import { TipNode } from './TipScript';
import { ToastLayer } from './ToastLayer';
import { placeOver, Z_ORDER } from './zOrders';

/** Of the scene that runs. */
let scene: Node | null = null;
let speaker: Speaker | null = null;

/** Puts the message box over a scene. From then on the whole client speaks to its player through this scene. */
export function placeMessageBox(over: Node, data: NodeData): TipNode {
  const box = placeOver(over, data, TipNode, Z_ORDER.messageBox);
  scene = over;
  speaker = new Speaker(box);
  Object.assign(words, { tell, ask });
  return box;
}

/** How a panel speaks that has a box of its own. Android shows one dialog for all, so there the scene speaks for it. */
export const speakerOf = (box: TipNode): Speaker => (isAndroid() && speaker) || new Speaker(box);

/** A message that waits to be read. */
export function tell(text: string, then: (() => void) | null = null): void {
  speaker?.tell(text, then);
}

export function ask(text: string, yes: () => void, no: (() => void) | null = null): void {
  speaker?.ask(text, yes, no);
}

/** Of a question that has lost its sense. */
export function takeBack(text: string): void {
  speaker?.takeBack(text);
}

/** A line that fades by itself. */
export function toast(text: string, seconds?: number): void {
  // Panels may have toasts of their own further down.
  const toasts = scene?.children.map((child) => child.getComponent(ToastLayer)).find(Boolean);
  if (toasts) toasts.ShowMsg(text, seconds);
  else tell(text);
}
