import { call, fadeIn, fadeOut, type Node, sequence } from '../../engine';

export function comeIn(node: Node, seconds: number) {
  node.stopAllActions();
  node.opacity = 0;
  node.active = true;
  node.runAction(fadeIn(seconds));
}

/** Fades a node out, and then switches it off. */
export function goOut(node: Node) {
  node.stopAllActions();
  const leave = call(() => {
    node.active = false;
  });
  node.runAction(sequence(fadeOut(0.2), leave));
}
