import { strike } from '../audio/strike';
import { census } from '../census';
import type { Point } from '../geometry';
import type { Node } from '../Node';
import { page } from '../page';
import { stage } from '../Stage';
import { touchableMiddle } from '../touchable';
import { Label } from '../widgets/Label';
import type { Engine } from './startEngine';

/** What browser tests can ask of the page. While developing it stands at `window.engineHook`. */
export function createTestHook(engine: Engine) {
  const nodeAt = (path: string) => stage.world.child(path);
  const labels = (path = '') => {
    const all = (path ? nodeAt(path) : stage.world).getComponentsBelow(Label);
    return all.filter((label) => label.node.activeInHierarchy && label.text);
  };
  let last = { seen: '', time: 0 };
  /** A place, unless what stands there was elsewhere in an earlier frame. */
  const standsStill = (what: string, place: Point) => {
    const seen = JSON.stringify([what, place]);
    if (seen !== last.seen) last = { seen, time: stage.time };
    if (stage.time === last.time) return undefined;
    engine.draw();
    return place;
  };
  return {
    engine,
    stage,
    nodeAt,
    labelAt: (path: string) => nodeAt(path).getComponent(Label)!,
    /** Whether the button at `path` is shown and enabled. */
    canBePressed(path: string) {
      const node = stage.find(path);
      return (
        node?.activeInHierarchy === true &&
        node.components.some((one) => 'interactable' in one && one.interactable === true)
      );
    },
    /** The middle of a node, where the browser's own touches go. */
    place: (path: string) => middleOf(nodeAt(path)),
    /** Where a finger finds a node, or nothing while the node still moves. */
    placeToTouch: (path: string) => standsStill(path, page.toClient(touchableMiddle(nodeAt(path)))),
    /** Where a finger finds a text at or below `path`; of several the topmost. */
    placeOfText(text: string, path = '') {
      const found = labels(path).findLast((label) => label.text === text && isInSight(label.node));
      return found && standsStill(text, page.toClient(touchableMiddle(found.node)));
    },
    /** Renders a sound, to be measured. */
    strike,
    /** All texts on the screen at and below a node, from back to front. */
    texts: (path = '') => labels(path).map((label) => label.text),
    /** Moves the clock and draws. After the first call the clock moves only here. */
    step(seconds: number, frames = 1) {
      engine.loop.stop();
      for (let i = 0; i < frames; i++) {
        stage.step(seconds / frames);
        engine.draw();
      }
    },
    /** Moves the clock without drawing, which takes most of the time. */
    pass(seconds: number) {
      engine.loop.stop();
      stage.step(seconds);
    },
    census: () => ({
      ...census(),
      drawn: engine.view.drawn,
      painted: engine.view.paintings.painted,
      paintings: engine.view.paintings.count,
    }),
  };
}

function middleOf(node: Node) {
  const { x, y, width, height } = node.worldBox;
  return page.toClient({ x: x + width / 2, y: y + height / 2 });
}

function isInSight(node: Node | null): boolean {
  return !node || (node.opacity === 255 && node.visible && isInSight(node.parent));
}

export type TestHook = ReturnType<typeof createTestHook>;
