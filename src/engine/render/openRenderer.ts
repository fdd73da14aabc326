import 'pixi.js/graphics';
import { type Renderer, WebGLRenderer } from 'pixi.js';

/**
 * The graphics card draws, unless the page asks for `?renderer=canvas` or there is
 * no WebGL. The renderer's own listeners and extras stay out.
 */
export async function openRenderer(canvas: HTMLCanvasElement, background: number): Promise<Renderer> {
  const options = { canvas, background, autoDensity: true, skipExtensionImports: true };
  if (new URLSearchParams(location.search).get('renderer') !== 'canvas') {
    try {
      const renderer = new WebGLRenderer();
      await renderer.init(options);
      return renderer;
    } catch (error) {
      console.warn('No WebGL, drawing without the graphics card', error);
    }
  }
  const { CanvasRenderer } = await import('./canvasRenderer');
  const renderer = new CanvasRenderer();
  await renderer.init(options);
  return renderer as unknown as Renderer;
}
