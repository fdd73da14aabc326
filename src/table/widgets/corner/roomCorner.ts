import { text } from '../../../art';
import { feltPlate } from '../../../art/parts/plates';
import { type NodeData, node, use } from '../../../engine';
import type { TableNodes } from '../../TableTraits';
import { atPaths } from '../atPaths';
import { plateLeft, RoomPlate } from './RoomPlate';

interface Corner {
  felt?: 'mahjong' | 'cards';
  /**
   * The plate has a fixed width, or grows with its text. "low" puts everything on one line, at tables where
   * players sit below it.
   */
  plate?: 'fixed' | 'growing' | 'low';
  /** Least width of a growing plate. */
  least?: number;
  /** Path of the text with which the plate grows, if not the rules. */
  line?: string;
}

const width = 252;

/** The upper left corner of the table: rules, time of day, and the network's delay. */
export function roomCorner(
  { rules = 'rules/line', time = 'time', delay = 'delay' }: TableNodes,
  { felt = 'mahjong', plate = 'fixed', least = width, line: grower = rules }: Corner = {},
): NodeData[] {
  const isLow = plate === 'low';
  const moment = (left: number) =>
    text('', 20, '#FFFFFF', { anchor: [0, 0.5], align: { left, top: isLow ? 25 : 56 } }) satisfies NodeData;
  const line = text('', 20, '#FFEFC6', { pos: [8, 0], anchor: [0, 0.5], style: { bold: true } });
  const back = rules.slice(0, rules.lastIndexOf('/'));
  const moments = isLow ? [node(`../${time}`), node(`../${delay}`)] : [];
  return [
    {
      name: 'plate',
      align: { left: plateLeft, top: 18 },
      anchor: [0, 0.5],
      size: [width, isLow ? 44 : 76],
      sprite: { picture: feltPlate(felt) },
      components: plate === 'fixed' ? [] : [use(RoomPlate, { line: node(`../${grower}`), least, moments })],
    },
    ...atPaths([
      [back, { active: false, align: { left: 34, top: 24 }, size: [0, 32], anchor: [0, 0.5] }],
      [rules, line],
      [time, moment(42)],
      [delay, moment(118)],
    ]),
  ];
}
