import { actions } from './actions/runner';
import type { Node } from './Node';
import { stage } from './Stage';
import { scheduler } from './scheduler';
import { updates } from './updates';

/** Counts all that lives on the stage: what a closed screen left behind shows here. */
export function census() {
  const all = { nodes: 0, listeners: stage.events.size };
  const count = (node: Node) => {
    all.nodes++;
    all.listeners += node.listenerCount;
    node.children.forEach(count);
  };
  count(stage.world);
  return { ...all, timers: scheduler.count, actions: actions.count, updates: updates.count };
}
