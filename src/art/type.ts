import { lineWidth, writeLine } from '../engine/lettering';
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
  const { size, font = sans, weight = 'bold', align = 'left', spacing = 0, stroke, maxWidth } = style;
  c.save();
  c.font = `${weight} ${size}px ${font}`;
  const width = lineWidth(c, text, spacing);
  c.translate(x, y + size * (font === serif ? 0.36 : 0.365));
  if (maxWidth && width > maxWidth) c.scale(maxWidth / width, 1);
  const start = { left: 0, center: -width / 2, right: -width }[align];
  const write = (how: 'fillText' | 'strokeText', shadow?: Shadow) => {
    withShadow(c, shadow, () => writeLine(c, how, text, start, 0, spacing));
    // No letter's shadow may lie on the letter before it.
    if (shadow && spacing) writeLine(c, how, text, start, 0, spacing);
  };
  if (stroke) {
    c.lineJoin = 'round';
    c.strokeStyle = stroke.colour;
    c.lineWidth = stroke.width;
    write('strokeText', stroke.shadow);
  }
  c.fillStyle = style.colour;
  write('fillText', style.shadow);
  c.restore();
}
