import { colour, points } from '../colours';
import { painted } from '../painted';
import type { Shadow } from '../shapes';
import { drawText, serif, type TextStyle } from '../type';

const paperEdge = '#FFFBEE';
const feltEdge = '#0B2334';

const wordShadow = (blur: number): Shadow => ({
  colour: 'rgba(40,20,0,.42)',
  blur,
  down: Math.round(blur * 0.4),
});
const onPicture = (size: number, ink: string, spacing: number): TextStyle => ({
  size,
  colour: ink,
  font: serif,
  spacing,
  stroke: { colour: paperEdge, width: size > 90 ? 18 : 14, shadow: wordShadow(size > 90 ? 12 : 8) },
});
const onFelt = (size: number, ink: string, edge: string, width: number): TextStyle => ({
  size,
  colour: ink,
  stroke: { colour: edge, width },
});

/** Outlined words by what they say. */
const styles = {
  /** The product's name on the log-on screen. */
  product: onPicture(132, colour.jade700, 0),
  /** The claim of a player: 碰, 胡. Two characters have to share the room of one. */
  claim: onPicture(88, colour.red500, 0),
  longClaim: onPicture(64, colour.red500, 0),
  /** The result of a hand. */
  won: onPicture(104, colour.red500, 12),
  lost: onPicture(104, '#24566B', 12),
  ended: onPicture(84, colour.jade600, 6),
  /** What a seat at a card table has just said: 不出, 1分. */
  call: onFelt(42, '#FFF3CF', feltEdge, 8),
  gain: onFelt(48, points.felt.gain, '#5A3406', 9),
  loss: onFelt(48, points.felt.loss, colour.blue800, 9),
} as const satisfies Record<string, TextStyle>;

export type WordKind = keyof typeof styles;

export function word(text: string, kind: WordKind) {
  const style: TextStyle = styles[kind];
  const width = roomFor(text, style);
  const edge = style.stroke?.width ?? 0;
  return painted(
    `word ${kind} ${text}`,
    [width, Math.round(style.size * 1.2)],
    (c, w, h) => drawText(c, text, w / 2, h / 2, { ...style, align: 'center', maxWidth: w }),
    { margin: edge / 2 + (style.stroke?.shadow?.blur ?? 0) },
  );
}

/**
 * The room that a text takes in any font: layouts need the size of a word before
 * there is a canvas, and the painter squeezes what turns out to be wider.
 */
export function roomFor(text: string, { size, spacing = 0 }: Pick<TextStyle, 'size' | 'spacing'>) {
  const ems = [...text].reduce((sum, character) => sum + (character > '⺀' ? 1 : 0.62), 0);
  return Math.ceil(ems * size + text.length * spacing);
}
