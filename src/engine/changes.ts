import type { Node } from './Node';

/** What changed on a node since it was last drawn. */
export const Change = { place: 1, look: 2, visual: 4, children: 8, shown: 16, all: 31 } as const;

/**
 * Nodes tell the drawing side here, once a frame each, that something on them
 * changed. Without a renderer nobody listens and nothing is kept.
 */
export const changes = {
  listener: null as ((node: Node) => void) | null,
  /** Told of every node that has come to its end. */
  gone: null as ((node: Node) => void) | null,
};
