import type { Brush } from '../../engine/picture';
import { alpha, colour } from '../colours';
import { painted } from '../painted';
import { circle, downward, fill, polygon, roundBox, stroke, withShadow } from '../shapes';

const clockSize = 116;

/** The clock in the middle of a mahjong table, with an unlit arrow to every seat. */
export function turnClock() {
  return painted(
    'turn clock',
    [clockSize, clockSize],
    (c, w, h) => {
      roundBox(c, 0, 0, w, h, 26);
      fill(c, downward(c, 0, h, '#14574D', '#0A3330'), { colour: 'rgba(0,0,0,.4)', blur: 14, down: 5 });
      stroke(c, alpha(colour.gold300, 0.8), 2);
      for (let quarter = 0; quarter < 4; quarter++) drawArrow(c, quarter, 'rgba(255,240,200,.16)');
      circle(c, w / 2, h / 2, 29);
      fill(c, 'rgba(0,0,0,.28)');
    },
    { margin: 20 },
  );
}

/** The lit arrow, pointing up. It is as large as the clock, so that turning it picks the seat. */
export function turnArrow() {
  return painted(
    'turn arrow',
    [clockSize, clockSize],
    (c) =>
      withShadow(c, { colour: colour.gold300, blur: 14, down: 0 }, () => drawArrow(c, 0, colour.gold300)),
    { margin: 8 },
  );
}

function drawArrow(c: Brush, quarter: number, paint: string) {
  const middle = clockSize / 2;
  c.save();
  c.translate(middle, middle);
  c.rotate((quarter * Math.PI) / 2);
  polygon(c, [-19, 25 - middle], [0, 8 - middle], [19, 25 - middle]);
  c.lineJoin = 'round';
  stroke(c, paint, 5);
  c.fillStyle = paint;
  c.fill();
  c.restore();
}

/** The alarm clock beside the play buttons of a card table. */
export function alarmClock() {
  return painted(
    'alarm clock',
    [72, 74],
    (c) => {
      const shadow = { colour: 'rgba(0,0,0,.4)', blur: 8, down: 3 };
      for (const x of [15, 57]) {
        circle(c, x, 10, 9);
        fill(c, colour.red500, shadow);
      }
      circle(c, 36, 38, 36);
      fill(c, downward(c, 2, 74, colour.red400, colour.red600), shadow);
      circle(c, 36, 38, 28);
      fill(c, '#FFF9E8');
    },
    { margin: 12 },
  );
}
