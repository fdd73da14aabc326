import type { Node } from './Node';

/** What changed on a node since it was last drawn. */
export const Change = { place: 1, look: 2, visual: 4, children: 8, shown: 16, all: 31 } as const;

/**
 * Tells the renderer, once a frame for each node, that something on the node changed. Without a renderer
 * there is no listener and nothing is kept.
 */
export const changes = {
  listener: null as ((node: Node) => void) | null,
  /** Told of every node that has come to its end. */
  gone: null as ((node: Node) => void) | null,
  /** Paints what a tree shows, also when it is hidden. False: there is more to paint than fits until `end`. */
  paint: null as ((tree: Node, end: number) => boolean) | null,
};
