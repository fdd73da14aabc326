import { Change, changes } from './changes';
import {
  apply,
  applyInverse,
  boundsOf,
  combine,
  contains,
  type Matrix,
  type Point,
  place,
  type Rect,
} from './geometry';
import type { Node } from './Node';

/**
 * Where a node stands and how it looks: the half of a node that needs no tree.
 * Every setter is free when the value is the one it already has.
 */
export abstract class Placed {
  abstract parent: Node | null;
  /** @internal what the renderer has not seen yet */
  pending: number = Change.all;

  private values = {
    x: 0,
    y: 0,
    scaleX: 1,
    scaleY: 1,
    rotation: 0,
    anchorX: 0.5,
    anchorY: 0.5,
    width: 0,
    height: 0,
    opacity: 255,
    tint: 0xffffff,
    visible: true,
    clip: false,
    drawnAbove: 0,
  };

  /** @internal */
  changed(kind: number) {
    // A node is reported once until it is drawn; `shown` always, as changes of a hidden node wait for it.
    if (this.pending === 0 || kind === Change.shown) changes.listener?.(this as unknown as Node);
    this.pending |= kind;
  }

  private set<K extends keyof Placed['values']>(key: K, value: Placed['values'][K], kind: number) {
    if (this.values[key] === value) return false;
    this.values[key] = value;
    this.changed(kind);
    return true;
  }

  // Written out by hand, because moving nodes set it in every frame: `set` would allocate memory each time.

  get x() {
    return this.values.x;
  }
  set x(value) {
    if (this.values.x === value) return;
    this.values.x = value;
    this.changed(Change.place);
  }
  get y() {
    return this.values.y;
  }
  set y(value) {
    if (this.values.y === value) return;
    this.values.y = value;
    this.changed(Change.place);
  }
  get scaleX() {
    return this.values.scaleX;
  }
  set scaleX(value) {
    if (this.values.scaleX === value) return;
    this.values.scaleX = value;
    this.changed(Change.place);
  }
  get scaleY() {
    return this.values.scaleY;
  }
  set scaleY(value) {
    if (this.values.scaleY === value) return;
    this.values.scaleY = value;
    this.changed(Change.place);
  }
  /** Both scales at once; reads the horizontal one. */
  get scale() {
    return this.values.scaleX;
  }
  set scale(value) {
    this.scaleX = value;
    this.scaleY = value;
  }
  /** Degrees, counter-clockwise. */
  get rotation() {
    return this.values.rotation;
  }
  set rotation(value) {
    if (this.values.rotation === value) return;
    this.values.rotation = value;
    this.changed(Change.place);
  }
  get anchorX() {
    return this.values.anchorX;
  }
  set anchorX(value) {
    this.set('anchorX', value, Change.place | Change.visual);
  }
  get anchorY() {
    return this.values.anchorY;
  }
  set anchorY(value) {
    this.set('anchorY', value, Change.place | Change.visual);
  }
  get width() {
    return this.values.width;
  }
  set width(value) {
    if (this.set('width', value, Change.visual)) this.sizeChanged();
  }
  get height() {
    return this.values.height;
  }
  set height(value) {
    if (this.set('height', value, Change.visual)) this.sizeChanged();
  }
  /** How far above its place the node is drawn. It is touched at its place, to which `settle` brings it back. */
  get drawnAbove() {
    return this.values.drawnAbove;
  }
  set drawnAbove(value) {
    this.set('drawnAbove', value, Change.place);
  }
  /** 0 to 255; children are seen through their parents. */
  get opacity() {
    return this.values.opacity;
  }
  set opacity(value) {
    this.set('opacity', Math.min(255, Math.max(0, value)), Change.look);
  }
  /** Colours the node's own picture or text, not its children: 0xRRGGBB. */
  get tint() {
    return this.values.tint;
  }
  set tint(value) {
    this.set('tint', value, Change.look);
  }
  /** An invisible node takes no touches, but its components keep running; those of an inactive one stop. */
  get visible() {
    return this.values.visible;
  }
  set visible(value) {
    this.set('visible', value, Change.shown);
  }
  /** Cuts everything below off at the node's box. */
  get clip() {
    return this.values.clip;
  }
  set clip(value) {
    this.set('clip', value, Change.visual);
  }

  /** Takes over the other one's place and looks. */
  copy(other: Placed) {
    this.values = { ...other.values };
    this.changed(Change.all);
  }

  setPosition(x: number, y: number) {
    this.x = x;
    this.y = y;
  }

  setSize(width: number, height: number) {
    this.width = width;
    this.height = height;
  }

  /** The node's box in its own space, whose origin is the anchor point. */
  get box(): Rect {
    const { width, height, anchorX, anchorY } = this.values;
    return { x: -anchorX * width, y: -anchorY * height, width, height };
  }

  get matrix(): Matrix {
    const { x, y, rotation, scaleX, scaleY } = this.values;
    return place(x, y, rotation, scaleX, scaleY);
  }

  /** From this node's space to the world; always true to this moment. */
  get worldMatrix(): Matrix {
    let matrix = this.matrix;
    for (let above = this.parent; above; above = above.parent) matrix = combine(above.matrix, matrix);
    return matrix;
  }

  toWorld(x = 0, y = 0): Point {
    return apply(this.worldMatrix, x, y);
  }

  fromWorld(x: number, y: number): Point {
    return applyInverse(this.worldMatrix, x, y);
  }

  get worldBox(): Rect {
    return boundsOf(this.worldMatrix, this.box);
  }

  /** Whether a point of the world lies on the node's box or on a strip `below` it, however that is turned. */
  covers(point: Point, below = 0) {
    const { x, y, width, height } = this.box;
    return contains({ x, y: y - below, width, height: height + below }, this.fromWorld(point.x, point.y));
  }

  protected sizeChanged() {}
}
