import { Component, instantiate, type Node, type NodeData, use } from '../engine';

/** Seconds to wait, until the scene itself has been drawn. */
const firstAfter = 0.5;
/** Lists that are already painted; the painted pictures are kept. */
const painted = new WeakSet<readonly NodeData[]>();

/**
 * Paints things before they are needed, one in each frame, so that the table does not stutter when they all
 * appear. They are hidden below the scenery.
 */
class PaintAhead extends Component {
  static override id = 'table/PaintAhead';
  things: readonly NodeData[] = [];
  private next = 0;
  private shown: Node | null = null;

  override onLoad(): void {
    if (!painted.has(this.things)) this.schedule(this.paintOne, 0, { delay: firstAfter });
  }

  private paintOne(): void {
    this.shown?.destroy();
    const thing = this.things[this.next++];
    this.shown = thing ? instantiate({ ...thing, active: true, button: undefined }) : null;
    if (this.shown) this.node.addChild(this.shown);
    else {
      painted.add(this.things);
      this.unschedule(this.paintOne);
    }
  }
}

export const paintAhead = (things: readonly NodeData[]): NodeData => ({
  name: 'PaintAhead',
  components: [use(PaintAhead, { things })],
});
