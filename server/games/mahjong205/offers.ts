import { MAH_COMBO_COUNT, MAH_TAN_COUNT, PlayerAction } from '../../../src/Game205/common/GameData';
import { CMD_S_ActionPower } from '../../../src/Game205/common/GameMessage';
import { ComboMahFlag } from '../../../src/mahjong/melds';
import { fill } from '../../wire/packet';
import type { Deal, Offer } from './Deal';
import { readyHints } from './hints';
import { layOutSets, layOutSingles } from './layOuts';
import { huType } from './score';

const { AT_NONE, AT_PENG, AT_MKONG, AT_AKONG, AT_BKONG, AT_HU, AT_TING, AT_TAN1, AT_TAN2 } = PlayerAction;

/** How a player came to the turn. */
export interface Turn {
  /** Not after a pung: then there is only a tile to discard. */
  hasDrawn: boolean;
  isAfterKong?: boolean;
  /** The player wants to keep winds and dragons for now. */
  keepsSets?: boolean;
}

const power = (dwActionType: number, values: Partial<CMD_S_ActionPower> = {}) =>
  fill(CMD_S_ActionPower, { dwActionType, ...values });

/** What a player may do on the own turn. After a pung it is only to discard. */
export function ownTurn(deal: Deal, chair: number, { hasDrawn, keepsSets }: Turn) {
  const seat = deal.seats[chair];
  const isReady = readyHints(deal, chair).nJiao > 0 ? AT_TING : AT_NONE;
  if (!hasDrawn) return power(isReady, { bCanPlay: 1 });

  const concealed = [...new Set(seat.hand)].filter((tile) => seat.count(tile) === 4);
  const added = seat.melds
    .filter(({ enFlag, bMahs }) => enFlag === ComboMahFlag.CMF_PUNG && seat.count(bMahs[0]) === 1)
    .map(({ bMahs }) => bMahs[0]);
  const kongs = deal.wall.left > 0 ? [...added, ...concealed].slice(0, MAH_COMBO_COUNT) : [];

  // New tiles must be there for all that is laid out.
  const mayLayOut = deal.wall.left >= MAH_TAN_COUNT;
  const sets = mayLayOut && !keepsSets ? layOutSets(seat) : [];
  const singles = mayLayOut && sets.length === 0 ? layOutSingles(seat) : [];

  const actions =
    isReady |
    (huType(seat.hand, seat.melds) ? AT_HU : AT_NONE) |
    (kongs.some((tile) => concealed.includes(tile)) ? AT_AKONG : AT_NONE) |
    (kongs.some((tile) => added.includes(tile)) ? AT_BKONG : AT_NONE) |
    (sets.length > 0 ? AT_TAN1 : AT_NONE) |
    (singles.length > 0 ? AT_TAN2 : AT_NONE);
  const bTing = [...sets, ...singles];
  return power(actions, { bCanPlay: 1, bKong: kongs, nKong: kongs.length, bTing, nTing: bTing.length });
}

/** What a player may do with a tile of somebody else's. */
export function claims(deal: Deal, chair: number, { tile, origin }: Offer) {
  const seat = deal.seats[chair];
  const isPair = origin !== 'kong' && seat.count(tile) >= 2;
  const isTriplet = origin === 'discard' && seat.count(tile) === 3 && deal.wall.left > 0;
  const isWin = origin !== 'layOut' && huType([...seat.hand, tile], seat.melds) !== 0;
  return power((isPair ? AT_PENG : 0) | (isTriplet ? AT_MKONG : 0) | (isWin ? AT_HU : 0));
}
