import type { Node } from './Node';

/** Distances from the parent's edges or middle, in design units. Two opposite edges stretch the node. */
export interface Align {
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
  /** Shift from the parent's middle. */
  centerX?: number;
  centerY?: number;
}

export function applyAlign(node: Node, parent: Node, align: Align): void {
  const box = parent.box;
  const { left, right, top, bottom, centerX, centerY } = align;
  if (left !== undefined && right !== undefined)
    node.width = Math.max(0, box.width - left - right) / node.scaleX;
  if (top !== undefined && bottom !== undefined)
    node.height = Math.max(0, box.height - top - bottom) / node.scaleY;
  const width = node.width * node.scaleX;
  const height = node.height * node.scaleY;
  if (left !== undefined) node.x = box.x + left + width * node.anchorX;
  else if (right !== undefined) node.x = box.x + box.width - right - width * (1 - node.anchorX);
  else if (centerX !== undefined) node.x = box.x + box.width / 2 + centerX + width * (node.anchorX - 0.5);
  if (bottom !== undefined) node.y = box.y + bottom + height * node.anchorY;
  else if (top !== undefined) node.y = box.y + box.height - top - height * (1 - node.anchorY);
  else if (centerY !== undefined) node.y = box.y + box.height / 2 + centerY + height * (node.anchorY - 0.5);
}
