import { fill } from '../../../src/base/record';
import { INVALID_BYTECHAIR } from '../../../src/Game212/common/GameData212';
import * as ids from '../../../src/Game212/common/GameMessage212';
import type { Round212 } from './Round212';
import type { HouseRules } from './rules';
import { huType, points, sum } from './score';

const { END, ZIMO, FANGPAO } = ids.EndTYPE;
/** Seconds between the horses and the result, which covers them. */
const HORSE_SECONDS = 3;

/** Ends the hand. `onEnd` is called just before the result. */
export function endHand(round: Round212, rules: HouseRules, winner: number | undefined, onEnd: () => void) {
  if (winner === undefined) endInDraw(round, onEnd);
  else endInWin(round, rules, winner, onEnd);
}

/** The wall is empty: no player wins or pays. */
function endInDraw({ actions: { table, deal, facts } }: Round212, onEnd: () => void) {
  onEnd();
  table.tell(...facts.openHands());
  const nobody = deal.seats.map(() => 0);
  table.endHand(nobody, (nWinLoseGold) => {
    const values = { nWinLoseGold, nBanker: deal.banker, nLiuJu: 1 };
    table.tell(ids.SUB_S_GAMEEND, fill(ids.CMD_S_GameEnd, values));
  });
}

/** Pays the win and turns the horses; the result follows a moment later. */
function endInWin(round: Round212, rules: HouseRules, winner: number, onEnd: () => void) {
  const { table, deal, facts } = round.actions;
  const { seats, offer, wall } = deal;
  const type = huType(deal, winner);
  deal.takeWinningTile(winner);
  // The winner's state counts the chairs from the winner to the giver of the tile: all clients get the same
  // number.
  seats[winner].winState = offer
    ? (offer.from - winner + ids.GAME_PLAYER) % ids.GAME_PLAYER
    : INVALID_BYTECHAIR;
  deal.horses = wall.next(rules.horses);

  const { win, kongs, horses } = points(deal, winner, type);
  const amounts = table.book(sum(seats.length, [win, kongs, horses]));
  const ofWinner = (value: number) => seats.map((_, chair) => (chair === winner ? value : 0));
  const payment = { llWinLose: amounts, type: END + (offer ? FANGPAO : ZIMO), nHuType: ofWinner(type) };
  round.tellLast(facts.wins());
  round.tellLast(facts.winner(winner));
  round.tellLast(facts.openHands());
  round.tellLast([ids.ASS_WIN_LOSE, fill(ids.CMD_S_WinLose, payment)]);
  if (deal.horses.length > 0) round.tellLast(facts.horses(winner));

  const paid = (list: number[]) => list.map((value) => value * table.rules.df);
  const [nGangScore, nMaScore] = [paid(kongs), paid(horses)];
  const end = fill(ids.CMD_S_GameEnd, {
    nWinLoseGold: amounts,
    dwHuType: ofWinner(type),
    nFanNum: ofWinner(deal.fans(type)),
    nBanker: deal.banker,
    nLoser: offer?.from ?? INVALID_BYTECHAIR,
    // The rest is for the win; it is less when a player carries too little.
    nHuScore: amounts.map((amount, chair) => amount - nGangScore[chair] - nMaScore[chair]),
    nSumScore: amounts,
    nGangScore,
    nMaScore,
  });
  deal.offer = undefined;
  table.after(HORSE_SECONDS, () => {
    onEnd();
    table.tell(ids.SUB_S_GAMEEND, end);
    table.closeHand();
  });
}
