import { expect, test, vi } from 'vitest';
import { fish311 } from '../../../server/games/fish';
import { expectNothingPilesUp, mostWhile, openArcade } from './evenings';
import { FishPerson } from './FishPerson';

vi.setConfig({ testTimeout: 60_000 });

test('an evening at the pond: after every shot the gold is what the server says, also after a lost line, and nothing piles up', () => {
  const { table, person } = openArcade(fish311, 5, FishPerson);
  const amounts = new Set<number>();
  table.pass(10);
  const minutes = Array.from({ length: 6 }, (_, minute) => {
    if (minute === 2) {
      person.loseLine();
      table.pass(5);
    }
    if (minute % 2) expect(person.aim()).toBe(true);
    return mostWhile(person, 240, (moment) => {
      if (moment % 40 === 0) person.move();
      table.pass(0.25);
      const { gold } = table.table.seats[person.chair]!.user;
      expect(person.gold).toBe(gold);
      amounts.add(gold);
    });
  });
  expect(amounts.size).toBeGreaterThan(300);
  expectNothingPilesUp(minutes, 60);
  expect(table.close()).toEqual({ timers: 0, tables: 0 });
});
