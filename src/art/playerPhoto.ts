import type { Picture } from '../engine/picture';
import type { ImagePicture } from '../engine/visual';
import { inside, roundBox } from './shapes';

/** Radius of the corners of all players' pictures, for a width of 1. */
export const corner = 0.23;

/**
 * An uploaded picture with the round corners of the built-in ones. If it is not square, its middle is shown.
 */
export function playerPhoto({ name, width, height, image }: ImagePicture): Picture {
  const side = Math.min(width, height);
  return {
    name,
    width: 128,
    height: 128,
    stretches: true,
    paint(c, size) {
      c.imageSmoothingQuality = 'high';
      roundBox(c, 0, 0, size, size, size * corner);
      inside(c, () =>
        c.drawImage(image, (width - side) / 2, (height - side) / 2, side, side, 0, 0, size, size),
      );
    },
  };
}
