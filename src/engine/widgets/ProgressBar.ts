import { Component } from '../Component';
import { Change } from '../changes';
import type { Node } from '../Node';
import { Sprite } from './Sprite';

/** Shows the left part of a picture, as much of it as is done. */
export class ProgressBar extends Component {
  static override id = 'ProgressBar';
  /** The filling; the node's own picture when not set. */
  bar: Sprite | null = null;
  /** A disc beside the filling that rounds its end. */
  cap: Node | null = null;
  private done = 0;

  get progress() {
    return this.done;
  }

  set progress(value: number) {
    const progress = fraction(value);
    if (progress === this.done) return;
    this.done = progress;
    if (this.life.loaded) this.show();
  }

  override onLoad() {
    this.bar ??= this.node.getComponent(Sprite);
    this.show();
  }

  private show() {
    if (!this.bar) return;
    const { node } = this.bar;
    const { cap } = this;
    const end = node.width * this.done;
    const straight = cap ? Math.max(cap.width / 2, end - cap.width / 2) : end;
    this.bar.shownPart = { width: node.width ? straight / node.width : 0, height: 1 };
    node.changed(Change.visual);
    if (!cap) return;
    node.visible = end > 0;
    cap.visible = end > 0;
    cap.x = node.x + node.box.x + straight;
  }
}

/** Outside numbers, and quotients by zero, still make a bar. */
export function fraction(value: number) {
  return value > 0 ? Math.min(1, value) : 0;
}
