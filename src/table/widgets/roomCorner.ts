import { text } from '../../art';
import { feltPlate } from '../../art/parts/plates';
import { type NodeData, node, use } from '../../engine';
import type { TableNodes } from '../TableTraits';
import { atPaths } from './atPaths';
import { RoomPlate } from './RoomPlate';

interface Corner {
  felt?: 'mahjong' | 'cards';
  /** Of the plate; it grows with a line that `holdsLine`. */
  width?: number;
  holdsLine?: boolean;
  /** Where time and delay begin, from the screen's edge: what a game says of the hand stands before them. */
  moments?: readonly [time: number, delay: number];
}

/** The upper left corner: what the table plays by, the time of day, and how the network does. */
export function roomCorner(
  { rules = 'rules/line', time = 'time', delay = 'delay' }: TableNodes,
  { felt = 'mahjong', width = 252, holdsLine = false, moments = [42, 118] }: Corner = {},
): NodeData[] {
  const moment = (left: number) =>
    text('', 20, '#FFFFFF', { anchor: [0, 0.5], align: { left, top: 56 } }) satisfies NodeData;
  const line = text('', 20, '#FFEFC6', { pos: [8, 0], anchor: [0, 0.5], style: { bold: true } });
  const back = rules.slice(0, rules.lastIndexOf('/'));
  const grows = holdsLine ? [use(RoomPlate, { line: node(`../${rules}`), least: width })] : [];
  return [
    {
      name: 'plate',
      align: { left: 24, top: 18 },
      anchor: [0, 0.5],
      size: [width, 76],
      sprite: { picture: feltPlate(felt) },
      components: grows,
    },
    ...atPaths([
      [back, { active: false, align: { left: 34, top: 24 }, size: [0, 32], anchor: [0, 0.5] }],
      [rules, line],
      [time, moment(moments[0])],
      [delay, moment(moments[1])],
    ]),
  ];
}
