/*
 * Closes a hand: works out points and the result record for a draw or a win, reveals the hands,
 * and has the table settle the points. The final messages wait for the callback, because they
 * carry the settled amounts and not the points.
 */
import { fill } from '../../../src/base/record';
import { INVALID_BYTECHAIR } from '../../../src/Game205/common/GameData';
import * as ids from '../../../src/Game205/common/GameMessage';
import { winPoints } from '../mahjong/pay';
import type { Ending } from '../mahjong/Round';
import type { Actions205 } from './Actions205';
import type { Deal205 } from './Deal205';
import type { HouseRules } from './rules';
import { circumstances, extras, huType, winValue } from './score';

interface Result {
  points: number[];
  end: Partial<ids.CMD_S_GameEnd>;
  payment?: ids.EndTYPE;
}

/** Shows all hands, pays, and tells the result. */
export function endHand({ table, deal, facts }: Actions205, rules: HouseRules, ending: Ending) {
  const { winner } = ending;
  const { points, end, payment } =
    winner === undefined ? draw(deal, rules) : win(deal, rules, winner, ending.isAfterKong === true);
  if (winner !== undefined) {
    table.tell(...facts.wins());
    table.tell(...facts.winner(winner));
  }
  // Told after win has run, which has the deal take the winning tile before the hands are read.
  table.tell(...facts.openHands());
  const nLeiNum = deal.seats.map(extras);
  table.endHand(points, (amounts) => {
    if (payment) {
      const type = ids.EndTYPE.END + payment;
      table.tell(ids.ASS_WIN_LOSE, fill(ids.CMD_S_WinLose, { llWinLose: amounts, type }));
    }
    const values = { nWinLoseGold: amounts, nLeiNum, nBanker: deal.banker, ...end };
    table.tell(ids.SUB_S_GAMEEND, fill(ids.CMD_S_GameEnd, values));
  });
}

function draw({ seats, banker }: Deal205, { bankerPaysDraw }: HouseRules): Result {
  const points = seats.map((_, chair) => {
    if (!bankerPaysDraw) return 0;
    // With four seats the banker gets -3 and the others 1 each, so the points add up to zero.
    return chair === banker ? 1 - seats.length : 1;
  });
  return { points, end: { nChouZhuang: Number(bankerPaysDraw) } };
}

function win(deal: Deal205, rules: HouseRules, winner: number, isAfterKong: boolean): Result {
  const { seats, offer } = deal;
  const seat = seats[winner];
  // Read before the winning tile is taken, whereas huType below needs the hand with that tile in
  // it.
  const how = circumstances(deal, winner, isAfterKong);
  deal.takeWinningTile(winner);
  // A tile from chair 2 gives 3, while nLoser below holds the plain chair number 2.
  seat.winState = offer ? 1 + offer.from : INVALID_BYTECHAIR;
  const type = huType(seat.hand, seat.melds) | how;
  const value = winValue(seat, type, rules);
  // With four seats and winner 2, the number 8 becomes [0, 0, 8, 0].
  const ofWinner = (number: number) => seats.map((_, chair) => (chair === winner ? number : 0));
  return {
    points: winPoints(seats.length, winner, value, offer?.from),
    end: { dwHuType: ofWinner(type), nFanNum: ofWinner(value), nLoser: offer?.from ?? INVALID_BYTECHAIR },
    payment: offer ? ids.EndTYPE.FANGPAO : ids.EndTYPE.ZIMO,
  };
}
