import { Component, type Node } from '../../engine';

const tile = { width: 227, height: 442, gap: 16 };
const small = (tile.height - tile.gap) / 2;
/** Between the screen's edge and the first tile. */
const margin = 40;
/** So many columns fit the narrowest screen. */
const columnsInSight = 5;

/** How many of the first tiles are tall. The others stand in pairs, and none of them alone. */
export function tallTiles(count: number): number {
  return count <= columnsInSight ? count : 2 + (count % 2);
}

/** Puts tiles into columns, from the left; in the middle of the screen while all are in sight. */
export class TileField extends Component {
  static override id = 'TileField';

  override onLoad() {
    this.view.on('size', this.order, this);
  }

  /** `tall`: how many of the first tiles take a whole column. */
  place(tall: number) {
    this.tall = tall;
    this.order();
  }

  private tall = 0;

  private get view(): Node {
    return this.node.parent!;
  }

  private order() {
    const tiles = this.node.children.filter((one) => one.active);
    const columns = Math.min(this.tall, tiles.length) + Math.ceil(Math.max(0, tiles.length - this.tall) / 2);
    const width = columns * (tile.width + tile.gap) - tile.gap;
    this.node.width = Math.max(this.view.width, width + 2 * margin);
    const left = this.node.box.x + (this.node.width - width) / 2;
    tiles.forEach((one, i) => {
      const isTall = i < this.tall;
      const inPairs = i - this.tall;
      const column = isTall ? i : this.tall + Math.floor(inPairs / 2);
      const isUpper = inPairs % 2 === 0;
      one.height = isTall ? tile.height : small;
      one.x = left + column * (tile.width + tile.gap) + tile.width / 2;
      one.y = isTall ? 0 : ((small + tile.gap) / 2) * (isUpper ? 1 : -1);
    });
  }
}
