import { CARD_TYPE } from '../../../src/Game108/common/GameDefine108';
import { KIND_ANI } from '../../../src/Game108/common/GameMessage108';

const { KIND_ANI_WRAP_CARD, KIND_ANI_DOUBLE_CLOSE, KIND_ANI_SINGLE_CLOSE, KIND_ANI_TIED } = KIND_ANI;

/** What each other player pays at the end of the hand for a bomb of this type. */
const awards: Partial<Record<CARD_TYPE, number>> = {
  [CARD_TYPE.CT_SIX_BOMB]: 1,
  [CARD_TYPE.CT_THREE_JOKER_BOMB]: 1,
  [CARD_TYPE.CT_THREE_WUSHIK_BOMB]: 1,
  [CARD_TYPE.CT_SEVEN_BOMB]: 2,
  [CARD_TYPE.CT_EIGHT_BOMB]: 3,
  [CARD_TYPE.CT_FOUR_JOKER_BOMB]: 3,
  [CARD_TYPE.CT_FOUR_WUSHIK_BOMB]: 3,
  [CARD_TYPE.CT_FIVE_WUSHIK_BOMB]: 4,
  [CARD_TYPE.CT_SIX_WUSHIK_BOMB]: 5,
  [CARD_TYPE.CT_SEVEN_WUSHIK_BOMB]: 6,
  [CARD_TYPE.CT_EIGHT_WUSHIK_BOMB]: 8,
};

export const awardOf = (type: CARD_TYPE) => awards[type] ?? 0;

/** Each other player pays `points` to that chair. */
export const fromAll = (chair: number, points: number, players: number) =>
  Array.from({ length: players }, (_, other) => (other === chair ? (players - 1) * points : -points));

const ALONE = 3;
const CLOSE: Record<number, number> = {
  [KIND_ANI_DOUBLE_CLOSE]: 2,
  [KIND_ANI_SINGLE_CLOSE]: 1,
  [KIND_ANI_TIED]: 0,
};

/**
 * How the hand has ended, and each chair's points. `places` lists the chairs in the order in which they ran
 * out of cards. `loner` is a player alone against the others, who has to be first.
 */
export function outcome(places: readonly number[], side: readonly number[], players: number, loner?: number) {
  if (loner !== undefined) {
    const points = fromAll(loner, places[0] === loner ? ALONE : -ALONE, players);
    return { kind: KIND_ANI_WRAP_CARD, points };
  }
  const place = places.findIndex((chair, i) => i > 0 && side.includes(chair) === side.includes(places[0]));
  const kind = [KIND_ANI_TIED, KIND_ANI_DOUBLE_CLOSE, KIND_ANI_SINGLE_CLOSE][place] ?? KIND_ANI_TIED;
  const isWon = (chair: number) => side.includes(chair) === side.includes(places[0]);
  const points = Array.from({ length: players }, (_, chair) =>
    isWon(chair) ? CLOSE[kind] : 0 - CLOSE[kind],
  );
  return { kind, points };
}
