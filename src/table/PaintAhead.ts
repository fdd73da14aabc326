import { Component, instantiate, type Node, type NodeData, use } from '../engine';

/** By then the scene itself has been drawn. */
const firstAfter = 0.5;
/** What has been painted once is kept. */
const painted = new WeakSet<readonly NodeData[]>();

/**
 * Has things painted before they are needed, one a frame, so that a table does not falter in the moment when
 * they all appear. It lies below the scenery, where nobody sees it.
 */
export class PaintAhead extends Component {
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
