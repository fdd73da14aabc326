import { LIE_MAH_BACK, MAH_COMBO_COUNT, MAH_PLAY_COUNT } from '../../../src/Game205/common/GameData';
import * as ids from '../../../src/Game205/common/GameMessage';
import { ComboMah } from '../../../src/mahjong/tableRecords';
import { fill } from '../../wire/packet';
import type { GameMessage, Viewer } from '../TableGame';
import type { Deal, Offer } from './Deal';

/** Messages that each tell one thing as it stands now, whole: at once, after a lost line and in replays alike. */

export const playersFact = ({ seats }: Deal): GameMessage => [
  ids.ASS_PLAYTING_USER,
  fill(ids.CMD_S_PlayingUser, { bPlaying: seats.map(() => 1) }),
];

export const bankerFact = ({ banker }: Deal): GameMessage => [
  ids.ASS_BANKER,
  fill(ids.CMD_S_Banker, { nBanker: banker }),
];

export const baseFact = (wBasePoint: number): GameMessage => [
  ids.ASS_BASE_POINT,
  fill(ids.CMD_S_BasePoint, { wBasePoint }),
];

export const wallFact = ({ wall }: Deal): GameMessage => [
  ids.ASS_WALL_MAH,
  fill(ids.CMD_S_WallMah, { nStart: wall.start, nEnd: wall.end, nWall: wall.left }),
];

/** Players see their own tiles, onlookers perhaps only the backs; of the others everybody sees how many. */
export function handFact({ seats }: Deal, nChair: number, { chair, seesCards }: Viewer): GameMessage {
  const { hand } = seats[nChair];
  const nCount = hand.length;
  if (chair !== nChair) return [ids.ASS_HAND_MAH2, fill(ids.CMD_S_HandMah2, { nCount, nChair })];
  const bMah = seesCards ? hand : hand.map(() => LIE_MAH_BACK);
  return [ids.ASS_HAND_MAH, fill(ids.CMD_S_HandMah, { nCount, bMah })];
}

/** For those who look at the hand later: they see all tiles. */
export const replayHandFact = ({ seats }: Deal, nChair: number): GameMessage => {
  const { hand } = seats[nChair];
  return [ids.ASS_MING_MAH2, fill(ids.CMD_S_MingMah2, { bMah: hand, nCount: hand.length, nChair })];
};

export function meldsFact({ seats }: Deal, nChair: number): GameMessage {
  const { melds } = seats[nChair];
  const bMah = Array.from({ length: MAH_COMBO_COUNT }, (_, i) => melds[i] ?? new ComboMah());
  return [ids.ASS_COMBO_MAH, fill(ids.CMD_S_ComboMah, { bMah, nCount: melds.length, nChair })];
}

/** With two players a row can grow longer than its place: the last ones are shown. */
export function discardsFact({ seats }: Deal, nChair: number): GameMessage {
  const bMah = seats[nChair].discards.slice(-MAH_PLAY_COUNT);
  return [ids.ASS_PLAYED_MAH, fill(ids.CMD_S_PlayedMah, { bMah, nCount: bMah.length, nChair })];
}

export function laidOutFact({ seats }: Deal, nChair: number): GameMessage {
  const bMah = seats[nChair].laidOut;
  return [ids.ASS_TAN_MAH, fill(ids.CMD_TanMah, { nChair, nCount: bMah.length, bMah })];
}

export const trusteesFact = ({ seats }: Deal): GameMessage => [
  ids.ASS_TUOGUAN_STATE,
  fill(ids.CMD_S_TuoGuan, { bTuoGuan: seats.map(({ isTrustee }) => Number(isTrustee)) }),
];

export const marksFact = ({ seats }: Deal): GameMessage => [
  ids.ASS_USER_STATUS,
  fill(ids.CMD_S_UserStatus, { dwUserStatus: seats.map(({ status }) => status) }),
];

export const winsFact = ({ seats }: Deal): GameMessage => [
  ids.ASS_HU_STATE,
  fill(ids.CMD_S_HuState, { bHu: seats.map(({ winState }) => winState) }),
];

export const openHandsFact = ({ seats }: Deal): GameMessage => [
  ids.ASS_MING_MAH,
  fill(ids.CMD_S_MingMah, {
    bMah: seats.map(({ hand }) => hand),
    nCount: seats.map(({ hand }) => hand.length),
  }),
];

/** The last discard, which somebody may still claim. */
export const discardFact = ({ from, tile }: Offer): GameMessage => [
  ids.ASS_PLAYING_MAH,
  fill(ids.CMD_S_PlayingMah, { nChair: from, bMah: tile }),
];

/** Whoever is asked next may claim this tile, not the last discard. */
export const waitingFact = ({ from, tile }: Offer): GameMessage => [
  ids.ASS_WAIT_TAN_MAH,
  fill(ids.CMD_S_WaitTanMah, { bMah: tile, nChair: from }),
];

/** The whole table, in the order in which a hand tells it. */
export const allFacts = (deal: Deal, base: number, viewer: Viewer): GameMessage[] => [
  playersFact(deal),
  bankerFact(deal),
  baseFact(base),
  wallFact(deal),
  handFact(deal, viewer.chair, viewer),
  ...deal.others(viewer.chair).map((chair) => handFact(deal, chair, viewer)),
  trusteesFact(deal),
  ...deal.seats.flatMap((_, chair) => [
    meldsFact(deal, chair),
    laidOutFact(deal, chair),
    discardsFact(deal, chair),
  ]),
  marksFact(deal),
  winsFact(deal),
  ...(deal.offer?.origin === 'discard' ? [discardFact(deal.offer)] : []),
];
