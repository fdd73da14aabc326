import type { Picture } from '../../engine/picture';
import type { ImagePicture } from '../../engine/visual';
import { inside, roundBox } from '../shapes';

/** A picture that the operator has sent, with the corners of the frame that it fills. */
export const activityPicture = ({ name, width, height, image }: ImagePicture): Picture => ({
  name: `activity ${name}`,
  width,
  height,
  stretches: true,
  paint(c, w, h) {
    c.imageSmoothingQuality = 'high';
    roundBox(c, 0, 0, w, h, [12, 17, 17, 12]);
    inside(c, () => c.drawImage(image, 0, 0, w, h));
  },
});
