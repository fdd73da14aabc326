import { Container } from 'pixi.js';
import { page } from '../page';
import { stage } from '../Stage';
import { FrameLoop } from './FrameLoop';
import { fitPage } from './fitPage';
import { openRenderer } from './openRenderer';
import { TreeView } from './TreeView';
import { type Fonts, useFonts } from './textPainter';

export interface EngineOptions {
  /** Is filled by the stage; the page's body by default. */
  parent?: HTMLElement;
  fonts: Fonts;
  /** Shown where nothing is drawn, 0xRRGGBB. */
  background?: number;
}

export interface Engine {
  /** Updates a second, at most 60. */
  frameRate: number;
  readonly view: TreeView;
  readonly loop: FrameLoop;
  /** Draws now what has changed. */
  draw(): void;
}

/** Opens a canvas and keeps the stage running on it. */
export async function startEngine({
  parent = document.body,
  fonts,
  background = 0,
}: EngineOptions): Promise<Engine> {
  useFonts(fonts);
  const canvas = document.createElement('canvas');
  page.canvas = canvas;
  page.element = parent.appendChild(document.createElement('div'));
  page.element.style.cssText = 'position:absolute;left:0;top:0;transform-origin:0 0;overflow:hidden';
  page.element.append(canvas);
  canvas.style.cssText = 'display:block;touch-action:none;user-select:none;-webkit-user-select:none';

  const renderer = await openRenderer(canvas, background);
  const view = new TreeView(stage.world);
  const screen = new Container({ children: [view.container] });
  const draw = (whole = false) => {
    if (view.update() || whole) renderer.render({ container: screen });
  };
  fitPage(parent, (pixelRatio) => {
    renderer.resize(page.width, page.height, pixelRatio);
    screen.position.y = page.height;
    screen.scale.set(page.scale);
    view.sharpen(page.scale * pixelRatio);
    draw(true);
  });
  canvas.addEventListener('webglcontextrestored', () => draw(true));
  stage.events.on('scene', (name: string) => {
    view.sweep();
    // Whoever looks at the page from outside waits for this.
    document.documentElement.dataset.scene = name;
  });

  const loop = new FrameLoop((seconds) => {
    stage.step(seconds);
    draw();
  });
  loop.start();
  return {
    view,
    loop,
    draw,
    get frameRate() {
      return loop.pace.rate;
    },
    set frameRate(rate) {
      loop.pace.rate = Math.min(60, Math.max(1, rate));
    },
  };
}
