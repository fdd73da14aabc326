import { Change, changes } from '../changes';
import type { Node } from '../Node';
import { NodeView } from './NodeView';
import { type Finish, type Painting, Paintings } from './Paintings';

/** Frames for which a node must have kept its size before its pictures are painted again for it. */
const quietFrames = 6;

/**
 * The drawn side of the tree. It holds the containers of exactly those nodes that
 * are on the screen, and in a frame touches only the nodes that changed.
 */
export class TreeView {
  readonly paintings: Paintings;
  /** How many frames had something new to show; tests look at it. */
  drawn = 0;
  /** Pixels of the screen for one design unit. */
  private pixels = 0;
  private views = new WeakMap<Node, NodeView>();
  private changed: Node[] = [];
  /** Nodes painted for another size than they now have, with the frame of their last change. */
  private resized = new Map<Node, number>();
  private settling = false;
  private frame = 0;
  /** Nodes whose pictures are still being painted. The screen waits for all of them. */
  private late = new Set<Node>();
  private hasNews = false;
  /** Whether the screen shows pictures that are being painted anew. */
  private isOutdated = false;

  constructor(
    private readonly world: Node,
    finish: Finish,
  ) {
    this.paintings = new Paintings(finish);
    changes.listener = (node) => this.changed.push(node);
    changes.gone = (node) => this.drop(node);
    changes.paint = (tree, end) => this.paintAhead(tree, end);
  }

  get container() {
    return this.viewOf(this.world).container;
  }

  /** Everything is painted for that sharpness, once the window keeps its size. */
  sharpen(pixels: number) {
    if (pixels === this.pixels) return;
    const first = this.pixels === 0;
    this.pixels = pixels;
    this.paintings.screen = this.world.width * this.world.height * pixels ** 2;
    if (first) this.settle(this.world);
    else this.resized.set(this.world, this.frame);
  }

  /** From the next update on, everything is painted anew. Until all of it is there, the old pictures stay. */
  repaint() {
    this.sweep();
    this.paintings.outdate();
    this.isOutdated = true;
    this.world.changed(Change.shown);
  }

  /**
   * Brings the drawn side up to date, and paints for so many milliseconds at most. Gives false when there is nothing
   * new to show, or not yet all of it.
   */
  update(most = Infinity) {
    this.frame++;
    this.paintings.until = performance.now() + most;
    const { changed, late } = this;
    this.changed = [];
    this.late = new Set();
    const shown: Node[] = [];
    // Hidden nodes come first: when a parent is arranged, it only leaves them out.
    for (const node of changed) {
      if (this.isInSight(node)) shown.push(node);
      else this.hide(node);
    }
    for (const node of shown) this.redraw(node);
    for (const node of late) if (this.isInSight(node)) this.dress(this.viewOf(node));
    for (const [node, frame] of this.resized) {
      if (this.frame - frame < quietFrames || this.isCarried(node)) continue;
      this.resized.delete(node);
      if (!this.isInSight(node)) continue;
      this.settle(node);
      this.hasNews = true;
    }
    this.paintings.until = Infinity;
    if (this.isLate || !this.hasNews) return false;
    if (this.isOutdated || this.paintings.tooMany) this.sweep(this.isOutdated);
    this.isOutdated = false;
    this.hasNews = false;
    this.drawn++;
    return true;
  }

  /** Whether the screen still shows what was there before. */
  get isLate() {
    return this.late.size > 0;
  }

  /** Lets go of paintings that nothing on the screen needs: of all, or until there is room again. */
  sweep(all = true) {
    const inUse = new Set<Painting>();
    this.walk(this.world, (painting) => inUse.add(painting));
    this.paintings.sweep(inUse, all);
  }

  /** Goes through the pictures that a node and everything below it show. */
  private walk(node: Node, visit: (painting: Painting) => void) {
    const painting = this.views.get(node)?.painting;
    if (painting) visit(painting);
    for (const child of node.children) if (isShown(child)) this.walk(child, visit);
  }

  /** Nothing on the screen waits for these pictures, and they don't count as `painted`. */
  private paintAhead(tree: Node, end: number) {
    const { late, paintings } = this;
    if (!paintings.hasRoom) return true;
    const { painted } = paintings;
    this.late = new Set();
    paintings.until = end;
    this.draw(this.viewOf(tree), true);
    const isDone = !this.isLate;
    paintings.until = Infinity;
    paintings.painted = painted;
    this.late = late;
    return isDone;
  }

  /** What else changed on it waits until it is shown again. */
  private hide(node: Node) {
    const container = this.views.get(node)?.container;
    if (!container?.parent) return;
    container.removeFromParent();
    this.walk(node, (painting) => this.paintings.saw(painting));
    this.hasNews = true;
  }

  private redraw(node: Node) {
    if (node.pending === 0) return;
    const view = this.views.get(node);
    const above = node.parent && this.views.get(node.parent);
    if (above && view?.container.parent !== above.container) this.arrange(above, false);
    else if (view && !this.draw(view, (node.pending & Change.shown) !== 0)) return;
    this.hasNews = true;
  }

  /**
   * Takes over what changed on one node, or all of it and of everything below. Gives false when the node has only moved,
   * by less than a pixel.
   */
  private draw(view: NodeView, whole: boolean) {
    const { node } = view;
    const kinds = whole ? Change.all : node.pending;
    let isNew = kinds !== Change.place;
    node.pending = 0;
    if (kinds & Change.place) {
      if (view.place(node.parent && this.viewOf(node.parent), this.pixels)) isNew = true;
      this.weigh(view);
    }
    if (kinds & Change.look) view.tone();
    if (kinds & Change.visual) this.dress(view);
    if (kinds & Change.children) this.arrange(view, whole);
    return isNew;
  }

  private dress(view: NodeView) {
    if (!view.dress(this.paintings, this.pixels)) this.late.add(view.node);
  }

  /** Puts the shown children into the container, in their order. */
  private arrange(view: NodeView, whole: boolean) {
    const { container, node } = view;
    const wanted = view.own;
    for (const child of node.children) {
      if (!isShown(child)) continue;
      const below = this.viewOf(child);
      if (whole || below.container.parent !== container) this.draw(below, true);
      wanted.push(below.container);
    }
    wanted.forEach((part, i) => {
      if (container.children[i] !== part) container.addChildAt(part, i);
    });
    if (container.children.length > wanted.length) container.removeChildren(wanted.length);
  }

  /** Notes when a node has grown or shrunk so much that its pictures want to be painted for the new size. */
  private weigh(view: NodeView) {
    // What is folded away unfolds to the size that it had.
    if (view.scale === 0) {
      view.sharpness ||= 1;
      this.resized.delete(view.node);
      return;
    }
    const fitting = Math.max(1, Math.ceil(view.scale * 8 - 0.25)) / 8;
    // A node that appears very small or very large is most likely still growing or shrinking
    // to its true size.
    view.sharpness ||= this.settling || (fitting >= 0.5 && fitting <= 1.5) ? fitting : 1;
    // A picture for a slightly larger size still looks right.
    const isRight = fitting <= view.sharpness && fitting > view.sharpness * 0.75;
    if (this.settling) view.sharpness = fitting;
    else if (!isRight) this.resized.set(view.node, this.frame);
  }

  private settle(node: Node) {
    this.settling = true;
    this.draw(this.viewOf(node), true);
    this.settling = false;
  }

  /** Whether a node above it is still changing its size. */
  private isCarried(node: Node) {
    for (let above = node.parent; above; above = above.parent) if (this.resized.has(above)) return true;
    return false;
  }

  private isInSight(node: Node) {
    return topmostShown(node) === this.world;
  }

  private viewOf(node: Node) {
    let view = this.views.get(node);
    if (!view) this.views.set(node, (view = new NodeView(node)));
    return view;
  }

  private drop(node: Node) {
    this.resized.delete(node);
    const view = this.views.get(node);
    // Closed panels go with their scene, too, and were not seen just now.
    if (view?.painting && isShown(topmostShown(node))) this.paintings.saw(view.painting);
    view?.destroy();
    this.views.delete(node);
  }
}

function isShown(node: Node) {
  return node.active && node.visible;
}

/** The last node on the way up that is shown with all between, or the node itself. */
function topmostShown(node: Node) {
  let top = node;
  while (isShown(top) && top.parent) top = top.parent;
  return top;
}
