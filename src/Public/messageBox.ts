import { sceneMessageBox } from '../base/messageBox';
import type { Node, NodeData } from '../engine';
import { MB_TIP_OK, MB_TIP_OKCANCEL, TipNode } from './TipScript';
import { placeOver, Z_ORDER } from './zOrders';

/** Puts the message box over a scene. From then on services speak through it, too. */
export function placeMessageBox(scene: Node, data: NodeData): TipNode {
  const box = placeOver(scene, data, TipNode, Z_ORDER.messageBox);
  sceneMessageBox.show = (text, onOk) => {
    const kind = onOk ? MB_TIP_OKCANCEL : MB_TIP_OK;
    box.showTipeNode('提示', text, kind, true, box, onOk ?? null);
  };
  return box;
}
