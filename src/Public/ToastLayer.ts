import { numeric, textOn } from '../art';
import { Component, call, delay, fadeIn, fadeOut, type Label, type Node, sequence } from '../engine';

/** Longer texts take another line. */
const longest = 880;

/** Says something in passing: nothing waits for it, and nothing is covered. */
export class ToastLayer extends Component {
  static override id = 'ToastLayer';
  pill!: Node;
  text!: Label;

  /** A text that is still shown gives way to the new one. */
  ShowMsg(text: string, seconds = 2, color = numeric(textOn.dark)): void {
    this.write(text, color);
    this.node.active = true;
    const leave = call(() => {
      this.node.active = false;
    });
    this.pill.stopAllActions();
    this.pill.runAction(sequence(fadeIn(0.2), delay(seconds), fadeOut(0.3), leave));
  }

  private write(text: string, color: number): void {
    const { pill, text: label } = this;
    label.set({ text, color, overflow: 'none' });
    if (label.node.width > longest) {
      label.node.width = longest;
      label.set({ overflow: 'wrap' });
      // Lines of equal length are shorter than that, and so is the pill.
      label.set({ text: label.lines.join('\n'), overflow: 'none' });
    }
    pill.setSize(label.node.width + 72, label.node.height + 26);
  }
}
