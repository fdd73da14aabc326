import { Glass } from './Glass';
import type { Point } from './geometry';
import { allTouchable, allTouchedAt, reaches, touchedAt } from './hit';
import { leaving } from './life';
import type { Node } from './Node';

type TouchType = 'touchstart' | 'touchmove' | 'touchend' | 'touchcancel';

/** Units beside a button within which a press still counts for it. */
const slip = 16;

/** Seconds and units within which a second press counts as part of a double click. */
const doubleClick = { seconds: 0.4, reach: 24 };

/** One finger on the screen, from its start to its end: what handlers of touch events get. */
export class Finger {
  type: TouchType = 'touchstart';
  /** Set it to keep the present event from the nodes above. */
  stopped = false;
  /** Whether the player has lifted it. Nothing that costs may happen at the end of one that was lost. */
  isLifted = false;
  /** How far it went since its last event. */
  delta: Point = { x: 0, y: 0 };
  /** @internal the nodes that hear of it: the one where it began, then all above */
  path: Node[] = [];
  /** @internal counts its events */
  turn = 0;

  constructor(
    readonly id: number,
    /** Where it is, in design units of the world. */
    public point: Point,
    readonly start: Point,
    private readonly input: Input,
    /** @internal the time of its start, in seconds */
    readonly since: number,
    /** The finger that was lifted a moment ago, if this is still the same one: the screen had lost it. */
    readonly before: Finger | null,
  ) {}

  /** Seconds from its start to the end of a touch, maybe another one, while that is told. Endless at any other time. */
  get age() {
    return this.input.liftedAt - this.since;
  }

  /** The node where the touch began, or the one that took it over. */
  get origin() {
    return this.path[0];
  }

  isOver(node: Node) {
    return reaches(node, this.point, slip);
  }

  /** From now on only `node` hears of this finger; all others hear that it was cancelled. */
  takeOver(node: Node) {
    this.input.handOver(this, node);
  }
}

/**
 * Brings fingers to nodes. A touch belongs to the topmost node at its start that listens; its events bubble
 * from there, and one `touchend` (lifted over the node) or `touchcancel` always closes them. Before each
 * event all nodes of that way get `touchwatch`, even if a node then stops the event: scroll views need that.
 */
export class Input {
  /** The text box that has the keyboard; a touch anywhere else takes it away. */
  writer: { node: Node; blur(): void } | null = null;
  /** What touch screens report comes through it. */
  readonly glass = new Glass(this);
  /** @internal when the finger was lifted whose end is told now */
  liftedAt = Number.POSITIVE_INFINITY;
  private fingers = new Map<number, Finger>();
  private hovered: Node | null = null;
  /** The last press that counted, and all nodes that could be pressed at that moment. */
  private last = { time: Number.NEGATIVE_INFINITY, point: { x: 0, y: 0 }, choice: new WeakSet<Node>() };

  /** What waits for the last finger to go. */
  private waiting: (() => void)[] = [];

  /** When a finger or a key last did something. */
  private lastMove = Number.NEGATIVE_INFINITY;

  constructor(
    private readonly world: Node,
    private readonly now: () => number,
  ) {
    leaving.add((node) => this.nodeLeft(node));
  }

  /** `time` is that of the event, in seconds. Returns null if the finger touches nothing. */
  down(id: number, x: number, y: number, time = this.now(), before: Finger | null = null) {
    this.cancel(id);
    const point = { x, y };
    const touched = touchedAt(this.world, point);
    if (touched && this.isSurprised(touched, point)) return null;
    const finger = new Finger(id, point, point, this, before?.since ?? time, before);
    this.fingers.set(id, finger);
    if (this.writer && this.writer.node !== touched) this.writer.blur();
    const [node, ...covered] = allTouchedAt(this.world, point);
    if (!node) {
      this.fingers.delete(id);
      this.settle();
      return null;
    }
    const choice = new WeakSet(allTouchable(this.world));
    for (const one of covered) choice.delete(one);
    this.last = { time: this.now(), point, choice };
    for (let above: Node | null = node; above; above = above.parent) finger.path.push(above);
    this.tell(finger, 'touchstart');
    return finger;
  }

  move(id: number, x: number, y: number) {
    const finger = this.fingers.get(id);
    if (!finger || (finger.point.x === x && finger.point.y === y)) return;
    this.follow(finger, x, y);
    this.tell(finger, 'touchmove');
  }

  up(id: number, x: number, y: number, time = this.now()) {
    const finger = this.fingers.get(id);
    if (!finger) return;
    this.follow(finger, x, y);
    finger.isLifted = true;
    this.liftedAt = time;
    this.end(finger, finger.isOver(finger.origin) ? 'touchend' : 'touchcancel');
    this.liftedAt = Number.POSITIVE_INFINITY;
    this.settle();
  }

  cancel(id: number) {
    const finger = this.fingers.get(id);
    if (!finger) return;
    this.end(finger, 'touchcancel');
    this.settle();
  }

  /** The page lost its fingers: it was left, hidden or covered. */
  cancelAll() {
    for (const id of [...this.fingers.keys()]) this.cancel(id);
    this.glass.clear();
    this.rest();
  }

  /** Runs this once no finger is down: at once, or after the end of the last touch has been told. */
  whenFree(run: () => void) {
    this.waiting.push(run);
    this.settle();
  }

  /** Where the last press was. Set it when the stage moves below the glass: what lies there then is a surprise. */
  get lastPlace() {
    return this.last.point;
  }

  set lastPlace(point: Point) {
    this.last = { time: this.last.time, point, choice: new WeakSet() };
  }

  /** The next press counts by itself, however soon it comes: it is neither part of a double click nor a lost finger. */
  rest() {
    this.last.time = Number.NEGATIVE_INFINITY;
    this.glass.rest();
  }

  /** Follows a mouse without a pressed button, or null. Returns whether there is something to press. */
  hover(point: Point | null) {
    const node = point && touchedAt(this.world, point);
    if (node !== this.hovered) {
      const left = this.hovered;
      this.hovered = node;
      left?.emit('hoverend');
      node?.emit('hoverstart');
    }
    return node?.hears('hoverstart') ?? false;
  }

  wheel(point: Point, dx: number, dy: number) {
    touchedAt(this.world, point)?.bubble('wheel', { x: dx, y: dy });
  }

  get count() {
    return this.fingers.size;
  }

  /** @internal */
  handOver(finger: Finger, node: Node) {
    const others = finger.path.filter((one) => one !== node);
    finger.path = [node];
    this.tell(finger, 'touchcancel', others);
  }

  /**
   * Whether a quick second press hits a node that could not be pressed at the first. It does not count then.
   */
  private isSurprised(node: Node, { x, y }: Point) {
    const { time, point, choice } = this.last;
    if (this.now() - time >= doubleClick.seconds) return false;
    return Math.hypot(x - point.x, y - point.y) < doubleClick.reach && !choice.has(node);
  }

  /** A key was pressed that leads somewhere. */
  noteKey() {
    this.lastMove = this.now();
  }

  /** Seconds since a finger or a key last did something. */
  get quiet(): number {
    return this.now() - this.lastMove;
  }

  private end(finger: Finger, type: 'touchend' | 'touchcancel') {
    this.fingers.delete(finger.id);
    this.tell(finger, type);
    // The glass keeps the finger until the next one is lifted, but must not keep a scene that has ended.
    finger.path = [];
  }

  private settle() {
    if (this.fingers.size === 0) for (const run of this.waiting.splice(0)) run();
  }

  private follow(finger: Finger, x: number, y: number) {
    finger.delta = { x: x - finger.point.x, y: y - finger.point.y };
    finger.point = { x, y };
  }

  /** A handler may end the touch or take it over; the rest of the older event is then void. */
  private tell(finger: Finger, type: TouchType, path = finger.path) {
    const turn = ++finger.turn;
    this.lastMove = this.now();
    finger.type = type;
    finger.stopped = false;
    for (const node of path) if (turn === finger.turn) node.emit('touchwatch', finger);
    for (const node of path) if (turn === finger.turn && !finger.stopped) node.emit(type, finger);
  }

  private nodeLeft(node: Node) {
    if (node === this.hovered) this.hover(null);
    if (this.fingers.size === 0) return;
    for (const finger of [...this.fingers.values()]) if (finger.origin === node) this.cancel(finger.id);
  }
}
