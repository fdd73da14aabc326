import { numeric, textOn } from '../../art';
import { colour } from '../../art/colours';
import { Component, call, delay, fadeIn, fadeOut, type Label, moveTo, place, sequence } from '../../engine';

interface Line {
  text: string;
  red: boolean;
}

/** Points a second. */
const speed = 60;
/** More can wait only in the history. */
const mostWaiting = 20;

/**
 * The strip in the lobby that says what was said last. Each line has its time; one
 * that is too long moves along until its end has been seen.
 */
export class Broadcast extends Component {
  static override id = 'Broadcast';
  private static strip: Broadcast | null = null;
  private static latest: Line | null = null;
  text!: Label;
  private home = 0;
  private waiting: Line[] = [];
  private isBusy = false;

  static show(text: string, red: boolean): void {
    Broadcast.latest = { text, red };
    Broadcast.strip?.add(Broadcast.latest);
  }

  /** A player who comes back from a game finds the line that was there before. */
  override onLoad(): void {
    this.home = this.text.node.x;
    if (Broadcast.latest) this.write(Broadcast.latest);
  }

  override onEnable(): void {
    Broadcast.strip = this;
  }

  override onDisable(): void {
    if (Broadcast.strip === this) Broadcast.strip = null;
  }

  private add(line: Line): void {
    this.waiting.push(line);
    if (this.waiting.length > mostWaiting) this.waiting.shift();
    if (!this.isBusy) this.next();
  }

  private next(): void {
    const line = this.waiting.shift();
    this.isBusy = line !== undefined;
    if (!line) return;
    const { node } = this.text;
    const { home } = this;
    const show = call(() => {
      this.write(line);
      const tooLong = Math.max(0, node.width - node.parent!.width);
      const move = moveTo(tooLong / speed, home - tooLong, node.y);
      const back = tooLong ? [fadeOut(0.2), place(home, node.y), fadeIn(0.2)] : [];
      node.runAction(
        sequence(
          fadeIn(0.2),
          delay(2),
          move,
          delay(2),
          ...back,
          call(() => this.next()),
        ),
      );
    });
    node.runAction(sequence(fadeOut(0.2), place(home, node.y), show));
  }

  private write({ text, red }: Line): void {
    this.text.set({ text, color: numeric(red ? colour.red500 : textOn.paper) });
  }
}
