/** How far it is from one card of the own hand to the next, by their number and the room that they may take. */
export type Step = (count: number, room: number) => number;

/** Hands of one deck span the whole row from this size on; smaller ones lie as 17 cards do. */
const spanningHand = 12;
const usualHand = 17;

export const oneDeck: Step = (count, room) => (room - 126) / ((count < spanningHand ? usualHand : count) - 1);

/** What a card takes of the row, and the least and the most of it that shows beside the next one. */
const between =
  (slot: number, least: number, most: number): Step =>
  (count, room) =>
    Math.min(most, Math.max(least, (room - slot) / Math.max(1, count - 1)));

/** Up to 27 cards of two decks. */
export const twoDecks = between(124, 44, 99);
/** Up to 15 piles of equal cards. */
export const piles = between(124, 69, 84);
/** Cards of many decks one by one, however many there are: a row that is too long has to shrink. */
export const manyDecks = between(124, 54, 99);
