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

/** The screen's width, and what a notch takes from its sides. */
export const screenSides = { width: 0, notch: 0 };

export function applyAlign(node: Node, parent: Node, align: Align) {
  const box = parent.box;
  const { top, bottom, centerX, centerY } = align;
  const left = besideNotch(align.left, parent);
  const right = besideNotch(align.right, parent);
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

/**
 * Adds the notch to a distance from the screen's edge. Distance 0 stays: such a node reaches below the notch.
 */
function besideNotch(distance: number | undefined, parent: Node) {
  return distance && parent.width >= screenSides.width ? distance + screenSides.notch : distance;
}
