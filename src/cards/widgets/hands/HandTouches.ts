import { class_tools } from '../../../base/class_tools';
import type { Finger, Node, Point } from '../../../engine';
import { RaisedCards } from './RaisedCards';

/**
 * Two taps beside the cards within these milliseconds and units lower all cards. Both hands also touch there when they
 * take hold of the phone.
 */
const doubleTap = { time: 250, reach: 100 };

/** What a finger has slid over: the cards from the first that it touched to the last. */
interface Slide {
  first: Node;
  last: Node;
}

/** The slide that ended last, in case that its finger was only lost for a moment. */
interface EndedSlide extends Slide {
  finger: Finger;
  /** The cards as it left them. */
  hand: string;
  /** Brings back the choice from before it. */
  undo(): void;
}

/**
 * Selects cards by touch. A tap raises or lowers a card; a slide does so with all cards from the first to the
 * last, in either direction. Each finger slides for itself: both thumbs may tap, or one rest on a card.
 */
export abstract class HandTouches extends RaisedCards {
  /**
   * Takes the touches. It is larger than the row, so that taps beside it and slides across its edge count.
   */
  touchArea!: Node;
  /** Time of the last tap beside the cards, in milliseconds; 0 if no second one is expected. */
  lastTouchTime = 0;
  private lastPlace: Point = { x: 0, y: 0 };
  private readonly slides = new Map<Finger, Slide>();
  private ended: EndedSlide | null = null;

  override onLoad() {
    const { touchArea } = this;
    touchArea.on('touchstart', this.onTouchStart, this);
    touchArea.on('touchmove', this.onTouchMove, this);
    touchArea.on('touchend', this.onTouchEnd, this);
    touchArea.on('touchcancel', this.onTouchEnd, this);
  }

  get bTouching() {
    return this.slides.size > 0;
  }

  /**
   * The card at a point of the world; of overlapping cards, the topmost. The gap below a raised card belongs to
   * it.
   */
  touchCard(point: Point) {
    const isHit = (card: Node, place: number) =>
      card.active && this.canBeTouched(card) && card.covers(point, card.y - this.levelOf(place));
    return this.row.findLast(isHit) ?? null;
  }

  onTouchStart(finger: Finger) {
    if (!this.bSelfCardCanTouch) return;
    if (finger.before && finger.before === this.ended?.finger) return this.goOn(finger, this.ended);
    const card = this.touchCard(finger.point);
    if (!card) return this.tappedBeside(finger.point);
    this.slides.set(finger, { first: card, last: card });
    this.shadeSlides();
  }

  onTouchMove(finger: Finger) {
    const slide = this.slides.get(finger);
    if (!slide) return;
    if (!this.bSelfCardCanTouch) return this.dropSlides();
    const card = this.touchCard(finger.point);
    if (!card || card === slide.last) return;
    slide.last = card;
    this.shadeSlides();
  }

  /**
   * Ends a slide. It also counts if the finger was lifted outside the area, or if the system cancelled the
   * touch.
   */
  onTouchEnd(finger: Finger) {
    const slide = this.slides.get(finger);
    if (!slide) return;
    this.slides.delete(finger);
    this.shadeSlides();
    if (!this.bSelfCardCanTouch || !slide.last.activeInHierarchy) return;
    const undo = this.keepChoice();
    for (const place of this.placesOf(slide)) this.toggle(place);
    this.tellSelection();
    this.ended = { ...slide, finger, hand: String(this.entries), undo };
  }

  /** Cancels all slides without selecting, because the cards under the fingers have changed. */
  protected dropSlides() {
    if (!this.bTouching) return;
    this.slides.clear();
    this.unshade();
  }

  /** Called before a touch changes the choice. Returns what brings the present one back. */
  protected keepChoice() {
    const raised = this.row.map((_, place) => this.isRaised(place));
    return () => {
      for (const [place, up] of raised.entries()) if (this.isRaised(place) !== up) this.setRaised(place, up);
    };
  }

  protected canBeTouched(_card: Node) {
    return true;
  }

  protected toggle(place: number) {
    this.setRaised(place, !this.isRaised(place));
  }

  /**
   * Goes on with a slide as if its finger had never been lifted, unless the cards have changed meanwhile.
   */
  private goOn(finger: Finger, { first, last, hand, undo }: EndedSlide) {
    if (String(this.entries) !== hand) return;
    undo();
    this.tellSelection();
    this.slides.set(finger, { first, last });
    this.shadeSlides();
    this.onTouchMove(finger);
  }

  private shadeSlides() {
    const touched = new Set([...this.slides.values()].flatMap((slide) => this.placesOf(slide)));
    this.row.forEach((card, place) => {
      if (card.active) this.shade(card, touched.has(place));
    });
  }

  /** The places between both ends of a slide. */
  private placesOf({ first, last }: Slide) {
    const { row } = this;
    const [from, to] = [row.indexOf(first), row.indexOf(last)].sort((a, b) => a - b);
    return [...row.keys()].filter((place) => place >= from && place <= to && this.isShown(place));
  }

  private tappedBeside(place: Point) {
    const now = class_tools.get_current_time();
    const { lastTouchTime, lastPlace } = this;
    const isSecond =
      lastTouchTime !== 0 &&
      Math.abs(now - lastTouchTime) < doubleTap.time &&
      Math.hypot(place.x - lastPlace.x, place.y - lastPlace.y) < doubleTap.reach;
    this.lastTouchTime = isSecond ? 0 : now;
    this.lastPlace = place;
    if (isSecond) this.clearAllCardUp();
  }

  // Scripts may read these names, which tell of the latest slide; the client itself needs none of them.
  get touchStartCard() {
    return this.latest?.first ?? null;
  }
  get touchEndCard() {
    return this.latest?.last ?? null;
  }
  private get latest() {
    return [...this.slides.values()].at(-1);
  }
}
