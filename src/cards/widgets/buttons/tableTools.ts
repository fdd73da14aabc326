import { text } from '../../../art';
import { textOn } from '../../../art/colours';
import { feltPill, feltPillLooks } from '../../../art/parts/feltPill';
import { toast } from '../../../art/parts/notices';
import { feltPlate } from '../../../art/parts/plates';
import type { NodeData, Receivers } from '../../../engine';

const caption = '#CFE0E8';

/** A small tool of the own hand with a name such as 理牌, 炸弹 or 底牌. */
export const handTool = (name: string, words: string, click: Receivers, place: NodeData): NodeData => ({
  name,
  size: [words.length > 2 ? 110 : 92, 52],
  touchMargin: 7,
  ...place,
  sprite: { picture: feltPill() },
  button: { click, looks: feltPillLooks },
  children: [text(words, 24, '#FFF3D3', { name: 'text', style: { bold: true } })],
});

/** A number of a player with a short name before it: 分 35, 奖 x1. */
export const amountChip = (name: string, words: string, place: NodeData): NodeData => ({
  name,
  size: [82, 30],
  ...place,
  sprite: { picture: feltPlate('cards') },
  children: [
    text(words, 20, caption, { name: 'caption', pos: [-30, 0], anchor: [0, 0.5] }),
    text('', 20, textOn.darkNumber, {
      name: 'amount',
      pos: [30, 0],
      anchor: [1, 0.5],
      style: { bold: true },
    }),
  ],
});

/** A plate in the middle of the table for the most important figures. */
export const middlePlate = (
  name: string,
  width: number,
  place: NodeData,
  children: readonly NodeData[],
): NodeData => ({
  name,
  size: [width, 104],
  ...place,
  sprite: { picture: feltPlate('cards') },
  children,
});

/** A large number under its short name. */
export const figure = (name: string, words: string, x: number): NodeData[] => [
  text(words, 20, caption, { pos: [x, 22] }),
  text('', 34, textOn.darkNumber, { name, pos: [x, -16], style: { bold: true } }),
];

/** Notice over the hand while nothing in it can be played. */
export const nothingBeats = (name: string): NodeData => ({
  name,
  active: false,
  size: [300, 56],
  align: { centerX: 0, bottom: 64 },
  sprite: { picture: toast() },
  children: [text('没有能大过上家的牌', 26, textOn.dark, { name: 'text', style: { bold: true } })],
});
