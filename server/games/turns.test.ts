import { expect, test } from 'vitest';
import { arcadeTable } from '../testing/arcadeTable';
import { Turns } from './Turns';

test('a player who takes over again from the server gets more time, but once for each question', () => {
  const { table, clock } = arcadeTable([0], { random: () => 0.5 });
  const answered: number[] = [];
  const turns = new Turns(
    table,
    (chair) => answered.push(chair),
    () => false,
  );
  turns.ask(0, 10);
  clock.step(9);
  turns.takeOver(0);
  expect(turns.secondsLeft(0)).toBe(5);
  clock.step(4);
  turns.takeOver(0);
  expect(turns.secondsLeft(0)).toBe(1);
  clock.step(1);
  expect(answered).toEqual([0]);
  turns.ask(0, 2);
  turns.takeOver(0);
  expect(turns.secondsLeft(0)).toBe(5);
});
