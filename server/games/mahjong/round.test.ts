/*
 * Plays short rounds through `Round.receive` and checks who is asked next, how many tiles each
 * hand holds and how the round ended. `open` puts fixed hands into a deal for three, gives chair 0
 * the drawn tile and returns a `move` that understands moves in words. A move becomes a packet of
 * bytes, as a client would send it, except for `silence`, which steps the clock instead.
 */
import { expect, test } from 'vitest';
import { fill } from '../../../src/base/record';
import { PlayerAction } from '../../../src/Game205/common/GameData';
import { ComboMahFlag } from '../../../src/mahjong/melds';
import { CMD_C_Action, CMD_C_PlayingMah } from '../../../src/mahjong/messages';
import { ASS_ACTION, ASS_PLAYING_MAH } from '../../../src/mahjong/subIds';
import { tiles } from '../../../src/mahjong/testing/hands';
import { arcadeTable } from '../../testing/arcadeTable';
import { bytesOf, Packet } from '../../wire/packet';
import { Deal205 } from '../mahjong205/Deal205';
import { Facts205 } from '../mahjong205/Facts205';
import { Actions } from './Actions';
import { type Ending, Round } from './Round';

const { AT_NONE, AT_PENG, AT_MKONG, AT_AKONG, AT_BKONG, AT_HU } = PlayerAction;
const actions: Record<string, number> = {
  pass: AT_NONE,
  pung: AT_PENG,
  kong: AT_MKONG,
  'concealed-kong': AT_AKONG,
  'added-kong': AT_BKONG,
  win: AT_HU,
};

/** Hands of 16 tiles, and one with a pung of the south wind on the table. */
const plain = '147d 258d 369c 147c 1345h';
/**
 * The two south winds allow a pung but no kong. The four 1d could be a concealed kong after a
 * draw, so they show that it is refused after a pung.
 */
const pair = '22h 1111d 258d 369c 147c 1h';
/**
 * The three south winds make a kong with another player's discard, or a concealed one in chair 0,
 * where the drawn tile is the fourth.
 */
const triplet = '222h 147d 258d 369c 147c 1h';
/**
 * Five runs and a lone south wind: a second one makes the pair and wins.
 */
const ready = '123d 456d 789d 123c 456c 2h';
const melded = '147d 258d 369c 147c 1h';
/** Wants the pung of the south wind. */
const hopeful = '123d 456d 789d 22h 55c 12c 1h';

/** Three players, of whom the first has drawn the south wind. Turns go towards the lower chairs. */
function open(hands: readonly string[]) {
  const [south] = tiles('2h');
  const { table, clock } = arcadeTable([0, 0, 0], {
    isAbsent: () => false,
    random: () => 0.5,
    tellReplay() {},
  });
  const deal = new Deal205(3, 0, () => 0.5);
  // The hands that were dealt are replaced, but the wall stays as it is, whatever tiles the new
  // ones hold.
  for (const [chair, seat] of deal.seats.entries()) {
    seat.hand = tiles(hands[chair]);
    if (hands[chair] === melded) seat.addMeld(ComboMahFlag.CMF_PUNG, south, 1, 3);
  }
  // Comes before `begin`, so chair 0 starts as after a draw, with 17 tiles, or 14 beside the pung.
  deal.seats[0].hand.push(south);
  // Stays undefined as long as the round goes on, which one of the rows checks.
  let end: Ending | undefined;
  const round = new Round(new Actions(table, deal, new Facts205(deal, 1)), (ending) => {
    end = ending;
  });
  round.begin();
  return {
    deal,
    /**
     * A move in words: chair, action and tile, which is the south wind unless another one is named. In a silence
     * the time for claims runs out.
     */
    move(text: string) {
      if (text === 'silence') return clock.step(10);
      const [chair, action, tile = '2h'] = text.split(' ');
      const [bMah] = tiles(tile);
      const [sub, record] =
        action === 'discard'
          ? [ASS_PLAYING_MAH, fill(CMD_C_PlayingMah, { bMah })]
          : [ASS_ACTION, fill(CMD_C_Action, { dwAction: actions[action], bMah })];
      round.receive(Number(chair), new Packet(0, sub, bytesOf(record)));
    },
    /** The players who are asked, how many tiles all hold, and the end. */
    get state() {
      const asked = [0, 1, 2].filter((chair) => round.powers.of(chair));
      // Melds are not counted: a pung takes a hand from 16 to 14, and a kong takes three and
      // brings one, which is 14 too.
      return { asked, held: deal.seats.map(({ hand }) => hand.length), end };
    },
  };
}

// A row names only the fields that it checks, as `toMatchObject` ignores the others. After chair 0
// the turn goes to chair 2, so when both others can win with its discard, chair 2 comes before
// chair 1.
test.each([
  [
    'an unclaimed discard: the next player draws',
    [plain, plain, plain],
    '0 discard',
    { asked: [2], held: [16, 16, 17] },
  ],
  [
    'a pung brings no new tile',
    [plain, pair, plain],
    '0 discard, 1 pung',
    { asked: [1], held: [16, 14, 16] },
  ],
  [
    'after it there is only a discard',
    [plain, pair, plain],
    '0 discard, 1 pung, 1 concealed-kong 1d',
    { held: [16, 14, 16] },
  ],
  ['a kong brings one', [plain, triplet, plain], '0 discard, 1 kong', { asked: [1], held: [16, 14, 16] }],
  ['a pair is no kong', [plain, pair, plain], '0 discard, 1 kong', { asked: [1], held: [16, 16, 16] }],
  ['a claim can be let go', [plain, pair, plain], '0 discard, 1 pass', { asked: [2], held: [16, 16, 17] }],
  ['silence lets it go', [plain, hopeful, plain], '0 discard, silence', { asked: [2], held: [16, 16, 17] }],
  ['a pung waits for who can win', [plain, pair, ready], '0 discard, 1 pung', { asked: [2], end: undefined }],
  ['a win goes before a pung', [plain, pair, ready], '0 discard, 1 pung, 2 win', { end: { winner: 2 } }],
  [
    'of two wins the next in turn counts',
    [plain, ready, ready],
    '0 discard, 1 win, 2 win',
    { end: { winner: 2 } },
  ],
  [
    'or the other, if that is let go',
    [plain, ready, ready],
    '0 discard, 1 win, 2 pass',
    { end: { winner: 1 } },
  ],
  [
    'a discard after a kong is remembered',
    [plain, triplet, ready.replace('2h', '1h')],
    '0 discard, 1 kong, 1 discard 1h, 2 win',
    { end: { winner: 2, isAfterKong: true } },
  ],
  ['four tiles make a kong', [triplet, plain, ready], '0 concealed-kong', { asked: [0], held: [14, 16, 16] }],
  ['three do not', [pair, plain, plain], '0 concealed-kong', { asked: [0], held: [17, 16, 16] }],
  [
    'a pung takes the fourth tile',
    [melded, plain, plain],
    '0 added-kong',
    { asked: [0], held: [14, 16, 16] },
  ],
  [
    'unless another player wins with it',
    [melded, plain, ready],
    '0 added-kong, 2 win',
    { end: { winner: 2 } },
  ],
])('%s', (_, hands, moves, expected) => {
  const table = open(hands);
  for (const move of moves.split(', ')) table.move(move);
  expect(table.state).toMatchObject(expected);
});

test('the hand ends without a winner when the wall is empty', () => {
  const table = open([plain, plain, plain]);
  // With no tile left for the next player, the unclaimed discard has to end the hand.
  while (table.deal.wall.left > 0) table.deal.wall.takeFront();
  table.move('0 discard');
  // This needs an `end` object without a winner; a round that still went on would leave `end`
  // itself undefined and fail.
  expect(table.state).toMatchObject({ asked: [], end: { winner: undefined } });
});
