import { Component, type Node, type Point, stage } from '../../engine';
import { Popup } from '../Popup';

/** From one button to the next. */
const pitch = 74;

/** The menu of a row, beside the row's button. A touch anywhere else closes it. */
export class RowMenu extends Component {
  static override id = 'RowMenu';
  /** Where it opens; the paper comes out of it. */
  place!: Node;
  paper!: Node;

  /** Opens the menu with its tip at a point of the world. Only the named buttons are shown. */
  openAt({ x, y }: Point, names: readonly string[]) {
    const { paper, place } = this;
    const offered = paper.children.filter(({ name }) => names.includes(name));
    for (const button of paper.children) button.active = offered.includes(button);
    paper.height = offered.length * pitch + 16;
    offered.forEach((button, i) => {
      button.y = (offered.length / 2 - i - 0.5) * pitch;
    });
    const tip = this.node.fromWorld(x, y);
    const room = (stage.height - paper.height) / 2 - 8;
    place.setPosition(tip.x - 13 - paper.width / 2, Math.min(room, Math.max(-room, tip.y)));
    this.part(Popup).open();
  }

  close() {
    this.part(Popup).close();
  }
}
