import type { Picture } from '../../engine/picture';
import { painted } from '../painted';
import { inField, withShadow } from '../shapes';
import { bits } from './bits';
import { drawings } from './drawings';

const shade = { colour: 'rgba(40,24,8,.34)', blur: 5, down: 3 };

/** Something that players throw at each other; none for a number without one. */
export function prop(index: number): Picture | undefined {
  const draw = drawings[index];
  return (
    draw && painted(`prop ${index}`, [100, 100], (c) => withShadow(c, shade, () => draw(c)), { margin: 14 })
  );
}

/** They lie around a player's picture, whose face stays free. */
export function scatter(index: number) {
  const draw = bits[index];
  if (!draw) return undefined;
  return painted(`scatter ${index}`, [236, 236], (c, w, h) => {
    for (let i = 0; i < 18; i++) {
      // By the golden angle no two lie behind each other.
      const angle = i * 2.4;
      const reach = 64 + ((i * 0.414) % 1) * 46;
      const [x, y] = [w / 2 + Math.cos(angle) * reach, h / 2 + Math.sin(angle) * reach];
      inField(c, x, y, 21 - (i % 3) * 3, () => withShadow(c, shade, () => draw(c, i)), angle * 1.7);
    }
  });
}
