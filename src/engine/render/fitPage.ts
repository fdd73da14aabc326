import { page } from '../page';
import { stage } from '../Stage';

/** More pixels cost time and battery that nobody sees. */
const sharpest = 2;

/**
 * Keeps the stage as large as `parent`, whatever happens to the window. A phone
 * held upright shows it lying on its side: many keep their screen locked.
 */
export function fitPage(parent: HTMLElement, resized: (pixelRatio: number) => void): void {
  const resize = () => {
    const { clientWidth, clientHeight } = parent;
    if (clientWidth === 0 || clientHeight === 0) return;
    turn(clientWidth, clientHeight);
    stage.resize(page.width, page.height);
    page.scale = page.height / stage.height;
    resized(Math.min(sharpest, devicePixelRatio || 1));
  };
  new ResizeObserver(resize).observe(parent);
  onOtherPixelRatio(resize);
  resize();
}

function turn(width: number, height: number): void {
  page.turned = height > width && matchMedia('(pointer: coarse)').matches;
  [page.width, page.height] = page.turned ? [height, width] : [width, height];
  const { style } = page.element!;
  style.width = `${page.width}px`;
  style.height = `${page.height}px`;
  style.transform = page.turned ? `translateX(${width}px) rotate(90deg)` : '';
}

/** A window that moves to another screen keeps its size. */
function onOtherPixelRatio(run: () => void): void {
  const query = matchMedia(`(resolution: ${devicePixelRatio}dppx)`);
  const changed = () => {
    run();
    onOtherPixelRatio(run);
  };
  query.addEventListener('change', changed, { once: true });
}
