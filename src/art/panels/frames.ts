import type { Brush } from '../../engine/picture';
import { drawHills, type HillColours } from '../hills';
import { painted } from '../painted';
import { drawBoard, footHills, paleHills } from '../parts/panel';
import { downward, fill, inside, roundBox } from '../shapes';

/** From the board's left edge to its paper; the names of the pages stand on the jade between. */
export const railWidth = 187;

const frame = 9;

const darkHills: HillColours = {
  top: '#1F7564',
  middle: '#175B4E',
  foot: '#0E423B',
  line: '#F3CB7A',
  lineWidth: 1.1,
  innerLines: 0.16,
  outline: 0.34,
};

/** Paper on a jade board that leaves room at its left for the names of the pages. */
export function pagedBoard(rail = railWidth) {
  return painted(
    `paged board ${rail}`,
    [1124, 616],
    (c, w, h) => {
      drawBoard(c, w, h);
      drawRail(c, h, rail);
      drawSheet(c, [rail, frame, w - rail - frame, h - 2 * frame], [14, 18, 18, 14]);
    },
    { stretches: true, margin: 46 },
  );
}

function drawRail(c: Brush, h: number, rail: number) {
  roundBox(c, frame, frame, rail + 40, h - 2 * frame, [18, 0, 0, 18]);
  fill(c, downward(c, 0, h, '#17604F', '#0F4A41', '#0B3A34'));
  inside(c, () =>
    drawHills(
      c,
      h - 4,
      [
        [26, rail * 0.9, 132, 0.2],
        [rail * 0.8, rail, 96, -0.2],
        [rail * 0.47, rail * 0.8, 50],
      ],
      darkHills,
    ),
  );
}

type Box = readonly [x: number, y: number, w: number, h: number];

function drawSheet(c: Brush, [x, y, w, h]: Box, corners: number[]) {
  c.save();
  c.translate(x, y);
  roundBox(c, 0, 0, w, h, corners);
  fill(c, downward(c, 0, h, '#FFFAEC', '#F8EBCF'), { colour: 'rgba(3,24,21,.55)', blur: 12, down: 0 });
  inside(c, () => drawHills(c, h + 4, footHills(w, h), paleHills));
  c.restore();
}

/** Paper over the whole height of the screen, which goes on beyond the edge that it comes from. */
export function drawerPaper(edge: 'left' | 'right') {
  return painted(
    `drawer ${edge}`,
    [580, 720],
    (c, w, h) => {
      if (edge === 'left') {
        c.translate(w, 0);
        c.scale(-1, 1);
      }
      drawBoard(c, w + 40, h);
      drawSheet(c, [frame, frame, w, h - 2 * frame], [18, 0, 0, 18]);
    },
    { stretches: true, margin: 46 },
  );
}
