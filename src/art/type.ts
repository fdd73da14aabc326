import type { Brush } from '../engine/picture';
import { type Shadow, withShadow } from './shapes';

export const sans =
  '"PingFang SC","HarmonyOS Sans SC","MiSans","Source Han Sans SC","Noto Sans CJK SC","Noto Sans SC","Microsoft YaHei",sans-serif';
/** For words with weight: the title, results, claims, the characters on tiles. */
export const serif =
  '"Songti SC","Source Han Serif SC","Noto Serif CJK SC","Noto Serif SC","STSong","SimSun",serif';

export interface TextStyle {
  size: number;
  colour: string;
  font?: string;
  weight?: 'bold' | 'normal';
  align?: 'left' | 'center' | 'right';
  /** Extra room between the letters. */
  spacing?: number;
  /** Outline, drawn below the letters. */
  stroke?: { colour: string; width: number; shadow?: Shadow };
  shadow?: Shadow;
  /** Longer text is squeezed to this width. */
  maxWidth?: number;
}

/**
 * Writes one line whose middle is at the height `y`. "middle" as the canvas
 * means it is too high for Chinese, so the place is counted from the baseline.
 */
export function drawText(c: Brush, text: string, x: number, y: number, style: TextStyle) {
  const { size, spacing = 0, align = 'left', stroke } = style;
  c.save();
  setFont(c, style);
  c.textAlign = align;
  c.textBaseline = 'alphabetic';
  const baseline = y + size * (style.font === serif ? 0.36 : 0.365);
  // The last letter is followed by its spacing too, which would pull the word to the left.
  const start = align === 'center' ? x + spacing / 2 : x;
  if (stroke) {
    c.lineJoin = 'round';
    c.strokeStyle = stroke.colour;
    c.lineWidth = stroke.width;
    withShadow(c, stroke.shadow, () => c.strokeText(text, start, baseline, style.maxWidth));
  }
  c.fillStyle = style.colour;
  withShadow(c, style.shadow, () => c.fillText(text, start, baseline, style.maxWidth));
  c.restore();
}

export function textWidth(c: Brush, text: string, style: Omit<TextStyle, 'colour'>): number {
  c.save();
  setFont(c, style);
  const { width } = c.measureText(text);
  c.restore();
  return width;
}

function setFont(c: Brush, { size, font = sans, weight = 'bold', spacing = 0 }: Omit<TextStyle, 'colour'>) {
  c.font = `${weight} ${size}px ${font}`;
  c.letterSpacing = `${spacing}px`;
}
