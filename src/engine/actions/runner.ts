/*
 * Keeps the started actions of each node and moves them on once a frame. `byNode` holds them all,
 * while `moving` holds just the nodes whose actions advance; `nodeSwitched` takes nodes in and out
 * of it without losing their actions.
 */
import type { Node } from '../Node';
import type { Action } from './Action';

/** Runs the actions of all shown nodes; those of hidden nodes stand still. */
class ActionRunner {
  private byNode = new Map<Node, Action[]>();
  private moving = new Set<Node>();

  run(node: Node, action: Action) {
    // A new array each time, so a loop in `advance` keeps its old one: an action added to the node
    // being advanced waits for the next frame.
    this.byNode.set(node, [...(this.byNode.get(node) ?? []), action]);
    if (node.activeInHierarchy) this.moving.add(node);
    action.start(node);
  }

  stop(node: Node, action?: Action) {
    const all = this.byNode.get(node);
    if (!all) return;
    const ended = action ? all.filter((one) => one === action) : all;
    for (const one of ended) one.stop();
    this.keep(
      node,
      all.filter((one) => !ended.includes(one)),
    );
  }

  nodeSwitched(node: Node, on: boolean) {
    if (on && this.byNode.has(node)) this.moving.add(node);
    else this.moving.delete(node);
  }

  advance(dt: number) {
    for (const node of [...this.moving]) {
      for (const action of this.byNode.get(node) ?? []) {
        // A callback may have switched the node off or ended its last action.
        if (!this.moving.has(node)) break;
        // An earlier action may have stopped this one.
        if (!this.byNode.get(node)?.includes(action)) continue;
        if (action.advance(dt) >= 0) this.drop(node, action);
      }
    }
  }

  get count() {
    let count = 0;
    for (const actions of this.byNode.values()) count += actions.length;
    return count;
  }

  private drop(node: Node, action: Action) {
    const all = this.byNode.get(node);
    if (all)
      this.keep(
        node,
        all.filter((one) => one !== action),
      );
  }

  private keep(node: Node, actions: Action[]) {
    if (actions.length) this.byNode.set(node, actions);
    else {
      // No empty list stays, so `has` in `nodeSwitched` means that there is something to run.
      this.byNode.delete(node);
      this.moving.delete(node);
    }
  }
}

export const actions = new ActionRunner();
