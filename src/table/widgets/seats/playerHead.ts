/*
 * Lays out the nodes of a head around the middle of the picture, which is the origin, with y
 * growing upwards. Side and ground are settled first, and the plate and both text lines take their
 * places from them. `headNode` puts the list under its back node and finds the parts again by
 * path, so the names here must match its paths.
 */
import { text } from '../../../art';
import { textOn } from '../../../art/colours';
import { type DigitSet, digits } from '../../../art/digits';
import { coin } from '../../../art/parts/money';
import { feltPlate, glow } from '../../../art/parts/plates';
import { playerFrame } from '../../../art/playerPictures';
import { DigitLabel, Layout, type NodeData, use } from '../../../engine';

export interface HeadLook {
  /** Size of the picture. */
  size: number;
  /** Side and width of name and money. */
  words: { side: 'right' | 'below'; width: number };
  /**
   * Paper gets no plate, other text colours and, below the picture, closer lines. Felt is the
   * default.
   */
  ground?: 'felt' | 'paper';
  /** Digits for money that changes often, because text is slow to paint. */
  digits?: DigitSet;
}

/** A player's picture in a golden frame, with the light for the turn, and a plate for name and money. */
export function playerHead(
  { size, words, ground = 'felt', digits: set }: HeadLook,
  { nick, gold } = { nick: 'TextNick', gold: 'TextGold' },
): NodeData[] {
  const isBelow = words.side === 'below';
  const edge = size / 2;
  const fontSize = isBelow ? 20 : 22;
  // Beside the picture, the plate starts 14 inside the edge and is 14 wider, so it still ends
  // `words.width` beyond the edge: size 100 and width 120 give 36 to 170.
  const plate: NodeData = isBelow
    ? { pos: [0, -edge - 25], size: [words.width, 66] }
    : { pos: [edge - 14, 0], anchor: [0, 0.5], size: [words.width + 14, size - 12] };
  const [first, second] = ground === 'felt' ? [15, 41] : [13, 35];
  const line = (number: 0 | 1): NodeData =>
    isBelow
      ? { pos: [0, -edge - (number ? second : first)] }
      : { pos: [edge + 10, number ? -16 : 13], anchor: [0, 0.5] };
  const frame: NodeData = { name: 'frame', size: [size, size], sprite: { picture: playerFrame() } };
  const wideFrame: NodeData = { ...frame, size: [size + 8, size + 8] };
  return [
    ...(ground === 'felt' ? [{ name: 'plate', ...plate, sprite: { picture: feltPlate() } }] : []),
    { ...wideFrame, name: 'light', sprite: { picture: glow('turn') }, children: [wideFrame] },
    frame,
    { name: 'ImageHead', size: [size * 0.9, size * 0.9], sprite: {} },
    text('', fontSize, ground === 'felt' ? textOn.dark : textOn.paper, {
      name: nick,
      ...line(0),
      size: [words.width - 16, fontSize * 1.3],
      style: { bold: true, overflow: 'clip', align: isBelow ? 'center' : 'left' },
    }),
    {
      name: 'money',
      ...line(1),
      size: [0, fontSize],
      components: [use(Layout, { spacingX: 5 })],
      children: [
        { name: 'ImageGold', sprite: { picture: coin(fontSize) } },
        set
          ? { name: gold, components: [use(DigitLabel, { digits: digits(set) })] }
          : text('', fontSize, ground === 'felt' ? textOn.darkNumber : textOn.paperSecond, {
              name: gold,
              style: { bold: true },
            }),
      ],
    },
  ];
}
