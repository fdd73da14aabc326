/** The distance between two cards of the own hand, by their number and the available width. */
export type Step = (count: number, room: number) => number;

/** From 12 cards on, a hand of one deck fills the whole row. Smaller hands have the distances of 17 cards. */
const spanningHand = 12;
const usualHand = 17;

export const oneDeck: Step = (count, room) => (room - 126) / ((count < spanningHand ? usualHand : count) - 1);

/** Distances for hands of several decks: the width of a card's slot, and the least and largest distance. */
const between =
  (slot: number, least: number, most: number): Step =>
  (count, room) =>
    Math.min(most, Math.max(least, (room - slot) / Math.max(1, count - 1)));

/** For up to 27 cards of two decks. */
export const twoDecks = between(124, 44, 99);
/** For up to 15 piles of equal cards. */
export const piles = between(124, 69, 84);
/** For any number of single cards. A row that is too long has to be scaled down. */
export const manyDecks = between(124, 54, 99);
