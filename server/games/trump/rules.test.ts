/*
 * Checks scoring and throws with tables of cases. Caught points go through kindOf, first alone and
 * then as input to pointsOf, while beatablePart gets a lead and the hands of two other players.
 */
import { expect, test } from 'vitest';
import { cards, textOf } from '../../../src/cards/testing/notation';
import { GameLogic119 } from '../../../src/Game119/common/GameLogic119';
import { leadOf } from '../../../src/Game119/common/plays119';
import { Roles } from './Roles';
import { kindOf, pointsOf } from './score';
import { beatablePart } from './throws';

test.each([
  [0, 0],
  [5, 1],
  [20, 1],
  [25, 2],
  [60, 3],
  [65, 4],
  [75, 4],
  [80, 5],
  [95, 5],
  [100, 6],
  [195, 10],
  [200, 11],
  [260, 11],
])('%i points lie in band %i', (caught, kind) => {
  expect(kindOf(caught)).toBe(kind);
});

// With 45 points the band is 3, two below band 5 where the opponents start to win, so the worth is
// 2. A player alone gets 3 × 5 = 15.
test.each([
  [new Roles(0, 2), 45, 1, [2, -2, 2, -2]],
  [new Roles(0, 2), 80, 1, [-1, 1, -1, 1]],
  [new Roles(0, 2), 100, 2, [-4, 4, -4, 4]],
  [new Roles(1), 0, 1, [-5, 15, -5, -5]],
])('%o with %i points caught at x%i: %j', (roles, caught, times, points) => {
  expect(pointsOf(kindOf(caught), times, roles)).toEqual(points);
});

// An equal card beats nothing, and a beaten single falls before any pair is tried.
test.each([
  ['As Ks', ['Qs', 'Ah'], ''],
  ['As Ks', ['As', 'Ah'], 'Ks'],
  ['Ks Ks Qs', ['As 3s', 'Js Js'], 'Qs'],
  ['Ks Ks As', ['As', 'Js Js'], ''],
  ['9s 9s As', ['Js 3s', 'Js Js'], '9s 9s'],
  ['9s 9s 8s 8s As', ['Js Js 3s 3s', '7s 7s 6s 6s'], ''],
  ['RJ BJ', ['10h 10h', 'RJ'], 'BJ'],
])('of %s against %j falls: "%s"', (thrown, others, part) => {
  const logic = new GameLogic119();
  logic.set_key_card(cards('10h')[0]);
  const found = beatablePart(logic, leadOf(logic, cards(thrown)), others.map(cards));
  expect(textOf(found ?? [])).toBe(part);
});
