/*
 * Finds the point where a press reaches a node, or tells why none would. Sight is checked first,
 * then the hit test is asked what lies at the middle of the node's box.
 */
import type { Point } from './geometry';
import { touchedAt } from './hit';
import type { Node } from './Node';
import { stage } from './Stage';

/** Where a finger finds the node. */
export function touchableMiddle(node: Node): Point {
  const obstacle = whatHides(node);
  if (obstacle) throw new Error(`${node.path} ${obstacle}`);
  return middleOf(node);
}

/** A person can only press what is in sight and what nothing else covers. */
export const canBeTouched = (node: Node) => whatHides(node) === '';

function whatHides(node: Node) {
  if (!canBeSeen(node)) return 'cannot be seen';
  const touched = touchedAt(stage.world, middleOf(node));
  if (!touched) return 'takes no touch';
  // Relatives count in both directions: a text may lie on the button that takes its touch, or a
  // button inside the node.
  return isBelow(touched, node) || isBelow(node, touched) ? '' : `is covered by ${touched.path}`;
}

function middleOf(node: Node): Point {
  const { x, y, width, height } = node.worldBox;
  return { x: x + width / 2, y: y + height / 2 };
}

function canBeSeen(node: Node) {
  // One ancestor with opacity 0 is enough to hide the node; a faint one is not.
  for (let at: Node | null = node; at; at = at.parent) if (!at.visible || at.opacity === 0) return false;
  return node.activeInHierarchy;
}

function isBelow(node: Node | null, above: Node) {
  for (; node; node = node.parent) if (node === above) return true;
  return false;
}
