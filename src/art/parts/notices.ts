import type { Brush, Picture } from '../../engine/picture';
import { alpha, colour } from '../colours';
import { dayHills, drawHills } from '../hills';
import { painted } from '../painted';
import { circle, downward, fill, innerLine, inside, roundBox, type Shadow, stroke } from '../shapes';

const goldLine = alpha(colour.gold300, 0.7);

/** The pill behind a short notice. */
export function toast() {
  return painted('toast', [300, 64], (c, w, h) => drawDark(c, w, h, h / 2, 18), {
    stretches: true,
    margin: 24,
  });
}

/** The box behind the loading ring and its text. */
export function loadingBox() {
  return painted('loading box', [340, 196], (c, w, h) => drawDark(c, w, h, 26, 24), {
    stretches: true,
    margin: 32,
  });
}

function drawDark(c: Brush, w: number, h: number, radius: number, blur: number) {
  const shadow: Shadow = { colour: 'rgba(4,20,18,.5)', blur, down: blur / 3 };
  roundBox(c, 0, 0, w, h, radius);
  fill(c, 'rgba(10,46,42,.95)', shadow);
  innerLine(c, [0, 0, w, h, radius], goldLine, 1.6, 1);
}

/** A small sun over hills; stands still while the ring runs around it. */
export function loadingEmblem() {
  return painted('loading emblem', [100, 100], (c) => {
    circle(c, 50, 50, 47);
    stroke(c, 'rgba(255,240,200,.18)', 6);
    circle(c, 50, 50, 38);
    fill(c, '#0B3B37');
    inside(c, () => {
      circle(c, 54, 44, 15);
      fill(c, '#E8694A');
      drawHills(
        c,
        90,
        [
          [28, 60, 40, 0.2],
          [76, 64, 48, -0.2],
          [50, 54, 26],
        ],
        dayHills.near,
      );
    });
  });
}

/** The running part of the loading ring; one turn takes 1.1 s. */
export function loadingRing() {
  return painted('loading ring', [100, 100], (c) => {
    c.beginPath();
    c.arc(50, 50, 47, -Math.PI / 2, 1.9);
    c.lineCap = 'round';
    stroke(c, colour.gold300, 6);
  });
}

export function progressTrack() {
  return painted(
    'progress track',
    [480, 20],
    (c, w, h) => {
      roundBox(c, 0, 0, w, h, h / 2);
      fill(c, 'rgba(6,36,33,.8)');
      stroke(c, alpha(colour.gold300, 0.6), 1.5);
    },
    { stretches: true, margin: 2 },
  );
}

/** The filled part, 3 inside the track on every side. */
export function progressFill() {
  return painted(
    'progress fill',
    [474, 14],
    (c, w, h) => {
      roundBox(c, 0, 0, w, h, h / 2);
      fill(c, downward(c, -3, h + 3, colour.gold200, colour.gold400));
    },
    { stretches: true },
  );
}

const veils = { popup: 0.62, settlement: 0.76, second: 0.46 } as const;

/**
 * Darkens everything behind a popup; the settlement needs more of it than a message, a popup over another panel less.
 */
export function veil(strength: keyof typeof veils = 'popup') {
  return plain(`rgba(7,30,28,${veils[strength]})`);
}

/** One colour for any size, kept as a single pixel: browsers take ten times longer to stretch several. */
export function plain(paint: string) {
  const fill: Picture['paint'] = (c, w, h) => {
    c.fillStyle = paint;
    c.fillRect(0, 0, w, h);
  };
  return painted(`plain ${paint}`, [1, 1], fill, { isPlain: true });
}
