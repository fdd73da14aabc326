import type { Point, Rect } from './geometry';

/** CSS pixels between a keyboard and what it must not cover. */
const gap = 8;

/**
 * How the stage lies on the page. Input reads places from here, and elements that
 * lie over the canvas (input boxes, web pages) belong into `element`.
 */
class Page {
  /** Holds the canvas and turns with it; unset without a browser. */
  element: HTMLElement | null = null;
  canvas: HTMLCanvasElement | null = null;
  /** CSS pixels for one design unit. */
  scale = 1;
  /** Size of `element` in CSS pixels. */
  width = 0;
  height = 0;
  /** Puts a fresh picture of the stage on the canvas. */
  redraw = () => {};
  /** Whether a phone held upright shows the stage lying on its side. */
  turned = false;
  private lifted = 0;

  /** How far the stage stands above its place, in CSS pixels of the screen. */
  get lift() {
    return this.lifted;
  }

  set lift(pixels: number) {
    this.lifted = pixels;
    this.element!.style.top = `${-pixels}px`;
  }

  /**
   * The lift at which a phone's keyboard covers neither a box nor what stands beside it, as far `around` reaches. If
   * there is no room for all of that, the box begins at the top.
   */
  liftFor(box: Rect, around: Rect) {
    const { offsetTop, height } = visualViewport ?? { offsetTop: 0, height: innerHeight };
    const begin = this.toClient({ x: box.x, y: box.y + box.height }).y;
    const end = this.toClient({ x: around.x + around.width, y: box.y }).y;
    const missing = Math.min(end + gap - offsetTop - height, begin - gap - offsetTop);
    // By whole pixels, on which the picture is sharp.
    return Math.max(0, Math.round(this.lifted + missing));
  }

  /** From a pointer event's `clientX` and `clientY` to the world. */
  toWorld(clientX: number, clientY: number): Point {
    const box = this.element!.getBoundingClientRect();
    const x = this.turned ? clientY - box.top : clientX - box.left;
    const y = this.turned ? box.right - clientX : clientY - box.top;
    return { x: x / this.scale, y: (this.height - y) / this.scale };
  }

  /** From the world to CSS pixels from the upper left corner of `element`. */
  fromWorld({ x, y }: Point): Point {
    return { x: x * this.scale, y: this.height - y * this.scale };
  }

  /** From the world to `clientX` and `clientY`. */
  toClient(point: Point): Point {
    const box = this.element!.getBoundingClientRect();
    const { x, y } = this.fromWorld(point);
    return this.turned ? { x: box.right - y, y: box.top + x } : { x: box.left + x, y: box.top + y };
  }
}

export const page = new Page();
