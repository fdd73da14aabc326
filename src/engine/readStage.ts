import type { Rect } from './geometry';
import { page } from './page';

/** What the stage shows inside a box: four bytes for each design unit, the lowest row first. */
export function readStage({ x, y, width, height }: Rect): Uint8Array {
  // Draws first: a WebGL canvas is empty once the browser has shown it.
  page.redraw();
  const c = Object.assign(document.createElement('canvas'), { width, height }).getContext('2d')!;
  const pixels = (page.canvas!.height * page.scale) / page.height;
  const corner = page.fromWorld({ x, y: y + height });
  const top = (corner.y / page.scale) * pixels;
  c.setTransform(1, 0, 0, -1, 0, height);
  c.drawImage(page.canvas!, x * pixels, top, width * pixels, height * pixels, 0, 0, width, height);
  return new Uint8Array(c.getImageData(0, 0, width, height).data.buffer);
}
