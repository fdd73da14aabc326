import { Component, stage } from '../../engine';

const tile = { width: 227, height: 442, gap: 16 };
const small = (tile.height - tile.gap) / 2;
/** Between the screen's edge, or its notch, and the first tile. */
const gapAtEdge = 40;

/**
 * How many of the first tiles are tall: all if they fit, else two or three, so that the others stand in full
 * pairs. Where three would push a pair out of sight, it is one.
 */
export function tallTiles(count: number, columnsInSight: number) {
  if (count <= columnsInSight) return count;
  if (count % 2 === 0) return 2;
  return 3 + (count - 3) / 2 <= columnsInSight ? 3 : 1;
}

/** Puts tiles into columns, from the left, or in the middle of the screen if all fit. */
export class TileField extends Component {
  static override id = 'TileField';
  private hasPairs = false;

  override onLoad() {
    this.view.on('size', this.order, this);
  }

  /** Places the tiles. `hasPairs` puts all but the first ones two to a column. */
  place(hasPairs: boolean) {
    this.hasPairs = hasPairs;
    this.order();
  }

  private get view() {
    return this.node.parent!;
  }

  private order() {
    const tiles = this.node.children.filter((one) => one.active);
    const margin = gapAtEdge + stage.notch;
    const inSight = Math.floor((this.view.width - 2 * margin + tile.gap) / (tile.width + tile.gap));
    const tall = this.hasPairs ? tallTiles(tiles.length, inSight) : tiles.length;
    const columns = tall + Math.ceil((tiles.length - tall) / 2);
    const width = columns * (tile.width + tile.gap) - tile.gap;
    this.node.width = Math.max(this.view.width, width + 2 * margin);
    const left = this.node.box.x + (this.node.width - width) / 2;
    tiles.forEach((one, i) => {
      const isTall = i < tall;
      const inPairs = i - tall;
      const column = isTall ? i : tall + Math.floor(inPairs / 2);
      const isUpper = inPairs % 2 === 0;
      one.height = isTall ? tile.height : small;
      one.x = left + column * (tile.width + tile.gap) + tile.width / 2;
      one.y = isTall ? 0 : ((small + tile.gap) / 2) * (isUpper ? 1 : -1);
    });
  }
}
