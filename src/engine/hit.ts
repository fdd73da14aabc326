import { apply, applyInverse, combine, contains, type Matrix, type Point } from './geometry';
import type { Node } from './Node';

const touchEvents = ['touchstart', 'touchmove', 'touchend', 'touchcancel', 'touchwatch'] as const;

/** The topmost node at a point of the world that can be seen and listens to touches. */
export function touchedAt(root: Node, point: Point): Node | null {
  return allTouchedAt(root, point, 1)[0] ?? null;
}

/** The same with those that it covers, from the top; at most as many as asked for. */
export function allTouchedAt(root: Node, point: Point, most = Number.POSITIVE_INFINITY) {
  const found: Node[] = [];
  search(root, root.matrix, point, most, found);
  return found;
}

/** All that can be seen and listens to touches, at and below a node. */
export function allTouchable(node: Node, found: Node[] = []) {
  if (!isSeen(node)) return found;
  if (listens(node)) found.push(node);
  for (const child of node.children) allTouchable(child, found);
  return found;
}

function search(node: Node, matrix: Matrix, point: Point, most: number, found: Node[]) {
  if (!isSeen(node)) return;
  if (node.clip && !contains(node.box, applyInverse(matrix, point.x, point.y))) return;
  for (let i = node.children.length - 1; i >= 0 && found.length < most; i--) {
    const child = node.children[i];
    search(child, combine(matrix, child.matrix), point, most, found);
  }
  if (found.length < most && listens(node) && near(node, matrix, point, 0)) found.push(node);
}

const isSeen = (node: Node) => node.activeInHierarchy && node.visible && node.opacity > 0;
const listens = (node: Node) => touchEvents.some((type) => node.hears(type));

/** Whether a point of the world lies on the node's touch area or at most `slack` design units beside it. */
export function reaches(node: Node, point: Point, slack = 0) {
  return near(node, node.worldMatrix, point, slack);
}

function near(node: Node, matrix: Matrix, point: Point, slack: number) {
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
