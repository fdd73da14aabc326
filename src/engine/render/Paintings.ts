import { CanvasSource, Rectangle, Texture } from 'pixi.js';
import { guard } from '../alive';
import type { Brush } from '../picture';
import { columns, filledParts, inRows, paintIn, stripes } from './sheet';

/** What is to be painted: a field in design units with a margin around it. */
export interface Motif {
  /** Tells apart everything that can be painted. */
  key: string;
  width: number;
  height: number;
  margin: number;
  /** Is painted at its own size on every screen. */
  isPlain?: boolean;
  /** Motifs of one size may share a canvas: how many do, and which of them this one is. */
  count?: number;
  place?: number;
  paint(c: Brush, place: number): void;
}

/** A painted motif as the graphics card takes it. */
export interface Painting {
  /** One for each motif on the canvas. */
  readonly textures: readonly Texture[];
  /** Pixels for a design unit. */
  readonly scale: number;
  readonly margin: number;
  readonly bytes: number;
  /** Its key in `Paintings`. */
  key: string;
}

/**
 * Browsers put painting off until a canvas is first shown, and then all of it would hold up one frame. These have it
 * done at once.
 */
export interface Finish {
  canvas(canvas: HTMLCanvasElement): void;
  source(source: CanvasSource): void;
}

/** No side of a canvas may be longer: phones paint nothing at all beyond it. */
const longestSide = 4096;
/** Screens full of paintings that are kept: enough for two scenes and the panels between them. */
const screensKept = 15;
/** Large screens have no more room than this, unless what they show at one time needs it. */
const mostKept = 128_000_000;
/** The part of the room that a sweep leaves taken. The rest is free, so that the next one is not due at once. */
const fullest = 0.75;

/**
 * Everything painted, kept by what it shows and how large, so that equal labels
 * and tiles share one canvas. When there is too much of it, what has not been
 * seen for the longest time goes.
 */
export class Paintings {
  /** How often something was painted that the screen waited for; tests look at it. */
  painted = 0;
  /** By the page's clock; what is not painted by then goes on in a later frame. */
  until = Infinity;
  /** In the order in which they were last seen. */
  private byKey = new Map<string, Painting>();
  private begun = new Map<string, Generator<void, Omit<Painting, 'key'>>>();
  private bytes = 0;
  private usual = 0;
  private limit = 0;

  /** Makes room for pictures of a screen with so many pixels. */
  set screen(pixels: number) {
    this.usual = this.limit = Math.min(screensKept * 4 * pixels, mostKept);
  }

  constructor(private readonly finish: Finish) {}

  /** Null when time is up before it is painted. */
  get(motif: Motif, wantedScale: number) {
    const { width, height, margin, isPlain, count = 1 } = motif;
    const side = columns(count) * (Math.max(width, height) + 2 * margin);
    const scale = isPlain ? 1 : Math.min(wantedScale, longestSide / Math.max(1, side));
    const key = `${motif.key} @${scale.toFixed(3)}`;
    const painting = this.byKey.get(key) ?? this.paint(key, motif, scale);
    if (painting) this.saw(painting);
    return painting;
  }

  private paint(key: string, motif: Motif, scale: number): Painting | null {
    const work = this.begun.get(key) ?? paint(motif, scale, this.finish);
    this.begun.set(key, work);
    while (performance.now() < this.until) {
      const { done, value } = work.next();
      if (!done) continue;
      const painting = { ...value, key };
      this.begun.delete(key);
      this.byKey.set(key, painting);
      this.painted++;
      this.bytes += painting.bytes;
      return painting;
    }
    return null;
  }

  /** Notes that a painting is on the screen. A hidden node may still hold one that was swept away. */
  saw(painting: Painting) {
    const { key } = painting;
    if (this.byKey.get(key) !== painting) return;
    this.byKey.delete(key);
    this.byKey.set(key, painting);
  }

  /** Whether something can be painted ahead without driving out what was seen. */
  get hasRoom() {
    return this.bytes < 0.9 * this.usual;
  }

  get tooMany() {
    return this.bytes > this.limit;
  }

  /** What is asked for from now on is painted anew. What is there stays for those that show it, until a sweep. */
  outdate() {
    const all = [...this.byKey.values()];
    this.byKey.clear();
    for (const painting of all) {
      painting.key = `old ${painting.key}`;
      this.byKey.set(painting.key, painting);
    }
  }

  /** Removes paintings that are not in use: all of them, or those seen longest ago until there is room. */
  sweep(inUse: Set<Painting>, all: boolean) {
    const most = all ? 0 : fullest * this.usual;
    this.begun.clear();
    for (const [key, painting] of this.byKey) {
      if (this.bytes <= most) break;
      if (inUse.has(painting)) continue;
      this.byKey.delete(key);
      this.bytes -= painting.bytes;
      const [first, ...others] = painting.textures;
      const canvas: HTMLCanvasElement = first.source.resource;
      for (const texture of others) texture.destroy();
      first.destroy(true);
      // The renderer's lists still name it for a while, and phones are slow to free the memory of a canvas.
      canvas.width = 0;
    }
    // A screen that needs more than usual must not be swept again and again.
    this.limit = Math.max(this.usual, this.bytes + (1 - fullest) * this.usual);
  }

  get count() {
    return this.byKey.size;
  }
}

/** Paints in steps, so that the rest can wait for the next frame. */
function* paint(
  { width, height, margin, count = 1, paint }: Motif,
  scale: number,
  finish: Finish,
): Generator<void, Omit<Painting, 'key'>> {
  const canvas = document.createElement('canvas');
  // The field begins with a pixel of its own, so that its edges are sharp.
  const edge = Math.ceil(margin * scale);
  const w = Math.max(1, Math.ceil(width * scale) + 2 * edge);
  const h = Math.max(1, Math.ceil(height * scale) + 2 * edge);
  const paintField = (brush: Brush, place: number) => {
    brush.translate(edge, edge);
    brush.scale(scale, scale);
    paint(brush, place);
  };
  const whole = new Rectangle(0, 0, w, h);
  // What cannot be painted stays empty; the rest of the screen does not suffer for it.
  let parts = Array.from({ length: count }, () => whole);
  if (count > 1)
    guard(() => {
      parts = filledParts(w, h, count, paintField);
    });
  const places = inRows(parts);
  canvas.width = Math.max(...places.map(({ right }) => right));
  canvas.height = Math.max(...places.map(({ bottom }) => bottom));
  const brush = canvas.getContext('2d')!;
  for (const [place, field] of places.entries()) {
    const { x, y } = parts[place];
    for (const stripe of stripes(field)) {
      const paintStripe = () => {
        brush.translate(-x, field.y - stripe.y - y);
        paintField(brush, place);
      };
      guard(() => {
        paintIn(brush, stripe, paintStripe);
        finish.canvas(canvas);
      });
      yield;
    }
  }
  const source = new CanvasSource({ resource: canvas });
  guard(() => finish.source(source));
  const textures = places.map((frame, i) => new Texture({ source, frame, orig: whole, trim: parts[i] }));
  return { textures, scale, margin: edge / scale, bytes: canvas.width * canvas.height * 4 };
}
