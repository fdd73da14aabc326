import { fill } from '../../../src/base/record';
import { ComboMahFlag } from '../../../src/mahjong/melds';
import type { Deal, Offer } from './Deal';
import { readyDiscards } from './hints';
import type { Power, PowerRecord } from './MahjongKind';

/** How the player has got the turn. */
export interface Turn {
  /** False after a pung, when the player can only discard. */
  hasDrawn: boolean;
  isAfterKong?: boolean;
}

const power = (deal: Deal, dwActionType: number, values: Partial<Power> = {}): PowerRecord =>
  fill(deal.kind.messages.CMD_S_ActionPower, { dwActionType, ...values });

/** What a player may do on the own turn. After a pung it is only to discard. */
export function ownTurn(deal: Deal, chair: number, { hasDrawn }: Turn): PowerRecord {
  const { AT_NONE, AT_TING, AT_HU, AT_AKONG, AT_BKONG } = deal.kind.actions;
  const seat = deal.seats[chair];
  const isReady = readyDiscards(deal, chair).length > 0 ? AT_TING : AT_NONE;
  if (!hasDrawn) return power(deal, isReady, { bCanPlay: 1 });

  const concealed = [...new Set(seat.hand)].filter((tile) => seat.count(tile) === 4 && deal.joinsMelds(tile));
  const added = seat.melds
    .filter(({ enFlag, bMahs }) => enFlag === ComboMahFlag.CMF_PUNG && seat.count(bMahs[0]) === 1)
    .map(({ bMahs }) => bMahs[0]);
  const kongs = deal.wall.left > 0 ? [...added, ...concealed].slice(0, deal.kind.meldPlaces) : [];

  const actions =
    isReady |
    (deal.wins(seat.hand, seat.melds) ? AT_HU : AT_NONE) |
    (kongs.some((tile) => concealed.includes(tile)) ? AT_AKONG : AT_NONE) |
    (kongs.some((tile) => added.includes(tile)) ? AT_BKONG : AT_NONE);
  return power(deal, actions, { bCanPlay: 1, bKong: kongs, nKong: kongs.length });
}

/** What a player may do with another player's tile. */
export function claims(deal: Deal, chair: number, { tile, origin }: Offer): PowerRecord {
  const { AT_PENG, AT_MKONG, AT_HU } = deal.kind.actions;
  const seat = deal.seats[chair];
  const copies = deal.joinsMelds(tile) ? seat.count(tile) : 0;
  const isPair = origin !== 'kong' && copies >= 2;
  const isTriplet = origin === 'discard' && copies === 3 && deal.wall.left > 0;
  const isWin = origin !== 'layOut' && deal.wins([...seat.hand, tile], seat.melds);
  return power(deal, (isPair ? AT_PENG : 0) | (isTriplet ? AT_MKONG : 0) | (isWin ? AT_HU : 0));
}
