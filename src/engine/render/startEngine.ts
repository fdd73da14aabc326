import { Container } from 'pixi.js';
import { openSoundWithGestures } from '../audio/gestures';
import { type Sounds, sounds } from '../audio/Sounds';
import { page } from '../page';
import { listenToPointer } from '../pointer';
import { stage } from '../Stage';
import { FrameLoop } from './FrameLoop';
import { finishFor } from './finish';
import { fitPage } from './fitPage';
import { openRenderer } from './openRenderer';
import { TreeView } from './TreeView';
import { type Fonts, useFonts } from './textPainter';

/** Longest frame in seconds that painting can explain; after a longer one the page was hidden. */
const longestHitch = 2;
/**
 * Milliseconds that a frame may take before new pictures have to wait. They are painted between the frames then, and
 * the screen changes when all of them are there.
 */
const frameTime = 80;

export interface EngineOptions {
  /** Is filled by the stage; the page's body by default. */
  parent?: HTMLElement;
  fonts: Fonts;
  /** Shown where nothing is drawn, 0xRRGGBB. */
  background?: number;
  /** What can be heard, by its path. */
  soundByPath?: Sounds['source'];
}

export interface Engine {
  readonly loop: FrameLoop;
  readonly view: TreeView;
  /** Draws what has changed since the last frame, if anything has. */
  draw(): void;
}

/** Opens a canvas and keeps the stage running on it. */
export async function startEngine(options: EngineOptions): Promise<Engine> {
  const { parent = document.body, fonts, background = 0, soundByPath = sounds.source } = options;
  sounds.source = soundByPath;
  openSoundWithGestures();
  useFonts(fonts);
  const { element, canvas } = makeCanvas();
  element.style.fontFamily = fonts.sans;
  const renderer = await openRenderer(canvas, background);
  // Only now: the page takes a canvas as the sign that all files have come.
  parent.append(element);
  const view = new TreeView(stage.world, finishFor(renderer));
  const screen = new Container({ children: [view.container] });
  const render = () => renderer.render({ container: screen });
  /** Set while there is something new that waits to be drawn. */
  let next: ReturnType<typeof setTimeout> | null = null;

  fitPage(parent, (pixelRatio) => {
    renderer.resize(page.width, page.height, pixelRatio);
    screen.position.y = page.height;
    screen.scale.set(page.scale);
    view.sharpen(page.scale * pixelRatio);
    // The old places would be wrong at the new size. A scene that is still being painted comes piece by piece.
    view.update(next ? 0 : Infinity);
    render();
  });
  // When the browser's graphics fail, what was painted may be lost, too. Mostly it is not, and can be seen until all is
  // painted anew.
  for (const restored of ['webglcontextrestored', 'contextrestored'])
    canvas.addEventListener(restored, () => {
      // Forgets which pictures the card held: those that it seems to hold still would stay black.
      renderer.resetState();
      render();
      view.repaint();
    });
  stage.events.on('scene', (name: string) => {
    // Browser tests wait for this mark.
    document.documentElement.dataset.scene = name;
  });
  listenToPointer(canvas, stage);

  const drawSoon = () => (next = setTimeout(draw, 0, frameTime));
  const draw = (most?: number) => {
    if (next) clearTimeout(next);
    next = null;
    if (view.update(most)) render();
    if (view.isLate) drawSoon();
  };
  page.redraw = () => {
    view.update();
    render();
  };
  let painted = 0;
  /** Seconds for which the stage has waited for its pictures. */
  let waited = 0;
  const loop = new FrameLoop((passed) => {
    const start = performance.now();
    const seconds = waited + passed;
    waited = next ? seconds : 0;
    if (next) return;
    // Painting new pictures holds a slow phone up: motions go on from there, in place of a jump to their end.
    const isLate = view.paintings.painted > painted && seconds < longestHitch;
    painted = view.paintings.painted;
    const { scene } = stage;
    stage.step(seconds, isLate ? Math.min(seconds, 1 / 30) : seconds);
    // A new scene has taken its time already. Its picture comes right after this frame.
    if (stage.scene !== scene) drawSoon();
    else draw(start + frameTime - performance.now());
  });
  loop.start();
  const engine = { loop, view, draw };
  // Players of the practice server can do without.
  if (import.meta.env.DEV) await offerTests(engine).catch(console.warn);
  return engine;
}

/** The canvas lies in an element of its own, so that input boxes can lie over it. */
function makeCanvas() {
  const element = document.createElement('div');
  element.style.cssText = 'position:absolute;left:0;top:0;transform-origin:0 0;overflow:hidden';
  const canvas = document.createElement('canvas');
  canvas.style.cssText =
    'display:block;width:100%;height:100%;touch-action:none;user-select:none;-webkit-user-select:none';
  element.append(canvas);
  return Object.assign(page, { element, canvas });
}

async function offerTests(engine: Engine) {
  const { createTestHook } = await import('./testHook');
  Object.assign(window, { engineHook: createTestHook(engine) });
}
