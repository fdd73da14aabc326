/*
 * Builds the row at the top of the page and the helper through which buttons talk to the scene.
 * Names and amounts start empty.
 */
import { text, textOn, toolButton } from '../../art';
import { valuePaper } from '../../art/lobby/goods';
import { coin, gem, moneyPill } from '../../art/parts/money';
import { type NodeData, type Picture, to } from '../../engine';
import type { GameScene314 } from '../GameScene314';

/**
 * The command is a bare string, so it must match what OnClickEvent of the scene expects. The class
 * serves here as a type only and is not imported at run time.
 */
export const says = (command: string) => to<GameScene314>('GameScene314', 'OnClickEvent', command);

/**
 * Pills are 164 wide and start 180 apart, which leaves gaps of 16. The size is given where a
 * picture should not keep its own, as for the voucher.
 */
const pill = (name: string, picture: Picture, left: number, size?: readonly [number, number]): NodeData => ({
  name,
  align: { left, top: 24 },
  size: [164, 48],
  sprite: { picture: moneyPill() },
  children: [
    { pos: [-54, 0], size, sprite: { picture } },
    text('', 24, textOn.dark, { name: 'amount', pos: [18, 0], style: { bold: true } }),
  ],
});

/** The head of the page: the way out, the user with their money, and the chances. */
export const header: NodeData[] = [
  toolButton('door-open-fill', 'silk', {
    name: 'Button_return',
    align: { left: 40, top: 20 },
    size: [56, 56],
    click: says('退出'),
  }),
  text('', 26, textOn.paper, {
    name: 'name',
    align: { left: 112, top: 30 },
    size: [128, 36],
    style: { bold: true, overflow: 'clip', align: 'left' },
  }),
  pill('gold', coin(36), 248),
  pill('diamonds', gem(38), 428),
  pill('vouchers', valuePaper('voucher'), 608, [48, 31]),
  toolButton('percent-bold', 'silk', {
    name: 'Button_probability',
    align: { right: 60, top: 10 },
    size: [50, 50],
    words: '概率',
    click: says('概率'),
  }),
];
