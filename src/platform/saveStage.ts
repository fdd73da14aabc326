import type { Rect } from '../engine';
import { hosts } from './hosts';

/** The rows of a picture in reverse order; four bytes a pixel. */
export function filpYImage(pixels: Uint8Array, width: number, height: number) {
  const row = width * 4;
  const turned = new Uint8Array(row * height);
  for (let y = 0; y < height; y++) {
    turned.set(pixels.subarray((height - 1 - y) * row, (height - y) * row), y * row);
  }
  return turned;
}

/** Saves a part of what the stage shows as a picture file in place of an older one. */
export function saveStage(path: string, box: Rect) {
  const { native } = hosts;
  if (native.fileExists(path)) native.removeFile(path);
  const upright = filpYImage(hosts.readPixels(box), box.width, box.height);
  return native.savePicture(path, upright, box.width, box.height);
}
