import { cardAtlas } from '../../../art/cards/atlas';
import { cardRatio } from '../../../art/cards/card';
import { cardCover, slideShade } from '../../../art/cards/cover';
import { type NodeData, use } from '../../../engine';
import { wholeScreen } from '../../../Public/popupNodes';
import { figure, middlePlate } from '../buttons/tableTools';
import type { Spot } from '../spots';
import { PlayedRow } from './PlayedRow';

export const cardSize = (width: number) => [width, Math.round(width * cardRatio)] as const;

const places = (count: number, make: (index: number) => NodeData): NodeData[] =>
  Array.from({ length: count }, (_, i) => make(i));

/** Darkens a card of that size. */
const shadow = (size: readonly [number, number], y = 0): NodeData => ({
  name: 'shadow',
  pos: [0, y],
  size,
  active: false,
  sprite: { picture: cardCover() },
});

/** For the cards of large hands, while a finger slides over them. */
export const slideMark: NodeData = {
  name: 'slide',
  anchor: [0.5, 0],
  size: cardSize(120),
  active: false,
  sprite: { picture: slideShade() },
};

/** The own hand, as wide as the screen; its cards stand 10 above the lower edge. `marks` lie on each. */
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

/** Between the plays of two seats that face each other. */
const gap = 4;

/** What was played: larger before the own seat, beside the heads of the others, up to `middle` from the table's. */
export function playedRow(name: string, { played }: Spot, most: number, middle = gap): NodeData {
  const { width, longest = 420, ...place } = played;
  const edge = place.align?.left ?? place.align?.right;
  const side = edge === undefined ? null : { edge, middle };
  const components = [use(PlayedRow, { cardAtlas, longest, side, wraps: true })];
  return { ...openCards(name, width, most), ...place, components, active: false };
}

/** All plays that lie on the table, the newest on top. */
export const plays = (rows: NodeData[]): NodeData => ({ name: 'plays', align: wholeScreen, children: rows });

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

/** The same for a hand that somebody holds: its cards may lie face down, and be darkened. */
export function heldCards(name: string, width: number, most: number, longest: number): NodeData {
  const row = openCards(name, width, most, longest);
  return {
    ...row,
    components: [use(PlayedRow, { cardAtlas, longest, showsBacks: true })],
    children: row.children!.map((card) => ({ ...card, children: [shadow(cardSize(width))] })),
  };
}

type Figure = readonly [name: string, words: string];

/** The cards that the landlord takes up, between two figures: the names of their labels, and what they are. */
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
