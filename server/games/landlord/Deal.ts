import { shuffled } from '../../../src/base/tools/random';
import { sortDown, weightByJokerByte } from '../../../src/cards/cards';
import { DEALT } from '../../../src/cards/landlord/deck';
import type { Viewer } from '../TableGame';

const BOTTOM = 3;

/** The cards of one hand: those of each player, strongest first, the bottom cards, and those left out. */
export class Deal {
  readonly hands: number[][];
  /** Cards that the landlord takes up. */
  readonly bottom: number[];
  readonly leftOut: readonly number[];

  constructor(deck: readonly number[], players: number, random: () => number) {
    const cards = shuffled(deck, random);
    this.hands = Array.from({ length: players }, () => sorted(cards.splice(0, DEALT)));
    this.bottom = cards.splice(0, BOTTOM);
    this.leftOut = cards;
  }

  next(chair: number) {
    return (chair + 1) % this.hands.length;
  }

  get counts() {
    return this.hands.map((hand) => hand.length);
  }

  giveBottom(chair: number) {
    this.hands[chair] = sorted([...this.hands[chair], ...this.bottom]);
  }

  /** Whether the player holds all these cards. Each card exists once, so a repeated one is refused. */
  holds(chair: number, cards: readonly number[]) {
    return new Set(cards).size === cards.length && cards.every((card) => this.hands[chair].includes(card));
  }

  take(chair: number, cards: readonly number[]) {
    this.hands[chair] = this.hands[chair].filter((card) => !cards.includes(card));
  }

  /** The viewer's hand; empty for an onlooker whom the player does not let see it. */
  handFor({ chair, seesCards }: Viewer) {
    return seesCards ? this.hands[chair] : [];
  }

  /**
   * The hand of a landlord who has just taken up the bottom cards. False for other viewers, who don't learn
   * these cards.
   */
  crownedHand(viewer: Viewer) {
    const hand = this.hands[viewer.chair];
    return hand.length > DEALT && { bHandCardData: this.handFor(viewer), bHandCardCount: hand.length };
  }

  /** By chair: the hand that the viewer may see, and empty ones for the others. */
  handsFor(viewer: Viewer) {
    return this.hands.map((_, chair) => (chair === viewer.chair ? this.handFor(viewer) : []));
  }
}

function sorted(cards: number[]) {
  sortDown(cards, cards.length, weightByJokerByte);
  return cards;
}
