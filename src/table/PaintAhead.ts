import { Component, instantiate, type Node, type NodeData, use } from '../engine';

/** By then the scene itself has been drawn, and what only the last one needed is forgotten. */
const firstAfter = 0.5;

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
    this.schedule(this.paintOne, 0, { delay: firstAfter });
  }

  private paintOne(): void {
    this.shown?.destroy();
    const thing = this.things[this.next++];
    this.shown = thing ? instantiate({ ...thing, active: true, button: undefined }) : null;
    if (this.shown) this.node.addChild(this.shown);
    else this.unschedule(this.paintOne);
  }
}

export const paintAhead = (things: readonly NodeData[]): NodeData => ({
  name: 'PaintAhead',
  components: [use(PaintAhead, { things })],
});
