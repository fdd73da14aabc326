import { listRow } from '../../art/parts/rows';
import { resultHills } from '../../art/scenery/result';
import { lyingTile } from '../../art/tiles/atlas';
import { type Side, sides } from '../../art/tiles/tile';
import { type NodeData, paintAhead } from '../../engine';
import { claimTileSize } from './claims/claimNodes';
import { clockDigits } from './felt/tableNodes';

interface Painted {
  /** Every face of the game. */
  tiles: readonly number[];
  /** The tiles that can be laid out of a hand. */
  laidOut?: readonly number[];
  /** Greatest scale of the user's tiles. */
  largestHand: number;
  claims: NodeData;
  seat(view: number): NodeData;
  result: NodeData;
  resultRow: NodeData;
}

const tiles = (those: readonly number[], size: NodeData['size'], side?: Side, scale = 1): NodeData[] =>
  those.map((tile) => ({ size, scale, sprite: { picture: lyingTile(tile, side) } }));

/** The size of the tiles in the row with that name. */
function sizeIn({ name, children = [] }: NodeData, row: string): NodeData['size'] {
  if (name === row) return children[0]?.size;
  for (const child of children) {
    const size = sizeIn(child, row);
    if (size) return size;
  }
  return undefined;
}

/**
 * Paints ahead what a hand shows without warning: claims with their clock, sets, all players'
 * tiles, and the result.
 */
export function paintedAhead({ tiles: all, laidOut = [], ...table }: Painted): NodeData {
  const resultTiles = (row: string, those: readonly number[]) => tiles(those, sizeIn(table.resultRow, row));
  const seatTiles = (row: string, those: readonly number[]) =>
    sides.flatMap((side, view) => {
      const scale = side === 'south' ? table.largestHand : 1;
      return tiles(those, sizeIn(table.seat(view), row), side, scale);
    });
  // Each lies in a field like the panel's, because some are aligned to it.
  const [{ size, children = [] }] = table.result.children as [NodeData];
  return paintAhead([
    ...clockDigits,
    ...table.claims.children!,
    ...tiles(all, claimTileSize),
    ...seatTiles('laidOut', laidOut),
    ...seatTiles('openHand', all),
    ...children.map((part): NodeData => ({ size, children: [part] })),
    { sprite: { picture: resultHills('lost') } },
    table.resultRow,
    { size: table.resultRow.size, sprite: { picture: listRow('gold') } },
    ...resultTiles('TanMah2Node', laidOut),
    ...resultTiles('ComboMah2Node', all),
    ...resultTiles('MingMah2Node', all),
  ]);
}
