import { Component, type Node } from '../../../engine';

/** From the screen's edge. */
export const plateLeft = 24;
/** Beside the words, and before the time of day. */
const margin = 18;
const gap = 26;
/** Time and delay need no more. */
const momentWidth = 70;

/** Lies under the room's line, and is as wide as that says. */
export class RoomPlate extends Component {
  static override id = 'table/RoomPlate';
  line!: Node;
  least = 0;
  /** What follows the line where all is one. */
  moments: Node[] = [];

  override onLoad(): void {
    this.line.on('size', this.fit, this);
    this.fit();
  }

  private fit(): void {
    const lineEnd = margin + this.line.width;
    for (const [i, moment] of this.moments.entries()) {
      moment.align = { ...moment.align, left: plateLeft + lineEnd + gap + i * momentWidth };
      moment.realign();
    }
    const followers = this.moments.length ? gap + this.moments.length * momentWidth : 0;
    this.node.width = Math.max(this.least, lineEnd + followers + margin);
  }
}
