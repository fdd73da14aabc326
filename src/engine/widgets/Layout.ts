import { Component } from '../Component';
import type { Node } from '../Node';

/**
 * Puts its active children one after another. Rows and columns leave the other
 * direction alone, so that a card can stand higher than its neighbours.
 */
export class Layout extends Component {
  static override id = 'Layout';
  /** 'grid': rows from the top, as many in each as the node's width has room for. */
  type: 'horizontal' | 'vertical' | 'grid' = 'horizontal';
  /** Between neighbours; below 0 they overlap. */
  spacingX = 0;
  spacingY = 0;
  /** Around all of them. */
  padding = 0;
  /** Whether the node takes the length of what it holds. */
  resize = true;
  /** What the last order was made from. */
  private seen: unknown[] = [];

  override arrange(onlyChanged: boolean) {
    if (!onlyChanged || this.hasChanged()) this.updateLayout();
  }

  override update() {
    this.arrange(true);
  }

  /** Puts everything in order now; otherwise that happens before the next picture. */
  updateLayout() {
    const children = this.node.children.filter((child) => child.active);
    for (const child of children) child.getComponent(Layout)?.updateLayout();
    if (this.type === 'horizontal') this.row(children);
    else if (this.type === 'vertical') this.column(children);
    else this.grid(children);
    this.hasChanged();
  }

  private row(children: Node[]) {
    const { node, padding, spacingX } = this;
    const length = children.reduce((sum, child) => sum + wide(child) + spacingX, 2 * padding - spacingX);
    if (this.resize) node.width = Math.max(0, length);
    let x = node.box.x + padding;
    for (const child of children) {
      child.x = x + wide(child) * child.anchorX;
      x += wide(child) + spacingX;
    }
  }

  private column(children: Node[]) {
    const { node, padding, spacingY } = this;
    const length = children.reduce((sum, child) => sum + high(child) + spacingY, 2 * padding - spacingY);
    if (this.resize) node.height = Math.max(0, length);
    let top = node.box.y + node.height - padding;
    for (const child of children) {
      child.y = top - high(child) * (1 - child.anchorY);
      top -= high(child) + spacingY;
    }
  }

  private grid(children: Node[]) {
    const { node, padding, spacingX, spacingY } = this;
    const rows = this.wrap(children);
    const heights = rows.map((row) => Math.max(...row.map(high)));
    const length = heights.reduce((sum, height) => sum + height + spacingY, 2 * padding - spacingY);
    if (this.resize) node.height = Math.max(0, length);
    let top = node.box.y + node.height - padding;
    rows.forEach((row, i) => {
      let x = node.box.x + padding;
      for (const child of row) {
        child.setPosition(x + wide(child) * child.anchorX, top - high(child) * (1 - child.anchorY));
        x += wide(child) + spacingX;
      }
      top -= heights[i] + spacingY;
    });
  }

  private wrap(children: Node[]) {
    const room = this.node.width - 2 * this.padding;
    const rows: Node[][] = [];
    let used = 0;
    for (const child of children) {
      const row = rows.at(-1);
      if (row && used + this.spacingX + wide(child) <= room + 1e-6) {
        row.push(child);
        used += this.spacingX + wide(child);
      } else {
        rows.push([child]);
        used = wide(child);
      }
    }
    return rows;
  }

  /** Compares and notes all that the order depends on, but not where the children are: they may move. */
  private hasChanged() {
    const { node, seen } = this;
    let length = 0;
    let changed = false;
    const note = (value: unknown) => {
      changed ||= seen[length] !== value;
      seen[length++] = value;
    };
    note(this.spacingX);
    note(this.spacingY);
    note(this.padding);
    note(node.width);
    note(node.height);
    for (const child of node.children) {
      if (!child.active) continue;
      note(child);
      note(wide(child));
      note(high(child));
    }
    changed ||= length !== seen.length;
    seen.length = length;
    return changed;
  }
}

const wide = (node: Node) => node.width * Math.abs(node.scaleX);
const high = (node: Node) => node.height * Math.abs(node.scaleY);
