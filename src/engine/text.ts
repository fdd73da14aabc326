import type { TextStyle } from './visual';

type Measure = (text: string, style: TextStyle) => number;

/** Estimates a width where there is no browser: full width for Chinese, about half for the rest. */
const estimate: Measure = (text, style) => {
  let units = 0;
  for (const char of text) units += char.codePointAt(0)! > 0x2e80 ? 1 : 0.56;
  return units * style.fontSize + ([...text].length - 1) * style.letterSpacing;
};

let measure = estimate;

/** Widths that were measured before; scenes show most of their words again and again. */
const known = new Map<string, number>();
const mostKnown = 5000;

/** The renderer brings true metrics. */
export function measureTextWith(next: Measure | null) {
  measure = next ?? estimate;
  known.clear();
}

export function textWidth(text: string, style: TextStyle) {
  if (text === '') return 0;
  const { fontSize, bold, serif, letterSpacing } = style;
  const key = `${fontSize} ${bold} ${serif} ${letterSpacing} ${text}`;
  let width = known.get(key);
  if (width === undefined) {
    if (known.size >= mostKnown) known.clear();
    known.set(key, (width = measure(text, style)));
  }
  return width;
}

export function lineHeight({ lineHeight, fontSize }: TextStyle) {
  return lineHeight || fontSize * 1.5;
}

/** Latin words hold together, and nothing parts from the punctuation that closes it. */
const pieces = /(?:[\w.,:;!?'"%+/-]+ ?|.)[，。！？、；：”’》」】）…]*/gu;

/** Breaks anywhere between Chinese characters, and before a Latin word as long as it fits a line. */
export function breakLines(paragraphs: readonly string[], style: TextStyle, width: number) {
  return paragraphs.flatMap((paragraph) => {
    const lines: string[] = [];
    let line = '';
    for (const piece of paragraph.match(pieces) ?? []) {
      if (line && textWidth((line + piece).trimEnd(), style) > width) {
        lines.push(line.trimEnd());
        line = '';
      }
      if (textWidth(piece.trimEnd(), style) <= width) {
        line += piece;
        continue;
      }
      for (const char of piece) {
        if (line && textWidth(line + char, style) > width) {
          lines.push(line);
          line = '';
        }
        line += char;
      }
    }
    return [...lines, line];
  });
}

const sentences = /.+?(?:[。！？；]+|$)/gu;

/**
 * The same for short texts in the middle of their room: a sentence a line where that takes no more of them, else all
 * lines about equally long, none of a single character.
 */
export function breakEvenly(paragraphs: readonly string[], style: TextStyle, width: number) {
  return paragraphs.flatMap((paragraph) => {
    const widest = breakLines([paragraph], style, width);
    if (widest.length < 2 || widest.length > 6) return widest;
    const whole = paragraph.match(sentences) ?? [];
    if (whole.length === widest.length && whole.every((line) => textWidth(line, style) <= width))
      return whole;
    for (let room = textWidth(paragraph, style) / widest.length; room < width; room += style.fontSize / 2) {
      const lines = breakLines([paragraph], style, room);
      if (lines.length === widest.length) return lines;
    }
    return widest;
  });
}

/** As much of a line as there is room for, and then "…". */
export function cutOff(line: string, style: TextStyle, width: number) {
  if (textWidth(line, style) <= width) return line;
  const kept = [...line];
  while (kept.length && textWidth(`${kept.join('')}…`, style) > width) kept.pop();
  return `${kept.join('')}…`;
}
