import { MAX_121_HANDCARD_COUNT } from '../../../src/Game121/logic/GameDefineGUANPAI';

/** What each other player pays at once for a bomb. */
const BOMB = 5;
/** Factor for a player who has not played a single card. */
const CLOSED = 2;

/** All others pay their due to the winner. */
function paidTo(winner: number, dues: readonly number[]) {
  const others = dues.map((due, chair) => (chair === winner ? 0 : due));
  const won = others.reduce((sum, due) => sum + due, 0);
  return others.map((due, chair) => (chair === winner ? won : 0 - due));
}

export const bombPay = (bomber: number, players: readonly boolean[]) =>
  paidTo(
    bomber,
    players.map((plays) => (plays ? BOMB : 0)),
  );

export const isClosed = (left: number) => left === MAX_121_HANDCARD_COUNT;

/** The others pay the winner for each card that they still hold. */
export const handPay = (winner: number, left: readonly number[]) =>
  paidTo(
    winner,
    left.map((count) => (isClosed(count) ? CLOSED * count : count)),
  );
