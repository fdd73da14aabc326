// Sites may forbid their pages to write code while they run.
import 'pixi.js/unsafe-eval';
import { type Renderer, WebGLRenderer } from 'pixi.js';

/**
 * The graphics card draws where there is one; a browser that only imitates it is
 * faster without. `?try-renderer=canvas` and `?try-renderer=webgl` decide otherwise.
 * The renderer's own listeners and extras stay out.
 */
export async function openRenderer(canvas: HTMLCanvasElement, background: number) {
  const options = { canvas, background, skipExtensionImports: true };
  const asked = new URLSearchParams(location.search).get('try-renderer');
  const wanted = globalThis.history?.state?.renderer ?? asked;
  if (wanted === 'webgl' || (wanted !== 'canvas' && hasGraphicsCard())) {
    try {
      const renderer = new WebGLRenderer();
      // Before the renderer hears of it: where the graphics have failed again meanwhile, it would never end.
      canvas.addEventListener('webglcontextrestored', (event) => {
        if (renderer.context.isLost) event.stopImmediatePropagation();
      });
      await renderer.init(options);
      canvas.addEventListener('webglcontextlost', () => doWithout(renderer));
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

/**
 * The page goes on without a card that does not come back: browsers refuse it where graphics have failed twice within
 * minutes. Only time in sight counts.
 */
async function doWithout({ context }: WebGLRenderer) {
  for (let second = 0; second < 3; second++) {
    await new Promise((done) => requestAnimationFrame(() => setTimeout(done, 1000)));
    if (!context.isLost) return;
  }
  globalThis.history?.replaceState({ ...history.state, renderer: 'canvas' }, '');
  location.reload();
}

/** Names of graphics drivers that draw with the processor. */
const imitations = /swiftshader|llvmpipe|software|basic render/i;

function hasGraphicsCard() {
  const probe = document.createElement('canvas').getContext('webgl2');
  if (!probe) return false;
  const info = probe.getExtension('WEBGL_debug_renderer_info');
  const name = probe.getParameter(info ? info.UNMASKED_RENDERER_WEBGL : probe.RENDERER);
  probe.getExtension('WEBGL_lose_context')?.loseContext();
  return !imitations.test(name);
}
