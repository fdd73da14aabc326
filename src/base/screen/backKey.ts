import type { Node } from '../../engine';

/** Something that lies open over a scene. */
export interface Closable {
  readonly node: Node;
  /** Gives whether it made use of the key. */
  goBack(): boolean;
  /** What it takes of the screen's height, in design units from the lower edge. */
  readonly span: { bottom: number; top: number };
}

const open: Closable[] = [];

/**
 * The key that leaves a place belongs to what lies on top, also when something below it was opened later. Only when
 * that has no use for it does the scene get it.
 */
export const backKey = {
  opened(one: Closable): void {
    backKey.closed(one);
    open.push(one);
  },

  closed(one: Closable): void {
    const index = open.indexOf(one);
    if (index >= 0) open.splice(index, 1);
  },

  get top(): Closable | undefined {
    return open.reduce<Closable | undefined>(
      (top, one) => (top && isBelow(one.node, top.node) ? top : one),
      undefined,
    );
  },

  press(): boolean {
    return backKey.top?.goBack() ?? false;
  },
};

/** Whether the one is drawn before the other. */
function isBelow(one: Node, other: Node): boolean {
  const [places, others] = [one, other].map(placesOf);
  const parting = places!.findIndex((place, depth) => place !== others![depth]);
  return parting < 0 ? places!.length < others!.length : places![parting]! < (others![parting] ?? -1);
}

/** From the root down, the place among the children of each parent. */
const placesOf = (node: Node): number[] =>
  node.parent ? [...placesOf(node.parent), node.parent.children.indexOf(node)] : [];

/** What a node takes of the screen's height. */
export function spanOf({ worldBox: { y, height } }: Node): Closable['span'] {
  return { bottom: y, top: y + height };
}
