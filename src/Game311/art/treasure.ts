import { colour } from '../../art/colours';
import { dayHills, drawHills } from '../../art/hills';
import { painted } from '../../art/painted';
import { drawCoin } from '../../art/parts/money';
import { circle, downward, fill, inside, linear, radial, roundBox, stroke } from '../../art/shapes';

/** The chest full of gold that the toad leaves. A plate in front of it has its multiple. */
export function chest() {
  return painted(
    'chest',
    [170, 150],
    (c) => {
      c.lineJoin = 'round';
      c.fillStyle = radial(c, 85, 62, 8, 92, 'rgba(255,232,150,.95)', 'rgba(255,220,120,0)');
      c.fillRect(-20, -40, 210, 190);
      // The lid, seen from inside.
      c.beginPath();
      c.moveTo(18, 62);
      c.quadraticCurveTo(22, 8, 85, 6);
      c.quadraticCurveTo(148, 8, 152, 62);
      c.closePath();
      fill(c, downward(c, 6, 62, colour.red600, '#5A180F'));
      stroke(c, colour.gold300, 5);
      for (const [x, y, size] of [
        [44, 58, 34],
        [72, 46, 38],
        [104, 48, 38],
        [130, 60, 32],
        [88, 62, 36],
        [58, 68, 32],
        [116, 70, 32],
      ] as const)
        drawCoin(c, x, y, size);
      roundBox(c, 10, 68, 150, 74, [6, 6, 16, 16]);
      fill(c, downward(c, 68, 142, colour.red400, colour.red600, colour.red700), {
        colour: 'rgba(20,10,0,.45)',
        blur: 12,
        down: 5,
      });
      inside(c, () =>
        drawHills(
          c,
          146,
          [
            [40, 110, 52, 0.2],
            [130, 110, 58, -0.2],
            [86, 90, 30],
          ],
          { ...dayHills.near, top: '#C43C2A', middle: '#A93020', foot: '#8A2417', innerLines: 0.35 },
        ),
      );
      for (const x of [26, 128]) {
        roundBox(c, x, 66, 16, 77, 4);
        fill(c, linear(c, x, 0, x + 16, 0, colour.gold500, colour.gold200, colour.gold500));
      }
      roundBox(c, 8, 64, 154, 13, 6);
      fill(c, downward(c, 64, 77, colour.gold200, colour.gold500));
      stroke(c, colour.gold600, 1.2);
      roundBox(c, 10, 68, 150, 74, [6, 6, 16, 16]);
      stroke(c, colour.gold300, 2.2);
    },
    { margin: 44 },
  );
}

/** The present of the gift carp. */
export function present() {
  return painted(
    'present',
    [104, 104],
    (c) => {
      c.lineJoin = 'round';
      roundBox(c, 12, 40, 80, 60, 8);
      fill(c, downward(c, 40, 100, colour.red400, colour.red600), {
        colour: 'rgba(20,10,0,.4)',
        blur: 10,
        down: 4,
      });
      roundBox(c, 6, 28, 92, 22, 7);
      fill(c, downward(c, 28, 50, colour.red300, colour.red500));
      c.fillStyle = downward(c, 28, 100, colour.gold200, colour.gold500);
      c.fillRect(44, 28, 16, 72);
      for (const side of [-1, 1]) {
        c.beginPath();
        c.ellipse(52 + side * 18, 18, 18, 11, side * -0.4, 0, 2 * Math.PI);
        fill(c, downward(c, 6, 30, colour.gold200, colour.gold500));
        stroke(c, colour.gold600, 1.4);
      }
      circle(c, 52, 24, 9);
      fill(c, colour.gold300);
      stroke(c, colour.gold600, 1.4);
    },
    { margin: 14 },
  );
}
