import { text } from '../../art';
import { cardAtlas } from '../../art/cards/atlas';
import { cardRatio } from '../../art/cards/card';
import { cardCover } from '../../art/cards/cover';
import { textOn } from '../../art/colours';
import { feltPlate } from '../../art/parts/plates';
import { type NodeData, use } from '../../engine';
import { PlayedRow } from './PlayedRow';
import type { Spot } from './spots';

export const cardSize = (width: number) => [width, Math.round(width * cardRatio)] as const;

const places = (count: number, make: (index: number) => NodeData): NodeData[] =>
  Array.from({ length: count }, (_, i) => make(i));

/** The own hand, as wide as the screen; its cards stand 10 above the lower edge. */
export function ownHand(name: string, most: number): NodeData {
  const size = cardSize(120);
  return {
    name,
    anchor: [0.5, 0],
    size,
    align: { left: 0, right: 0, bottom: 10 },
    children: places(most, (i) => ({
      name: `card${i}`,
      anchor: [0.5, 0],
      size,
      active: false,
      sprite: {},
      children: [
        { name: 'shadow', pos: [0, size[1] / 2], size, active: false, sprite: { picture: cardCover() } },
      ],
    })),
  };
}

/** What was played: larger before the own seat, beside the heads of the others. */
export function playedRow(name: string, { played }: Spot, most: number): NodeData {
  const { width, longest, ...place } = played;
  return { ...openCards(name, width, most, longest), ...place, active: false };
}

/** Cards that lie open in a row, no longer than `longest`. */
export function openCards(name: string, width: number, most: number, longest = 420): NodeData {
  const size = cardSize(width);
  return {
    name,
    size: [0, size[1]],
    components: [use(PlayedRow, { cardAtlas, longest })],
    children: places(most, (i) => ({ name: `card${i}`, size, active: false, sprite: {} })),
  };
}

/** The cards that the landlord takes up, between base and multiple. */
export function bottomCards(name: string): NodeData {
  const amount = (name: string, caption: string, x: number): NodeData[] => [
    text(caption, 20, '#CFE0E8', { pos: [x, 22] }),
    text('', 34, textOn.darkNumber, { name, pos: [x, -16], style: { bold: true } }),
  ];
  return {
    name,
    size: [412, 104],
    align: { centerX: 0, top: 10 },
    sprite: { picture: feltPlate('cards') },
    children: [
      ...amount('base', '底分', -152),
      {
        name: 'cards',
        children: places(3, (i) => ({
          name: `card${i}`,
          pos: [(i - 1) * 66, 3],
          size: cardSize(60),
          sprite: {},
        })),
      },
      ...amount('multiple', '倍数', 152),
    ],
  };
}
