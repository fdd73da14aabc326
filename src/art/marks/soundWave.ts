import { colour } from '../colours';
import { painted } from '../painted';
import { stroke } from '../shapes';

/** How many run out of a microphone. */
export const soundWaves = 3;

/** One of them, the nearest first: a bow around the picture's middle. */
export function soundWave(step: number, isLit: boolean) {
  const radius = 34 + step * 20;
  const size = 2 * radius + 8;
  return painted(`sound wave ${step} ${isLit}`, [size, size], (c) => {
    c.beginPath();
    c.arc(size / 2, size / 2, radius, -0.72, 0.72);
    c.lineCap = 'round';
    stroke(c, isLit ? colour.gold300 : 'rgba(255,240,200,.18)', 8);
  });
}
