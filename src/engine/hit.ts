import { apply, applyInverse, combine, contains, type Matrix, type Point } from './geometry';
import type { Node } from './Node';

const touchEvents = ['touchstart', 'touchmove', 'touchend', 'touchcancel', 'touchwatch'] as const;

/** The topmost node at a point of the world that can be seen and listens to touches. */
export function touchedAt(root: Node, point: Point): Node | null {
  return search(root, root.matrix, point);
}

function search(node: Node, matrix: Matrix, point: Point): Node | null {
  if (!node.activeInHierarchy || !node.visible || node.opacity === 0) return null;
  if (node.clip && !contains(node.box, applyInverse(matrix, point.x, point.y))) return null;
  for (let i = node.children.length - 1; i >= 0; i--) {
    const child = node.children[i]!;
    const found = search(child, combine(matrix, child.matrix), point);
    if (found) return found;
  }
  return touchEvents.some((type) => node.hears(type)) && near(node, matrix, point, 0) ? node : null;
}

/** Whether a point of the world lies on the node's touch area or at most `slack` design units beside it. */
export function reaches(node: Node, point: Point, slack = 0): boolean {
  return near(node, node.worldMatrix, point, slack);
}

function near(node: Node, matrix: Matrix, point: Point, slack: number): boolean {
  const { x, y, width, height } = node.box;
  const local = applyInverse(matrix, point.x, point.y);
  const margin = node.touchMargin;
  const nearest = apply(
    matrix,
    Math.min(Math.max(local.x, x - margin), x + width + margin),
    Math.min(Math.max(local.y, y - margin), y + height + margin),
  );
  return Math.hypot(nearest.x - point.x, nearest.y - point.y) <= slack + 1e-6;
}
