import { EndKindEnum } from '../../../src/Game119/common/GameMessage119';
import type { Roles } from './Roles';

const { Kind_80_95, Kind_than_200 } = EndKindEnum;
/** Points between one level of the result and the next. */
const LEVEL = 20;
const TO_CATCH = 80;

/** The level of the result for the points that the banker's opponents have caught. */
export function kindOf(caught: number): EndKindEnum {
  if (caught < TO_CATCH) return Math.ceil(caught / LEVEL);
  return Math.min(Kind_than_200, Kind_80_95 + Math.floor((caught - TO_CATCH) / LEVEL));
}

/**
 * Points by chair; more the further the level is from 80. A player alone wins or loses three times as much.
 */
export function pointsOf(kind: EndKindEnum, times: number, roles: Roles) {
  const isCaught = kind >= Kind_80_95;
  const worth = times * (isCaught ? kind - Kind_80_95 + 1 : Kind_80_95 - kind);
  return [0, 1, 2, 3].map((chair) => {
    const isWon = roles.isBankers(chair) !== isCaught;
    const share = roles.isAlone && chair === roles.banker ? 3 : 1;
    return isWon ? share * worth : -share * worth;
  });
}
