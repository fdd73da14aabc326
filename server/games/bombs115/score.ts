import { faceOf } from '../../../src/cards/cards';
import { CARD_TYPE } from '../../../src/Game115/common/GameDefine115';

/** Points of the cards that count, by face: fives, tens and kings. */
const worth: Readonly<Record<number, number>> = { 5: 5, 10: 10, 13: 10 };
const IN_A_DECK = 100;
/** So many caught points are one point of the result. */
const PER_POINT = 5;

export const pointsIn = (cards: readonly number[]) =>
  cards.reduce((sum, card) => sum + (worth[faceOf(card)] ?? 0), 0);

/** The points that each other player pays for a bomb. */
export function awardOf(type: CARD_TYPE) {
  const steps = [CARD_TYPE.CT_FOUR_JOKER_BOMB, CARD_TYPE.CT_ELEVEN_BOMB, CARD_TYPE.CT_SEVEN_JOKER_BOMB];
  return steps.filter((weakest) => type >= weakest).length;
}

/** By chair: the caught points above or below an equal share, and the awards. The sum is 0. */
export function outcome(caught: readonly number[], awards: readonly number[]) {
  const allAwards = awards.reduce((sum, award) => sum + award, 0);
  return caught.map(
    (points, chair) => (points - IN_A_DECK) / PER_POINT + awards.length * awards[chair] - allAwards,
  );
}
