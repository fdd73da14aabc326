import { numeric, textOn } from '../../art';
import { colour } from '../../art/colours';
import { g_the_global_data, MSG_ON_SCROLL_ITEM_CLICK } from '../../base/class_global_data';
import { NotificationCenter } from '../../base/NotificationCenter';
import { Component, call, easeIn, easeOut, Label, moveTo, Node, sequence } from '../../engine';

/** Points a second. */
const speed = 60;
/** Between two lines, and beyond both ends of the banner. */
const gap = 30;

/** The banner over a table. Broadcasts run through it one behind the other; it closes after the last one. */
export class GameBroadcast extends Component {
  static override id = 'GameBroadcast';
  /** Slides in and out with everything on it. */
  bgNode!: Node;
  /** Stands where lines begin; its parent holds them. */
  item!: Label;
  private isLeaving = false;
  /** Where the background waits out of sight. */
  private top!: number;

  show(text: string, red: boolean) {
    if (!this.node.active || this.isLeaving) {
      this.node.active = true;
      this.isLeaving = false;
      this.slide(this.top - this.bgNode.height - 5, easeOut);
    }
    this.addLine(text, red);
  }

  hide() {
    this.isLeaving = true;
    this.slide(this.top, easeIn, () => {
      for (const line of this.lines) line.destroy();
      this.node.active = false;
    });
  }

  onClick() {
    g_the_global_data.playMusic('button');
    NotificationCenter.postNotification(MSG_ON_SCROLL_ITEM_CLICK);
  }

  override onLoad() {
    this.top = this.bgNode.y;
  }

  private slide(y: number, ease: typeof easeIn, then = () => {}) {
    this.bgNode.stopAllActions();
    this.bgNode.runAction(sequence(moveTo(0.3, this.bgNode.x, y).eased(ease), call(then)));
  }

  private get lines() {
    return this.item.node.parent!.children.filter((node) => node !== this.item.node);
  }

  private addLine(text: string, red: boolean) {
    const { node: start, style } = this.item;
    const field = start.parent!;
    const last = this.lines.at(-1) ?? start;
    const x = Math.max(last.x + last.width, start.x) + gap;

    const line = new Node('line');
    line.anchorX = 0;
    line.setPosition(x, start.y);
    line.addComponent(Label).set({ ...style, text, color: numeric(red ? colour.red300 : textOn.dark) });
    field.addChild(line);

    const end = -field.width / 2 - line.width - gap;
    const leave = call(() => {
      line.destroy();
      if (this.lines.length === 0) this.hide();
    });
    line.runAction(sequence(moveTo((x - end) / speed, end, start.y), leave));
  }
}
