/*
 * Turns an image, a sheet's picture or a single picture into a `Motif`, whose key decides which
 * nodes share a painting.
 */
import type { Picture } from '../picture';
import type { ImagePicture } from '../visual';
import type { Motif } from './Paintings';

/** A picture as something to paint, for a node of that size. */
export function pictureMotif(picture: Picture | ImagePicture, width: number, height: number): Motif {
  if ('image' in picture) {
    // These sizes hide the node's: nodes of different sizes share an image's key.
    const { image, name, width, height } = picture;
    const paint: Motif['paint'] = (c) => {
      c.imageSmoothingQuality = 'high';
      c.drawImage(image, 0, 0, width, height);
    };
    return { key: `image ${name}`, width, height, margin: 0, paint };
  }
  const margin = picture.margin ?? 0;
  const [w, h] = picture.stretches ? [width, height] : [picture.width, picture.height];
  const { sheet } = picture;
  if (sheet)
    return {
      key: `sheet ${sheet.name}`,
      width: w,
      height: h,
      margin,
      count: sheet.pictures.length,
      place: sheet.pictures.indexOf(picture),
      // The key is the same for the whole sheet, so whichever picture is asked for first has all
      // of them painted, each by its place.
      paint: (c, place) => sheet.pictures[place].paint(c, w, h),
    };
  return {
    key: `${picture.name} ${w}×${h}`,
    width: w,
    height: h,
    margin,
    isPlain: picture.isPlain,
    paint: (c) => picture.paint(c, w, h),
  };
}
