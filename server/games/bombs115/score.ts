import { faceOf } from '../../../src/cards/cards';
import { CARD_TYPE } from '../../../src/Game115/common/GameDefine115';

/** Fives, tens and kings are what the players fight for. */
const worth: Readonly<Record<number, number>> = { 5: 5, 10: 10, 13: 10 };
const IN_A_DECK = 100;
/** Caught points that make one point of the result. */
const PER_POINT = 5;

export const pointsIn = (cards: readonly number[]) =>
  cards.reduce((sum, card) => sum + (worth[faceOf(card)] ?? 0), 0);

/** What a bomb brings besides the trick: each of the others pays a point for it. */
export function awardOf(type: CARD_TYPE) {
  const steps = [CARD_TYPE.CT_FOUR_JOKER_BOMB, CARD_TYPE.CT_ELEVEN_BOMB, CARD_TYPE.CT_SEVEN_JOKER_BOMB];
  return steps.filter((weakest) => type >= weakest).length;
}

/** By chair: what was caught beyond a fair share, and the awards. Together they come to nothing. */
export function outcome(caught: readonly number[], awards: readonly number[]): number[] {
  const allAwards = awards.reduce((sum, award) => sum + award, 0);
  return caught.map(
    (points, chair) => (points - IN_A_DECK) / PER_POINT + awards.length * awards[chair] - allAwards,
  );
}
