import { int, nested, record, uchar, ulong, ushort } from '../base/record';
import { ComboMah } from './tableRecords';

/** Messages whose layout all mahjong games share. Their ids differ by game. */

/** The clock that runs while players get ready. */
export const IDC_START = 5;

/** The reason of a payment. At the end of a hand `END` is added. */
export enum EndTYPE {
  GUAFENG = 1,
  XIAYU,
  FANGPAO,
  ZIMO,
  END = 10,
}

export class CMD_S_GameDice extends record(2, { nDice1: uchar(0), nDice2: uchar(1) }) {}
export class CMD_S_Banker extends record(2, { nBanker: uchar(0), nBankerCount: uchar(1) }) {}
/** First and last position that hold a tile, and the tiles left. */
export class CMD_S_WallMah extends record(3, { nStart: uchar(0), nEnd: uchar(1), nWall: uchar(2) }) {}
export class CMD_S_Clock extends record(3, { nID: uchar(0), nSec: uchar(1), nChair: uchar(2) }) {}

/** How many tiles another player holds. */
export class CMD_S_HandMah2 extends record(2, { nCount: uchar(0), nChair: uchar(1) }) {}
export class CMD_S_PlayingMah extends record(2, { nChair: uchar(0), bMah: uchar(1) }) {}
export class CMD_C_PlayingMah extends record(1, { bMah: uchar(0) }) {}
export class CMD_S_PlayedMah extends record(32, {
  bMah: uchar(0, 30),
  nCount: uchar(30),
  nChair: uchar(31),
}) {}

/**
 * Where the discard goes: its place in the melds of the player who takes it, or in the row of
 * discards, from 1 on.
 */
export class CMD_S_PlayingMahAction extends record(6, {
  nChair: uchar(0),
  dwAction: ulong(1),
  nPos: uchar(5),
}) {}
export class CMD_C_Action extends record(5, { dwAction: ulong(0), bMah: uchar(4) }) {}

export class CMD_S_MissionInfo2 extends record(3, {
  nTSJGift: uchar(0),
  nZAGGift: uchar(1),
  nTQXGift: uchar(2),
}) {}
export class CMD_S_GetGift extends record(8, { chair: int(0), gift: int(4) }) {}
/** Half of it is unused. */
export class CMD_SendGift extends record(32, { from: int(0), to: int(4), gift: int(8), touserid: int(12) }) {}

export * from '../base/wire/tables';
export { struct_play_chat, struct_play_emotion } from '../base/wire/talk';

export const CV_NEEDGIFTMISSION2 = 2;
export class CMD_C_ClientVerison extends record(4, { version: int(0) }) {}
export class CMD_C_Version extends record(2, { wVersion: ushort(0) }) {}

/** Messages whose size depends on the game: on tiles of a hand, melds and players. */
export const ownHand = (hand: number) => record(hand + 1, { nCount: uchar(0), bMah: uchar(1, hand) });

export const openHand = (hand: number) =>
  record(hand + 2, { bMah: uchar(0, hand), nCount: uchar(hand), nChair: uchar(hand + 1) });

export const openHands = (players: number, hand: number) =>
  record(players * (hand + 1), {
    bMah: uchar(0, players * hand, hand),
    nCount: uchar(players * hand, players),
  });

export const meldsOfChair = (melds: number) =>
  record(10 * melds + 2, {
    bMah: nested(ComboMah, 0, 10 * melds),
    nCount: uchar(10 * melds),
    nChair: uchar(10 * melds + 1),
  });

/** What the server allows the player: whether they can discard, which actions, and with which tiles. */
export const actionPower = (melds: number, hand: number) => {
  const kongs = 5;
  const shaos = kongs + melds + 1;
  const tings = shaos + melds + 1;
  return record(tings + hand + 1, {
    bCanPlay: uchar(0),
    dwActionType: ulong(1),
    bKong: uchar(kongs, melds),
    nKong: uchar(kongs + melds),
    bShao: uchar(shaos, melds),
    nShao: uchar(shaos + melds),
    bTing: uchar(tings, hand),
    nTing: uchar(tings + hand),
  });
};

/**
 * For each discard that leaves the hand ready: how many tiles it wins on, and the highest and average fans.
 */
export const readyHints = (hand: number) =>
  class extends record(1 + 4 * hand, {
    nJiao: uchar(0),
    bMah: uchar(1, hand),
    nCount: uchar(1 + hand, hand),
    nMaxFan: uchar(1 + 2 * hand, hand),
    nAvgFan: uchar(1 + 3 * hand, hand),
  }) {
    reset() {
      for (const list of [this.bMah, this.nCount, this.nMaxFan, this.nAvgFan]) list.fill(0);
    }
  };
