import { onError } from './alive';
import { census } from './census';
import { instantiate, type NodeData } from './prefab';
import { stage } from './Stage';
import { scheduler } from './scheduler';
import { touchableMiddle } from './touchable';
import { EditBox } from './widgets/EditBox';
import { Label } from './widgets/Label';

/** The stage as tests use it: no waiting, own clock, and every mistake of a screen fails the test. */
export function testStage() {
  const errors: unknown[] = [];
  onError((error) => errors.push(error));
  stage.input.cancelAll();
  stage.world.destroyChildren();
  stage.resize(1280, 720);
  const check = () => {
    if (errors.length) throw errors.splice(0)[0];
  };
  return {
    /** Adds a prefab to the running tree. */
    show(data: NodeData) {
      const made = instantiate(data);
      stage.world.addChild(made);
      check();
      return made;
    },
    /** One frame of that length. */
    step(seconds: number) {
      stage.step(seconds);
      check();
    },
    /** Many frames of 1/60 s. */
    run(seconds: number) {
      for (let left = seconds; left > 1e-9; left -= 1 / 60) this.step(Math.min(left, 1 / 60));
    },
    /** Hides the page for that long. Messages that arrive `meanwhile` come when half of the time has passed. */
    hide(seconds: number, meanwhile = () => {}) {
      const { lag } = scheduler;
      scheduler.lag = () => seconds / 2;
      meanwhile();
      scheduler.lag = lag;
      this.step(seconds);
    },
    /** A finger that presses the middle of the node at `path`. */
    tap(path: string) {
      this.drag(path, 0, 0);
    },
    /** A finger that goes from the middle of the node that far, frame by frame. */
    drag(path: string, dx: number, dy: number, frames = 5) {
      const { x, y } = touchableMiddle(stage.world.child(path));
      // Two presses of a test are never a double click.
      stage.input.rest();
      stage.input.down(1, x, y);
      for (let i = 1; i <= frames && (dx || dy); i++) {
        stage.input.move(1, x + (dx * i) / frames, y + (dy * i) / frames);
        stage.step(1 / 60);
      }
      stage.input.up(1, x + dx, y + dy);
      check();
    },
    /** Writes into the box at `path`; it keeps the keyboard until something else is pressed. */
    write(path: string, text: string) {
      this.tap(path);
      stage.world.child(path).getComponent(EditBox)!.type(text);
      check();
    },
    /** What the label at `path` shows. */
    text(path: string): string {
      const node = stage.world.child(path);
      const label = node.getComponentBelow(Label);
      if (!label) throw new Error(`${path} shows no text`);
      return label.text;
    },
    /** What is left behind shows here. */
    counts: census,
    errors,
  };
}
