/*
 * Real scenes of three games with bombs get records written by hand, in the place of a server, and
 * the tests look at what the player then sees. sitDown seats the player, sends the opening records
 * and a hand, and returns functions that send more news. The list of turns is crossed with the
 * games, so that the same news is tried on each scene. The tests after it cover a question to all
 * players, awards of someone who has left, and clocks.
 */
import { expect, test } from 'vitest';
import { INVALID_TABLE, US_FREE, US_PLAY } from '../../../src/base/GlobalDef';
import { fill, type WireRecord } from '../../../src/base/record';
import { changes, comes } from '../../../src/base/room/testing';
import { USER_STATUS_PASS } from '../../../src/cards/bombCodes';
import * as ids from '../../../src/cards/bombs/messages';
import type { BombRecords } from '../../../src/cards/bombs/records';
import type { BombScene } from '../../../src/cards/bombs/table/BombScene';
import { bombTalk } from '../../../src/cards/testing/bombTalk';
import type { ComponentClass, NodeData } from '../../../src/engine';
import * as ids108 from '../../../src/Game108/common/GameMessage108';
import { GameScene108 } from '../../../src/Game108/GameScene108';
import { scene as scene108 } from '../../../src/Game108/GameScene108.prefab';
import * as ids115 from '../../../src/Game115/common/GameMessage115';
import { GameScene115 } from '../../../src/Game115/GameScene115';
import { scene as scene115 } from '../../../src/Game115/GameScene115.prefab';
import { scene as scene121 } from '../../../src/Game121/GameScene121.prefab';
import { GameSceneGuanPai121 } from '../../../src/Game121/GameSceneGuanPai121';
import { ownId } from '../../../src/Game121/logic/commonIds';
import * as ids121 from '../../../src/Game121/logic/GameMessageGUANPAI';
import { sitAt, visible } from '../../../src/table/testing';

/**
 * The player's own chair. Records for chairs 0 and 2 are about others.
 */
const OWN = 1;
/**
 * The last number goes to asks and buttons for an ordinary turn. It belongs to the game: 115 needs
 * another one than 108 and 121.
 */
const games: [kind: number, type: unknown, layout: NodeData, records: BombRecords, turn: number][] = [
  [108, GameScene108, scene108, ids108, 112],
  [115, GameScene115, scene115, ids115, 80],
  [121, GameSceneGuanPai121, scene121, ids121, 112],
];

/** A table where the player is asked for a play, and what the server can say there. */
function sitDown([kind, type, layout, records, turn]: (typeof games)[number]) {
  // The layouts have different types of scenes, so the class is cast to the part that all games
  // with bombs share.
  const table = sitAt(type as ComponentClass<BombScene>, layout, US_PLAY);
  // These are variables because comeBack replaces both. The functions below read them at each
  // call, so talk and clock reach the new line although they were made with the old one.
  let { say: tell, show } = table;
  // The tests use the common ids of messages. Game 121 numbers them in its own way, so they are
  // translated just before they are sent.
  const say = (sub: number, record?: WireRecord) => tell(kind === 121 ? ownId(sub) : sub, record);
  const talk = bombTalk(records, say);
  const clock = (_int_chair_id: number, _int_clock = 15) =>
    say(ids.SUB_S_GAME_CLOCK, fill(ids.struct_game_clock, { _int_chair_id, _int_clock }));
  const enter = () => {
    // The number of players has to be known before the status below builds the table. Three
    // players make chairs 0 to 2, the ones used here.
    if (kind === 115)
      tell(ids115.SUB_S_GAME_PLAYER, fill(ids115.struct_game_player, { _int_game_player: 3 }));
    show(100, new ids.CMD_S_StatusPlay());
  };
  // After a new line only the opening records are sent again, neither the hand nor the buttons.
  // What else the server repeats is up to each case.
  const comeBack = () => {
    ({ say: tell, show } = table.comeBack());
    enter();
  };
  enter();
  talk.hand('5d 6c 9s Kd');
  // The order matters: say and comeBack must replace those of the table, which know nothing of
  // translated ids or of entering again.
  return { ...table, ...talk, say, clock, comeBack, turn };
}
type Table = ReturnType<typeof sitDown>;

/**
 * Counts buttons by their own flag; whether btnNode itself is shown plays no part.
 */
const offered = ({ scene }: Table) => scene.btnNode.children.filter(({ active }) => active).length;
const passed = fill(ids.struct_user_status, { _int_chair_id: OWN, _int_user_status: USER_STATUS_PASS });

/** What a server tells that never says that there is nothing to press, and whether the turn is still the player's. */
const turns: [news: string, isOwn: boolean, tell: (table: Table) => void][] = [
  [
    'time was up, and the next player is asked',
    false,
    ({ say, clock }) => {
      // The pass is told by the server without any press of a button. Then the clock belongs to
      // nobody (-1), and at last to chair 2.
      say(ids.SUB_S_USER_STATUS, passed);
      clock(-1);
      clock(2);
    },
  ],
  [
    'the line was lost, and another player is asked',
    false,
    ({ comeBack, clock }) => {
      comeBack();
      clock(2);
    },
  ],
  [
    'the line was lost, and nothing is told again but the clock',
    true,
    ({ comeBack, clock }) => {
      // The clock on the own chair is the only hint here, and it has to be enough to bring the
      // buttons back.
      comeBack();
      clock(OWN);
    },
  ],
  [
    'the line was lost, and the player is asked again, before older clocks',
    true,
    ({ comeBack, buttons, clock, turn }) => {
      // The clock of chair 2 is old news that arrives after the buttons. The own clock, which
      // comes last, decides.
      comeBack();
      buttons(turn);
      clock(2);
      clock(OWN);
    },
  ],
  [
    'the line was lost, and the player is asked again, after older clocks',
    true,
    ({ comeBack, buttons, clock, turn }) => {
      comeBack();
      clock(2);
      buttons(turn);
    },
  ],
  [
    'all others have answered, and their clocks come after the buttons',
    true,
    ({ buttons, clock, turn }) => {
      buttons(turn);
      clock(-1);
      clock(2);
      clock(OWN);
    },
  ],
];

// Three games with six kinds of news make 18 cases. The first three values fill the title; the
// whole game comes last, for sitDown.
test.each(games.flatMap((game) => turns.map((turn) => [game[0], ...turn, game] as const)))(
  '%i: %s: the turn is the player’s: %s',
  (_, __, isOwn, tell, game) => {
    const table = sitDown(game);
    table.asks(table.turn);
    // Makes sure that there were buttons before the news. Otherwise a case that expects none would
    // pass without testing anything.
    expect(offered(table)).toBeGreaterThan(1);
    tell(table);
    expect(offered(table) > 0).toBe(isOwn);
  },
);

// Here chair 2 getting the clock does not mean that the own turn is over: both buttons have to
// stay.
test('whether they play alone may be asked of all players at once: the clocks of others leave the question', () => {
  const table = sitDown(games[0]);
  table.asks(12);
  table.clock(2);
  expect(offered(table)).toBe(2);
});

// Both records give one award to chair 0: game 108 names the chair, game 115 sends a list by
// chair.
test.each([
  [games[0], fill(ids108.struct_award, { _int_chair_id: 0, _int_award_count: 1, _bool_only_show_count: 1 })],
  [games[1], fill(ids115.struct_award, { _int_award: [1] })],
])('who sits down after a bot has left does not have its awards', (game, award) => {
  const table = sitDown(game);
  // Matches a text that is just the number one, with or without an x before it, such as "x1", "X
  // 1" or "1".
  const awards = () => visible(table.scene).filter(([, text]) => /^x ?1$/i.test(String(text))).length;
  table.say(ids.SUB_S_AWARD, award);
  table.say(ids.SUB_S_GAMEEND);
  const before = awards();
  // Player 10 gets up and leaves the table before player 99 takes chair 0.
  changes(table.line, 10, { wTableID: INVALID_TABLE, cbUserStatus: US_FREE });
  comes(table.line, 99, { wTableID: 2, wChairID: 0 });
  // The first number proves that the award was visible even after the end of the hand, so that the
  // second one means something.
  expect([before, awards()]).toEqual([1, 0]);
});

test.each(games)(
  '%i: the clock of a player goes with the answer, but no play that is told again stops the own one',
  (...game) => {
    const { scene, clock, plays } = sitDown(game);
    // Starts the clock of a chair, then tells a play of that chair, and looks whether the clock is
    // still shown. The scene orders its players by view, hence viewOf.
    const isTimed = (chair: number) => {
      clock(chair);
      plays(chair, '5d');
      return scene.players[scene.viewOf(chair)].clock.node.active;
    };
    // Chair 2 comes first, on the same scene. Its clock is gone after the play, while the own
    // clock keeps running.
    expect([isTimed(2), isTimed(OWN)]).toEqual([false, true]);
  },
);
