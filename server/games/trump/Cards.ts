import { shuffled } from '../../../src/base/tools/random';
import { difference } from '../../../src/cards/cards';
import { DECK_119 } from '../../../src/Game119/common/deck119';
import { CARD_BACK, MAKE_CARD } from '../../../src/Game119/common/GameDef119';
import { GAME_PLAYER } from '../../../src/Game119/common/GameMessage119';
import type { Viewer } from '../TableGame';

const DEALT = 25;

export const tenOf = (color: number) => MAKE_CARD(color, 10);
export const countOf = (cards: readonly number[], card: number) => cards.filter((one) => one === card).length;

/** The cards of each player, in the order in which they were dealt, and those at the bottom. */
export class Cards {
  readonly hands: number[][];
  bottom: number[];

  constructor(random: () => number) {
    const deck = shuffled(DECK_119, random);
    this.hands = Array.from({ length: GAME_PLAYER }, () => deck.splice(0, DEALT));
    this.bottom = deck;
  }

  /** Whether the player holds all these cards. Each card exists twice, so copies are counted. */
  holds(chair: number, cards: readonly number[]) {
    const hand = this.hands[chair];
    return difference(hand, hand.length, cards, cards.length).length === hand.length - cards.length;
  }

  take(chair: number, cards: readonly number[]) {
    const hand = this.hands[chair];
    this.hands[chair] = difference(hand, hand.length, cards, cards.length);
  }

  /** The viewer's hand; backs for an onlooker whom the player does not let see it. */
  handFor({ chair, seesCards }: Viewer) {
    const hand = this.hands[chair] ?? [];
    return seesCards ? hand : hand.map(() => CARD_BACK);
  }
}
