import { Layout, type NodeData, node, ProgressBar, part, type Receivers, Sprite, use } from '../../engine';
import { colour, textOn } from '../colours';
import { textField } from '../controlNodes';
import { valuePaper } from '../lobby/goods';
import { text, textButton, toolButton } from '../nodes';
import { levelFill, sliderTrack } from '../parts/controls';
import { coin, gem } from '../parts/money';
import { feltPlate } from '../parts/plates';
import { listRow } from '../parts/rows';
import { ribbon, soldOut } from './goods';

type Place = Omit<NodeData, 'sprite' | 'label' | 'button' | 'size' | 'components'>;
type Size = readonly [width: number, height: number];

/** Coin or gem, and behind it the label `text`. */
export function amount(kind: 'gold' | 'gems', place: Place = {}, size = 20, words = ''): NodeData {
  return {
    name: kind,
    anchor: [0, 0.5],
    ...place,
    size: [0, size],
    components: [use(Layout, { spacingX: 5 })],
    children: [
      { name: 'icon', sprite: { picture: kind === 'gold' ? coin(size) : gem(size) } },
      text(words, size, textOn.paperSecond, { name: 'text', style: { bold: true } }),
    ],
  };
}

/** A number in the label `value`, and below it what it tells. */
export function figure(caption: string, { size = [134, 84], ...place }: Place & { size?: Size }): NodeData {
  return {
    ...place,
    size,
    sprite: { picture: listRow() },
    children: [
      text('', 26, textOn.paper, {
        name: 'value',
        pos: [0, 13],
        size: [size[0] - 16, 34],
        style: { bold: true, overflow: 'shrink' },
      }),
      text(caption, 20, textOn.paperHint, { name: 'caption', pos: [0, -20] }),
    ],
  };
}

/** How far a level has come. */
export function levelTrack(width: number, place: Place = {}): NodeData {
  const fill = { picture: levelFill() };
  return {
    ...place,
    size: [width, 16],
    sprite: { picture: sliderTrack() },
    components: [use(ProgressBar, { bar: part(Sprite, 'fill'), cap: node('cap') })],
    children: [
      { name: 'fill', size: [width, 16], sprite: fill },
      { name: 'cap', size: [16, 16], sprite: fill },
    ],
  };
}

/** The name of a level, how far it has come (`bar`), and its number in the label `value`. */
export function levelBar(caption: string, width: number, place: Place = {}): NodeData {
  return {
    ...place,
    size: [width, 32],
    children: [
      text(caption, 22, textOn.paperSecond, {
        name: 'caption',
        pos: [-width / 2, 0],
        anchor: [0, 0.5],
        style: { bold: true },
      }),
      levelTrack(width - 150, { name: 'bar', pos: [-14, 0] }),
      text('', 24, colour.jade600, {
        name: 'value',
        pos: [width / 2, 0],
        anchor: [1, 0.5],
        style: { bold: true },
      }),
    ],
  };
}

/** A line to write in with the button that looks for it: by that, or by Enter. */
export function searchField(
  width: number,
  { click, name, ...field }: Parameters<typeof textField>[1] & { name: string; click: Receivers },
): NodeData {
  const { pos, ...look } = field;
  return {
    name,
    pos,
    size: [width, 60],
    children: [
      textField(width - 72, { ...look, name: 'field', pos: [-36, 0] }),
      toolButton('magnifying-glass-bold', 'felt', {
        name: 'find',
        pos: [width / 2 - 30, 0],
        size: [60, 60],
        click,
      }),
    ],
  };
}

interface GoodsNode extends Place {
  size: Size;
  picture: NodeData['sprite'];
  words: string;
  /**
   * On the button; with vouchers it is what the button does, and the label `buy/cost/amount` has the price.
   */
  price: string;
  buy: Receivers;
  /** The button of what is recommended is gold. */
  isFirst?: boolean;
  /** What comes on top, on a ribbon: low tiles have no moon to write it on. */
  extra?: string;
  inVouchers?: boolean;
}

/** One of the goods with its name and price; `gone` darkens what is sold out. */
export function goods({
  size,
  picture,
  words,
  price,
  buy,
  isFirst,
  extra = '',
  inVouchers,
  ...place
}: GoodsNode): NodeData {
  const [width, height] = size;
  const foot = (y: number) => y - height / 2;
  const button = textButton(isFirst ? 'gold' : 'paper', inVouchers ? '' : price, {
    name: 'buy',
    pos: [0, foot(41)],
    size: [width - 44, inVouchers ? 58 : 50],
    touchMargin: 8,
    fontSize: 28,
    click: buy,
    children: inVouchers ? [voucherPrice(price)] : [],
  });
  return {
    ...place,
    size,
    sprite: picture,
    children: [
      { name: 'gone', active: false, size, sprite: { picture: soldOut() } },
      text(words, height > 300 ? 32 : 28, textOn.dark, {
        name: 'name',
        pos: [0, foot(inVouchers ? 97 : 90)],
        style: { bold: true },
      }),
      button,
      ...(extra ? [ribbonOver(extra, width, height)] : []),
    ],
  };
}

/** How many there are, in the label `stock/left`: for the upper corner of a tile of that size. */
export const stock = (caption: string, [width, height]: Size): NodeData => ({
  name: 'stock',
  anchor: [1, 0.5],
  pos: [width / 2 - 14, height / 2 - 31],
  size: [0, 34],
  sprite: { picture: feltPlate() },
  components: [use(Layout, { padding: 16 })],
  children: [
    text(caption, 20, textOn.dark, { style: { bold: true } }),
    text('--', 20, textOn.dark, { name: 'left', style: { bold: true } }),
  ],
});

/** Stands in the middle of a button, however long the amount is. */
const voucherPrice = (words: string): NodeData => ({
  name: 'cost',
  pos: [0, 3],
  size: [0, 36],
  components: [use(Layout, { spacingX: 9 })],
  children: [
    { name: 'voucher', scale: 0.5, sprite: { picture: valuePaper('voucher') } },
    text('', 28, textOn.gold, { name: 'amount', style: { bold: true } }),
    ...(words ? [text(words, 28, textOn.gold, { name: 'text', style: { bold: true } })] : []),
  ],
});

const ribbonOver = (words: string, width: number, height: number): NodeData => ({
  name: 'extra',
  pos: [-width / 2 - 8, height / 2 - 32],
  anchor: [0, 0.5],
  size: [30 + words.length * 21, 40],
  sprite: { picture: ribbon() },
  children: [
    text(words, 21, '#FFF3CF', { name: 'text', pos: [11 + words.length * 10.5, 0], style: { bold: true } }),
  ],
});
