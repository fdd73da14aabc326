import { numeric, textOn } from '../../art';
import { backKey } from '../../base/screen/backKey';
import {
  Component,
  call,
  delay,
  fadeIn,
  fadeOut,
  type Label,
  type Node,
  sequence,
  stage,
} from '../../engine';

/** Widest line; longer texts are broken. */
const longest = 880;
/** Space between the toast and an open dialog, or the edge of the screen. */
const gap = 10;

/** Seconds for slow readers, with four characters in each; not more, because a toast covers clocks and discards. */
const readingTime = ({ length }: string) => Math.min(8, Math.max(2, length / 4));

/** Shows a line of text that fades by itself and takes no touches. */
export class ToastLayer extends Component {
  static override id = 'ToastLayer';
  pill!: Node;
  text!: Label;
  /** How far above the middle of the screen it stands when no dialog is open. */
  home = 0;

  /** Shows a text, which replaces the one that is still shown. */
  ShowMsg(text: string, seconds = readingTime(text), color = numeric(textOn.dark)) {
    // Between two scenes nobody can read anything.
    if (!this.isValid) return;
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

  /** Looks for dialogs in every frame, because one may open after the toast. */
  override update() {
    this.makeRoom();
  }

  /**
   * Moves above or below a small dialog, so that its text and buttons stay free. Large panels leave
   * no room for that.
   */
  private makeRoom() {
    const dialog = backKey.top?.span;
    const { pill } = this;
    const { y, height } = pill.worldBox;
    if (!dialog || y >= dialog.top || y + height <= dialog.bottom) return;
    // The line above a web page has room for a toast, but not for a gap on both sides.
    const spare = stage.height - dialog.top - height;
    const below = dialog.bottom - gap - height;
    if (spare >= 0) pill.y += dialog.top + Math.min(gap, spare / 2) - y;
    else if (below >= gap) pill.y += below - y;
  }

  private write(text: string, color: number) {
    const { pill, text: label } = this;
    label.set({ text, color, overflow: 'none' });
    if (label.node.width > longest) {
      label.node.width = longest;
      label.set({ overflow: 'wrap' });
      // Set again without a width, so that the pill fits the broken lines, which are shorter.
      label.set({ text: label.lines.join('\n'), overflow: 'none' });
    }
    pill.setSize(label.node.width + 72, label.node.height + 26);
  }
}
