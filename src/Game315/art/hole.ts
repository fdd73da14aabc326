/*
 * Paints the hole as two pictures of the same size, one behind the animal and one before it. Both
 * use the same mound outline and mouth ellipse, so they fit only when laid exactly over each
 * other.
 */
import { curve, type Knot, knots } from '../../art/arcade/curve';
import { alpha, colour } from '../../art/colours';
import { painted } from '../../art/painted';
import { downward, fill, stroke, withShadow } from '../../art/shapes';

export const holeSize = [208, 108] as const;
/** Middle of the hole's mouth, from the upper left corner of its picture. */
export const holeMouth = [104, 36] as const;

/**
 * Mirrored about x = 104, the middle of the mouth: 170 and 38 both lie 66 from it.
 */
const mound: Knot[] = knots('104,4 170,14 202,48 200,84 150,102 104,106 58,102 8,84 6,48 38,14');

/** The mound with its dark mouth. The animal stands in front of this picture. */
export function hole() {
  return painted(
    'hole',
    holeSize,
    (c) => {
      withShadow(c, { colour: 'rgba(16,50,38,.45)', blur: 14, down: 6 }, () => {
        c.fillStyle = downward(c, 0, 106, '#E8C98A', '#B98A4C');
        c.fill(curve(mound));
      });
      c.beginPath();
      c.ellipse(...holeMouth, 84, 27, 0, 0, 2 * Math.PI);
      fill(c, downward(c, 8, 64, '#24130B', '#5B3A22'));
      stroke(c, colour.gold200, 2.4);
    },
    { margin: 14 },
  );
}

/** The front of the mound, which hides the animal's feet. */
export function holeFront() {
  return painted('hole front', holeSize, (c) => {
    const [x, y] = holeMouth;
    c.beginPath();
    c.moveTo(0, y + 2);
    c.lineTo(x - 84, y);
    // Runs from left to right along the lower half of the ellipse, down to y = 63. The clip
    // therefore keeps what lies below the front rim and leaves the mouth open.
    c.ellipse(x, y, 84, 27, 0, Math.PI, 0, true);
    c.lineTo(208, y + 2);
    c.lineTo(208, 120);
    c.lineTo(0, 120);
    c.closePath();
    c.save();
    c.clip();
    const side = curve(mound);
    c.fillStyle = downward(c, 34, 106, '#EBCB8B', '#CE9F5E', '#A87840');
    c.fill(side);
    c.clip(side);
    // The rings widen as part falls: 0.94 gives radii of about 91 and 35, 0.5 about 102 and 59.
    for (const part of [0.94, 0.72, 0.5]) {
      c.beginPath();
      c.ellipse(x, y + 10, 84 + 26 * (1.2 - part), 27 + 56 * (1.08 - part), 0, 0, Math.PI);
      stroke(c, alpha('#FFF3C4', 0.5), 1.4);
    }
    c.restore();
    c.beginPath();
    c.ellipse(x, y, 84, 27, 0, 0, Math.PI);
    stroke(c, colour.gold200, 3);
    c.strokeStyle = alpha(colour.gold300, 0.75);
    c.lineWidth = 1.6;
    c.save();
    c.beginPath();
    // Keeps the outline to y = 40 and below, as the mound's upper edge belongs behind the animal.
    c.rect(-10, y + 4, 230, 120);
    c.clip();
    c.stroke(curve(mound));
    c.restore();
    for (const [tuft, lean] of [
      [26, -1],
      [184, 1],
      [112, 0],
    ] as const) {
      c.beginPath();
      for (const d of [-7, -2, 4]) {
        c.moveTo(tuft, 100);
        c.quadraticCurveTo(tuft + d * 0.4, 90, tuft + d + lean * 4, 80);
      }
      c.lineCap = 'round';
      stroke(c, '#2B8069', 3);
    }
  });
}
