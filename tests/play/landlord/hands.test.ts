/*
 * Runs both landlord games whole, with the real server game on one side and headless players or
 * the real scene on the other. After the steps of a hand, the knowledge of each player is compared
 * with the server's table. Whole evenings, lost lines, replays and friend tables use random
 * players, whose choices hang on the seed. The last tests write the cards and the moves down
 * instead, so that the scores can be foretold.
 */
import { expect, test } from 'vitest';
import { landlord102, landlord110 } from '../../../server/games/landlord';
import type { Landlord } from '../../../server/games/landlord/Landlord';
import type { GameKind } from '../../../server/games/TableGame';
import { message, Packet } from '../../../server/wire/packet';
import { MDM_GF_GAME } from '../../../src/base/GlobalFrame';
import { fill, type WireRecord } from '../../../src/base/record';
import * as ids from '../../../src/cards/landlord/messages';
import * as sharedIds from '../../../src/cards/landlord/subIds';
import { faces } from '../../../src/cards/testing/landlordNotation';
import ERDDZScene from '../../../src/Game110/ERDDZScene';
import { scene as scene110 } from '../../../src/Game110/GameScene110.prefab';
import * as kind110 from '../../../src/Game110/logic/GameMessage110';
import * as kind102 from '../../../src/GameSRDDZ/common/GameMessageSRDDZ';
import { scene as scene102 } from '../../../src/GameSRDDZ/GameSceneSRDDZ.prefab';
import { SRDDZScene } from '../../../src/GameSRDDZ/SRDDZScene';
import { messageOrder } from '../support/messageOrder';
import { PlayTable } from '../support/PlayTable';
import { waitTooLong } from '../support/waitTooLong';
import { watchAgain } from '../support/watchAgain';
import { LandlordPerson, type Screen } from './LandlordPerson';
import { type Kind, LandlordPlayer } from './LandlordPlayer';
import { expectSameTable, type TableView } from './sameTable';
import { threePlayers } from './threePlayers';
import { twoPlayers } from './twoPlayers';

interface Game {
  house: GameKind;
  player: Kind;
  screen: Screen;
}

/**
 * The seed goes into the table, which gives each player its source of random numbers.
 */
const openTable = ({ house, player }: Game, seed: number) =>
  new PlayTable(house, seed, (chair, random) => new LandlordPlayer(player, chair, random));
type Table = ReturnType<typeof openTable>;
const joinByScreen = (table: Table, { screen }: Game) =>
  table.join((door) => new LandlordPerson(screen, table.random, door));

/**
 * The players at `table.seats` are always compared; a screen has to be handed in besides.
 */
const compare = (table: Table, ...views: TableView[]) => {
  for (const view of [...table.seats.map(({ player }) => player), ...views]) {
    expectSameTable(table.serverGame as Landlord, view);
  }
};
/**
 * What `close` has to report at the end of a test: a timer or a table that stays behind fails it.
 */
const nothingLeft = { timers: 0, tables: 0 };

/** Checks the order of messages in a hand. `own` are those by which this game finds its landlord. */
const orderWith = (own: Record<string, number>, deal: string, choice: string[], multiples: string) =>
  messageOrder(
    { ...sharedIds, ...own },
    {
      opening: `SUB_S_BASEPOINT ${deal} SUB_S_CLOCK`,
      course: [
        ...choice,
        `${multiples} SUB_S_GAME_START SUB_S_HANDCARDCOUNT SUB_S_CLOCK`,
        `SUB_S_OUT_CARD SUB_S_HANDCARDCOUNT (${multiples})? SUB_S_CLOCK`,
        'SUB_S_PASS_CARD SUB_S_CLOCK',
        // The server begins to play for a player, or stops.
        'SUB_S_TUOGUAN SUB_S_CLOCK?',
      ],
      ending: `SUB_S_OUT_CARD SUB_S_HANDCARDCOUNT (${multiples}){0,2} SUB_S_DETAILGAMEMUL SUB_S_GAME_END`,
    },
  );
/**
 * Taken out by name, because the short property form below makes these names the keys that the
 * patterns refer to.
 */
const { SUB_S_JIAO_FEN, SUB_S_JIA_BEI } = kind102;
const { SUB_S_JIAO_LAND, SUB_S_QIANG_LAND } = kind110;

const three: Game = {
  house: landlord102,
  player: threePlayers,
  screen: { scene: scene102, type: SRDDZScene },
};
const two: Game = {
  house: landlord110,
  player: twoPlayers,
  screen: { scene: scene110, type: ERDDZScene },
};

/**
 * Each game is paired with the seeds 1 to 20, which makes 40 evenings of ten hands. The patterns
 * differ only in how a landlord is found, in what a deal consists of, and in how many messages
 * tell the multiples: three in one game, one in the other.
 */
const evenings = [
  {
    game: three,
    // Bids, and a new deal when no player wants to be the landlord; then doubling.
    expectOrder: orderWith(
      { SUB_S_JIAO_FEN, SUB_S_JIA_BEI },
      'SUB_S_SEND_CARD',
      ['SUB_S_JIAO_FEN SUB_S_CLOCK?', 'SUB_S_SEND_CARD SUB_S_CLOCK', 'SUB_S_JIA_BEI SUB_S_CLOCK?'],
      'SUB_S_GAMEMULINFO SUB_S_GAMEMULINFO SUB_S_GAMEMULINFO',
    ),
  },
  {
    game: two,
    expectOrder: orderWith(
      { SUB_S_JIAO_LAND, SUB_S_QIANG_LAND },
      'SUB_S_FIRSTACTIONDATA SUB_S_SEND_CARD',
      [
        'SUB_S_JIAO_LAND SUB_S_CLOCK?',
        'SUB_S_FIRSTACTIONDATA SUB_S_SEND_CARD SUB_S_CLOCK',
        'SUB_S_QIANG_LAND SUB_S_CLOCK?',
      ],
      'SUB_S_GAMEMULINFO',
    ),
  },
].flatMap((evening) => Array.from({ length: 20 }, (_, i) => ({ ...evening, seed: i + 1 })));

test.each(evenings)('evening $seed of kind $game.house.kind: ten hands against the clock', (evening) => {
  const { game, expectOrder, seed } = evening;
  const table = openTable(game, seed);
  const screen = joinByScreen(table, game);
  // The remainder is at most one less than the number of chairs, so a chair stays free for the
  // screen. With three chairs, seed 5 seats two players and seed 6 none.
  table.sitDown(seed % game.house.chairs);
  for (let round = 0; round < 10; round++) {
    // The pattern describes a single hand from its opening to its ending, so what was heard in the
    // hand before has to go.
    for (const { player } of table.seats) player.heard = '';
    table.playHand(() => compare(table, screen));
    for (const { player } of table.seats) expectOrder(player.heard);
  }
  expect(table.close()).toEqual(nothingLeft);
});

test.each([three, two])(
  'kind $house.kind, a lost line: everything is in its place when the player is back',
  (game) => {
    // The seed also chooses the case: how many steps are played before the line is lost, whether
    // the player is away for 3 seconds (odd) or 12 (even), and the second argument of `comeBack`,
    // which is false for every third seed. Seed 6 thus means six steps, 12 seconds and false.
    for (let seed = 1; seed <= 25; seed++) {
      const table = openTable(game, seed);
      table.sitDown(game.house.chairs);
      table.startHand();
      for (let step = 0; step < seed; step++) table.step();
      const [seat] = table.seats;
      table.drop(seat);
      // After ten seconds the server plays in the player's place.
      table.pass(seed % 2 ? 3 : 12);
      // The hand may have ended while the player was away, and then there is nothing to come back
      // to.
      if (table.isPlaying) {
        table.comeBack(seat, seed % 3 > 0);
        // Compared at once, before further messages could fill in what the return has left out.
        compare(table);
        table.playOn(() => compare(table));
      }
      expect(table.close()).toEqual(nothingLeft);
    }
  },
);

test.each([three, two])(
  'kind $house.kind: a player who does not want another hand in time is sent away, and reads why',
  (game) => {
    const table = openTable(game, 1);
    joinByScreen(table, game);
    waitTooLong(table);
  },
);

test.each([three, two])(
  'kind $house.kind: the scene comes back by itself, in bidding and in play',
  (game) => {
    for (let seed = 1; seed <= 20; seed++) {
      const table = openTable(game, seed);
      const screen = joinByScreen(table, game);
      // One chair is left for the screen, which has joined already.
      table.sitDown(game.house.chairs - 1);
      table.startHand();
      for (let step = 0; step < seed; step++) table.step();
      screen.loseLine();
      table.pass(1);
      // The second that has passed may have ended the hand, so this comparison is made only while
      // one is running.
      if (table.isPlaying) compare(table, screen);
      table.playOn(() => compare(table, screen));
      expect(table.close()).toEqual(nothingLeft);
    }
  },
);

test.each([three, two])('kind $house.kind: a hand can be watched again', ({ house, player, screen }) => {
  const table = openTable({ house, player, screen }, 3);
  table.sitDown(1);
  table.playHand(() => {});
  // Read before another hand can begin, because `deal` clears `end`.
  const { lGameScore, bCardCount } = table.seats[0].player.end!;
  const watcher = watchAgain(table, screen.type, screen.scene);
  // Two minutes, within which the replay has to reach its settlement.
  table.pass(120);
  const { results, data, chairs, m_pSettlementLayer } = watcher.scene;
  expect(m_pSettlementLayer.node.active).toBe(true);
  expect(results.left.map(({ length }) => length)).toEqual(bCardCount);
  // The scene keeps the gains by place on the screen and the server tells them by chair, so
  // `viewOf` has to translate before the two lists can be compared.
  expect(chairs.map((chair) => data.m_nWinLoseGold[watcher.scene.viewOf(chair)])).toEqual(lGameScore);
  watcher.leave();
});

// `js` is the number of rounds: the test plays that many and expects the bill after the last.
test.each([
  [three, { js: 4, feetype: 1, pwd: 6 }],
  [three, { js: 8, feetype: 2, df: 2, pwd: 6 }],
  [two, { js: 4, feetype: 1, df: 1, limit: 15000, pwd: 5 }],
])('friends play their rounds, and the bill adds up', (game, rules) => {
  const table = openTable(game, 5);
  const { chairs } = game.house;
  table.openFriendTable(chairs, rules);
  const totals = Array<number>(chairs).fill(0);
  const [{ player }] = table.seats;
  for (let round = 1; round <= rules.js; round++) {
    // Checked before each round, so that a bill that comes too early is noticed.
    expect(player.bill).toBeUndefined();
    table.playHand(() => compare(table));
    // `end` belongs to the round just played, since each deal clears it; the sums are kept here to
    // be held against the bill.
    for (const [chair, score] of player.end!.lGameScore.entries()) totals[chair] += score;
  }
  // The bill has to come before the end of the last hand. Only the tail is compared, because
  // `heard` has been growing since the first round.
  const last = [ids.SUB_S_DETAILGAMEMUL, ids.SUB_S_GAMEEND2, ids.SUB_S_GAME_END].join(' ');
  expect(player.heard.endsWith(last)).toBe(true);
  expect(player.bill).toMatchObject({ nWinLoseScore: totals, nReason: 0 });
  expect(table.close()).toEqual(nothingLeft);
});

/** A hand among friends that goes as written. `play` deals anew, and returns the scores from the landlord on. */
function scripted(game: Game, rules: Record<string, number>) {
  const table = openTable(game, 1);
  table.openFriendTable(game.house.chairs, { js: 4, feetype: 1, ...rules });
  table.startHand();
  // Holds the hand that runs now, so the functions returned below serve for this one hand only.
  const hand = (table.serverGame as Landlord).hand!;
  // Hands the record straight to the hand in the name of the chair whose turn it is, so a script
  // need not say who acts.
  const answer = (sub: number, record?: WireRecord) => {
    const { body } = message(MDM_GF_GAME, sub, record);
    hand.receive(hand.turn.chair, new Packet(MDM_GF_GAME, sub, body));
  };
  // To be called once the landlord is found: the chair on turn is then the landlord, who leads,
  // and gets the first of `hands`. If that is chair 2 of three, `chairs` is 2, 0, 1.
  const play = (hands: string[], plays: string[]) => {
    const chairs = hands.map((_, place) => (hand.turn.chair + place) % hands.length);
    // Replaces the cards that were dealt, so that a few plays are enough to end the hand.
    for (const [place, chair] of chairs.entries()) hand.deal.hands[chair] = faces(hands[place]);
    for (const text of plays) {
      // An empty text stands for a pass.
      const bCardData = faces(text);
      if (text)
        answer(ids.SUB_C_OUT_CART, fill(ids.CMD_C_OutCard, { bCardData, bCardCount: bCardData.length }));
      else answer(ids.SUB_C_PASS_CARD);
    }
    // The players have to receive the last messages first; until then `end` is not set.
    table.deliver();
    const { lGameScore } = table.seats[0].player.end!;
    return chairs.map((chair) => lGameScore[chair]);
  };
  return { hand, answer, play };
}

// With a bid of three, each farmer wins or loses 3, and the landlord the sum of both. The stake
// doubles if the farmers never play, or if the landlord plays only once and loses: 3 × 2 = 6, so
// 12 for the landlord. In the bomb case both doublings meet: 3 × 2 × 2 = 12, so 24. In the last
// case the refused moves leave the turn where it is, and the same player answers again.
test.each([
  ['the farmers never play', ['4 K', '5', '5'], ['4', '', '', 'K'], [12, -6, -6]],
  ['a farmer has played', ['4 K', '5 6', '5'], ['4', '5', '', 'K'], [6, -3, -3]],
  ['the landlord has only led', ['4 6 K', '5 A', '5'], ['4', '5', '', '', 'A'], [-12, 6, 6]],
  ['the landlord has played again', ['4 6 K', '5 A', '5'], ['4', '5', '', '6', 'A'], [-6, 3, 3]],
  ['a bomb falls', ['4 K', '5 5 5 5 6', '5'], ['4', '5 5 5 5', '', '', '6'], [-24, 12, 12]],
  [
    'nobody may pass on a lead, or play a low card or one they do not have',
    ['6 K', '5 7', '5'],
    ['', '6', '5', '8', '7', '', 'K'],
    [6, -3, -3],
  ],
])('a bid of three, and %s', (_, hands, plays, scores) => {
  const { answer, play } = scripted(three, { pwd: 6 });
  answer(kind102.SUB_C_JIAO_FEN, fill(kind102.CMD_C_JiaoFen, { bJiaoFen: 3 }));
  // One answer from each of the three players; with 0 from all of them the stake stays as bid.
  for (const _ of hands) answer(kind102.SUB_C_JIA_BEI, fill(kind102.CMD_C_JiaBei, { bJiaBei: 0 }));
  expect(play(hands, plays)).toEqual(scores);
});

test('between two players a grab and a pair at the bottom double the stakes, and the farmer may keep a card', () => {
  const { hand, answer, play } = scripted(two, { df: 1, limit: 15000, pwd: 5 });
  // Exchanged before anyone calls, so that the pair is there when the landlord is settled.
  hand.deal.bottom.splice(0, 3, ...faces('5 5 K'));
  answer(kind110.SUB_C_JIAO_LAND, fill(kind110.CMD_C_JiaoLand, { bJiaoLand: 1 }));
  for (const bQiangLand of [1, 0])
    answer(kind110.SUB_C_QIANG_LAND, fill(kind110.CMD_C_QiangLand, { bQiangLand }));
  // The stake of 1 is doubled by the grab and again by the pair, which makes 4. The landlord has
  // played twice, so nothing more is added, and the farmer wins with the queen still in hand.
  expect(play(['6 8 K', '7 9 Q'], ['6', '7', '8', '9'])).toEqual([-4, 4]);
});
