import { Component } from '../Component';
import { changes } from '../changes';
import type { Node } from '../Node';
import { instantiate, type NodeData, use } from '../prefab';
import { stage } from '../Stage';

/** Seconds until the scene itself has been drawn. */
const firstAfter = 0.5;
/** Milliseconds of a frame that go into it. */
const most = 16;
/** Seconds after a touch that belong to what it led to. */
const rest = 0.5;
/** A tree, or the path of something in the scene that is still hidden, and is painted as it stands by then. */
type Thing = NodeData | string;
/** Lists that have been painted. Their pictures are kept. */
const painted = new WeakSet<readonly Thing[]>();

/**
 * Paints things before they are needed, a little in each frame, so that the screen does not falter in the moment
 * when they all appear. It shows none of them, and is disabled as soon as all are painted.
 */
export class PaintAhead extends Component {
  static override id = 'PaintAhead';
  things: readonly Thing[] = [];
  private next = 0;
  private thing: Node | null = null;

  override onLoad() {
    this.node.visible = false;
    if (painted.has(this.things)) this.enabled = false;
    else this.schedule(this.paint, 0, { delay: firstAfter });
  }

  private paint() {
    if (stage.input.quiet < rest || stage.isChanging) return;
    const end = performance.now() + most;
    while (performance.now() < end) {
      if (this.thing && !this.isDone(this.thing, end)) return;
      if (this.thing?.parent === this.node) this.thing.destroy();
      const next = this.things[this.next++];
      if (!next) {
        painted.add(this.things);
        this.unschedule(this.paint);
        this.enabled = false;
        return;
      }
      this.thing = typeof next === 'string' ? this.node.parent!.child(next) : this.bring(next);
    }
  }

  /** What has been opened meanwhile is painted by the screen itself. */
  private isDone(thing: Node, end: number) {
    const isOpen = thing.parent !== this.node && thing.active;
    return isOpen || changes.paint?.(thing, end) !== false;
  }

  private bring(thing: NodeData) {
    const made = instantiate({ ...thing, active: true, button: undefined });
    this.node.addChild(made);
    return made;
  }
}

/** The things may hang on the edges of their parent, which is as large as the screen. */
export const paintAhead = (things: readonly Thing[]): NodeData => ({
  name: 'PaintAhead',
  align: { left: 0, right: 0, top: 0, bottom: 0 },
  components: [use(PaintAhead, { things })],
});

/** A tree as it looks when it appears, without anything that runs. Of pages that are all hidden the first one counts. */
export function looksOf({ size, anchor, scale, align, sprite, label, children = [] }: NodeData): NodeData {
  const shown = children.filter(({ active = true }) => active);
  const seen = shown.length > 0 ? shown : children.slice(0, 1);
  return { size, anchor, scale, align, sprite, label, children: seen.map(looksOf) };
}
