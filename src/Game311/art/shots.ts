import { alpha, colour } from '../../art/colours';
import { painted } from '../../art/painted';
import { circle, downward, fill, stroke, withShadow } from '../../art/shapes';
import { look } from './levels';

/** A pearl with the light that it draws behind it; it flies upwards. */
export function bullet(level: number) {
  const r = 9.5 + level * 0.6;
  return painted(
    `bullet ${level}`,
    [32, 62],
    (c) => {
      const { light, dark, glow } = look(level);
      c.beginPath();
      c.moveTo(16 - r * 0.9, 16);
      c.quadraticCurveTo(16 - r * 0.5, 40, 16, 62);
      c.quadraticCurveTo(16 + r * 0.5, 40, 16 + r * 0.9, 16);
      fill(c, downward(c, 14, 62, alpha(glow, 0.9), alpha(glow, 0)));
      circle(c, 16, 15, r);
      const ball = c.createRadialGradient(13, 11, 1, 16, 15, r);
      ball.addColorStop(0, '#FFFFFF');
      ball.addColorStop(0.45, light);
      ball.addColorStop(1, dark);
      fill(c, ball, { colour: glow, blur: 12, down: 0 });
      stroke(c, colour.gold200, 1.6);
    },
    { margin: 10 },
  );
}

/** What a hit leaves in the water: a net of gold threads, and drops around it. */
export function net(level: number) {
  return painted(
    `net ${level}`,
    [160, 160],
    (c) => {
      const { glow, light } = look(level);
      const middle = 80;
      circle(c, middle, middle, 74);
      const water = c.createRadialGradient(middle, middle, 4, middle, middle, 74);
      water.addColorStop(0, alpha('#FFFFFF', 0.55));
      water.addColorStop(0.5, alpha(light, 0.28));
      water.addColorStop(1, alpha(light, 0.02));
      fill(c, water);
      c.beginPath();
      for (const [row, r] of [16, 32, 48, 64].entries())
        for (let i = 0; i < 12; i++) {
          const at = (k: number, reach: number) =>
            [middle + Math.cos(k) * reach, middle + Math.sin(k) * reach] as const;
          const turn = ((i + (row % 2) / 2) * Math.PI) / 6;
          const step = Math.PI / 12;
          c.moveTo(...at(turn - step, r));
          c.quadraticCurveTo(...at(turn - step * 0.4, r + 12), ...at(turn, r + 15));
          c.quadraticCurveTo(...at(turn + step * 0.4, r + 12), ...at(turn + step, r));
        }
      withShadow(c, { colour: colour.gold300, blur: 8, down: 0 }, () =>
        stroke(c, alpha(colour.gold100, 0.95), 1.8),
      );
      for (let i = 0; i < 12; i++) {
        const turn = (i * Math.PI) / 6 + 0.26;
        const reach = 78 + (i % 3) * 5;
        circle(c, middle + Math.cos(turn) * reach, middle + Math.sin(turn) * reach, 3.4 - (i % 3) * 0.7);
        fill(c, alpha(glow, 0.95));
      }
    },
    { margin: 14 },
  );
}
