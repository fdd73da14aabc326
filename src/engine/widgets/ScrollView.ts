import { Component } from '../Component';
import { boundsOf, type Point } from '../geometry';
import type { Finger } from '../input';
import type { BubbleEvent, Node } from '../Node';
import { type Receivers, tell } from '../receiver';

/** From here on a moving finger scrolls and no longer presses what lies below it. */
const threshold = 12;
/** How fast a thrown list comes to rest, a second. */
const friction = 3;
/** Units a second below which it stands still. */
const slowest = 20;
/** Units beyond the edge in which rows are drawn already: shadows reach that far, and lists move fast. */
const near = 100;

/** A way to go by code. */
interface Travel {
  from: number;
  to: number;
  seconds: number;
  passed: number;
}

/**
 * Moves `content` behind its parent, which cuts it off. The content hangs from its
 * upper edge (sideways: from its left one) and may change its size at any time.
 * What lies in it out of sight is not drawn, but lives on where it was put.
 */
export class ScrollView extends Component {
  static override id = 'ScrollView';
  /** Called while the list moves or is pulled. Other code listens to the node's 'scroll'. */
  scroll: Receivers = null;
  /** Called at each arrival at the end ('end' on the node). A new pull at the end is a new arrival. */
  end: Receivers = null;

  private isSideways = false;
  private held!: Node;
  private at = 0;
  private finger: Finger | null = null;
  private isDragging = false;
  private dragged = 0;
  /** Units a second. */
  private speed = 0;
  private travel: Travel | null = null;
  private hasArrived = false;
  /** Nodes that the list itself has hidden. */
  private readonly away = new WeakSet<Node>();

  get content() {
    return this.held;
  }

  set content(content: Node) {
    if (content === this.held) return;
    this.held = content;
    content.on('size', this.settle, this);
    this.view.on('size', this.viewChanged, this);
    this.place(0);
  }

  get sideways() {
    return this.isSideways;
  }

  set sideways(value: boolean) {
    if (value === this.isSideways) return;
    this.isSideways = value;
    if (this.held) this.place(0);
  }

  /** How far the content has gone from its beginning. */
  get offset() {
    const { content, view } = this;
    const { x, y, height } = content.box;
    if (this.sideways) return view.box.x - content.x - x * content.scaleX;
    return content.y + (y + height) * content.scaleY - view.box.y - view.height;
  }

  /** How far it can go. */
  get room() {
    const { content, view } = this;
    const room = this.sideways
      ? content.width * content.scaleX - view.width
      : content.height * content.scaleY - view.height;
    return Math.max(0, room);
  }

  /** Goes to a part of the way: 0 is the beginning, 1 the end. */
  scrollTo(part: number, seconds = 0) {
    this.halt();
    const to = Math.min(1, Math.max(0, part)) * this.room;
    if (seconds > 0) {
      this.travel = { from: this.offset, to, seconds, passed: 0 };
      this.schedule(this.tick);
    } else this.go(to);
  }

  override onEnable() {
    this.node.on('touchwatch', this.watch, this);
    this.node.on('wheel', this.turnWheel, this);
  }

  override onDisable() {
    this.node.off('touchwatch', this.watch, this);
    this.node.off('wheel', this.turnWheel, this);
    this.finger = null;
    this.isDragging = false;
    this.speed = 0;
  }

  override update() {
    for (const row of this.content.children) {
      const isAway = this.away.has(row);
      if ((!row.visible && !isAway) || this.isNear(row) !== isAway) continue;
      row.visible = isAway;
      if (isAway) this.away.delete(row);
      else this.away.add(row);
    }
  }

  private isNear(row: Node) {
    const { content, view } = this;
    const { x, y, width, height } = boundsOf(row.matrix, row.box);
    // A node without a size may have children anywhere, so it is always drawn.
    if (width === 0 || height === 0) return true;
    const left = content.x + x * content.scaleX - view.box.x;
    const foot = content.y + y * content.scaleY - view.box.y;
    return (
      left < view.width + near &&
      left + width * content.scaleX > -near &&
      foot < view.height + near &&
      foot + height * content.scaleY > -near
    );
  }

  private get view() {
    return this.content.parent!;
  }

  private get isMoving() {
    return this.travel !== null || Math.abs(this.speed) > slowest;
  }

  private watch(finger: Finger) {
    if (finger.type === 'touchstart') this.take(finger);
    else if (finger !== this.finger) return;
    else if (finger.type === 'touchmove') this.follow(finger);
    else {
      // The list goes on with the speed that it has.
      this.finger = null;
      this.isDragging = false;
    }
  }

  private take(finger: Finger) {
    if (this.finger) return;
    const caught = this.isMoving;
    this.finger = finger;
    this.hasArrived = false;
    this.halt();
    // A finger that stops a moving list does not press the row below it.
    if (caught) this.startDrag(finger);
  }

  private follow(finger: Finger) {
    const { point, start, delta } = finger;
    if (!this.isDragging) {
      const across = Math.abs(point.x - start.x);
      const down = Math.abs(point.y - start.y);
      if (this.sideways ? across < threshold || across < down : down < threshold || down < across) return;
      this.startDrag(finger);
    }
    const now = this.view.fromWorld(point.x, point.y);
    const before = this.view.fromWorld(point.x - delta.x, point.y - delta.y);
    const way = this.sideways ? before.x - now.x : now.y - before.y;
    this.dragged += way;
    this.go(this.offset + way);
  }

  private startDrag(finger: Finger) {
    this.isDragging = true;
    this.dragged = 0;
    finger.takeOver(this.node);
    this.schedule(this.tick);
  }

  private halt() {
    this.travel = null;
    this.speed = 0;
  }

  private tick(dt: number) {
    if (this.isDragging) this.measureSpeed(dt);
    else if (this.travel) this.goOn(this.travel, dt);
    else this.glide(dt);
    if (this.isDragging || this.isMoving) return;
    this.halt();
    this.unschedule(this.tick);
  }

  /** Averages the speed, the last frames most: a finger that rests before it is lifted throws nothing. */
  private measureSpeed(dt: number) {
    this.speed += (this.dragged / Math.max(dt, 1e-3) - this.speed) * Math.min(1, dt * 20);
    this.dragged = 0;
  }

  private glide(dt: number) {
    const left = Math.exp(-friction * dt);
    const to = this.offset + (this.speed * (1 - left)) / friction;
    this.speed = to > 0 && to < this.room ? this.speed * left : 0;
    this.go(to);
  }

  private goOn(travel: Travel, dt: number) {
    travel.passed += dt;
    const t = Math.min(1, travel.passed / travel.seconds);
    if (t === 1) this.travel = null;
    this.go(travel.from + (travel.to - travel.from) * (1 - (1 - t) ** 2));
  }

  private turnWheel(event: BubbleEvent<Point>) {
    event.stopped = true;
    this.halt();
    const { x, y } = event.detail;
    this.go(this.offset + (this.sideways ? x || y : y));
  }

  /** Moves as far as there is room, and tells of the scroll and of an arrival at the end. */
  private go(wanted: number) {
    const from = this.offset;
    if (wanted === from) return;
    this.place(wanted);
    const hasArrived = wanted > from && this.isAtEnd && !this.hasArrived;
    this.hasArrived = this.isAtEnd && (this.hasArrived || hasArrived);
    this.node.emit('scroll', this);
    tell(this.scroll, this);
    if (!hasArrived) return;
    this.node.emit('end', this);
    tell(this.end, this);
  }

  private get isAtEnd() {
    return this.offset >= this.room - 0.5;
  }

  private place(offset: number) {
    this.at = Math.min(this.room, Math.max(0, offset));
    const way = this.at - this.offset;
    if (this.sideways) this.content.x -= way;
    else this.content.y += way;
  }

  /** Keeps the content inside when it changes its size. */
  private settle() {
    this.place(this.life.loaded ? this.offset : 0);
    if (!this.isAtEnd) this.hasArrived = false;
  }

  /** Keeps the same row on top when the screen's shape changes. */
  private viewChanged() {
    this.place(this.at);
  }
}
