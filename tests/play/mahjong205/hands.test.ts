/*
 * Plays hands of game 205 between simulated clients and the server's game, and checks that the
 * clients' knowledge agrees with the server, also after a lost line and in friend rooms. `compare`
 * is handed to the table as the check to make during play, and `expectOrder` holds the messages a
 * player has heard against the patterns in `course`. Where a test closes its table, no timer and
 * no table may be left over.
 */
import { expect, test } from 'vitest';
import { type Mahjong205, mahjong205 } from '../../../server/games/mahjong205';
import * as ids from '../../../src/Game205/common/GameMessage';
import { GameScene205 } from '../../../src/Game205/GameScene205';
import { scene } from '../../../src/Game205/GameScene205.prefab';
import * as sharedIds from '../../../src/mahjong/subIds';
import { messageOrder } from '../support/messageOrder';
import { PlayTable } from '../support/PlayTable';
import { expectWinnersDeal } from '../support/sameMahjong';
import { expectSameAgain } from '../support/watchAgain';
import { Player205 } from './Player205';
import { ScenePerson } from './ScenePerson';
import { expectSameTable } from './sameTable';
import type { TableView } from './TableView';

const openTable = (seed: number) =>
  new PlayTable(mahjong205, seed, (chair, random) => new Player205(chair, random));
type Table = ReturnType<typeof openTable>;

/**
 * Extra views are those of scenes that joined with a person, as they are passed in beside the
 * players of the seats.
 */
const compare = (table: Table, ...views: TableView[]) => {
  const players = table.seats.map(({ player }) => player);
  for (const view of [...players, ...views]) expectSameTable(table.serverGame as Mahjong205, view);
};
const nothingLeft = { timers: 0, tables: 0 };

const hand = '(ASS_HAND_MAH | ASS_HAND_MAH2)';
/**
 * The patterns use the notation of regular expressions. A lookahead such as (?=ASS_COMBO_MAH)
 * demands the next message without using it up, so the pattern that starts with ASS_COMBO_MAH can
 * still match it.
 */
const course = [
  // A player is asked, or no longer; the server begins to play for a player, or stops.
  'SUB_S_CLOCK ASS_WAIT_TAN_MAH? (ASS_ACTION_POWER ASS_JIAO_INFO2?)?',
  'ASS_ACTION_POWER',
  'ASS_TUOGUAN_STATE',
  `ASS_PLAYING_MAH ${hand}`,
  // No player claims the discard; a player claims it.
  'ASS_PLAYING_MAH_ACTION ASS_PLAYED_MAH',
  `ASS_ACTION_TYPE ASS_PLAYING_MAH_ACTION ASS_COMBO_MAH ASS_PLAYED_MAH ${hand}`,
  `ASS_WALL_MAH ${hand}`,
  // A kong of the player's own tiles. The fourth tile of a pung is shown first, because it can be robbed.
  'ASS_ACTION_TYPE (?=ASS_COMBO_MAH)',
  'ASS_PLAYING_MAH ASS_ACTION_TYPE (?=SUB_S_CLOCK | ASS_PLAYING_MAH_ACTION)',
  'ASS_PLAYING_MAH_ACTION (?=ASS_COMBO_MAH)',
  `ASS_COMBO_MAH ${hand} ASS_GET_GIFT?`,
  // Sets are laid out, or a single tile, which another player may claim.
  `ASS_TAN_MAH ASS_ACTION_TYPE ASS_USER_STATUS ASS_GET_GIFT* ASS_WALL_MAH ${hand}`,
  `ASS_TAN_MAH ${hand} ASS_ACTION_TYPE`,
  `ASS_ACTION_TYPE ASS_COMBO_MAH ASS_TAN_MAH ${hand}`,
];
const { ASS_PLAYTING_USER, ASS_TAN_MAH, ASS_WAIT_TAN_MAH, ASS_JIAO_INFO2, ASS_MISSION_INFO3 } = ids;
/**
 * Five ids of this game join the shared ones. They come after the spread, so under an equal name
 * the game's own id would win.
 */
const expectOrder = messageOrder(
  { ...sharedIds, ASS_PLAYTING_USER, ASS_TAN_MAH, ASS_WAIT_TAN_MAH, ASS_JIAO_INFO2, ASS_MISSION_INFO3 },
  {
    opening: `SUB_S_GAMESTART ASS_PLAYTING_USER ASS_DICE ASS_BANKER ASS_BASE_POINT ASS_WALL_MAH
      ASS_HAND_MAH ASS_HAND_MAH2 ASS_HAND_MAH2 ASS_TUOGUAN_STATE
      (ASS_MISSION_INFO2 | ASS_MISSION_INFO3) (ASS_USER_STATUS ASS_WF_MAH+)?`,
    course,
    ending: `(ASS_PLAYING_MAH_ACTION? ASS_HU_STATE ASS_HU_MAH ASS_MING_MAH ASS_WIN_LOSE | ASS_MING_MAH)
      SUB_S_GAMEEND SUB_S_CLOCK?`,
  },
);

const seeds = Array.from({ length: 20 }, (_, i) => i + 1);

test.each(seeds)('evening %i: ten hands, played by touches and against the clock', (seed) => {
  const table = openTable(seed);
  const scene = table.join((door) => new ScenePerson(door));
  // Gives 0, 1 or 2, which together with the person who joined above makes tables of different
  // company.
  table.sitDown(seed % 3);
  for (let round = 0; round < 10; round++) {
    // Emptied before each hand, because `expectOrder` below reads the string as one hand from its
    // opening to its ending.
    for (const { player } of table.seats) player.heard = '';
    table.playHand(() => compare(table, scene));
    for (const { player } of table.seats) expectOrder(player.heard);
  }
  expect(table.close()).toEqual(nothingLeft);
});

test('a hand can be watched again', () => {
  const table = openTable(3);
  table.sitDown(2);
  expectSameAgain(table, GameScene205, scene);
});

test('a lost line: everything is in its place when the player is back', () => {
  for (let seed = 1; seed <= 25; seed++) {
    const table = openTable(seed);
    table.sitDown(3);
    table.startHand();
    // The line is lost after as many steps as the seed says, so the 25 tables lose it at 25
    // different depths.
    for (let step = 0; step < seed; step++) table.step();
    const [seat] = table.seats;
    table.drop(seat);
    // After ten seconds the server plays in the player's place.
    table.pass(seed % 2 ? 3 : 12);
    // The length of the absence depends on seed % 2 and this flag on seed % 3, so six seeds in a
    // row cover each pairing: seed 2 is away 12 seconds with true, seed 3 is away 3 seconds with
    // false.
    table.comeBack(seat, seed % 3 > 0);
    // The hand may have ended during the absence, and then there is no running hand to compare.
    if (table.isPlaying) compare(table);
    table.playOn(() => compare(table));
    expect(table.close()).toEqual(nothingLeft);
  }
});

test('the scene comes back by itself, in the middle of a hand', () => {
  for (let seed = 1; seed <= 10; seed++) {
    const table = openTable(seed);
    const scene = table.join((door) => new ScenePerson(door));
    table.sitDown(2);
    table.startHand();
    for (let step = 0; step < seed; step++) table.step();
    scene.loseLine();
    table.pass(1);
    // Compared before any further move, so a scene that is put right only by the messages that
    // follow would fail here.
    compare(table, scene);
    table.playOn(() => compare(table, scene));
    expect(table.close()).toEqual(nothingLeft);
  }
});

test.each([
  [3, { style: 1, js: 4, feetype: 1, cz: 0, wf: 0, zm: 0 }],
  // A bot takes the third chair.
  [2, { style: 1, js: 8, feetype: 2, cz: 0, wf: 1, zm: 0, df: 2 }],
  [2, { style: 2, js: 8, feetype: 2, cz: 1, wf: 1, zm: 1, df: 5 }],
])('%i friends play their rounds, who wins deals, and the bill adds up', (players, rules) => {
  // The number of friends serves as the seed, too.
  const table = openTable(players);
  table.openFriendTable(players, rules);
  const totals = [0, 0, 0];
  const [{ player }] = table.seats;
  const ends: (typeof player.data.m_tEnd)[] = [];
  // rules.js is the number of hands. With js 4, m_bDiss has to be false before each of the four
  // hands and true after the last.
  for (let round = 0; round < rules.js; round++) {
    expect(player.data.m_bDiss).toBe(false);
    table.playHand(() => compare(table));
    // The object itself is kept, not a copy, so the list relies on each hand bringing a new
    // m_tEnd.
    ends.push(player.data.m_tEnd);
    for (const [chair, gold] of player.data.m_tEnd.nWinLoseGold.entries()) totals[chair] += gold;
  }
  expect(player.data.m_bDiss).toBe(true);
  // The bill must equal the sums collected hand by hand, chair by chair.
  expect(player.data.m_tEnd3.nWinLose).toEqual(totals);
  expectWinnersDeal(ends);
  // Keeps the comparison with the bill from passing on zeros alone: at least two chairs must have
  // won or lost something.
  expect(totals.filter((total) => total !== 0).length).toBeGreaterThan(1);
  expect(table.close()).toEqual(nothingLeft);
});

test('friends who leave for good leave no bots behind', () => {
  const table = openTable(1);
  table.openFriendTable(1, { style: 1, js: 4 });
  table.startHand();
  // The table is closed in the middle of the first hand, with bots in the chairs that the single
  // friend left free.
  expect(table.close()).toEqual(nothingLeft);
});
