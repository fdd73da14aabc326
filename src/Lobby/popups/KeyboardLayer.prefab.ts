/*
 * Lays out the keyboard for a room number: a row of cells, a cursor and twelve keys in a grid of
 * three columns. The keys call KeyboardLayer, which finds the cells' labels by path and a key by
 * its name when a computer's key is pressed. Names such as cell0, digit, key5 and delete are
 * therefore relied on by code.
 */
import { text, textButton, titledPanel } from '../../art';
import { colour, textOn } from '../../art/colours';
import { input } from '../../art/parts/controls';
import { plain } from '../../art/parts/notices';
import { Label, type NodeData, node, part, prefab, to, use } from '../../engine';
import { popup } from '../../Public/popupNodes';
import { ROOM_DIGITS } from '../rooms/roomNumbers';
import { KeyboardLayer } from './KeyboardLayer';

const cellsY = 203;

/**
 * The row is centred on 0: with six digits the cells stand from -2.5 * 86 = -215 to 215.
 */
const cell = (_: unknown, i: number): NodeData => ({
  name: `cell${i}`,
  pos: [(i - (ROOM_DIGITS - 1) / 2) * 86, cellsY],
  size: [74, 84],
  sprite: { picture: input() },
  children: [text('', 50, textOn.paper, { name: 'digit', style: { bold: true } })],
});

/**
 * Places count from 0, row by row. Place 10, the zero, is in column 1 and row 3, at x 0 and y 93 -
 * 312 = -219.
 */
const key = (place: number) => ({
  pos: [((place % 3) - 1) * 172, 93 - Math.floor(place / 3) * 104] as const,
  size: [160, 92] as const,
});

const digitKey = (digit: string, place: number) =>
  textButton('paper', digit, {
    name: `key${digit}`,
    ...key(place),
    fontSize: 48,
    click: to(KeyboardLayer, 'OnClickDigit', digit),
  });

export const keyboardLayer = prefab(
  popup(
    'KeyboardLayer',
    titledPanel('加入游戏', {
      name: 'panel',
      size: [598, 608],
      pos: [0, -18],
      close: to(KeyboardLayer, 'OnClickClose'),
      children: [
        ...Array.from({ length: ROOM_DIGITS }, cell),
        { name: 'cursor', pos: [0, cellsY], size: [3, 40], sprite: { picture: plain(colour.jade500) } },
        ...[...'123456789'].map(digitKey),
        textButton('jade', '重输', { name: 'clear', ...key(9), click: to(KeyboardLayer, 'OnClickClear') }),
        digitKey('0', 10),
        textButton('jade', '删除', { name: 'delete', ...key(11), click: to(KeyboardLayer, 'OnClickDelete') }),
      ],
    }),
    [
      use(KeyboardLayer, {
        digits: Array.from({ length: ROOM_DIGITS }, (_, i) => part(Label, `panel/cell${i}/digit`)),
        cursor: node('panel/cursor'),
      }),
    ],
  ),
);
