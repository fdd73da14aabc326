/*
 * Describes a player's head as a flat list of nodes, placed around the centre of the picture. All
 * measures follow from the picture's size and the side on which the words stand. Picture, name and
 * gold start empty, under node names by which they can be found.
 */
import { text } from '../art';
import { textOn } from '../art/colours';
import { coin } from '../art/parts/money';
import { feltPlate, glow } from '../art/parts/plates';
import { playerFrame } from '../art/playerPictures';
import { Layout, type NodeData, use } from '../engine';

export interface HeadLook {
  /** Of the picture. */
  size: number;
  /** Where name and money stand, and how much room they have. */
  words: { side: 'right' | 'below'; width: number };
  /**
   * On paper the plate is left out and the words take the colours for paper; felt is the default.
   */
  ground?: 'felt' | 'paper';
}

/** A player's picture with its golden frame, the light of whose turn it is, and a plate with name and money. */
export function playerHead({ size, words, ground = 'felt' }: HeadLook): NodeData[] {
  const isBelow = words.side === 'below';
  const edge = size / 2;
  const fontSize = isBelow ? 20 : 22;
  // Both plates reach under the picture. Below, one of height 66 centred 25 under the edge begins
  // 8 inside it; at the right it begins 14 inside and ends `words.width` past the edge.
  const plate: NodeData = isBelow
    ? { pos: [0, -edge - 25], size: [words.width, 66] }
    : { pos: [edge - 14, 0], anchor: [0, 0.5], size: [words.width + 14, size - 12] };
  // Place of a line of words, `y` below the first. At the right, the name (0) stands at 13 and the
  // money (26) at 13 - 28.6 = -15.6, about even around the middle.
  const line = (y: number): NodeData =>
    isBelow ? { pos: [0, -edge - 15 - y] } : { pos: [edge + 10, 13 - y * 1.1], anchor: [0, 0.5] };
  return [
    ...(ground === 'felt' ? [{ name: 'plate', ...plate, sprite: { picture: feltPlate() } }] : []),
    { name: 'light', size: [size + 8, size + 8], sprite: { picture: glow('turn') } },
    { name: 'frame', size: [size, size], sprite: { picture: playerFrame() } },
    { name: 'ImageHead', size: [size * 0.9, size * 0.9], sprite: {} },
    text('', fontSize, ground === 'felt' ? textOn.dark : textOn.paper, {
      name: 'TextNick',
      ...line(0),
      size: [words.width - 16, fontSize * 1.3],
      style: { bold: true, overflow: 'clip', align: isBelow ? 'center' : 'left' },
    }),
    {
      name: 'money',
      ...line(26),
      size: [0, fontSize],
      components: [use(Layout, { spacingX: 5 })],
      children: [
        { name: 'ImageGold', sprite: { picture: coin(fontSize) } },
        text('', fontSize, ground === 'felt' ? textOn.darkNumber : textOn.paperSecond, {
          name: 'TextGold',
          style: { bold: true },
        }),
      ],
    },
  ];
}
