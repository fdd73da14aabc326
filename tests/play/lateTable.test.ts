/*
 * Makes table scenes load slowly and checks what the player finds when the scene is there at last:
 * a hand that has begun, one that has ended, or a table that is gone. `table.loading` has to be
 * set before the player enters. `waitForTable` makes sure that the events really came first, as
 * the stage must still be empty when it is called. The last test delays the network instead of the
 * scene.
 */
import { beforeEach, expect, test } from 'vitest';
import { SUB_GR_USER_REQ_JOIN_TABLE } from '../../src/base/CMD_Game';
import { HINTKICKUSERMESSAGE } from '../../src/base/class_global_data';
import { GS_FREE, MDM_GF_FRAME, SUB_GF_REQ_DISS_TABLE } from '../../src/base/GlobalFrame';
import { NotificationCenter } from '../../src/base/NotificationCenter';
import { g_the_game_room } from '../../src/base/room/class_game_room';
import { stage } from '../../src/engine';
import { TableScene } from '../../src/table/TableScene';
import { FRIENDS, NO_CHEAT, type PlayTable } from './support/PlayTable';
import { screens, screenTable } from './support/screens';

const scene = () => stage.scene!.components.find((one) => one instanceof TableScene)!;

/** Longer than bots take to come, and a hand to begin. */
const LONG = 20;

/** Lets time pass until the player sees the table, and checks that all so far has happened before. */
function waitForTable(table: Pick<PlayTable<never>, 'pass'>) {
  expect(stage.scene).toBeNull();
  while (!stage.scene) table.pass(0.5);
}

test.each(screens)(
  '$kind: a hand that begins while the table loads is played by its player',
  (game, come) => {
    const table = screenTable(game, 1);
    // Set before joining, so that the hand begins while the scene is still loading.
    table.loading = LONG;
    const screen = table.join((door) => come(door, table.random), NO_CHEAT);
    while (!table.isPlaying) table.pass(1);
    waitForTable(table);
    expect(scene().m_pImgMatchTableHint?.activeInHierarchy ?? false).toBe(false);
    let moves = 0;
    while (table.isPlaying && moves === 0) {
      // Stops at the first move that is made, so the 1 expected below means that the player could
      // act before the hand ended.
      if (screen.move()) moves++;
      table.pass(0.5);
    }
    expect(moves).toBe(1);
    table.close();
  },
);

test.each(screens)(
  '$kind: who comes back to a hand that ends meanwhile gets ready for the next one',
  (game, come) => {
    const table = screenTable(game, 1);
    const screen = table.join((door) => come(door, table.random));
    table.startHand();
    table.pass(3);
    screen.closePage();
    // The page loads for a second of the client's time, which stands still in the loop below while
    // the server finishes the hand.
    table.loading = 1;
    screen.enter();
    table.deliver();
    while (table.isPlaying) {
      // Only for the server.
      table.clock.step(1);
      table.deliver();
    }
    waitForTable(table);
    table.pass(2);
    screen.getReady();
    table.pass(5);
    expect(table.isPlaying).toBe(true);
    table.close();
  },
);

/**
 * Only an identity by which the observer is registered and removed again.
 */
const lobby = {};
const told: string[] = [];
beforeEach(() => {
  // Emptied in place, because the array is a constant that all tests share.
  told.length = 0;
  stage.defineScene('LobbyScene', () => ({ name: 'Canvas' }));
  // Removed first, as otherwise each test would add an observer and one message would be noted
  // several times.
  NotificationCenter.removeObserver(HINTKICKUSERMESSAGE, lobby);
  NotificationCenter.addObserver(HINTKICKUSERMESSAGE, lobby, (text: string) => told.push(text));
});

test.each(screens)(
  '$kind: who comes back to a friend table that is dissolved meanwhile reads so',
  (game, come) => {
    const table = screenTable(game, 1);
    table.openFriendTable(1, { js: 4 });
    const { number } = table.table.friend!;
    const screen = table.join((door) => {
      const person = come(door, table.random);
      // Tells the client to join the friend table of this number when it enters.
      g_the_game_room.set_action_type(SUB_GR_USER_REQ_JOIN_TABLE, 0, number);
      return person;
    }, FRIENDS);
    table.startHand();
    screen.closePage();
    // Has to outlast the whole dissolution, which the loop below waits for, since `waitForTable`
    // fails if a scene is already shown.
    table.loading = 130;
    screen.enter();
    table.deliver();
    // The other player asks; the one who is coming back has no scene yet in which to answer.
    table.seats[0].send(MDM_GF_FRAME, SUB_GF_REQ_DISS_TABLE);
    while (table.table) table.pass(1);
    waitForTable(table);
    table.pass(1);
    // Back in the lobby, the player reads that the game is over and can be found among the
    // records.
    expect([stage.sceneName, told]).toEqual(['LobbyScene', ['牌局已结束，可在战绩中查看']]);
    table.close();
  },
);

test.each(screens)(
  '$kind: a change of table that comes too late leaves the player in the hand that has begun',
  (game, come) => {
    const table = screenTable(game, 1);
    const screen = table.join((door) => come(door, table.random));
    table.sitDown(game.chairs - 1);
    screen.getReady();
    table.pass(1);
    // Messages now take 0.2 seconds, so the hand begins on the server before the client has to
    // know of it.
    table.network.delay = 0.2;
    for (const seat of table.seats) seat.getReady();
    table.pass(0.3);
    expect(table.isPlaying).toBe(true);
    // The button asks for another table.
    scene().OnClickEvent(null, '换桌');
    table.pass(1);
    table.network.delay = 0;
    table.pass(5);
    // No message has been shown, and the player may act in the running hand.
    expect([told, scene().mayPlayNow]).toEqual([[], true]);
    expect(scene().get_game_status()).not.toBe(GS_FREE);
    table.close();
  },
);
