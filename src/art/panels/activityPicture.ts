import type { Picture } from '../../engine/picture';
import type { ImagePicture } from '../../engine/visual';
import { inside, roundBox } from '../shapes';

/** How much a picture may be squeezed to fill its frame; what is still too long is cut off at both ends. */
const mostSqueezed = 1.1;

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
    const wide = width * Math.max(across, down / mostSqueezed);
    const high = height * Math.max(down, across / mostSqueezed);
    inside(c, () => c.drawImage(image, (w - wide) / 2, (h - high) / 2, wide, high));
  },
});
