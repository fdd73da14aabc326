import { type Renderer, RendererType } from 'pixi.js';
import type { Finish } from './Paintings';

/** How what is painted gets ready for that renderer, before it is first shown. */
export function finishFor(renderer: Renderer): Finish {
  const { texture } = renderer;
  const source: Finish['source'] = (source) => texture.initSource(source);
  if (renderer.type === RendererType.WEBGL) return { canvas() {}, source };
  const pixel = document.createElement('canvas').getContext('2d', { willReadFrequently: true })!;
  return {
    canvas(canvas) {
      pixel.drawImage(canvas, 0, 0, 1, 1);
      // Until this is read, the pixel holds on to all that was there, and the next stripe would copy it.
      pixel.getImageData(0, 0, 1, 1);
    },
    source,
  };
}
