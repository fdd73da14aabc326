import type { Brush } from '../engine/picture';
import { alpha } from './colours';
import { downward, fill, inside, stroke } from './shapes';

/** Middle, width, height and lean (−0.3 to 0.3) of a hill. */
export type Hill = readonly [x: number, width: number, height: number, lean?: number];

export interface HillColours {
  top: string;
  middle: string;
  foot: string;
  line: string;
  lineWidth: number;
  /** Opacity of the thin lines inside and of the outline. */
  innerLines: number;
  outline: number;
}

/** The blue-green hills of the day, from the most distant to the nearest. */
export const dayHills = {
  far: {
    top: '#9DBFC6',
    middle: '#B9CFC4',
    foot: '#EAD9B4',
    line: '#FFF3D2',
    lineWidth: 1,
    innerLines: 0.35,
    outline: 0.55,
  },
  middle: {
    top: '#3F83A3',
    middle: '#5FA28F',
    foot: '#D9C08A',
    line: '#FFE9B4',
    lineWidth: 1.3,
    innerLines: 0.45,
    outline: 0.8,
  },
  near: {
    top: '#1F5E83',
    middle: '#2B8570',
    foot: '#8FAE7A',
    line: '#FFDF94',
    lineWidth: 1.5,
    innerLines: 0.45,
    outline: 0.9,
  },
} as const satisfies Record<string, HillColours>;

/** Starts the path of one hill that stands on the height `foot`; open below, so that a line has no foot. */
export function hillPath(c: Brush, x: number, foot: number, w: number, h: number, lean = 0) {
  const left = x - w / 2;
  const right = x + w / 2;
  const top = x + lean * w * 0.18;
  c.beginPath();
  c.moveTo(left, foot);
  c.bezierCurveTo(left + w * 0.16, foot - h * 0.08, top - w * 0.2, foot - h, top, foot - h);
  c.bezierCurveTo(top + w * 0.2, foot - h, right - w * 0.16, foot - h * 0.08, right, foot);
}

/** A group of hills on one foot line; the tallest stand behind. */
export function drawHills(c: Brush, foot: number, hills: readonly Hill[], colours: HillColours) {
  for (const hill of [...hills].sort((a, b) => b[2] - a[2])) drawHill(c, foot, hill, colours);
}

function drawHill(c: Brush, foot: number, [x, w, h, lean = 0]: Hill, colours: HillColours) {
  const { top, middle, line, lineWidth, innerLines, outline } = colours;
  hillPath(c, x, foot, w, h, lean);
  fill(c, downward(c, foot - h, foot, [0, top], [0.38, middle], [0.82, colours.foot]));
  inside(c, () => {
    for (const part of [0.82, 0.64, 0.46, 0.3]) {
      hillPath(c, x + lean * w * 0.1 * (1 - part), foot + 2, w * part * 1.02, h * part, lean);
      stroke(c, alpha(line, innerLines * (0.35 + part * 0.5)), lineWidth * 0.8);
    }
  });
  hillPath(c, x, foot, w, h, lean);
  stroke(c, alpha(line, outline), lineWidth);
}
