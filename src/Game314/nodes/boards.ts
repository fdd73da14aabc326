/*
 * Lays out the boards at both sides of the machine: the table of prizes on the left and the
 * player's history on the right. The slots are made in advance and wait for pictures and amounts,
 * whereas the lines of the history are made from a template as prizes come in.
 */
import { colour, text, textOn, titledPanel } from '../../art';
import { plain } from '../../art/parts/notices';
import { listRow } from '../../art/parts/rows';
import { Label, Layout, type NodeData, node, part, ScrollView, use } from '../../engine';
import { SLOTS } from '../common/GameMessage314';
import { RecordAwardNode } from '../widgets';

/**
 * Shared by both boards, so that they match.
 */
const size = [316, 540] as const;

/** The amount stands in the gap below its picture. */
const slot = (i: number): NodeData => ({
  name: `slot${i}`,
  size: [86, 78],
  children: [
    { pos: [0, -16], size: [86, 110], sprite: { picture: listRow() } },
    { name: 'picture', pos: [0, -2], scale: 0.48, sprite: { fit: true } },
    text('', 22, textOn.paper, { name: 'amount', pos: [0, -52], style: { bold: true } }),
  ],
});

/**
 * Three slots fill a row, as 3 * 86 + 2 * 8 = 274. There is a node for each slot that a message
 * can hold, and 12 of them are active at first, which makes four rows.
 */
export const prizeTable = titledPanel('奖品', {
  name: 'prizes',
  align: { left: 40, bottom: 24 },
  size,
  ground: 'plain',
  children: [
    {
      name: 'slots',
      pos: [0, 223],
      size: [274, 550],
      anchor: [0.5, 1],
      components: [use(Layout, { type: 'grid', spacingX: 8, spacingY: 40, resize: false })],
      children: Array.from({ length: SLOTS }, (_, i) => ({ ...slot(i), active: i < 12 })),
    },
  ],
});

/**
 * The component finds its two labels by the names of the children, so these have to change
 * together.
 */
export const recordLine: NodeData = {
  name: 'Panel_award_record',
  size: [272, 70],
  components: [
    use(RecordAwardNode, {
      m_pTextRecod: part(Label, 'Text_record'),
      m_pTextRecodEx: part(Label, 'Text_record_ex'),
    }),
  ],
  children: [
    text('', 20, colour.ink500, { name: 'Text_record', pos: [-132, 14], anchor: [0, 0.5] }),
    text('', 20, textOn.paper, {
      name: 'Text_record_ex',
      pos: [-132, -14],
      anchor: [0, 0.5],
      style: { bold: true },
    }),
    { name: 'Image_line', pos: [0, -34], size: [268, 2], sprite: { picture: plain('rgba(160,118,50,.3)') } },
  ],
};

/**
 * The content starts without height and hangs from its upper edge, so lines are laid out
 * downwards. The view shows 420 / 70 = 6 of them at once. The notice for an empty list must remain
 * a sibling of the view, because History looks it up through the parent.
 */
export const history = titledPanel('获奖记录', {
  name: 'history',
  align: { right: 40, bottom: 24 },
  size,
  ground: 'plain',
  children: [
    {
      name: 'lines',
      pos: [0, 15],
      size: [272, 420],
      clip: true,
      components: [use(ScrollView, { content: node('content') })],
      children: [
        {
          name: 'content',
          size: [272, 0],
          anchor: [0.5, 1],
          components: [use(Layout, { type: 'vertical' })],
        },
      ],
    },
    text('还没有获奖记录', 22, colour.ink500, { name: 'nothing', pos: [0, 15] }),
    text('只保存近20条记录', 20, colour.ink500, { pos: [0, -238] }),
  ],
});
