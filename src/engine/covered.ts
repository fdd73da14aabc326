import type { Node } from './Node';

/** All shown nodes that block touches for the nodes behind them. */
export const shields = new Set<Node>();

/** Whether a visible node that fills the screen and blocks touches lies in front of this node. */
export function isCovered(node: Node) {
  for (const shield of shields) {
    if (shield.visual && shield.opacity > 0 && liesBefore(shield, node) && fillsScreen(shield)) return true;
  }
  return false;
}

function liesBefore(one: Node, other: Node) {
  const [path, otherPath] = [pathTo(one), pathTo(other)];
  let level = 0;
  while (path[level] && path[level] === otherPath[level]) level++;
  const [branch, otherBranch] = [path[level], otherPath[level]];
  if (!branch?.parent || !otherBranch) return false;
  const { children } = branch.parent;
  return children.indexOf(branch) > children.indexOf(otherBranch);
}

function fillsScreen(node: Node) {
  const { x, y, width, height } = node.worldBox;
  const [world] = pathTo(node);
  return x < 1 && y < 1 && x + width > world.width - 1 && y + height > world.height - 1;
}

function pathTo(node: Node) {
  const path = [];
  for (let at: Node | null = node; at; at = at.parent) path.unshift(at);
  return path;
}
