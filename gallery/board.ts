import { text } from '../src/art';
import { colour } from '../src/art/colours';
import { type DigitSet, digits } from '../src/art/digits';
import { DigitLabel, type NodeData, type Picture, use } from '../src/engine';

/** A board of 1280 × 720 in the middle of the screen, measured from its upper left corner. */
const middle = { x: 640, y: 360 };

export const place = (x: number, y: number) => [x - middle.x, middle.y - y] as const;

/** A picture with its upper left corner at the point; `size` may differ from its own. */
export function put(
  picture: Picture,
  x: number,
  y: number,
  size: readonly [number, number] = [picture.width, picture.height],
  more: NodeData = {},
): NodeData {
  return { ...more, pos: place(x + size[0] / 2, y + size[1] / 2), size, sprite: { picture } };
}

/** A heading that begins at x. */
export const heading = (words: string, x: number, y: number, paint: string = colour.gold300): NodeData =>
  text(words, 20, paint, { pos: place(x, y), anchor: [0, 0.5], style: { bold: true } });

/** A small remark, centred at x. */
export const remark = (words: string, x: number, y: number, paint = '#FFEFC6'): NodeData =>
  text(words, 16, paint, { pos: place(x, y) });

/** A part that shows only a number, and the number in it. */
export const withNumber = (node: NodeData, set: DigitSet, number: number): NodeData => ({
  ...node,
  children: [{ components: [use(DigitLabel, { digits: digits(set), text: String(number) })] }],
});
