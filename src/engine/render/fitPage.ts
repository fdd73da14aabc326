import { page } from '../page';
import { stage } from '../Stage';

/** More pixels cost time and battery that nobody sees. */
const sharpest = 2;

/**
 * Keeps the stage as large as `parent`, whatever happens to the window. A phone
 * held upright shows it lying on its side: many keep their screen locked.
 */
export function fitPage(parent: HTMLElement, resized: (pixelRatio: number) => void): void {
  const element = page.element!;
  const fit = () => {
    const { clientWidth, clientHeight } = parent;
    if (clientWidth === 0 || clientHeight === 0) return;
    page.turned = clientHeight > clientWidth && matchMedia('(pointer: coarse)').matches;
    [page.width, page.height] = page.turned ? [clientHeight, clientWidth] : [clientWidth, clientHeight];
    element.style.width = `${page.width}px`;
    element.style.height = `${page.height}px`;
    element.style.transform = page.turned ? `translateX(${clientWidth}px) rotate(90deg)` : '';
    stage.resize(page.width, page.height);
    page.scale = page.height / stage.height;
    resized(Math.min(sharpest, devicePixelRatio || 1));
  };
  new ResizeObserver(fit).observe(parent);
  // Moving the window to another screen changes the pixel ratio alone.
  const watchRatio = () =>
    matchMedia(`(resolution: ${devicePixelRatio}dppx)`).addEventListener(
      'change',
      () => (fit(), watchRatio()),
      {
        once: true,
      },
    );
  watchRatio();
  fit();
}
