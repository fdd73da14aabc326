import type { Point } from './geometry';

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

  /** How far the stage stands above its place, in CSS pixels of the screen. */
  set lift(pixels: number) {
    this.element!.style.top = `${-pixels}px`;
  }

  /** Lifts the stage as far as a phone's keyboard covers an element that lies on it. */
  keepInSight(element: HTMLElement) {
    const { offsetTop, height } = visualViewport ?? { offsetTop: 0, height: innerHeight };
    const missing = element.getBoundingClientRect().bottom + 8 - offsetTop - height;
    this.lift = Math.max(0, missing - this.element!.offsetTop);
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
