import type { ImagePicture } from '../engine/visual';

/** Longest side of a picture that is worked on: those of cameras would fill a phone's memory. */
const longest = 1280;
/** Sides of the square that is cut out. */
const portrait = 256;

let count = 0;

/**
 * Lets the user choose a picture of the device; works only from within a click. The field is gone as soon as
 * something was chosen, and can be taken away before.
 */
export function choosePicture(take: (file: File) => void) {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = 'image/*';
  input.hidden = true;
  input.onchange = () => {
    const file = input.files?.[0];
    input.remove();
    if (file) take(file);
  };
  input.oncancel = () => input.remove();
  document.body.append(input);
  input.click();
  return input;
}

/** Reads a picture file; null when it is none. */
export async function readPicture(file: Blob): Promise<ImagePicture | null> {
  try {
    const bitmap = await createImageBitmap(file);
    const scale = Math.min(1, longest / Math.max(bitmap.width, bitmap.height));
    const size = [bitmap.width, bitmap.height].map((side) => Math.max(1, Math.round(side * scale)));
    const image = canvasWith(bitmap, [0, 0, bitmap.width, bitmap.height], size as [number, number]);
    bitmap.close();
    return { name: `photo ${++count}`, width: size[0], height: size[1], image };
  } catch {
    return null;
  }
}

/** A square of the picture, as the bytes of a small JPEG file. */
export async function cutSquare(
  picture: ImagePicture,
  x: number,
  y: number,
  side: number,
): Promise<Uint8Array> {
  const canvas = canvasWith(picture.image, [x, y, side, side], [portrait, portrait]);
  const file = await new Promise<Blob | null>((take) => canvas.toBlob(take, 'image/jpeg', 0.9));
  if (!file) throw new Error('The picture could not be written');
  return new Uint8Array(await file.arrayBuffer());
}

type Box = [x: number, y: number, width: number, height: number];

function canvasWith(image: CanvasImageSource, from: Box, [width, height]: [number, number]) {
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const brush = canvas.getContext('2d')!;
  // Without this ground transparent parts would turn black.
  brush.fillStyle = '#fff';
  brush.fillRect(0, 0, width, height);
  brush.imageSmoothingQuality = 'high';
  brush.drawImage(image, ...from, 0, 0, width, height);
  return canvas;
}
