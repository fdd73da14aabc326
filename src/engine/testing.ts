import { actions } from './actions/runner';
import { onError } from './alive';
import type { Node } from './Node';
import { instantiate, type NodeData } from './prefab';
import { stage } from './Stage';
import { scheduler } from './scheduler';
import { updates } from './updates';

/** The stage as tests use it: no waiting, own clock, and every mistake of a screen fails the test. */
export function testStage() {
  const errors: unknown[] = [];
  onError((error) => errors.push(error));
  stage.world.destroyChildren();
  stage.resize(1280, 720);
  const check = () => {
    if (errors.length) throw errors.splice(0)[0];
  };
  return {
    /** Adds a prefab to the running tree. */
    show(data: NodeData): Node {
      const made = instantiate(data);
      stage.world.addChild(made);
      check();
      return made;
    },
    /** One frame of that length. */
    step(seconds: number): void {
      stage.step(seconds);
      check();
    },
    /** Many frames of 1/60 s. */
    run(seconds: number): void {
      for (let left = seconds; left > 1e-9; left -= 1 / 60) this.step(Math.min(left, 1 / 60));
    },
    /** What is left behind shows here. */
    counts() {
      return {
        nodes: countNodes(stage.world),
        timers: scheduler.count,
        actions: actions.count,
        updates: updates.count,
      };
    },
    errors,
  };
}

function countNodes(node: Node): number {
  return node.children.reduce((sum, child) => sum + countNodes(child), 1);
}
