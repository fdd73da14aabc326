import { lineWidth, writeLine } from '../lettering';
import type { Brush } from '../picture';
import { lineHeight, measureTextWith } from '../text';
import type { TextStyle, TextVisual } from '../visual';
import type { Motif } from './Paintings';

/** Font stacks as CSS writes them. */
export interface Fonts {
  sans: string;
  serif: string;
}

let fonts: Fonts = { sans: 'sans-serif', serif: 'serif' };
let ruler: Brush | null = null;

/** Sets the type of all labels and gives the layout their true widths. */
export function useFonts(next: Fonts) {
  fonts = next;
  ruler = document.createElement('canvas').getContext('2d')!;
  measureTextWith((text, style) => {
    ruler!.font = font(style);
    return lineWidth(ruler!, text, style.letterSpacing);
  });
  // Browsers take long to find a font. They do it while the page still waits for its files.
  for (const face of [`20px ${next.sans}`, `bold 20px ${next.sans}`, `bold 20px ${next.serif}`])
    setTimeout(() => {
      ruler!.font = face;
      ruler!.measureText('字');
    });
}

function font({ bold, fontSize, serif }: TextStyle) {
  return `${bold ? 'bold ' : ''}${fontSize}px ${serif ? fonts.serif : fonts.sans}`;
}

/** The lines of a label as something to paint; its field is the block of lines. */
export function textMotif({ lines, style }: TextVisual, width: number): Motif {
  const { fontSize, outline, shadow } = style;
  const around = fontSize * 0.2 + (outline?.width ?? 0) / 2 + (shadow ? shadow.blur + shadow.y : 0);
  return {
    key: `text ${JSON.stringify([lines, style])}`,
    width,
    height: lines.length * lineHeight(style),
    margin: Math.ceil(around),
    paint: (c) => paintLines(c, lines, style, width),
  };
}

function paintLines(c: Brush, lines: readonly string[], style: TextStyle, width: number) {
  const { outline, shadow, align, letterSpacing } = style;
  c.font = font(style);
  c.lineJoin = 'round';
  const write = (how: 'fillText' | 'strokeText') =>
    lines.forEach((line, i) => {
      // "middle" as the canvas means it is too high for Chinese.
      const y = (i + 0.5) * lineHeight(style) + 0.365 * style.fontSize;
      const room = width - lineWidth(c, line, letterSpacing);
      writeLine(c, how, line, { left: 0, center: room / 2, right: room }[align], y, letterSpacing);
    });
  if (shadow) {
    const { a } = c.getTransform();
    c.shadowColor = css(shadow.color, shadow.alpha);
    c.shadowBlur = shadow.blur * a;
    c.shadowOffsetY = shadow.y * a;
  }
  if (outline) {
    c.strokeStyle = css(outline.color);
    c.lineWidth = outline.width;
    write('strokeText');
    c.shadowColor = 'transparent';
  }
  c.fillStyle = css(style.color);
  write('fillText');
}

function css(color: number, alpha = 1) {
  return `rgba(${color >> 16},${(color >> 8) & 255},${color & 255},${alpha})`;
}
