import { numeric, textOn } from '../art';
import { backKey } from '../base/backKey';
import { Component, call, delay, fadeIn, fadeOut, type Label, type Node, sequence, stage } from '../engine';

/** Longer texts take another line. */
const longest = 880;
/** Between a toast and the dialog that it makes room for, or the edge of the screen. */
const gap = 10;

/** Says something in passing: nothing waits for it, and nothing is covered. */
export class ToastLayer extends Component {
  static override id = 'ToastLayer';
  pill!: Node;
  text!: Label;
  /** How far above the middle of the screen it stands by itself. */
  home = 0;

  /** A text that is still shown gives way to the new one. */
  ShowMsg(text: string, seconds = 2, color = numeric(textOn.dark)): void {
    this.write(text, color);
    this.pill.y = this.home;
    this.makeRoom();
    this.node.active = true;
    const leave = call(() => {
      this.node.active = false;
    });
    this.pill.stopAllActions();
    this.pill.runAction(sequence(fadeIn(0.2), delay(seconds), fadeOut(0.3), leave));
  }

  /** A dialog may open after it. */
  override update(): void {
    this.makeRoom();
  }

  /** What a small dialog says stays free, and so do its buttons. Large panels leave no room beside them. */
  private makeRoom(): void {
    const dialog = backKey.top?.span;
    const { pill } = this;
    const { y, height } = pill.worldBox;
    if (!dialog || y >= dialog.top || y + height <= dialog.bottom) return;
    const above = dialog.top + gap;
    const below = dialog.bottom - gap - height;
    if (above + height + gap <= stage.height) pill.y += above - y;
    else if (below >= gap) pill.y += below - y;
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
