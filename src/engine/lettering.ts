import type { Brush } from './picture';

/** How wide a line is in the brush's font, with `spacing` between its letters. */
export function lineWidth(c: Brush, line: string, spacing: number) {
  return c.measureText(line).width + ([...line].length - 1) * spacing;
}

/** Writes a line from `x` on. Spaced letters are written one by one, as some canvases cannot space them. */
export function writeLine(
  c: Brush,
  how: 'fillText' | 'strokeText',
  line: string,
  x: number,
  y: number,
  spacing: number,
) {
  for (const letter of spacing ? line : [line]) {
    c[how](letter, x, y);
    x += c.measureText(letter).width + spacing;
  }
}
