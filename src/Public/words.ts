import { words } from '../base/words';
import type { Node, NodeData } from '../engine';
import { MB_TIP_OK, MB_TIP_OKCANCEL, TipNode } from './TipScript';
import { ToastLayer } from './ToastLayer';
import { placeOver, Z_ORDER } from './zOrders';

const title = '提示';

/** Of the scene that runs. */
let box: TipNode | null = null;

/** Puts the message box over a scene. From then on the whole client speaks to its player through this scene. */
export function placeMessageBox(scene: Node, data: NodeData): TipNode {
  box = placeOver(scene, data, TipNode, Z_ORDER.messageBox);
  Object.assign(words, { tell, ask });
  return box;
}

/** A message that waits to be read. */
export function tell(text: string, then: (() => void) | null = null): void {
  box?.showTipeNode(title, text, MB_TIP_OK, true, box, then);
}

export function ask(text: string, yes: () => void, no: (() => void) | null = null): void {
  box?.showTipeNode(title, text, MB_TIP_OKCANCEL, true, box, yes, box, no);
}

/** A line that fades by itself. */
export function toast(text: string, seconds?: number): void {
  // Panels may have toasts of their own further down.
  const toasts = box?.node.parent?.children.map((child) => child.getComponent(ToastLayer)).find(Boolean);
  if (toasts) toasts.ShowMsg(text, seconds);
  else tell(text);
}
