/*
 * Names the way a hand was won and turns it into gains and losses for each chair. Both steps read
 * the offer on the deal: with one, its giver is the loser for the win and the horses; without one,
 * the win is self-drawn and all others pay. Kongs are settled for every chair, whoever wins.
 */
import { ComboMahFlag, HuType } from '../../../src/Game212/common/GameData212';
import { winPoints } from '../mahjong/pay';
import type { Deal212 } from './Deal212';
import { isHorseOfWinner } from './horses';

const { HT_HU_PINGHU, HT_HU_HAIDI, HT_HU_QIANGGANG, HT_HU_TIANHU, HT_HU_DIHU } = HuType;

/** How the hand has been won, as bits. Call it before the winning tile joins the hand. */
export function huType({ offer, seats, banker, wall }: Deal212, winner: number) {
  // A claimed tile returns here, so it can't also count as a first-turn or last-tile win.
  if (offer) return HT_HU_PINGHU | (offer.origin === 'kong' ? HT_HU_QIANGGANG : 0);
  const isFirstTurn = seats[winner].discards.length === 0 && seats.every(({ melds }) => melds.length === 0);
  const first = winner === banker ? HT_HU_TIANHU : HT_HU_DIHU;
  return HT_HU_PINGHU | (isFirstTurn ? first : 0) | (wall.left === 0 ? HT_HU_HAIDI : 0);
}

/** Points of each chair for the win, the kongs and the horses. */
export function points(deal: Deal212, winner: number, type: number) {
  const players = deal.seats.length;
  // Chair 0 can be the giver, so this is compared with undefined and not tested for truth.
  const loser = deal.offer?.from;
  const hits = deal.horses.filter(isHorseOfWinner).length;
  return {
    win: winPoints(players, winner, deal.fans(type) + (loser === undefined ? 1 : 0), loser),
    kongs: sum(
      players,
      deal.seats.flatMap((_, chair) => kongPoints(deal, chair)),
    ),
    horses: winPoints(players, winner, hits, loser),
  };
}

function kongPoints({ seats }: Deal212, chair: number) {
  const { CMF_AKONG, CMF_BKONG, CMF_MKONG } = ComboMahFlag;
  return seats[chair].melds.flatMap(({ enFlag, nFrom }) => {
    if (enFlag === CMF_AKONG) return [winPoints(seats.length, chair, 2)];
    if (enFlag === CMF_BKONG) return [winPoints(seats.length, chair, 1)];
    // The giver pays the share of all others: with three players, 2 points instead of 1.
    return enFlag === CMF_MKONG ? [winPoints(seats.length, chair, 1, nFrom)] : [];
  });
}

/**
 * Adds the lists chair by chair; with no kongs the result is a zero for each player.
 */
export const sum = (players: number, lists: number[][]) =>
  Array.from({ length: players }, (_, chair) => lists.reduce((total, list) => total + list[chair], 0));
