/*
 * Draws a sheet of the card pictures: the four suits in full, an overlapping fan, the jokers and
 * the back, a tinted card beside a plain one, and a small size. Everything is made by small
 * functions that turn a card byte and a position into a node.
 */
import { cardPicture } from '../../src/art/cards/atlas';
import { cardRatio } from '../../src/art/cards/card';
import { drawSuit } from '../../src/art/cards/suits';
import { painted } from '../../src/art/painted';
import type { NodeData } from '../../src/engine';
import { heading, put, remark } from '../board';
import { staged } from '../staged';

/**
 * Only the width is chosen; the height follows from `cardRatio`, rounded to whole pixels.
 */
const card = (byte: number, x: number, y: number, width: number, more?: NodeData) =>
  put(cardPicture(byte), x, y, [width, Math.round(width * cardRatio)], more);

const listOf = <T>(items: readonly T[], make: (item: T, i: number) => NodeData | NodeData[]) =>
  items.flatMap(make);

const suit = (number: number) =>
  painted(`suit ${number}`, [26, 26], (c) =>
    drawSuit(c, number, 13, 13, 26, number % 2 ? '#E6EEF2' : '#FF9A86'),
  );

/**
 * A card's byte is its suit times 16 plus a rank from 1 to 13: suit 3 runs from 0x31 to 0x3d, as
 * the remark beside its row says.
 */
const suits = listOf([3, 2, 1, 0], (number, row) => [
  put(suit(number), 27, 41 + row * 120),
  remark(`${number}1–${number}d`, 40, 86 + row * 120),
  ...Array.from({ length: 13 }, (_, i) => card(number * 16 + i + 1, 74 + i * 92, 12 + row * 120, 82)),
]);

/**
 * Laid 42 apart at a width of 120, so that a strip of 42 is left of each card but the last.
 */
const fan = [0x42, 0x41, 0x22, 0x31, 0x0d, 0x2c, 0x1b, 0x3a, 0x2a, 0x19, 0x08, 0x37, 0x06];

export default staged('cards', 'cards', [
  ...suits,
  heading('露出 42 也能读清点数和花色', 24, 514),
  ...fan.map((byte, i) => card(byte, 24 + i * 42, 540, 120)),
  ...listOf([0x42, 0x41, 0], (byte, i) => [
    heading(['42 大王', '41 小王', '00 背面'][i], 690 + i * 132, 514, '#FFEFC6'),
    card(byte, 690 + i * 132, 540, 120),
  ]),
  heading('划过 / 平常', 1096, 514, '#FFEFC6'),
  card(0x2c, 1096, 540, 76, { tint: 0x969696 }),
  card(0x2c, 1184, 540, 76),
  ...[0x3b, 0x2d, 0].map((byte, i) => card(byte, 1096 + i * 52, 652, 44)),
]);
