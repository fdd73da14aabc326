/*
 * Plays one hand of each game while the server keeps quiet about who is playing, and checks that
 * the screen still shows the right people. The `silent` habit filters the messages, and `look`
 * reads heads, ready marks and the search hint from the scene before, during and after the hand.
 */
import { expect, test } from 'vitest';
import { Packet } from '../../server/wire/packet';
import {
  CMD_GR_TableStatus,
  CMD_GR_UserStatus,
  MDM_GR_STATUS,
  MDM_GR_USER,
  SUB_GR_TABLE_STATUS,
  SUB_GR_USER_STATUS,
} from '../../src/base/CMD_Game';
import { US_PLAY } from '../../src/base/GlobalDef';
import { stage } from '../../src/engine';
import { TableScene } from '../../src/table/TableScene';
import { NO_CHEAT } from './support/PlayTable';
import { screens, screenTable } from './support/screens';
import type { Habit } from './support/speakBy';

/** Never tells who plays, as servers need not do where they assign the seats. */
const silent: Habit = {
  tell: (messages) =>
    messages.filter(({ main, sub, body }) => {
      const packet = new Packet(main, sub, body);
      // Of the table's states only those with a play status of 0 pass, so the start of a hand is
      // not announced here either.
      if (main === MDM_GR_STATUS && sub === SUB_GR_TABLE_STATUS)
        return packet.read(CMD_GR_TableStatus).bPlayStatus === 0;
      const isStatus = main === MDM_GR_USER && sub === SUB_GR_USER_STATUS;
      return !isStatus || packet.read(CMD_GR_UserStatus).cbUserStatus !== US_PLAY;
    }),
};

/** The games whose players don't see each other before the hand. */
const hiding = [108, 205];

/** What the player sees: heads, ready marks, and whether the server looks for players. */
function look() {
  const scene = stage.scene!.components.find((one) => one instanceof TableScene)!;
  const heads = scene.seats.filter(({ m_pHeadNode }) => m_pHeadNode.node.activeInHierarchy).length;
  const marks = scene.seats.filter(({ m_pImgReady }) => m_pImgReady.activeInHierarchy).length;
  return { heads, marks, isSearching: scene.m_pImgMatchTableHint!.activeInHierarchy };
}

test.each(screens)(
  '$kind: where the server assigns the seats, players are seen before, during and after a hand',
  (game, come) => {
    const table = screenTable(game, 1);
    const isHiding = hiding.includes(game.kind);
    table.habit = silent;
    table.sitDown(1, NO_CHEAT);
    table.join((door) => come(door, table.random), NO_CHEAT);
    // Two people are at the table, so a game for two is full and no longer searches. Where players
    // are hidden, the person sees only the own head.
    expect(look()).toEqual({ heads: isHiding ? 1 : 2, marks: 1, isSearching: game.chairs > 2 });
    table.seats[0].getReady();
    while (!table.isPlaying) table.pass(0.5);
    table.pass(1);
    // Counted only now, because more players may have joined before the hand began.
    const { length: players } = table.table.players;
    expect(look()).toEqual({ heads: players, marks: 0, isSearching: false });
    while (table.isPlaying) table.step();
    table.pass(0.5);
    // Only the heads are compared here; ready marks and the search hint are left open after a
    // hand.
    expect(look()).toMatchObject({ heads: isHiding ? 1 : players });
    table.close();
  },
);
