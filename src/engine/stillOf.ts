import { Node } from './Node';
import type { Visual } from './visual';

/** A picture of what a node and all below it show at this moment. Nothing in it lives. */
export function stillOf(node: Node) {
  const still = new Node();
  still.copy(node);
  still.visual = node.visual && asItIs(node.visual);
  for (const child of node.children) if (child.active && child.visible) still.addChild(stillOf(child));
  return still;
}

const asItIs = (visual: Visual): Visual =>
  visual.kind === 'text'
    ? { kind: 'text', lines: visual.lines, style: visual.style }
    : { kind: 'picture', picture: visual.picture, shownPart: visual.shownPart };
