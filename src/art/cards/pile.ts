import { alpha, blend, colour, textOn } from '../colours';
import { painted } from '../painted';
import { downward, fill, innerLine, roundBox } from '../shapes';

/** How much higher each card of a pile stands than the one before it. */
export const pileStep = 6;

/**
 * The cards under the first one of a pile, which stand out above it: one for a pair, five
 * for the largest bombs.
 */
export function pileEdges(level: number) {
  const rise = level * pileStep;
  return painted(
    `pile edges ${level}`,
    [120, rise + 10],
    (c, w, h) => {
      for (let i = 0; i < level; i++) {
        const top = i * pileStep;
        roundBox(c, 0, top, w, h - top, [9, 9, 0, 0]);
        fill(c, downward(c, top, top + pileStep + 4, '#FFFDF6', '#D9C8A4'), {
          colour: 'rgba(10,24,26,.35)',
          blur: 5,
          down: 0,
        });
        innerLine(c, [0, top, w, h - top + 12, 9], 'rgba(92,70,40,.55)', 1);
      }
      // The first card lies before them.
      c.globalCompositeOperation = 'destination-out';
      roundBox(c, 0, rise, w, 60, 9);
      c.fill();
    },
    { margin: 6 },
  );
}

const straps = [
  { paper: '#E9D6AC', edge: '#C7A463', ink: '#4E3D30' },
  { paper: colour.jade500, edge: colour.jade700, ink: textOn.colour },
  { paper: colour.blue500, edge: colour.blue700, ink: textOn.colour },
  { paper: colour.plum500, edge: colour.plum700, ink: textOn.colour },
  { paper: colour.red500, edge: colour.red700, ink: '#FFE9A8' },
];

/** The paper strap around a pile; its colour tells how strong the pile is, from 1 on. */
export function strap(level: number) {
  const { paper, edge } = straps[level - 1];
  return painted(
    `strap ${level}`,
    [120, 42],
    (c, w, h) => {
      c.fillStyle = downward(c, 0, h, blend(paper, '#FFFFFF', 0.14), paper);
      c.fillRect(0, 0, w, h);
      c.fillStyle = alpha(edge, 0.8);
      c.fillRect(0, h - 2, w, 2);
      c.fillStyle = alpha('#FFFFFF', 0.4);
      c.fillRect(0, 0, w, 1.5);
    },
    { margin: 2 },
  );
}

export const strapInk = (level: number) => straps[level - 1].ink;
