import type { PictureSource } from '../engine/picture';

const folders = new Map<string, PictureSource[]>();

/**
 * Lays pictures into a folder, for code and stored settings that call them by a path. Each room does this for
 * its own as it loads: what a page doesn't show it doesn't download. One folder may have several sources.
 */
export function addPictures(folder: string, pictures: PictureSource) {
  folders.set(folder, [...(folders.get(folder) ?? []), pictures]);
}

/** An unknown path has no picture; a sprite then shows nothing. */
export function pictureByPath(path: string) {
  const end = path.lastIndexOf('/');
  const name = path.slice(end + 1);
  for (const pictures of folders.get(path.slice(0, Math.max(0, end))) ?? []) {
    const picture = pictures(name);
    if (picture) return picture;
  }
  return undefined;
}
