import { shuffled } from '../../../src/base/tools/random';
import { BOMB_DECK } from '../../../src/cards/bombs/deck';
import { colorOf, makeCard } from '../../../src/cards/cards';
import { COLOR, MAX_121_HANDCARD_COUNT, SIZE } from '../../../src/Game121/logic/GameDefineGUANPAI';

const { FANG, MEI, HONG, HEI, JOKER } = COLOR;
/** Without jokers and the two of spades. */
const deck = BOMB_DECK.filter((card) => colorOf(card) !== JOKER && card !== makeCard(HEI, SIZE._2));

/** 17 cards for each player, none for a chair that does not take part. */
export function dealt(isPlaying: readonly boolean[], random: () => number) {
  const cards = shuffled(deck, random);
  return isPlaying.map((plays) => (plays ? cards.splice(0, MAX_121_HANDCARD_COUNT) : []));
}

/** Suits of the leading three that friends can choose, by their number in the rules. */
const suits = [HEI, HONG, FANG];

/**
 * The chair that leads, and its card: the three of the chosen suit. Between two players it may not have been
 * dealt; then the next suit counts, and after the threes the fours.
 */
export function firstLead(hands: readonly number[][], choice = 1) {
  const wanted = suits[choice] ?? HONG;
  const order = [wanted, ...[HONG, FANG, MEI, HEI].filter((suit) => suit !== wanted)];
  for (let face = SIZE._3; ; face++) {
    for (const suit of order) {
      const card = makeCard(suit, face);
      const chair = hands.findIndex((hand) => hand.includes(card));
      if (chair >= 0) return { chair, card };
    }
  }
}
