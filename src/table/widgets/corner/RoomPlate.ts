import { Component, type Node } from '../../../engine';

/** Distance from the screen's edge. */
export const plateLeft = 24;
/** Distances beside the text, and before the time of day. */
const margin = 18;
const gap = 26;
/** Width for the time, and for the delay. */
const momentWidth = 70;

/** The plate under the text about the room. It grows with the text. */
export class RoomPlate extends Component {
  static override id = 'table/RoomPlate';
  line!: Node;
  least = 0;
  /** Time and delay, if they follow on the same line. */
  moments: Node[] = [];

  override onLoad() {
    this.line.on('size', this.fit, this);
    this.fit();
  }

  private fit() {
    const lineEnd = margin + this.line.width;
    for (const [i, moment] of this.moments.entries()) {
      moment.align = { ...moment.align, left: plateLeft + lineEnd + gap + i * momentWidth };
      moment.realign();
    }
    const followers = this.moments.length ? gap + this.moments.length * momentWidth : 0;
    this.node.width = Math.max(this.least, lineEnd + followers + margin);
  }
}
