import type { Node } from '../../engine';

/** A panel or dialog that is open over a scene. */
export interface Closable {
  readonly node: Node;
  /** Handles the back key. Returns whether it used it. */
  goBack(): boolean;
  /** The part of the screen's height that it covers, in design units from the lower edge. */
  readonly span: { bottom: number; top: number };
}

const open: Closable[] = [];

/**
 * Gives the back key to the topmost open panel, even if one below it was opened later. The scene gets the key
 * if that panel does not use it.
 */
export const backKey = {
  opened(one: Closable) {
    backKey.closed(one);
    open.push(one);
  },

  closed(one: Closable) {
    const index = open.indexOf(one);
    if (index >= 0) open.splice(index, 1);
  },

  get top() {
    return open.reduce<Closable | undefined>(
      (top, one) => (top && isBelow(one.node, top.node) ? top : one),
      undefined,
    );
  },

  press() {
    return backKey.top?.goBack() ?? false;
  },
};

/** Whether `one` is drawn before `other`. */
function isBelow(one: Node, other: Node) {
  const [places, others] = [one, other].map(placesOf);
  const parting = places.findIndex((place, depth) => place !== others[depth]);
  return parting < 0 ? places.length < others.length : places[parting] < (others[parting] ?? -1);
}

/** The node's index among its siblings, and those of its parents, from the root down. */
const placesOf = (node: Node): number[] =>
  node.parent ? [...placesOf(node.parent), node.parent.children.indexOf(node)] : [];

/** The part of the screen's height that a node covers. */
export function spanOf({ worldBox: { y, height } }: Node) {
  return { bottom: y, top: y + height };
}
