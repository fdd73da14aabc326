import { listRow } from '../art/parts/rows';
import { resultHills } from '../art/scenery/result';
import { lyingTile } from '../art/tiles/atlas';
import { type Seat, seats } from '../art/tiles/tile';
import type { NodeData } from '../engine';
import { MAH_SUO_YI } from '../mahjong/tileNames';
import { IS_FENGMAH, IS_JIANMAH } from '../mahjong/tiles';
import { claimTileSize } from '../mahjong/widgets/claimNodes';
import { clockDigits } from '../mahjong/widgets/tableNodes';
import { paintAhead } from '../table/PaintAhead';
import { actionNode } from './ActionNode.prefab';
import { g_pAllMahs } from './common/GameData';
import { kit } from './kit';
import { endLayer, playerUI, resultRow } from './nodes';

const allTiles = [...new Set(g_pAllMahs)];
const laidOutTiles = allTiles.filter((tile) => tile === MAH_SUO_YI || IS_FENGMAH(tile) || IS_JIANMAH(tile));

const tiles = (those: readonly number[], size: NodeData['size'], seat?: Seat, scale = 1): NodeData[] =>
  those.map((tile) => ({ size, scale, sprite: { picture: lyingTile(tile, seat) } }));

/** The size of the tiles in the row of that name. */
function sizeIn({ name, children = [] }: NodeData, row: string): NodeData['size'] {
  if (name === row) return children[0]?.size;
  for (const child of children) {
    const size = sizeIn(child, row);
    if (size) return size;
  }
  return undefined;
}

const resultTiles = (row: string, those: readonly number[]) => tiles(those, sizeIn(resultRow, row));
const seatTiles = (row: string, those: readonly number[]) =>
  seats.flatMap((seat, view) => {
    const scale = seat === 'south' ? kit.largestHand : 1;
    return tiles(those, sizeIn(playerUI(view), row), seat, scale);
  });

/** Each in a field like the panel's, to which some are aligned. */
const [{ size, children }] = endLayer.children as [NodeData];
const resultParts = children!.map((part): NodeData => ({ size, children: [part] }));

/** What a hand shows all at once: offers with their clock, sets laid out, everybody's tiles, and the result. */
export const paintedAhead = paintAhead([
  ...clockDigits,
  ...actionNode.children!,
  ...tiles(allTiles, claimTileSize),
  ...seatTiles('laidOut', laidOutTiles),
  ...seatTiles('openHand', allTiles),
  ...resultParts,
  { sprite: { picture: resultHills('lost') } },
  resultRow,
  { size: resultRow.size, sprite: { picture: listRow('gold') } },
  ...resultTiles('TanMah2Node', laidOutTiles),
  ...resultTiles('ComboMah2Node', allTiles),
  ...resultTiles('MingMah2Node', allTiles),
]);
