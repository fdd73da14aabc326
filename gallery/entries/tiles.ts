/*
 * Lays out a sheet of the mahjong tiles: the faces on the left, and on the right the turned tiles,
 * backs, sizes, other players' hands, melds, states and dice. Helpers turn tile numbers into
 * placed pictures, and the lists are joined into one stage. Positions are fixed numbers, so a
 * block that grows can run into its neighbour.
 */
import { arrow } from '../../src/art/marks/arrows';
import { die } from '../../src/art/marks/dice';
import { glow } from '../../src/art/parts/plates';
import { handTileOf, lyingTile, standingTile } from '../../src/art/tiles/atlas';
import { tileBytes } from '../../src/art/tiles/face';
import { tileMask } from '../../src/art/tiles/overlays';
import { hiddenTile, type Side } from '../../src/art/tiles/tile';
import type { NodeData } from '../../src/engine';
import { heading, put, remark } from '../board';
import { staged } from '../staged';

const faces = tileBytes.flatMap((tile): NodeData[] => {
  // The low four bits choose the column and the high ones the row, both from 1. Tile 0x25 stands
  // in column 5 of row 2, at x 340 and y 156.
  const x = 28 + ((tile & 15) - 1) * 78;
  const y = 18 + ((tile >> 4) - 1) * 138;
  return [put(standingTile(tile), x, y), remark(tile.toString(16), x + 35, y + 117)];
});

const turned = (['south', 'west', 'north', 'east'] as const satisfies Side[]).flatMap((side, i) => {
  const isSide = side === 'west' || side === 'east';
  const size = isSide ? ([64, 56] as const) : ([48, 68] as const);
  // Side tiles are 64 by 56 and the others 48 by 68. The 8 here and the 6 below are half of those
  // differences, which keeps both shapes on a common middle.
  const x = 764 + i * 82 + (isSide ? 0 : 8);
  return [
    heading(['南家', '西家', '北家', '东家'][i], 776 + i * 82, 30),
    ...[0x25, 0x17].map((tile, row) => put(lyingTile(tile, side), x, 52 + row * 80 + (isSide ? 6 : 0), size)),
  ];
});

/** A kong: three tiles in a row, and the fourth on the middle one. */
const meld = (tiles: number[], x: number, y: number) =>
  tiles.map((tile, i) => put(lyingTile(tile), x + (i === 3 ? 34 : i * 34), i === 3 ? y - 9 : y));

const six = standingTile(0x16);
/**
 * A caption and the nodes of its state, in the order in which they reach the stage: the mask and
 * the arrow follow their tile, the glow precedes it. The raised tile stands 26 higher than the
 * rest.
 */
const states: [string, ...NodeData[]][] = [
  ['平放', put(six, 764, 466)],
  ['抬起', put(six, 848, 440)],
  ['不可选', put(six, 932, 466), put(tileMask(), 932, 466)],
  ['同牌', put(six, 1016, 466, undefined, { tint: 0xffde70 })],
  ['听牌提示', put(six, 1100, 466), put(arrow('down'), 1122, 438)],
  ['刚打出', put(glow('tile'), 1186, 468, [70, 100]), put(six, 1186, 466)],
];

const row = (count: number, make: (i: number) => NodeData) =>
  Array.from({ length: count }, (_, i) => make(i));

/**
 * In a meld of four, the fourth tile goes 34 right of the first and 9 up: the open kong at 1036,
 * 346 has it at 1070, 337.
 */
export default staged('tiles', 'mahjong', [
  ...faces,
  ...turned,
  heading('背面', 1112, 30),
  put(lyingTile(hiddenTile), 1112, 52, [48, 68]),
  put(lyingTile(hiddenTile, 'east'), 1176, 58, [64, 56]),
  heading('大小', 1112, 146),
  put(standingTile(0x45), 1112, 162, [36, 53]),
  put(lyingTile(0x45), 1160, 168),
  put(lyingTile(0x45), 1206, 172, [30, 44]),
  heading('别家手牌：北', 764, 236),
  ...row(5, (i) => put(handTileOf('north'), 764 + i * 30, 256)),
  heading('东', 944, 236),
  ...row(6, (i) => put(handTileOf('east'), 940, 256 + i * 20)),
  heading('西', 984, 236),
  ...row(6, (i) => put(handTileOf('west'), 980, 256 + i * 20)),
  heading('碰、吃', 1036, 236),
  ...meld([0x46, 0x46, 0x46], 1036, 254),
  ...meld([0x23, 0x24, 0x25], 1150, 254),
  heading('明杠', 1036, 322),
  ...meld([0x19, 0x19, 0x19, 0x19], 1036, 346),
  heading('暗杠', 1150, 322),
  ...meld([0, 0, 0, 0x41], 1150, 346),
  ...states.flatMap(([words, ...nodes], i) => [...nodes, remark(words, 799 + i * 84, 584)]),
  ...row(6, (i) => put(die(i + 1), 764 + i * 62, 636)),
  ...[0x18, 0x29, 0x38].map((tile, i) => put(lyingTile(tile), 1152 + i * 34, 640, [30, 44])),
]);
