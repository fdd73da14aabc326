/*
 * Paints a round window in one of two weathers. Three shrinking discs make the rim and the pane,
 * and the scene is then drawn within the pane. Both scenes share one shore, in different colours,
 * and add a sun and boat or clouds and drops. The sun goes down before the shore, so hills and
 * water lie over it; boat, clouds and drops come after.
 */
import type { Brush } from '../../engine/picture';
import { alpha, colour } from '../colours';
import { dayHills, drawHills, type HillColours } from '../hills';
import { painted } from '../painted';
import { boat, cloud } from '../scenery/details';
import { circle, downward, fill, inside, stroke } from '../shapes';

const rainHills: HillColours = {
  top: '#5E7F8C',
  middle: '#7F9C9C',
  foot: '#B4C0B2',
  line: '#F4F0DC',
  lineWidth: 1.3,
  innerLines: 0.4,
  outline: 0.8,
};

/**
 * A round window on a quiet lake for a page that has nothing yet, or on rain where nothing could be fetched.
 */
export function roundWindow(weather: 'calm' | 'rain') {
  return painted(
    `window ${weather}`,
    [170, 170],
    (c) => {
      circle(c, 85, 85, 84);
      fill(c, '#C9CDBB', { colour: 'rgba(60,36,8,.25)', blur: 10, down: 4 });
      circle(c, 85, 85, 80);
      fill(c, '#EDEBD8');
      circle(c, 85, 85, 74);
      const sky = weather === 'calm' ? ['#FBDDA4', '#FDF3DC'] : ['#A9BCC0', '#E3E6DA'];
      fill(c, downward(c, 10, 160, ...sky));
      // The path is still the pane of radius 74, so whatever runs past it is cut off.
      inside(c, () => (weather === 'calm' ? drawCalm(c) : drawRain(c)));
    },
    { margin: 14 },
  );
}

function drawCalm(c: Brush) {
  circle(c, 112, 56, 21);
  fill(c, downward(c, 35, 77, '#DF5A40', '#F0A066'));
  drawShore(c, dayHills.middle, '#FBEED0');
  boat(c, 84, 142, 0.9, colour.ink700);
}

function drawRain(c: Brush) {
  drawShore(c, rainHills, '#D5DDD4');
  cloud(c, 66, 46, 0.62, '#7E969F');
  cloud(c, 112, 62, 0.5, '#91A6AC');
  c.beginPath();
  // Spread by the golden section, drops never stand in rows.
  for (let i = 0; i < 12; i++) {
    // Drop 1 starts at x 30 + 0.618 × 112 = 99.2, drop 2 at 30 + 0.236 × 112 = 56.4.
    const x = 30 + ((i * 0.618) % 1) * 112;
    const y = 72 + ((i * 0.382 * 5) % 1) * 54;
    c.moveTo(x, y);
    c.lineTo(x - 5, y + 14);
  }
  c.lineCap = 'round';
  stroke(c, '#5F8696', 2.6);
}

function drawShore(c: Brush, hills: HillColours, water: string) {
  drawHills(
    c,
    128,
    [
      [24, 110, 62, 0.2],
      [76, 90, 38],
      [144, 120, 54, -0.2],
    ],
    hills,
  );
  // Painted over the hills: clear at 96 and full from 124 down, so their lower part sinks into the
  // water without an edge.
  c.fillStyle = downward(c, 96, 124, alpha(water, 0), water);
  c.fillRect(0, 96, 170, 80);
}
