/*
 * Sends moves that are not on offer to a running hand of game 205 and checks that they leave the
 * table as it was. The table is first played forward by some steps, then expectNoEffect gets the
 * list of records and a callback. The callback compares each seat's view with the server and
 * returns the server's deal.
 */
import { test } from 'vitest';
import { type Mahjong205, mahjong205 } from '../../../server/games/mahjong205';
import { fill, type WireRecord } from '../../../src/base/record';
import { PlayerAction } from '../../../src/Game205/common/GameData';
import * as ids from '../../../src/Game205/common/GameMessage';
import { expectNoEffect } from '../support/nonsense';
import { PlayTable } from '../support/PlayTable';
import { Player205 } from './Player205';
import { expectSameTable } from './sameTable';

const { AT_QCHOW, AT_PENG, AT_MKONG, AT_AKONG, AT_BKONG, AT_SHAO, AT_HU, AT_TAN1, AT_TAN2 } = PlayerAction;
const discard = (bMah: number) => [ids.ASS_PLAYING_MAH, fill(ids.CMD_C_PlayingMah, { bMah })] as const;
const act = (dwAction: number, bMah: number) =>
  [ids.ASS_ACTION, fill(ids.CMD_C_Action, { dwAction, bMah })] as const;
/**
 * The count is given apart from the tiles, so a record can contradict itself: layOut(1, 255, 0x39)
 * announces 255 tiles and holds one, and layOut(2, 0) holds none.
 */
const layOut = (nChair: number, nCount: number, ...bMah: number[]) =>
  [ids.ASS_TAN_MAH, fill(ids.CMD_TanMah, { nChair, nCount, bMah })] as const;

// The tile 0x39 exists in no hand of this game.
const records: (readonly [sub: number, record?: WireRecord])[] = [
  ...[0, 0x39, 0x58, 255].map(discard),
  ...[AT_QCHOW, AT_PENG, AT_MKONG, AT_AKONG, AT_BKONG, AT_SHAO, AT_HU, AT_TAN1, AT_TAN2].map((action) =>
    act(action, 0x39),
  ),
  act(0xffffffff, 0x39),
  act(AT_PENG | AT_HU, 255),
  layOut(0, 1, 0x39),
  layOut(1, 255, 0x39),
  layOut(2, 0),
  layOut(7, 20, 0x41),
  [ids.ASS_CLIENT_VERSION, fill(ids.CMD_C_ClientVerison, { version: -1 })],
  [ids.SUB_S_GAMEEND],
  [9999],
];

test.each([1, 4, 8])('moves that are not offered change nothing (%i)', (seed) => {
  const table = new PlayTable(mahjong205, seed, (chair, random) => new Player205(chair, random));
  table.sitDown(3);
  table.startHand();
  // Seeds 1, 4 and 8 stop after 3, 12 and 24 steps, so the records arrive early, later and far
  // into a hand.
  for (let step = 0; step < 3 * seed; step++) table.step();
  const game = table.serverGame as Mahjong205;
  expectNoEffect(table, records, () => {
    for (const { player } of table.seats) expectSameTable(game, player);
    return game.round!.deal;
  });
});
