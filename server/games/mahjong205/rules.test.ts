/*
 * Checks the rules of this game on short hands written as text: what can be laid out, what a win
 * is worth, who pays, which claim goes first and what onlookers see. The first tests call the rule
 * functions on seats filled only with the fields they need. Tests of vouchers and payments go
 * through dealTo, which builds a deal and its actions on a test table whose methods record what
 * they are given.
 */
import { expect, test } from 'vitest';
import { fill } from '../../../src/base/record';
import { HuType, LIE_MAH_BACK, ULS_TANF, ULS_WUFENG } from '../../../src/Game205/common/GameData';
import { ASS_HAND_MAH, ASS_HAND_MAH2 } from '../../../src/Game205/common/GameMessage';
import type { ComboMah } from '../../../src/mahjong/tableRecords';
import { melds, tiles } from '../../../src/mahjong/testing/hands';
import { arcadeTable } from '../../testing/arcadeTable';
import { Claims } from '../mahjong/Claims';
import type { Deal, Offer } from '../mahjong/Deal';
import { winPoints } from '../mahjong/pay';
import { Seat } from '../mahjong/Seat';
import type { GameTable } from '../TableGame';
import { Actions205 } from './Actions205';
import { Deal205 } from './Deal205';
import { endHand } from './ending';
import { Facts205 } from './Facts205';
import { isLayOut, layOutSets, layOutSingles } from './layOuts';
import { houseRules } from './rules';
import { circumstances, huType, winValue } from './score';

const seat = (values: Partial<Seat>) => fill(Seat, values);

// Spare copies go along with their set: in the third row the second 1h and 5h are offered too,
// because layOutSets filters the hand without removing duplicates.
test.each([
  ['1234h 5h 1d', '1234h'],
  ['1123h 567h', '567h'],
  ['11234h 5567h 1b', '11234h 5567h 1b'],
  ['123h 56h 1b', '1b'],
  ['123h 56h', ''],
])('of %s can be laid out: "%s"', (hand, laidOut) => {
  const offered = laidOut ? tiles(laidOut) : [];
  // The order of the tiles doesn't matter here, so both sides are sorted the same way.
  expect(layOutSets(seat({ hand: tiles(hand) })).sort()).toEqual(offered.sort());
});

// A whole set doesn't excuse a stray tile: in 567h 1h the dragons are complete, but 1h needs all
// four winds. 1d belongs to no set at all.
test.each([
  ['1234h 1b', true],
  ['1234567h', true],
  ['123h', false],
  ['567h 1h', false],
  ['1b 1d', false],
])('%s laid out together: %s', (chosen, isFine) => {
  expect(isLayOut(tiles(chosen))).toBe(isFine);
});

test('single winds may follow the four', () => {
  const hand = tiles('113h 5h');
  expect(layOutSingles(seat({ hand }))).toEqual([]);
  // The second 1h is dropped, as each kind is offered once, and 5h stays out because only the mark
  // for winds is set.
  expect(layOutSingles(seat({ hand, status: ULS_TANF }))).toEqual(tiles('13h'));
});

/**
 * The options left out count as on, and without a style there are three players. The plain rules
 * switch off the windless point, the banker's payment and the point for drawing.
 */
const all = houseRules({ js: 0, df: 1, feetype: 2 });
const plain = houseRules({ js: 4, df: 1, feetype: 1, cz: 0, wf: 0, zm: 0 });
const { HT_HU_ZIMO, HT_HU_GANGSHANGHUA, HT_HU_GANGSHANGPAO, HT_HU_QIANGGANG, HT_HU_TIANHU, HT_HU_DIHU } =
  HuType;

// The values add up from fans and extras. With all sets and a bamboo laid out, the plain win gives
// 1, the two sets 2 and the bamboo 1, so 4.
test.each([
  ['a plain win', '123d 456d 789d 123c 456c 22h', '', {}, 0, all, 1],
  ['one suit of pungs', '111d 222d 333d 99d', '555d 777d', {}, 0, all, 4],
  ['seven pairs', '113355d 11335577c', '222h', {}, 0, all, 3],
  ['seven pairs, two of them equal', '113355d 11335555c', '222h', {}, 0, all, 4],
  ['seven pairs in one suit', '11223344556677d', '999d', {}, 0, all, 5],
  ['seven pairs in one suit, two of them equal', '11223344445566d', '999d', {}, 0, all, 6],
  ['drawn by oneself', '123d 456d 789d 123c 456c 22h', '', {}, HT_HU_ZIMO, all, 2],
  ['drawn where that pays nothing', '123d 456d 789d 123c 456c 22h', '', {}, HT_HU_ZIMO, plain, 1],
  ['after a kong', '123d 456d 789d 123c 22h', '*5555c', {}, HT_HU_ZIMO | HT_HU_GANGSHANGHUA, all, 5],
  [
    'all sets and a bamboo laid out',
    '123d 456d 789d 123c 456c 22d',
    '',
    { laidOut: tiles('1234567h 1b') },
    0,
    all,
    4,
  ],
  ['the four winds laid out', '123d 456d 789d 123c 456c 22h', '', { laidOut: tiles('1234h') }, 0, all, 2],
  ['dealt no wind', '123d 456d 789d 123c 456c 22d', '', { status: ULS_WUFENG }, 0, all, 2],
])('%s', (_, hand, onTable, values, how, rules, value) => {
  const winner = seat({ hand: tiles(hand), melds: melds(onTable) as ComboMah[], ...values });
  expect(winValue(winner, huType(winner.hand, winner.melds) | how, rules)).toBe(value);
});

/**
 * An offer decides the first two checks of circumstances; cases without one are wins on a drawn
 * tile.
 */
const offered = (origin: Offer['origin']) => ({ offer: { from: 2, tile: 1, origin } });
const pung = seat({ melds: melds('555c') as ComboMah[] });
const later = seat({ discards: tiles('1d') });

// The pung lies on chair 0 and still ends the first turn of chair 1, since melds of all seats
// count. Of the discards, only the winner's own do.
test.each<[string, Partial<Deal>, boolean, number]>([
  ['a discard', offered('discard'), false, 0],
  ['what a player discards after a kong', offered('discard'), true, HT_HU_GANGSHANGPAO],
  ['a tile that was to join a pung', offered('kong'), false, HT_HU_QIANGGANG],
  ['the tile that is drawn for a kong', {}, true, HT_HU_ZIMO | HT_HU_GANGSHANGHUA],
  ['the tiles that were dealt to the banker', { banker: 1 }, false, HT_HU_ZIMO | HT_HU_TIANHU],
  ['the first tile of another player', {}, false, HT_HU_ZIMO | HT_HU_DIHU],
  ['a first tile after a pung', { seats: [pung, seat({}), seat({})] }, false, HT_HU_ZIMO],
  ['a later tile', { seats: [seat({}), later, seat({})] }, false, HT_HU_ZIMO],
])('a win with %s', (_, values, isAfterKong, how) => {
  // Chair 1 is the winner in each case, so the default banker 0 makes it another player.
  const deal = { banker: 0, seats: [seat({}), seat({}), seat({})], ...values } as Deal;
  expect(circumstances(deal, 1, isAfterKong)).toBe(how);
});

/** The first moments of a hand of three, in which the player on chair 1 has these tiles. */
function dealTo(hand: string, own: Partial<GameTable>) {
  const { table } = arcadeTable([0, 0, 0], { tellReplay() {}, ...own });
  // A fixed number instead of chance gives the same deal on each run. Chair 1's hand is then
  // replaced, without taking its new tiles out of the wall.
  const deal = new Deal205(3, 0, () => 0.3);
  deal.seats[1].hand = tiles(hand);
  return new Actions205(table, deal, new Facts205(deal, 1));
}

test.each([
  ['both ones of bamboo laid out', [1], '11b 567h', ''],
  ['one of them beside a claimed kong', [], '1b 1234h', ''],
  ['a concealed kong', [2], '', '56c'],
  ['all winds and dragons', [1, 3], '11b 1234567h', ''],
])('%s: %o gift vouchers, once in a hand, and none among friends', (_, vouchers, laidOut, concealed) => {
  // Each kind of table gets a new deal, so vouchers given in the first run can't hold back those
  // of the second.
  const given = [false, true].map((isFriendTable) => {
    const amounts: number[] = [];
    const giveVouchers = (_: number, amount: number) => void amounts.push(amount);
    const actions = dealTo('11b 1234567h 55556666c', { isFriendTable, giveVouchers });
    // The claimed kong is put straight among the melds, not made through the actions.
    actions.deal.seats[1].melds.push(...(melds('7777c') as ComboMah[]));
    for (const tile of tiles(concealed)) actions.concealedKong(1, tile);
    if (laidOut) actions.layOutSets(1, tiles(laidOut));
    return amounts;
  });
  // Two concealed kongs in the third row still yield a single 2.
  expect(given).toEqual([vouchers, []]);
});

test('who pays', () => {
  // Both losers pay 4. With a giver on chair 2, that player pays both shares, 8, and chair 0
  // nothing.
  expect(winPoints(3, 1, 4)).toEqual([-4, 8, -4]);
  expect(winPoints(3, 1, 4, 2)).toEqual([0, 8, -8]);
  expect(winPoints(2, 0, 4, 1)).toEqual([4, -4]);
});

// In the third row the win is worth 1, plus 1 for drawing and 1 without winds: two losers pay 3
// each, so the winner gets 6.
test.each([
  ['the banker pays for a hand without a winner', all, undefined, undefined, [-2, 1, 1]],
  ['or nobody does', plain, undefined, undefined, [0, 0, 0]],
  ['all pay for a drawn tile, and for a hand without winds', all, 1, undefined, [-3, 6, -3]],
  ['its giver pays for a discard', all, 1, 2, [0, 4, -4]],
  ['for a hand without winds only where that pays', plain, 1, 2, [0, 2, -2]],
])('%s', (_, rules, winner, from, points) => {
  const booked: number[][] = [];
  const actions = dealTo('123d 456d 789d 123c 456c 2d', { endHand: (points) => void booked.push(points) });
  const { deal } = actions;
  const [last] = tiles('2d');
  // The hand must be in place before this: winValue reads the windless mark from the seat and
  // doesn't look at the rule.
  actions.open(rules.paysWindless);
  // With a discard of its own the player is past the first turn; otherwise a drawn win would count
  // as one on the first tile.
  deal.seats[1].discards.push(last);
  if (from === undefined) deal.seats[1].hand.push(last);
  else deal.offer = { from, tile: last, origin: 'discard' };
  endHand(actions, rules, { winner });
  expect(booked).toEqual([points]);
});

test('the best claim waits only for those who could go before it', () => {
  // Each pair is a chair and the best rank it could claim with; the lower rank goes first. Chair 0
  // could still beat the win of rank 2, so nothing is decided until it passes.
  const claims = new Claims<string>([
    [0, 1],
    [1, 9],
    [2, 2],
  ]);
  claims.claim(1, 'pung', 9);
  claims.claim(2, 'win', 2);
  expect(claims.isDecided).toBe(false);
  claims.pass(0);
  expect([claims.isDecided, claims.winner]).toEqual([true, { chair: 2, action: 'win' }]);
});

test('onlookers see backs until the player lets them see more', () => {
  const deal = new Deal205(3, 0, () => 0.3);
  const see = (chair: number, seesCards: boolean) => {
    const [sub, record] = new Facts205(deal, 1).hand(0, { chair, isOnlooker: true, seesCards });
    return [sub, record];
  };
  const { hand } = deal.seats[0];
  expect(see(0, true)).toMatchObject([ASS_HAND_MAH, { nCount: 17, bMah: hand }]);
  expect(see(0, false)).toMatchObject([ASS_HAND_MAH, { nCount: 17, bMah: hand.map(() => LIE_MAH_BACK) }]);
  // Seeing cards holds only for the chair that the onlooker sits at: from chair 1, the hand of
  // chair 0 comes as the other message.
  expect(see(1, true)).toMatchObject([ASS_HAND_MAH2, { nCount: 17 }]);
});
