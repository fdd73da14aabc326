import type { Point } from './geometry';
import type { Finger, Input } from './input';

/** Units between the middles of two fingertips that lie side by side. */
const fingertip = 44;
/** Seconds for which poor screens lose a finger. A person takes longer to touch again. */
const blink = 0.06;

/** Where the screen felt something, and when. */
interface Mark extends Point {
  time: number;
}

/** A place where the screen feels a finger. */
interface Contact {
  /** Null if it touches nothing. */
  readonly finger: Finger | null;
  at: Mark;
  /** Where it was before that. */
  from: Mark;
  /** The way from `at` to the finger's point. */
  shift: Point;
}

/**
 * Makes fingers of what a touch screen feels. Poor ones feel one finger at two places, or lose it for a moment: two
 * contacts that are too near for two fingers are one, and a finger that comes back at once knows which one it was.
 * All times are those of the events, in seconds: after a long frame these come late, and all at once.
 */
export class Glass {
  private readonly contacts = new Map<number, Contact>();
  /** The finger that was lifted last, and how far it would have gone each second. */
  private lifted: { finger: Finger; at: Mark; speed: Point } | null = null;
  private fingers = 0;

  constructor(private readonly input: Input) {}

  down(id: number, x: number, y: number, time: number) {
    this.cancel(id);
    const at = { x, y, time };
    const other = [...this.contacts.values()].find((contact) => isNear(contact.at, at));
    const finger = other ? other.finger : this.begin(at);
    this.contacts.set(id, { finger, at, from: at, shift: shiftTo(finger, at) });
  }

  move(id: number, x: number, y: number, time: number) {
    const contact = this.contacts.get(id);
    if (!contact) return;
    contact.from = contact.at;
    contact.at = { x, y, time };
    const { finger, shift } = contact;
    if (finger) this.input.move(finger.id, x + shift.x, y + shift.y);
  }

  up(id: number, x: number, y: number, time: number) {
    const contact = this.release(id);
    if (!contact?.finger) return;
    const { finger, from, shift } = contact;
    const at = { x, y, time };
    this.lifted = { finger, at, speed: speedBetween(from, at) };
    this.input.up(finger.id, x + shift.x, y + shift.y, time);
  }

  cancel(id: number) {
    const contact = this.release(id);
    if (contact?.finger) this.input.cancel(contact.finger.id);
  }

  /** The next finger is a new one, however soon it comes. */
  rest() {
    this.lifted = null;
  }

  /** Forgets all contacts: their ends may never come. */
  clear() {
    this.contacts.clear();
    this.rest();
  }

  /**
   * Begins a touch. Its number is not the browser's, which may come again while a second contact still leads the first
   * finger, and is below zero, where no mouse has one.
   */
  private begin(at: Mark) {
    return this.input.down(--this.fingers, at.x, at.y, at.time, this.lostAt(at));
  }

  /** Ends a contact. Returns it if it was the last one of its finger, which otherwise stays where it is. */
  private release(id: number) {
    const contact = this.contacts.get(id);
    this.contacts.delete(id);
    const others = [...this.contacts.values()].filter(({ finger }) => finger === contact?.finger);
    for (const other of others) other.shift = shiftTo(other.finger, other.at);
    return others.length === 0 ? contact : undefined;
  }

  /** The finger that the screen has lost a moment ago, if it was there, or would be by now. */
  private lostAt(at: Mark) {
    if (!this.lifted) return null;
    const { finger, at: last, speed } = this.lifted;
    const seconds = at.time - last.time;
    const further = { x: last.x + speed.x * seconds, y: last.y + speed.y * seconds };
    return seconds < blink && (isNear(last, at) || isNear(further, at)) ? finger : null;
  }
}

const isNear = (one: Point, other: Point) => Math.hypot(one.x - other.x, one.y - other.y) < fingertip;

const shiftTo = (finger: Finger | null, { x, y }: Point): Point =>
  finger ? { x: finger.point.x - x, y: finger.point.y - y } : { x: 0, y: 0 };

/** Units a second. Within less than a frame a finger mostly trembles. */
function speedBetween(from: Mark, to: Mark): Point {
  const seconds = Math.max(to.time - from.time, 1 / 60);
  return { x: (to.x - from.x) / seconds, y: (to.y - from.y) / seconds };
}
