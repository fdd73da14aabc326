/*
 * Paints the mallet in five finishes, and the star that flashes where it lands. The type only
 * picks a row of colours; the shape stays the same. Stick, head, bands, grain and gloss follow in
 * that order, each over the one before.
 */
import { alpha, blend, colour } from '../../art/colours';
import { painted } from '../../art/painted';
import { downward, fill, linear, roundBox, stroke } from '../../art/shapes';

/** Mallets from wood to gold. The more a hit costs, the finer the mallet. */
const mallets = [
  { light: '#E3B177', dark: '#9A6232', band: '#7A4A22', stick: '#B98050' },
  { light: '#8FD3B4', dark: '#23826C', band: colour.gold400, stick: '#9A6840' },
  { light: '#FFFDF6', dark: '#BFD8E8', band: colour.blue500, stick: '#5B87A8' },
  { light: '#F0785C', dark: '#A33323', band: colour.gold300, stick: '#4E3D30' },
  { light: '#FFE9A0', dark: '#E39A12', band: colour.red500, stick: '#A63323' },
] as const;

/**
 * The grip below repeats the height of 156, so the two must change together.
 */
export const malletSize = [132, 156] as const;
/** The place of the hand on the mallet, from the lower left corner. */
export const malletGrip = [0.5, 10 / 156] as const;

/** Types 1 to 5, upright. */
export function mallet(type: number) {
  // Types beyond the ends take the nearest row: 0 is painted like 1, and 9 like 5.
  const { light, dark, band, stick } = mallets[Math.max(1, Math.min(5, type)) - 1];
  return painted(
    `mallet ${type}`,
    malletSize,
    (c) => {
      c.lineJoin = 'round';
      // The draw function has to lay the path itself, since it runs once before the fill and again
      // before the rim.
      const outline = (draw: () => void, paint: CanvasGradient | string) => {
        draw();
        fill(c, paint, { colour: 'rgba(30,20,8,.35)', blur: 6, down: 3 });
        draw();
        stroke(c, '#FFE3A0', 1.8);
      };
      outline(
        () => {
          roundBox(c, 58, 58, 16, 94, 8);
        },
        linear(c, 58, 0, 74, 0, blend(stick, '#FFFFFF', 0.3), stick, blend(stick, '#2B211A', 0.3)),
      );
      outline(
        () => {
          roundBox(c, 8, 8, 116, 60, 16);
        },
        downward(c, 8, 68, blend(light, '#FFFFFF', 0.3), light, dark),
      );
      // The bands cover 20 to 32 and 100 to 112, equally far from the middle at 66.
      for (const x of [20, 100]) {
        c.beginPath();
        c.rect(x, 8.5, 12, 59);
        fill(c, downward(c, 8, 68, blend(band, '#FFFFFF', 0.35), band, blend(band, '#2B211A', 0.3)));
      }
      c.save();
      // Keeps the grain between the two bands, with one unit to spare on each side.
      roundBox(c, 33, 10, 66, 56, 4);
      c.clip();
      // Nested arches that start below the head's lower edge. Part 1 spans 26 to 106 and peaks at
      // y = 26.5, three quarters of the way to its control points; 0.28 peaks near 58.
      for (const part of [1, 0.74, 0.5, 0.28]) {
        c.beginPath();
        c.moveTo(66 - 40 * part, 70);
        c.bezierCurveTo(66 - 14 * part, 70 - 58 * part, 66 + 14 * part, 70 - 58 * part, 66 + 40 * part, 70);
        stroke(c, alpha(type === 3 ? colour.blue500 : type === 1 ? '#7A4A22' : '#FFF6DC', 0.75), 1.8);
      }
      c.restore();
      roundBox(c, 18, 13, 96, 7, 3.5);
      fill(c, 'rgba(255,255,255,.45)');
    },
    { margin: 10 },
  );
}

/** The flash where a mallet lands. */
export function impact() {
  return painted(
    'impact',
    [130, 130],
    (c) => {
      const star = (points: number, outer: number, inner: number, turn: number) => {
        c.beginPath();
        for (let i = 0; i < points * 2; i++) {
          // Odd corners lie on the inner radius, and every second tip is shortened: an outer
          // radius of 62 gives 62, then about 52. With nine tips, the last and the first are both
          // long.
          const r = i % 2 ? inner : outer * (i % 4 ? 0.84 : 1);
          c.lineTo(
            65 + Math.cos((i * Math.PI) / points + turn) * r,
            65 + Math.sin((i * Math.PI) / points + turn) * r,
          );
        }
        c.closePath();
      };
      c.lineJoin = 'round';
      star(9, 62, 36, 0.2);
      fill(c, colour.gold300, { colour: 'rgba(255,190,70,.8)', blur: 14, down: 0 });
      stroke(c, colour.red500, 3);
      star(9, 42, 24, 0.4);
      fill(c, '#FFFBEE');
    },
    { margin: 16 },
  );
}
