import { Component, type Node } from '../engine';
import { AudioUtils315 } from './AudioUtils315';

/** The tools: leaving, another table, help and settings. The arrow folds them away. */
export class ToolbarLayer315 extends Component {
  static override id = 'ToolbarLayer315';
  tools!: Node;
  arrow!: Node;
  /** Places of the arrow, beside the tools and without them. */
  places = { open: 0, folded: 0 };

  OnHide() {
    this.fold(true);
  }

  onClickArrow() {
    AudioUtils315.playBtnClick();
    this.fold(this.tools.active);
  }

  private fold(isFolded: boolean) {
    this.tools.active = !isFolded;
    this.arrow.scaleX = isFolded ? -1 : 1;
    this.arrow.x = isFolded ? this.places.folded : this.places.open;
  }
}
