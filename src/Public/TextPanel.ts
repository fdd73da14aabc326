import { Component, type Label, type Node } from '../engine';

/** Free space above and below the text, in all. */
const air = 8;
/** Greatest height of a panel that fits on every screen. */
const highest = 650;

/** Makes a panel as high as its text needs. A text that no panel could hold is scrolled. */
export class TextPanel extends Component {
  static override id = 'TextPanel';
  text!: Label;
  /** The visible part of the text. It keeps its distance from the panel's edges. */
  view!: Node;
  /** Holds the text, and is moved behind the view. */
  page!: Node;
  private lowest = 0;
  private margins = 0;

  override onLoad() {
    this.lowest = this.node.height;
    this.margins = this.node.height - this.view.height;
    this.text.node.on('size', this.fit, this);
    this.fit();
  }

  private fit() {
    const { node, text, view, page, margins } = this;
    const wanted = text.node.height + air + margins;
    node.height = Math.min(highest, Math.max(this.lowest, wanted));
    page.height = Math.max(view.height, text.node.height);
    view.clip = wanted > highest;
  }
}
