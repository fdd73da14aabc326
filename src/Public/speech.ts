import { set } from '../base/record';
import { REFUSED } from '../base/socket/texts';
import { speech } from '../base/tools/speech';
import type { Node, NodeData } from '../engine';
import { Speaker } from './overlays/Speaker';
import { TipNode } from './overlays/TipScript';
import { ToastLayer } from './overlays/ToastLayer';
import { placeOver } from './overlays/zOrders';

/** The running scene. */
let scene: Node | null = null;
let speaker: Speaker | null = null;

/**
 * Puts the message box over a scene. From then on the whole client shows its messages there. Questions of services that
 * the scene before has left open are put again.
 */
export function placeMessageBox(over: Node, data: NodeData, before = speaker) {
  const box = placeOver(over, data, TipNode);
  scene = over;
  speaker = new Speaker(box, before);
  set(speech, { tell, ask: (text, yes) => speaker?.ask(text, yes, null, true) });
  return box;
}

/** Shows a message with one button. Only refusals come without a text. */
export function tell(text: string, then: (() => void) | null = null) {
  speaker?.tell(text || REFUSED, then);
}

export function ask(text: string, yes: () => void, no: (() => void) | null = null) {
  speaker?.ask(text, yes, no);
}

/** Removes a question that does not matter any more. */
export function takeBack(text: string) {
  speaker?.takeBack(text);
}

/** Shows a line that fades by itself. */
export function toast(text: string, seconds?: number, color?: number) {
  const toasts = scene?.children.map((child) => child.getComponent(ToastLayer)).find(Boolean);
  if (toasts) toasts.ShowMsg(text, seconds, color);
  else tell(text);
}
