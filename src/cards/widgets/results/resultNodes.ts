import { text, textButton } from '../../../art';
import { colour, textOn } from '../../../art/colours';
import { scoreMark } from '../../../art/lobby/goods';
import { landlordCrown } from '../../../art/marks/hats';
import { seal } from '../../../art/parts/badges';
import { coin } from '../../../art/parts/money';
import { listRow } from '../../../art/parts/rows';
import { playerFrame } from '../../../art/playerPictures';
import { baseHeadNodeImgUI } from '../../../baseHeadImg/baseHeadNodeImg';
import { Label, Layout, type NodeData, node, part, type Receivers, Sprite, use } from '../../../engine';
import { readyClock } from '../../../table/widgets/clocks/ReadyClock';
import { openCards } from '../hands/cardNodes';
import { PlayedRow } from '../hands/PlayedRow';
import { ResultRow } from './ResultRow';

const width = 1148;
export const rowHeight = 88;
export const rowSize = [width, rowHeight] as const;
const gap = 10;
/** Most cards that a player can have left: the landlord's first hand. */
const mostLeft = 20;

/** The place of a row, counted from the panel's upper edge. */
export const rowPlace = (row: number, above = 0): NodeData['align'] => ({
  centerX: 0,
  top: 30 + above + row * (rowHeight + gap),
});

/** The height of a panel with the given number of lines. */
export const resultHeight = (lines: number) => 50 + lines * (rowHeight + gap);

/** The height that captions add above the rows. */
export const captionHeight = 30;
/** Where the captions of a player's name and amount begin and end. */
export const edges = { name: 120 - width / 2, amount: width / 2 - 30 } as const;

/** Captions above the rows, each with its place and anchor. */
export const captions = (
  ...columns: readonly (readonly [words: string, x: number, anchor?: number])[]
): NodeData => ({
  name: 'captions',
  align: rowPlace(0),
  children: columns.map(([words, x, anchor = 0.5]) =>
    text(words, 22, textOn.paperSecond, { pos: [x, 0], anchor: [anchor, 0.5] }),
  ),
});

/**
 * A player's line. That of a hand has the remaining cards and the landlord's crown, that of a table a medal.
 */
export function resultRow(name: string, row: number, of: 'hand' | 'table', above = 0): NodeData {
  const isHand = of === 'hand';
  const more: NodeData[] = isHand
    ? [
        {
          name: 'crown',
          active: false,
          pos: [38 - width / 2, 26],
          scale: 0.7,
          sprite: { picture: landlordCrown() },
        },
        { ...openCards('hand', 50, mostLeft, 470), pos: [400 - width / 2, 0], anchor: [0, 0.5] },
      ]
    : [
        { name: 'Win', active: false, pos: [200, 0], scale: 0.9, sprite: {} },
        { name: 'Roomer', active: false, pos: [96 - width / 2, 26], sprite: { picture: seal('房', 'blue') } },
      ];
  return {
    name,
    size: rowSize,
    align: rowPlace(row, above),
    components: [
      use(ResultRow, {
        baseHeadNodeUI: part(baseHeadNodeImgUI, 'face'),
        nickName: part(Label, 'Name'),
        score: part(Label, 'amount/Score'),
        goldIcon: node('amount/GoldIcon'),
        scoreIcon: node('amount/ScoreIcon'),
        ...(isHand
          ? { crown: node('crown'), hand: part(PlayedRow, 'hand') }
          : { medal: part(Sprite, 'Win'), owner: node('Roomer') }),
      }),
    ],
    children: [
      { name: 'back', size: rowSize, sprite: { picture: listRow() } },
      {
        name: 'face',
        pos: [64 - width / 2, 0],
        components: [use(baseHeadNodeImgUI)],
        children: [
          { name: 'frame', size: [68, 68], sprite: { picture: playerFrame() } },
          { name: 'ImageHead', size: [61, 61], sprite: {} },
        ],
      },
      text('', 26, textOn.paper, {
        name: 'Name',
        pos: [edges.name, 0],
        anchor: [0, 0.5],
        size: [260, 36],
        style: { bold: true, overflow: 'clip', align: 'left' },
      }),
      ...more,
      {
        name: 'amount',
        pos: [edges.amount, 0],
        anchor: [1, 0.5],
        size: [0, 60],
        components: [use(Layout, { spacingX: 10 })],
        children: [
          { name: 'GoldIcon', sprite: { picture: coin(34) } },
          { name: 'ScoreIcon', sprite: { picture: scoreMark(34) } },
          text('', 44, colour.red500, { name: 'Score', style: { bold: true } }),
        ],
      },
    ],
  };
}

/** Buttons below the panel; hidden ones leave no gap. The one for the next hand has a clock. */
export function resultButtons(
  buttons: readonly [name: string, words: string, kind: 'gold' | 'jade' | 'paper', click: Receivers][],
): NodeData {
  return {
    name: 'buttons',
    pos: [0, -68],
    size: [0, 76],
    components: [use(Layout, { spacingX: 20 })],
    children: buttons.map(([name, words, kind, click]) =>
      textButton(kind, words, {
        name,
        size: [220, 76],
        click,
        children: words === '准备' ? [readyClock(220)] : [],
      }),
    ),
  };
}
