/*
 * Holds the measures, the Design type and the painting helpers that the animals share. Symmetry
 * comes in two ways: whole adds the mirrored points to half an outline and gives one closed shape,
 * while twice runs a drawing again on a mirrored canvas. The mood reaches eyes and mouth, which
 * choose between an awake and a hurt form.
 */
import { type Knot, knots } from '../../../art/arcade/curve';
import type { Enamel } from '../../../art/arcade/enamel';

/** Whether the animal looks out of its hole or was just hit. */
export type Mood = 'awake' | 'hit';

/**
 * The outlines are written as plain numbers around 90, so another value here would not move them
 * along.
 */
export const middle = 90;
export const ink = '#33251C';

/** The right half of an outline from top to bottom, and its mirror image. */
export const whole = (half: readonly Knot[]) => [
  ...half,
  ...[...half]
    .reverse()
    .filter(([x]) => Math.abs(x - middle) > 0.01)
    .map(([x, y, corner]) => [2 * middle - x, y, corner] as const),
];
/** Paints a part on the right, then its mirror image. */
export const twice = (pen: Enamel, draw: () => void) => {
  draw();
  pen.c.save();
  // With the scale below, x becomes 180 - x: a point at 110 lands at 70. Restoring afterwards
  // keeps the mirror from later drawings.
  pen.c.translate(2 * middle, 0);
  pen.c.scale(-1, 1);
  draw();
  pen.c.restore();
};

export function eyes(
  pen: Enamel,
  mood: Mood,
  apart: number,
  y: number,
  r: number,
  look: { iris?: string; white?: string } = {},
) {
  for (const side of [-1, 1]) {
    const x = middle + side * apart;
    // After a hit each eye is an angle with its point towards the nose, like > and <. The colours
    // in look then have no effect.
    if (mood === 'awake') pen.eye(x, y, r, look);
    else
      pen.wire(
        [
          [x + side * r, y - r * 0.7, 1],
          [x - side * r * 0.7, y, 1],
          [x + side * r, y + r * 0.7, 1],
        ],
        1,
        4,
        ink,
      );
  }
}

/** A smile, or the round mouth of an ouch. */
export function mouth(pen: Enamel, mood: Mood, y: number, w = 13) {
  if (mood === 'hit') {
    // Hides the outline of the same name at the end of the module.
    const round = new Path2D();
    round.ellipse(middle, y + 4, w * 0.55, w * 0.72, 0, 0, 2 * Math.PI);
    pen.cell(round, '#8E2420', undefined, 1.2);
  } else
    pen.wire(
      [
        [middle - w, y],
        [middle - w / 2, y + w * 0.42],
        [middle, y],
        [middle + w / 2, y + w * 0.42],
        [middle + w, y],
      ],
      1,
      2.2,
      ink,
    );
}

export const blush = (pen: Enamel, apart: number, y: number, r = 9, paint = 'rgba(238,120,100,.5)') =>
  pen.dots(
    [
      [middle - apart, y, r],
      [middle + apart, y, r],
    ],
    paint,
  );

/**
 * The width w is measured from the middle to one side: 11 gives a nose from 79 to 101.
 */
export const nose = (pen: Enamel, y: number, w: number, paint: string) =>
  pen.cell(
    whole([
      [middle, y - w * 0.4],
      [middle + w, y - w * 0.35],
      [middle + w * 0.55, y + w * 0.4],
      [middle, y + w * 0.72],
    ]),
    paint,
    undefined,
    1.1,
  );

export const whiskers = (pen: Enamel, y: number, from = 26, to = 62) =>
  twice(pen, () => {
    // The three hairs fan out: they start 2.8 apart and end 7 apart.
    for (const dy of [-7, 0, 7])
      pen.wire(
        [
          [middle + from, y + dy * 0.4],
          [middle + to, y + dy],
        ],
        0.9,
        1.4,
        '#FFF6DC',
      );
  });

export const belly = (pen: Enamel, paint: CanvasGradient | string, chest?: string) => {
  // The points on the middle are not doubled, so these five become eight; 128,132 for example adds
  // 52,132.
  pen.cell(whole(knots('90,118 128,132 142,164 140,200 90,204')), paint);
  if (chest) pen.flat(whole(knots('90,136 112,146 118,178 112,204 90,206')), chest);
};

export interface Design {
  name: string;
  skin: [light: string, dark: string];
  /**
   * May be left out, except where the head limb paints the chest and counts on it.
   */
  chest?: string;
  /** Paints what lies behind the head: ears, horns, mane. */
  behind?(pen: Enamel, mood: Mood): void;
  /**
   * The right half only, from top to bottom, beginning and ending at x = 90.
   */
  head: Knot[];
  markings?(pen: Enamel): void;
  face(pen: Enamel, mood: Mood): void;
}

export const round: Knot[] = knots('90,38 130,48 150,84 136,122 90,138');
