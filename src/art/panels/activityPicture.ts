import type { Picture } from '../../engine/picture';
import type { ImagePicture } from '../../engine/visual';
import { inside, roundBox } from '../shapes';

/**
 * How much a picture may be flattened to fill a long frame; what is still too high is cut off above and below. Its
 * sides stay whole, because texts begin and end there.
 */
const mostFlattened = 1.1;

/** A picture that the operator has sent, with the corners of the frame that it fills. */
export const activityPicture = ({ name, width, height, image }: ImagePicture): Picture => ({
  name: `activity ${name}`,
  width,
  height,
  stretches: true,
  paint(c, w, h) {
    c.imageSmoothingQuality = 'high';
    roundBox(c, 0, 0, w, h, [12, 17, 17, 12]);
    const [across, down] = [w / width, h / height];
    const high = height * Math.max(down, across / mostFlattened);
    inside(c, () => c.drawImage(image, 0, (h - high) / 2, w, high));
  },
});
