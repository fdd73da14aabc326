/*
 * Checks what the server does with a hand that waits for nothing any more and so could never end.
 * Each test opens a server with a one-player game, starts a hand, lets its only timer run out and
 * looks at the faults that were reported. In an ordinary game the hand must be reported once and
 * given up; in one marked as never ending, the same silence is allowed.
 */
import { expect, test } from 'vitest';
import {
  CMD_GR_UserReqNewTable,
  MDM_GR_USER,
  SUB_GR_USER_REQ_NEW_TABLE,
  SUB_GR_USER_SIT_REQ,
} from '../../src/base/CMD_Game';
import { MDM_GF_FRAME, MDM_GF_GAME, SUB_GF_MESSAGE } from '../../src/base/GlobalFrame';
import { fill } from '../../src/base/record';
import type { GameKind } from '../games/TableGame';
import {
  attach,
  enterRoom,
  FRIEND_ROOM,
  GOLD_ROOM,
  getReady,
  openServer,
  RICH_ROOM,
} from '../testing/evening';
import { highCard, SUB_BILL } from '../testing/HighCard';

/** A game for one player, which waits for nothing any more three seconds after the deal. */
const forgetful: GameKind = {
  ...highCard(),
  chairs: 1,
  open: (table) => Object.assign(highCard().open(table), { startHand: () => table.after(3, () => {}) }),
};

/**
 * The request decides how the player gets a table, a friend table by its rule or a seat for gold.
 * The same record goes along with both.
 */
async function play(game: GameKind, room: number, request: number) {
  const faults: unknown[] = [];
  const server = await openServer({ games: [game], onFault: (fault) => faults.push(fault) });
  const player = await enterRoom(server, 1001, room);
  player.send(MDM_GR_USER, request, fill(CMD_GR_UserReqNewTable, { rule: '{}' }));
  await attach(player);
  getReady(player);
  // The hand must have begun and set its timer before the clock moves, or the three seconds would
  // pass too early.
  await server.settle();
  server.clock.step(3);
  return { server, player, faults };
}

test.each([
  ['friends get their bill', FRIEND_ROOM, SUB_GR_USER_REQ_NEW_TABLE, MDM_GF_GAME, SUB_BILL],
  ['players for gold are told', GOLD_ROOM, SUB_GR_USER_SIT_REQ, MDM_GF_FRAME, SUB_GF_MESSAGE],
])('a hand that would never end is reported and given up: %s', async (_, room, request, main, sub) => {
  const { server, player, faults } = await play(forgetful, room, request);
  await player.next(main, sub);
  expect(faults).toHaveLength(1);
  // Entering another room works only if the given-up hand no longer keeps the player's seat, at a
  // friend table too.
  await enterRoom(server, 1001, RICH_ROOM);
  await server.close();
});

test('a game without end may wait for its players', async () => {
  const { server, faults } = await play({ ...forgetful, neverEnds: true }, GOLD_ROOM, SUB_GR_USER_SIT_REQ);
  expect(faults).toEqual([]);
  await server.close();
});
