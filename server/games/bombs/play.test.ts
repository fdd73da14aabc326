import { expect, test } from 'vitest';
import { fill } from '../../../src/base/record';
import { cards } from '../../../src/cards/testing/notation';
import { SUB_S_OUT_CARDS, SUB_S_PASS, struct_out_cards } from '../../../src/Game108/common/GameMessage108';
import { bytesOf, Packet } from '../../wire/packet';
import { house } from '../bombs108/house';
import type { GameTable } from '../TableGame';
import { choosePlay } from './brain';
import { Hands } from './Hands';
import { Play } from './Play';
import type { Turn } from './Turn';

/**
 * One hand per chair, from chair 0. Chair 1 has a single card, so its 5d puts it out at once.
 */
const hands = ['3d 9d', '5d', '4d 6d', '7d 8d'];

/** Plays of the chairs in turn; an empty one is a pass. */
test.each([
  ['all others have passed: the winner leads', {}, ['3d', '', '4d', '', '', ''], [0, 1, 2, 3, 0, 1, 2]],
  ['the winner is out: the next player leads', {}, ['3d', '5d', '', '', ''], [0, 1, 2, 3, 0, 2]],
  ['the winner is out: the partner leads', { heir: 3 }, ['3d', '5d', '', '', ''], [0, 1, 2, 3, 0, 3]],
  ['a player who is out is left out', {}, ['3d', '5d', '6d', '', '9d', ''], [0, 1, 2, 3, 0, 2, 3]],
  ['nobody passes on a lead', {}, ['', '3d'], [0, 0, 1]],
  ['a low card, or one of others, does not count', {}, ['9d', '5d', 'Kd', ''], [0, 1, 2]],
  ['who can beat the trick has to', { mustBeat: true }, ['3d', '', '5d'], [0, 1, 1, 2]],
])('%s', (_, { heir, mustBeat }: { heir?: number; mustBeat?: boolean }, plays, asked) => {
  const turns: number[] = [];
  const turn = {
    ask: (chair: number) => turns.push(chair),
    // A reminder counts as asking the same chair again: [0, 0, 1] means that chair 0 still had to
    // lead after its pass.
    remind: () => turns.push(turns.at(-1)!),
    take() {},
  };
  const table = { tell() {}, tellEach() {} } as unknown as GameTable;
  const events = { played() {}, heir: () => heir, isOver: () => false, end() {} };
  const play = new Play(
    table,
    { ...house, mustBeat },
    new Hands(hands.map(cards), house.records),
    turn as unknown as Turn,
    events,
  );
  play.start(0);
  for (const text of plays) {
    const _byte_out_cards = cards(text);
    const record = fill(struct_out_cards, { _byte_out_cards, _int_out_cards_count: _byte_out_cards.length });
    // The sender is the chair asked last, so a play that is refused leaves the next text to the
    // same chair.
    play.receive(turns.at(-1)!, new Packet(0, text ? SUB_S_OUT_CARDS : SUB_S_PASS, bytesOf(record)));
  }
  expect(turns).toEqual(asked);
});

// 5d is hinted first but does not beat 9d, so the next hint, Jd, has to be chosen. Kd would win
// too, but no hint names it.
test('a hint that does not count is never played in place of a player', () => {
  const rules = { ...house.rules, hints: () => ['5d', 'Jd'].map(cards) };
  const trick = { cards: cards('9d'), isLast: false };
  const situation = { hand: cards('5d Jd Kd'), trick, isPartnersTrick: false, fewest: 9 };
  expect(choosePlay(rules, situation)).toEqual(cards('Jd'));
});
