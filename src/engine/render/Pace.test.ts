/*
 * Feeds `Pace` computed frame times instead of a clock's, so that every run takes the same frames.
 */
import { expect, test } from 'vitest';
import { Pace } from './Pace';

test.each([
  [60, 60, 60],
  [144, 60, 60],
  [75, 60, 60],
  [120, 30, 30],
  [30, 60, 30],
])(
  'a screen of %i Hz at a rate of %i gives %i updates a second, and no time is lost',
  (hertz, rate, updates) => {
    const pace = new Pace();
    pace.rate = rate;
    pace.start(5000);
    let count = 0;
    let time = 0;
    for (let frame = 1; frame <= hertz * 10; frame++) {
      // Frames come 0, 0.3 or 0.6 ms late in turn, within the 2 ms that `take` allows.
      const seconds = pace.take(5000 + (frame * 1000) / hertz + (frame % 3) * 0.3);
      if (seconds === null) continue;
      count++;
      time += seconds;
    }
    expect(Math.abs(count - updates * 10)).toBeLessThanOrEqual(2);
    // Frames left out at the very end keep their time untaken.
    expect(time).toBeGreaterThan(9.95);
  },
);

test('time away comes with the next frame', () => {
  const pace = new Pace();
  pace.start(1000, 30);
  expect(pace.take(1010)).toBeCloseTo(30.01);
});
