import { Component, type Node, type NodeData, node, part, ScrollView, use } from '../../engine';

/** Units beyond the visible part in which rows are shown already. */
const spare = 100;
/** Room for the shadows of rows beside the list. */
const rim = 6;

/** A list of rows, one below the other. Only rows in view are shown, and a row loads when it first is. */
export class RowList extends Component {
  static override id = 'RowList';
  view!: ScrollView;
  /** Between two rows. */
  gap = 8;
  /** From the top. */
  readonly rows: Node[] = [];

  /** Puts rows below all others, or before the one at a place. */
  add(rows: readonly Node[], index = this.rows.length) {
    this.rows.splice(index, 0, ...rows);
    for (const row of rows) {
      row.active = false;
      this.content.addChild(row);
      row.on('size', this.lay, this);
    }
    this.lay();
  }

  remove(row: Node) {
    const index = this.rows.indexOf(row);
    if (index < 0) return;
    this.rows.splice(index, 1);
    row.destroy();
    this.lay();
  }

  clear() {
    for (const row of this.rows.splice(0)) row.destroy();
    this.lay();
    this.view.scrollTo(0);
  }

  /** Brings the rows into another order; equal ones keep theirs. */
  sort(compare: (one: Node, other: Node) => number) {
    this.rows.sort(compare);
    this.lay();
  }

  find(name: string | number) {
    return this.content.find(String(name));
  }

  get content() {
    return this.view.content;
  }

  /** Units below the visible part. */
  get below() {
    return this.view.room - this.view.offset;
  }

  /** How many rows of the first one's height fit into the visible part. */
  get capacity() {
    const [first] = this.rows;
    return first ? this.window.height / (first.height + this.gap) : 0;
  }

  override onLoad() {
    this.node.on('scroll', this.look, this);
    this.window.on('size', this.look, this);
    this.look();
  }

  private get window() {
    return this.content.parent!;
  }

  private lay() {
    let top = 0;
    for (const row of this.rows) {
      const { x, y, height } = row.box;
      row.setPosition(-x, -top - y - height);
      top += height + this.gap;
    }
    this.content.height = Math.max(0, top - this.gap);
    this.look();
  }

  /** Shows the rows in view and hides the others. */
  private look() {
    const from = this.view.offset - spare;
    const to = from + this.window.height + 2 * spare;
    for (const row of this.rows) {
      const foot = -row.y - row.box.y;
      row.active = foot > from && foot - row.height < to;
    }
  }
}

/** A list of that size, empty at first. */
export const rowList = (
  size: readonly [width: number, height: number],
  { gap, ...place }: Omit<NodeData, 'components' | 'size'> & { gap?: number },
): NodeData => ({
  ...place,
  size,
  components: [
    use(ScrollView, { content: node('view/rows') }),
    use(RowList, { view: part(ScrollView), gap }),
  ],
  children: [
    {
      name: 'view',
      align: { left: -rim, right: -rim, top: 0, bottom: 0 },
      clip: true,
      children: [{ name: 'rows', anchor: [0, 1], size: [size[0], 0], align: { left: rim } }],
    },
    ...(place.children ?? []),
  ],
});
