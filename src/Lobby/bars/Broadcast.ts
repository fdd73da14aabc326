import { numeric, textOn } from '../../art';
import { colour } from '../../art/colours';
import { g_the_global_data } from '../../base/class_global_data';
import { Component, call, delay, fadeIn, fadeOut, type Label, moveTo, place, sequence } from '../../engine';
import { inOneLine } from '../../Public/broadcasts/inOneLine';

interface Line {
  text: string;
  color: string;
}

/** Points a second. */
const speed = 60;
/** Lines that can wait. Older ones are dropped and stand only in the history. */
const mostWaiting = 20;
const nothing: Line = { text: '还没有人说话', color: textOn.paperHint };

const lineOf = (text: string, red: boolean): Line => ({ text, color: red ? colour.red500 : textOn.paper });

/**
 * The strip in the lobby with the latest broadcast. Each line is shown for some seconds; one that is too long
 * scrolls to its end, and is later cut off with "…".
 */
export class Broadcast extends Component {
  static override id = 'Broadcast';
  private static strip: Broadcast | null = null;
  text!: Label;
  private home = 0;
  private waiting: Line[] = [];
  private isBusy = false;

  /** Shows a line once. If it is not the latest broadcast, that comes back after it. */
  static show(text: string, red: boolean) {
    Broadcast.strip?.add(lineOf(text, red));
  }

  override onLoad() {
    this.home = this.text.node.x;
    this.text.node.parent!.on('size', this.refresh, this);
  }

  /** Begins with the latest broadcast, also if it came before the lobby or during a game. */
  override onEnable() {
    Broadcast.strip = this;
    this.refresh();
  }

  override onDisable() {
    if (Broadcast.strip === this) Broadcast.strip = null;
  }

  private add(line: Line) {
    this.waiting.push(line);
    if (this.waiting.length > mostWaiting) this.waiting.shift();
    if (!this.isBusy) this.next();
  }

  private next() {
    const line = this.waiting.shift();
    this.isBusy = line !== undefined;
    if (line) this.turn(() => this.read(line));
  }

  private read(line: Line) {
    this.write(line);
    const { node } = this.text;
    const tooLong = Math.max(0, node.width - node.parent!.width);
    const move = moveTo(tooLong / speed, this.home - tooLong, node.y);
    const end = call(() => {
      const stays = !tooLong && line.text === this.latest.text;
      if (stays || this.waiting.length) this.next();
      else this.turn(() => this.rest());
    });
    node.runAction(sequence(delay(2.2), move, delay(2), end));
  }

  /** Shows the latest broadcast until a new one comes. */
  private rest() {
    this.isBusy = false;
    this.refresh();
    if (this.waiting.length) this.next();
  }

  private refresh() {
    if (this.isBusy) return;
    const { node } = this.text;
    this.write(this.latest);
    node.width = Math.min(node.width, node.parent!.width);
    this.text.set({ overflow: 'clip' });
  }

  private get latest() {
    const { lastBroadcast: said } = g_the_global_data;
    return said ? lineOf(...inOneLine(said)) : nothing;
  }

  /** Changes the text while it is faded out. */
  private turn(write: () => void) {
    const { node } = this.text;
    node.runAction(sequence(fadeOut(0.2), place(this.home, node.y), call(write), fadeIn(0.2)));
  }

  private write({ text, color }: Line) {
    this.text.set({ text, color: numeric(color), overflow: 'none' });
  }
}
