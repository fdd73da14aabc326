import type { Picture } from '../engine/picture';

type Extras = Pick<Picture, 'margin' | 'stretches' | 'isPlain'>;

const known = new Map<string, Picture>();

/**
 * Makes a picture, or gives back the one made under this name before: the
 * renderer keeps one texture for each, so a name must tell all that is painted.
 */
export function painted(
  name: string,
  [width, height]: readonly [number, number],
  paint: Picture['paint'],
  extras: Extras = {},
) {
  let picture = known.get(name);
  if (!picture) {
    picture = { name, width, height, paint, ...extras };
    known.set(name, picture);
  }
  return picture;
}
