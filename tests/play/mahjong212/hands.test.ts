/*
 * Plays hands of game 212 between simulated clients and the server's game, and checks that the
 * clients' knowledge agrees with the server through dice, deal, lost lines, replays and friend
 * rooms. `compare` is the check handed to the table during play, and `expectOrder` holds the
 * messages a player has heard against the patterns in `course`. The tests on lost lines steer the
 * table to a chosen moment first, since what has to be restored depends on it.
 */
import { expect, test } from 'vitest';
import { type Mahjong212, mahjong212 } from '../../../server/games/mahjong212';
import { Packet } from '../../../server/wire/packet';
import { CMD_GR_UserStatus, MDM_GR_USER, SUB_GR_USER_STATUS } from '../../../src/base/CMD_Game';
import { US_OFFLINE, US_PLAY } from '../../../src/base/GlobalDef';
import { MDM_GF_GAME } from '../../../src/base/GlobalFrame';
import { fill } from '../../../src/base/record';
import * as ids from '../../../src/Game212/common/GameMessage212';
import { GameScene212 } from '../../../src/Game212/GameScene212';
import { scene } from '../../../src/Game212/GameScene212.prefab';
import * as sharedIds from '../../../src/mahjong/subIds';
import { messageOrder } from '../support/messageOrder';
import { PlayTable } from '../support/PlayTable';
import { expectWinnersDeal } from '../support/sameMahjong';
import { expectSameAgain } from '../support/watchAgain';
import { Player212 } from './Player212';
import { ScenePerson } from './ScenePerson';
import { expectSameTable } from './sameTable';
import type { TableView } from './TableView';

const openTable = (seed: number) =>
  new PlayTable(mahjong212, seed, (chair, random) => new Player212(chair, random));
type Table = ReturnType<typeof openTable>;

/**
 * Before the deal this proves little, because expectSameTable returns at once while the tiles are
 * not dealt.
 */
const compare = (table: Table, ...views: TableView[]) => {
  const players = table.seats.map(({ player }) => player);
  for (const view of [...players, ...views]) expectSameTable(table.serverGame as Mahjong212, view);
};
const nothingLeft = { timers: 0, tables: 0 };

const hand = '(ASS_HAND_MAH | ASS_HAND_MAH2)';
/**
 * The patterns use the notation of regular expressions. A lookahead (?=...) names what must follow
 * but leaves it for the next pattern: ASS_ACTION_TYPE (?=ASS_COMBO_MAH) is followed by the pattern
 * that itself begins with ASS_COMBO_MAH.
 */
const course = [
  // A player is asked, or no longer; the server begins to play for a player, or stops.
  'ASS_ACTION_POWER ASS_JIAO_INFO? SUB_S_CLOCK?',
  'SUB_S_CLOCK',
  'ASS_TUOGUAN_STATE',
  `ASS_PLAYING_MAH ${hand}`,
  // No player claims the discard; a player claims it.
  'ASS_PLAYING_MAH_ACTION ASS_PLAYED_MAH',
  `ASS_ACTION_TYPE ASS_PLAYING_MAH_ACTION ASS_PLAYED_MAH ASS_COMBO_MAH ${hand}`,
  `ASS_WALL_MAH ${hand}`,
  // A kong of the player's own tiles. The fourth tile of a pung is shown first, because it can be robbed.
  'ASS_ACTION_TYPE (?=ASS_COMBO_MAH)',
  'ASS_PLAYING_MAH ASS_ACTION_TYPE (?=ASS_ACTION_POWER | SUB_S_CLOCK | ASS_PLAYING_MAH_ACTION)',
  'ASS_PLAYING_MAH_ACTION (?=ASS_COMBO_MAH)',
  `ASS_COMBO_MAH ${hand}`,
];
const { ASS_PLAYING_CHAIRS, ASS_DICE_POWER, ASS_DICE2, ASS_MAI_MA } = ids;
/**
 * Four ids of this game join the shared ones, and would win over a shared id of the same name.
 */
const expectOrder = messageOrder(
  { ...sharedIds, ASS_PLAYING_CHAIRS, ASS_DICE_POWER, ASS_DICE2, ASS_MAI_MA },
  {
    opening: `SUB_S_GAMESTART ASS_PLAYING_CHAIRS ASS_DICE ASS_BANKER ASS_BASE_POINT ASS_DICE_POWER? SUB_S_CLOCK
      ASS_DICE2 ASS_WALL_MAH ASS_OPEN_MAH ASS_HAND_MAH ASS_HAND_MAH2 ASS_HAND_MAH2 ASS_HAND_MAH2`,
    course,
    ending: `(ASS_PLAYING_MAH_ACTION? ASS_HU_STATE ASS_HU_MAH ASS_MING_MAH ASS_WIN_LOSE ASS_MAI_MA
      ASS_TUOGUAN_STATE* | ASS_MING_MAH) SUB_S_GAMEEND SUB_S_CLOCK?`,
  },
);

const seeds = Array.from({ length: 20 }, (_, i) => i + 1);

test.each(seeds)('evening %i: ten hands, played by touches and against the clock', (seed) => {
  const table = openTable(seed);
  const scene = table.join((door) => new ScenePerson(door));
  table.sitDown(seed % 4);
  for (let round = 0; round < 10; round++) {
    // `expectOrder` expects one hand from opening to ending, so what was heard in the hand before
    // has to go.
    for (const { player } of table.seats) player.heard = '';
    table.playHand(() => compare(table, scene));
    for (const { player } of table.seats) expectOrder(player.heard);
  }
  expect(table.close()).toEqual(nothingLeft);
});

test('a lost line: everything is in its place when the player is back, from the dice to the horses', () => {
  for (let seed = 1; seed <= 60; seed++) {
    const table = openTable(seed);
    table.sitDown(2);
    table.startHand();
    // Seed 1 makes no step and so loses the line at the very start, seed 2 after 3 steps, seed 60
    // after 177, if the hand lasts that long.
    for (let step = 0; step < 3 * (seed - 1) && table.isPlaying; step++) table.step();
    // A hand that ended within these steps has no line to lose, and the seed is passed over.
    if (!table.isPlaying) continue;
    const [seat] = table.seats;
    table.drop(seat);
    // After ten seconds the server plays in the player's place.
    table.pass(seed % 2 ? 1 : 12);
    // seed % 2 sets the length of the absence and seed % 3 this flag, so both lengths meet both
    // values of the flag.
    table.comeBack(seat, seed % 3 > 0);
    if (table.isPlaying) compare(table);
    table.playOn(() => compare(table));
    expect(table.close()).toEqual(nothingLeft);
  }
});

test('the scene comes back by itself, and what was offered is still there', () => {
  for (let seed = 1; seed <= 10; seed++) {
    const table = openTable(seed);
    const scene = table.join((door) => new ScenePerson(door));
    table.sitDown(2);
    table.startHand();
    // A moment when the player may act though m_bCanPlay is 0, which means an offer that is not
    // the turn to play a tile.
    const isOffered = () => scene.mayAct && scene.data.m_bCanPlay === 0;
    // Some hands end without such an offer. The loop then stops with the hand, and the block below
    // is skipped.
    while (table.isPlaying && !isOffered()) table.step();
    if (table.isPlaying) {
      // A function, so that the same two values can be read again after the line is back. toEqual
      // compares the arrays by content.
      const picture = () => [scene.data.m_dwActionPower, scene.markedColumn];
      const before = picture();
      scene.loseLine();
      table.pass(1);
      expect(picture()).toEqual(before);
      // The offer is checked first and the whole table second, both before another step could
      // replace the offer.
      compare(table, scene);
    }
    table.playOn(() => compare(table, scene));
    expect(table.close()).toEqual(nothingLeft);
  }
});

test('a player who let the server play before the deal, and lost the line, still finds it playing', () => {
  const table = openTable(1);
  table.sitDown(4);
  table.startHand();
  const [seat] = table.seats;
  // Sent straight after the start, without a step between, while the tiles are not dealt yet.
  seat.send(MDM_GF_GAME, ids.ASS_TUOGUAN, fill(ids.CMD_C_TuoGuan, { bTuoGuan: 1 }));
  // The request has to reach the server before the line drops.
  table.deliver();
  table.drop(seat);
  table.comeBack(seat, true);
  // Makes sure that the test still tests its case: had the deal happened by now, the request would
  // not have come before it.
  expect((table.serverGame as Mahjong212).round?.deal.isDealt).toBe(false);
  // Just the chair that asked is marked, and the returned client knows it from what the server
  // told it on coming back.
  expect(seat.player.data.m_bTuoGuan).toEqual([true, false, false, false]);
  table.close();
});

test('a lost line is in the replay, too: the player comes back there', () => {
  const table = openTable(1);
  table.sitDown(4);
  table.startHand();
  const [seat] = table.seats;
  table.drop(seat);
  table.comeBack(seat, false);
  table.playOn();
  // The replay keeps the packets by player, so this finds what the dropped player would be shown.
  const { packets } = table.lastRound(seat.userId).players.find(({ id }) => id === seat.userId)!;
  const statuses = packets.flatMap(({ main, sub, body }) => {
    // An empty array adds nothing to a flatMap, so other packets vanish and just the status
    // numbers of this player remain.
    if (main !== MDM_GR_USER || sub !== SUB_GR_USER_STATUS) return [];
    const { dwUserID, cbUserStatus } = new Packet(main, sub, Buffer.from(body)).read(CMD_GR_UserStatus);
    return dwUserID === seat.userId ? cbUserStatus : [];
  });
  // Exactly one loss and one return, in that order; a repeated status would fail, too.
  expect(statuses).toEqual([US_OFFLINE, US_PLAY]);
  table.close();
});

test('a hand can be watched again', () => {
  const table = openTable(3);
  table.sitDown(2);
  expectSameAgain(table, GameScene212, scene);
});

// playcount is the size of the table and the first number the friends at it. With 1 friend and
// playcount 2, one chair is left over.
test.each([
  [4, { ma: 1, js: 4, df: 1, playcount: 4, feetype: 1 }],
  [3, { ma: 4, js: 4, df: 5, playcount: 3, feetype: 2 }],
  // A bot takes the second chair.
  [1, { ma: 10, js: 8, df: 2, playcount: 2, feetype: 2 }],
])('%i friends play their rounds, who wins deals, and the bill adds up', (players, rules) => {
  // The number of friends serves as the seed, too.
  const table = openTable(players);
  table.openFriendTable(players, rules);
  const totals = [0, 0, 0, 0];
  const [{ player }] = table.seats;
  const ends: (typeof player.data.m_tEnd)[] = [];
  for (let round = 0; round < rules.js; round++) {
    expect(player.data.m_bDiss).toBe(false);
    table.playHand(() => compare(table));
    // The handler of SUB_S_GAMEEND assigns a newly read record for each hand, so keeping the
    // reference without a copy is enough.
    ends.push(player.data.m_tEnd);
    const { nWinLoseGold, nHuScore, nGangScore, nMaScore, nLiuJu } = player.data.m_tEnd;
    for (const [chair, gold] of nWinLoseGold.entries()) {
      totals[chair] += gold;
      // The gold of a hand must be the sum of its three parts for each chair.
      expect(gold).toBe(nHuScore[chair] + nGangScore[chair] + nMaScore[chair]);
    }
    // Unless nLiuJu is set, one entry of m_bMaCount has to equal the number in the rules: 1, 4 or
    // 10.
    if (!nLiuJu) expect(player.data.m_bMaCount).toContain(rules.ma);
  }
  // toMatchObject looks at the named fields alone. nTime must be the number of hands played, and
  // nReason 0 goes with a table that was played to its end.
  expect(player.data).toMatchObject({
    m_bDiss: true,
    m_tEnd3: { nWinLose: totals, nTime: rules.js, nReason: 0 },
  });
  expectWinnersDeal(ends);
  // Guards against a bill that agrees only because no gold changed hands.
  expect(totals.filter((total) => total !== 0).length).toBeGreaterThan(1);
  expect(table.close()).toEqual(nothingLeft);
});
