/*
 * Paints the lamp with its origin moved to (36, 38), so that beams and dome share one centre.
 * Restoring the canvas then lets the base use the picture's own coordinates.
 */
import type { Brush } from '../../engine/picture';
import { colour } from '../colours';
import { painted } from '../painted';
import { downward, fill, inside, roundBox, type Shadow, stroke } from '../shapes';

const beams = 5;
const glare: Shadow = { colour: 'rgba(255,90,60,.9)', blur: 16, down: 0 };

/** A red lamp over a player who has hardly any cards left. */
export function alarmLamp() {
  return painted(
    'alarm lamp',
    [72, 60],
    (c) => {
      c.save();
      c.translate(36, 38);
      drawBeams(c);
      drawGlass(c);
      c.restore();
      // The dome ends at y = 38 + 10 = 48, so a base that starts at 47 covers its lower edge by
      // one unit and leaves no gap.
      roundBox(c, 12, 47, 48, 11, 4);
      fill(c, downward(c, 47, 58, '#3B4C5C', '#1E252E'));
    },
    { margin: 18 },
  );
}

function drawBeams(c: Brush) {
  c.lineCap = 'round';
  for (let beam = 0; beam < beams; beam++) {
    // Fans the beams evenly about straight up: −1.12, −0.56, 0, 0.56 and 1.12 radians. Angle 0
    // gives (0, −1), which is up because y grows downwards.
    const angle = (beam - (beams - 1) / 2) * 0.56;
    const [x, y] = [Math.sin(angle), -Math.cos(angle)];
    c.beginPath();
    c.moveTo(26 * x, 26 * y);
    c.lineTo(34 * x, 34 * y);
    stroke(c, colour.gold300, 4.5);
  }
}

/** A dome on straight sides, with a light along its left. */
function drawGlass(c: Brush) {
  c.beginPath();
  c.moveTo(-17, 10);
  c.arc(0, -2, 17, Math.PI, 0);
  c.lineTo(17, 10);
  c.closePath();
  fill(c, downward(c, -20, 10, '#FF7F66', colour.red500), glare);
  inside(c, () => {
    roundBox(c, -12, -14, 6, 20, 3);
    fill(c, 'rgba(255,240,220,.6)');
  });
}
