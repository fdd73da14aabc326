import { Container, Sprite as PixiSprite, Texture, WebGLRenderer } from 'pixi.js';
import { instantiate, type NodeData, type Picture, Sprite, stage } from '../../src/engine';
import { startEngine } from '../../src/engine/render';

const height = 720;
/** Drawn small, so that the page's work is measured and not that of a graphics card. */
const scale = 0.1;
const framesInRound = 200;
const rounds = 101;

/** Thirty tiles of different colours, with the same canvases for both sides. */
const pictures: Picture[] = Array.from({ length: 30 }, (_, i) => ({
  name: `tile ${i}`,
  width: 40,
  height: 56,
  paint: (c, w, h) => {
    c.fillStyle = `hsl(${i * 12} 60% 50%)`;
    c.fillRect(0, 0, w, h);
  },
}));
const places = Array.from({ length: 300 }, (_, i) => ({
  x: 40 + (i % 30) * 41,
  y: 60 + Math.floor(i / 30) * 60,
}));

/** A table of players with rows of tiles, most of them hidden. */
function table(shown: boolean, nodes: number): NodeData {
  const tile = (i: number): NodeData => {
    const { x, y } = places[i % places.length];
    const active = shown && i < places.length;
    return { active, pos: [x, height - y], sprite: { picture: pictures[i % pictures.length] } };
  };
  const rows = nodes / 20;
  const row = (r: number): NodeData => ({ children: Array.from({ length: 19 }, (_, i) => tile(r * 19 + i)) });
  return { active: shown, children: Array.from({ length: rows }, (_, r) => row(r)) };
}

async function openReference(textures: Texture[]) {
  const canvas = document.body.appendChild(document.createElement('canvas'));
  const renderer = new WebGLRenderer();
  await renderer.init({ canvas, width: 1280 * scale, height: height * scale, skipExtensionImports: true });
  const container = new Container({ scale });
  for (const [i, { x, y }] of places.entries()) {
    const sprite = container.addChild(new PixiSprite(textures[i % textures.length]));
    sprite.position.set(x, y);
  }
  const moving = container.children[150];
  return (frame: number) => {
    moving.x = 10 * (frame % 100);
    renderer.render({ container });
  };
}

/**
 * Milliseconds for a frame: of the renderer alone, of the stage, and of the stage with as many hidden nodes
 * again.
 */
async function measure() {
  const parent = document.body.appendChild(document.createElement('div'));
  parent.style.cssText = `position:relative;width:${1280 * scale}px;height:${height * scale}px`;
  const engine = await startEngine({ parent, fonts: { sans: 'sans-serif', serif: 'serif' } });
  engine.loop.stop();
  const shown = instantiate(table(true, 2000));
  const hidden = instantiate(table(false, 2000));
  // Creates the hidden nodes, as if they had been shown once.
  hidden.getComponentsBelow(Sprite);
  stage.world.addChild(shown);
  engine.draw();

  const textures = pictures.map((picture) => Texture.from(paint(picture)));
  const reference = await openReference(textures);
  const moving = shown.getComponentsBelow(Sprite)[150].node;
  const ours = (frame: number) => {
    moving.x = 10 * (frame % 100);
    stage.step(1 / 60);
    engine.draw();
  };
  const withHidden = async () => {
    stage.world.addChild(hidden);
    const time = await timeOf(ours);
    hidden.detach();
    return time;
  };
  const times = [];
  for (let round = 0; round < rounds; round++) {
    times.push([await timeOf(reference), await timeOf(ours), await withHidden()] as const);
  }
  // Each time is compared with the reference of its own round, since other work on the machine varies.
  const alone = median(times.map(([reference]) => reference));
  return {
    reference: alone,
    table: alone * median(times.map(([reference, table]) => table / reference)),
    withHidden: alone * median(times.map(([reference, , withHidden]) => withHidden / reference)),
  };
}

function paint({ paint, width, height }: Picture): HTMLCanvasElement {
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  paint(canvas.getContext('2d')!, width, height);
  return canvas;
}

async function timeOf(draw: (frame: number) => void) {
  for (let frame = 0; frame < 30; frame++) draw(frame);
  for (const canvas of document.querySelectorAll('canvas')) finish(canvas.getContext('webgl2')!);
  await new Promise(requestAnimationFrame);
  const start = performance.now();
  for (let frame = 0; frame < framesInRound; frame++) draw(frame);
  return (performance.now() - start) / framesInRound;
}

/** Waits for the graphics card, so that its open frames don't slow down the next measurement. */
function finish(gl: WebGL2RenderingContext) {
  gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
}

const median = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 1];

export type Figures = Awaited<ReturnType<typeof measure>>;
declare global {
  interface Window {
    figures: Promise<Figures>;
  }
}
window.figures = measure();
