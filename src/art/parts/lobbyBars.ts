import { alpha, colour } from '../colours';
import { drawHills, type HillColours } from '../hills';
import { drawIcon } from '../icons';
import { painted } from '../painted';
import { circle, downward, fill, innerLine, inside, linear, roundBox, stroke } from '../shapes';

const barHills: HillColours = {
  top: '#1F7564',
  middle: '#175B4E',
  foot: '#0F443D',
  line: '#F3CB7A',
  lineWidth: 1,
  innerLines: 0.1,
  outline: 0.18,
};

/** The bar along the lobby's foot, as wide as the screen. */
export function lobbyBar() {
  return painted(
    'lobby bar',
    [1280, 88],
    (c, w, h) => {
      c.beginPath();
      // Its foot may lie between two pixels of the screen.
      c.rect(0, 0, w, h + 2);
      fill(c, downward(c, 0, h, colour.jade600, colour.jade800), {
        colour: 'rgba(10,24,22,.4)',
        blur: 16,
        down: -3,
      });
      inside(c, () => {
        drawHills(
          c,
          h + 8,
          [
            [60, 260, 66],
            [230, 240, 40],
            [w * 0.55, 300, 56],
            [w * 0.7, 260, 36],
          ],
          barHills,
        );
        c.fillStyle = linear(c, 0, 0, w, 0, colour.gold500, colour.gold300, colour.gold500);
        c.fillRect(0, 0, w, 3);
      });
    },
    { stretches: true, margin: 20 },
  );
}

/** Round ground for an icon in the lobby bar. */
export function barEntry() {
  return painted('bar entry', [56, 56], (c) => {
    circle(c, 28, 28, 27);
    fill(c, 'rgba(6,36,33,.45)');
    stroke(c, alpha(colour.gold300, 0.5), 1.5);
  });
}

/** The strip that carries broadcasts, with its loudspeaker; text starts 56 from the left. */
export function broadcastStrip(ground: 'silk' | 'felt' = 'silk') {
  const onSilk = ground === 'silk';
  return painted(
    `broadcast strip ${ground}`,
    [680, 48],
    (c, w, h) => {
      roundBox(c, 0, 0, w, h, h / 2);
      fill(c, onSilk ? 'rgba(255,250,236,.93)' : 'rgba(8,44,41,.72)', {
        colour: 'rgba(60,36,8,.18)',
        blur: 6,
        down: 2,
      });
      innerLine(c, [0, 0, w, h, h / 2], alpha(colour.gold500, 0.55), 1.5, 1);
      drawIcon(c, 'megaphone-fill', 30, h / 2, 28, onSilk ? colour.red500 : colour.gold300);
    },
    { stretches: true, margin: 8 },
  );
}
