import { cardAtlas } from '../../../art/cards/atlas';
import { cardRatio } from '../../../art/cards/card';
import { cardCover, slideShade } from '../../../art/cards/cover';
import { type NodeData, use } from '../../../engine';
import { wholeScreen } from '../../../Public/popupNodes';
import { figure, middlePlate } from '../buttons/tableTools';
import type { Spot } from '../spots';
import { PlayedRow } from './PlayedRow';

export const cardSize = (width: number) => [width, Math.round(width * cardRatio)] as const;

const places = (count: number, make: (index: number) => NodeData) =>
  Array.from({ length: count }, (_, i) => make(i));

/** Darkens a card of the given size. */
const shadow = (size: readonly [number, number], y = 0): NodeData => ({
  name: 'shadow',
  pos: [0, y],
  size,
  active: false,
  sprite: { picture: cardCover() },
});

/** Marks a card of a large hand while a finger slides over it. */
export const slideMark: NodeData = {
  name: 'slide',
  anchor: [0.5, 0],
  size: cardSize(120),
  active: false,
  sprite: { picture: slideShade() },
};

/** The own hand, as wide as the screen, 10 above the lower edge. `marks` lie on each card. */
export function ownHand(name: string, most: number, marks: readonly NodeData[] = []): NodeData {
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
      children: [shadow(size, size[1] / 2), ...marks],
    })),
  };
}

/** Distance between the plays of two seats that face each other. */
const gap = 4;

/** The played cards of a seat. At the screen's edges the row ends `middle` before the middle of the table. */
export function playedRow(name: string, { played }: Spot, most: number, middle = gap): NodeData {
  const { width, longest = 420, ...place } = played;
  const edge = place.align?.left ?? place.align?.right;
  const side = edge === undefined ? null : { edge, middle };
  const components = [use(PlayedRow, { cardAtlas, longest, side, wraps: true })];
  return { ...openCards(name, width, most), ...place, components, active: false };
}

/** All played cards on the table; the newest lie on top. */
export const plays = (rows: NodeData[]): NodeData => ({ name: 'plays', align: wholeScreen, children: rows });

/** A row of open cards, no longer than `longest`. */
export function openCards(name: string, width: number, most: number, longest = 420): NodeData {
  const size = cardSize(width);
  return {
    name,
    size: [0, size[1]],
    components: [use(PlayedRow, { cardAtlas, longest })],
    children: places(most, (i) => ({ name: `card${i}`, size, active: false, sprite: {} })),
  };
}

/** A row for a player's hand, whose cards can be face down or darkened. */
export function heldCards(name: string, width: number, most: number, longest: number): NodeData {
  const row = openCards(name, width, most, longest);
  return {
    ...row,
    components: [use(PlayedRow, { cardAtlas, longest, showsBacks: true })],
    children: row.children!.map((card) => ({ ...card, children: [shadow(cardSize(width))] })),
  };
}

type Figure = readonly [name: string, words: string];

/** The landlord's bottom cards between two figures, each with the name of its label and its caption. */
export const bottomCards = (name: string, place: NodeData, [first, second]: readonly [Figure, Figure]) =>
  middlePlate(name, 412, place, [
    ...figure(...first, -152),
    {
      name: 'cards',
      children: places(3, (i) => ({
        name: `card${i}`,
        pos: [(i - 1) * 66, 3],
        size: cardSize(60),
        sprite: {},
      })),
    },
    ...figure(...second, 152),
  ]);
