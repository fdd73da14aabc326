/*
 * Plays each table game with a real screen for each habit of a server, both for gold and as the
 * last hand of friends, whose bill has to open. A case opens a table, teaches it the habit, brings
 * in one player with a screen and plays, and while the hand lasts each step compares the screen
 * with the server's game.
 */
import { expect, test, vi } from 'vitest';
import type { GameKind } from '../../../server/games/TableGame';
import { SUB_GR_USER_REQ_JOIN_TABLE } from '../../../src/base/CMD_Game';
import { g_the_game_room } from '../../../src/base/room/class_game_room';
import { FRIENDS } from '../support/PlayTable';
import { type Come, type Screen, screens, screenTable } from '../support/screens';
import { habits, teach } from './habits';
import { manners } from './manners';

vi.mock('../../../server/wire/packet', async (load) => (await import('./layouts')).noting(load));

/** More of them find rare faults: `SEEDS=20 npx vitest run --project rules tests/play/habits`. */
const seeds = Number(process.env.SEEDS ?? 1);

/** Opens the table of a server with a habit. `come` brings a player with a screen. */
function openTable(game: GameKind, habit: string, seed: number) {
  const table = screenTable(game, seed);
  const evening = teach(table, habits[habit], manners[game.kind]);
  const come = (enter: Come, room?: number) =>
    table.join((door) => {
      // Set before the screen enters, because habits that tell users one by one put them in order
      // by this id.
      evening.own = door.userId;
      return enter(door, table.random);
    }, room);
  return { table, come };
}

/** Plays a hand, and loses the line now and then. */
function playHand(table: ReturnType<typeof screenTable>, screen: Screen) {
  let steps = 0;
  table.playHand(() => {
    // The count starts anew with each hand, so the line is lost at steps 20, 40 and so on. The
    // delivery and the short pause let the player come back before the comparison below.
    if (++steps % 20 === 0) {
      screen.loseLine();
      table.deliver();
      table.pass(0.1);
    }
    // The step may have ended the hand, and then there is nothing left to compare.
    if (table.isPlaying) manners[table.game.kind].compare(table.serverGame, screen);
  });
}

function playForGold(game: GameKind, enter: Come, habit: string, seed: number) {
  const { table, come } = openTable(game, habit, seed);
  const screen = come(enter);
  for (let hand = 0; hand < 2; hand++) playHand(table, screen);
  expect(table.close()).toEqual({ timers: 0, tables: 0 });
}

/** Plays the last hand of friends, and opens their bill. */
function playToBill(game: GameKind, enter: Come, habit: string, seed: number) {
  const { table, come } = openTable(game, habit, seed);
  // A game with three chairs gets three players, two of them without a screen; more than four are
  // never used.
  const players = Math.min(game.chairs, 4);
  table.openFriendTable(players - 1, { js: 4, player: players });
  const { friend } = table.table;
  const screen = come((...door) => {
    const person = enter(...door);
    g_the_game_room.set_action_type(SUB_GR_USER_REQ_JOIN_TABLE, 0, friend!.number);
    return person;
  }, FRIENDS);
  // Skips ahead, so that a single hand brings the bill.
  friend!.round = 3;
  playHand(table, screen);
  table.pass(5);
  screen.openBill();
  expect(screen.texts).toEqual(expect.arrayContaining([expect.stringMatching(/保存战绩|复制账单/)]));
  table.close();
}

/**
 * The kind is copied to the top of each case, where the test titles look for it.
 */
const cases = Object.keys(habits).flatMap((habit) =>
  screens.map(([game, come]) => ({ habit, game, come, kind: game.kind })),
);

test.each(cases)('$kind, friends: $habit', ({ habit, game, come }) => {
  for (let seed = 1; seed <= seeds; seed++) playToBill(game, come, habit, seed);
});

test.each(cases)('$kind: $habit', ({ habit, game, come }) => {
  for (let seed = 1; seed <= seeds; seed++) playForGold(game, come, habit, seed);
});
