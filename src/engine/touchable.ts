import type { Point } from './geometry';
import { touchedAt } from './hit';
import type { Node } from './Node';
import { stage } from './Stage';

/** Where a finger finds the node. A person can only press what is in sight and what nothing else covers. */
export function touchableMiddle(node: Node): Point {
  if (!canBeSeen(node)) throw new Error(`${node.path} cannot be seen`);
  const { x, y, width, height } = node.worldBox;
  const middle = { x: x + width / 2, y: y + height / 2 };
  const touched = touchedAt(stage.world, middle);
  if (!touched) throw new Error(`Nothing takes a touch at ${node.path}`);
  if (!isBelow(touched, node) && !isBelow(node, touched)) {
    throw new Error(`${node.path} is covered by ${touched.path}`);
  }
  return middle;
}

function canBeSeen(node: Node): boolean {
  for (let at: Node | null = node; at; at = at.parent) if (!at.visible || at.opacity === 0) return false;
  return node.activeInHierarchy;
}

function isBelow(node: Node | null, above: Node): boolean {
  for (; node; node = node.parent) if (node === above) return true;
  return false;
}
