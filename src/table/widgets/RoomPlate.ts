import { Component, type Node } from '../../engine';

/** Beside the line. */
const margins = 36;

/** Lies under the room's line, and is as wide as that says. */
export class RoomPlate extends Component {
  static override id = 'table/RoomPlate';
  line!: Node;
  least = 0;

  override onLoad(): void {
    this.line.on('size', this.fit, this);
    this.fit();
  }

  private fit(): void {
    this.node.width = Math.max(this.least, this.line.width + margins);
  }
}
