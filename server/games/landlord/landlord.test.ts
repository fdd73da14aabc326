/*
 * Checks the landlord games at three levels: the estimate of turns and the choice of plays on
 * written hands, the stakes as plain arithmetic, and whole games at a test table with controlled
 * chance and clock.
 */
import { expect, test } from 'vitest';
import { seededRandom } from '../../../src/base/testing/random';
import { GS_WK_PLAYING, SUB_C_TUOGUAN } from '../../../src/cards/landlord/messages';
import { faces, facesOf } from '../../../src/cards/testing/landlordNotation';
import { SUB_C_JIAO_LAND } from '../../../src/Game110/logic/GameMessage110';
import { GameLogic } from '../../../src/GameSRDDZ/common/GameLogicSRDDZ';
import { SUB_C_JIAO_FEN } from '../../../src/GameSRDDZ/common/GameMessageSRDDZ';
import { arcadeTable } from '../../testing/arcadeTable';
import { Packet } from '../../wire/packet';
import { landlord102, landlord110 } from '.';
import { choosePlay } from './brain';
import { turnsNeeded } from './handValue';
import { stakesOf, worthOf } from './stakes';

const rules = new GameLogic();

// In the fourth row the wings differ in size, so the plane can't take both. Two triples with one
// companion each still make two turns: four groups less two.
test.each([
  ['3 4 5 6 7', 1],
  ['3 4 5 6 7 7 7 7', 2],
  ['3 3 3 4 4 4 9 J', 1],
  ['3 3 3 4 4 4 9 J J', 2],
  ['3 3 3 9 J', 2],
  ['3 3 4 4 5 5 BJ RJ', 2],
])('%s goes in %i turns', (hand, turns) => expect(turnsNeeded(faces(hand))).toBe(turns));

// The two bomb rows have the same cards. The hand is worth 8 - 4 * 7 = -20, and -21 after the bomb
// is played. Normally -21 doesn't beat -20, so the bot passes; against an opponent with one card
// the bar drops by 16 to -36, and it bombs.
test.each([
  ['leads low and leaves lines whole', '3 5 6 7 8 9 K A', '', {}, '3'],
  ['ends the hand when it can', '5 5 5 9 9', '', {}, '5 5 5 9 9'],
  ['takes a low card with a loose one', '4 9 J J 2', '7', {}, '9'],
  ['breaks no pair for it', '4 J J Q Q', '7', {}, ''],
  ['keeps a bomb for better times', '4 6 9 9 9 9 Q', 'K', {}, ''],
  ['bombs a player who is nearly out', '4 6 9 9 9 9 Q', 'K', { opponentCards: 1 }, '9 9 9 9'],
  ['leaves the partner the trick', '4 9 J J 2', '7', { isPartnersTrick: true }, ''],
  ['takes it from the partner to be out', '2', '7', { isPartnersTrick: true }, '2'],
  ['leads high before the last card', '3 9 A A K', '', { opponentCards: 1 }, 'A A'],
  ['leads no triple as wings', '6 6 6 7 7 7 8 8 8 Q Q Q', '', {}, '6 6 6 7 7 7 8 8 8'],
  ['answers with none', '6 6 6 7 7 7 8 8 8 9 9 9', '3 3 3 4 4 4 5 5 5 8 9 J', {}, ''],
])('a bot %s: %s on "%s"', (_, hand, trick, situation, play) => {
  // Ten cards are enough to switch off both the urge to stop an opponent and the risk of leading
  // low. A row's own situation is spread later and overrides these values.
  const usual = { isPartnersTrick: false, opponentCards: 10 };
  const cards = choosePlay(rules, {
    hand: faces(hand),
    trick: rules.cardsToCombo(faces(trick)),
    ...usual,
    ...situation,
  });
  // A pass is undefined, and is compared as an empty play.
  expect(facesOf(cards ?? [])).toBe(play);
});

// The landlord's worth equals the sum of the farmers'. When all double, each farmer has 2 * 4 = 8,
// and the landlord 4 + (8 - 2) * 2 = 16.
test.each([
  ['nobody doubles', [1, 1, 1], [2, 4, 2]],
  ['a farmer doubles', [2, 1, 1], [4, 6, 2]],
  ['the landlord doubles', [1, 2, 1], [4, 8, 4]],
  ['all double', [2, 2, 2], [8, 16, 8]],
])('a bid of two; %s', (_, doubles, worth) => {
  const stakes = stakesOf(1, 2, doubles);
  expect(stakes.map((of, chair) => worthOf(of, chair === 1))).toEqual(worth);
});

test('who comes back in the middle of the bids is told the highest', () => {
  // A random value of 0 makes chair 0 the first bidder, so its bid below is in turn.
  const { table } = arcadeTable([0, 0, 0], { description: '', isAbsent: () => false, random: () => 0 });
  const game = landlord102.open(table);
  game.startHand();
  game.receive(0, new Packet(0, SUB_C_JIAO_FEN, Uint8Array.of(2)));
  const { snapshot } = game.show({ chair: 1, isOnlooker: false, seesCards: true });
  expect(snapshot).toMatchObject({ wCurrentUser: 1, bMaxFen: 2 });
});

test.each([
  [landlord102, SUB_C_JIAO_FEN],
  [landlord110, SUB_C_JIAO_LAND],
])(
  'game $kind: who refuses deal after deal does not hold up players who are away',
  ({ chairs, open }, bid) => {
    // The fixed seed deals the same cards in each run.
    const { table, clock } = arcadeTable(Array<number>(chairs).fill(0), {
      isAbsent: () => false,
      random: seededRandom(7),
      tellReplay() {},
    });
    const game = open(table);
    game.startHand();
    for (let chair = 1; chair < chairs; chair++)
      game.receive(chair, new Packet(0, SUB_C_TUOGUAN, Uint8Array.of(1)));
    // The limit ends the loop even if play never starts; the check below then fails instead of the
    // test hanging.
    for (let seconds = 0; seconds < 300 && game.status !== GS_WK_PLAYING; seconds++) {
      // Once the bidding is over, `bid` ignores this message, so it doesn't answer the next step
      // for chair 0.
      game.receive(0, new Packet(0, bid, Uint8Array.of(0)));
      clock.step(1);
    }
    expect(game.status).toBe(GS_WK_PLAYING);
  },
);
