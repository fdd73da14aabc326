import { class_tools } from '../../../base/class_tools';
import type { Finger, Node, Point } from '../../../engine';
import { RaisedCards } from './RaisedCards';

/** Two taps beside the cards within these milliseconds lower all cards. */
const doubleTap = 250;

/**
 * Selects cards by touch. A tap raises or lowers a card; a slide does so with all cards from the first to the
 * last, in either direction.
 */
export abstract class HandTouches extends RaisedCards {
  /**
   * Takes the touches. It is larger than the row, so that taps beside it and slides across its edge count.
   */
  touchArea!: Node;
  bTouching = false;
  touchStartCard: Node | null = null;
  touchEndCard: Node | null = null;
  /** Time of the last tap beside the cards, in milliseconds; 0 if no second one is expected. */
  lastTouchTime = 0;
  /** The finger that slides. Other fingers are ignored until it is lifted. */
  private slider: Finger | null = null;

  override onLoad() {
    const { touchArea } = this;
    touchArea.on('touchstart', this.onTouchStart, this);
    touchArea.on('touchmove', this.onTouchMove, this);
    touchArea.on('touchend', this.onTouchEnd, this);
    touchArea.on('touchcancel', this.onTouchEnd, this);
  }

  /** The card at a point of the world; of overlapping cards, the topmost. */
  touchCard(point: Point) {
    return this.row.findLast((card) => card.active && this.canBeTouched(card) && card.covers(point)) ?? null;
  }

  onTouchStart(finger: Finger) {
    if (!this.bSelfCardCanTouch || this.bTouching) return;
    const card = this.touchCard(finger.point);
    if (!card) return this.tappedBeside();
    this.slider = finger;
    this.bTouching = true;
    this.touchStartCard = card;
    this.slideTo(card);
  }

  onTouchMove(finger: Finger) {
    if (finger !== this.slider) return;
    if (!this.bSelfCardCanTouch) return this.dropSlide();
    const card = this.touchCard(finger.point);
    if (card && card !== this.touchEndCard) this.slideTo(card);
  }

  /**
   * Ends a slide. It also counts if the finger was lifted outside the area, or if the system cancelled the
   * touch.
   */
  onTouchEnd(finger: Finger) {
    if (finger !== this.slider) return;
    const chosen = this.touchedPlaces();
    const counts = this.bSelfCardCanTouch && this.touchEndCard?.activeInHierarchy;
    this.dropSlide();
    if (!counts) return;
    for (const place of chosen) this.toggle(place);
    this.tellSelection();
  }

  /** Cancels a slide without selecting, because the cards under the finger have changed. */
  protected dropSlide() {
    if (!this.bTouching) return;
    this.bTouching = false;
    this.slider = this.touchStartCard = this.touchEndCard = null;
    this.unshade();
  }

  protected canBeTouched(_card: Node) {
    return true;
  }

  protected toggle(place: number) {
    this.setRaised(place, !this.isRaised(place));
  }

  private slideTo(card: Node) {
    this.touchEndCard = card;
    const touched = new Set(this.touchedPlaces());
    this.row.forEach((card, place) => {
      if (card.active) this.shade(card, touched.has(place));
    });
  }

  /** The places between both ends of the slide. */
  private touchedPlaces() {
    const { row, touchStartCard, touchEndCard } = this;
    const [first, last] = [touchStartCard, touchEndCard]
      .map((card) => row.indexOf(card!))
      .sort((a, b) => a - b);
    return [...row.keys()].filter((place) => place >= first && place <= last && this.isShown(place));
  }

  private tappedBeside() {
    const now = class_tools.get_current_time();
    const isSecond = this.lastTouchTime !== 0 && Math.abs(now - this.lastTouchTime) < doubleTap;
    this.lastTouchTime = isSecond ? 0 : now;
    if (isSecond) this.clearAllCardUp();
  }
}
