import { expect, test, vi } from 'vitest';
import { fish311 } from '../../../server/games/fish';
import { PlayTable } from '../support/PlayTable';
import { FishPerson } from './FishPerson';

vi.setConfig({ testTimeout: 60_000 });

const { kind } = fish311;
const nobody = () => {
  throw new Error('Bots take the other chairs');
};

test('an evening at the pond: after every shot the gold is what the server says, also after a lost line, and nothing piles up', () => {
  const table = new PlayTable(fish311, 5, nobody);
  const person = table.join((connect, port, userId) => new FishPerson({ kind, connect, port, userId }));
  const amounts = new Set<number>();
  table.pass(10);
  const minutes = Array.from({ length: 6 }, (_, minute) => {
    const most = { nodes: 0, actions: 0, timers: 0 };
    if (minute === 2) {
      person.loseLine();
      table.pass(5);
    }
    if (minute % 2) expect(person.aim()).toBe(true);
    for (let moment = 0; moment < 240; moment++) {
      if (moment % 40 === 0) person.move();
      table.pass(0.25);
      const { gold } = table.table.seats[person.chair]!.user;
      expect(person.gold).toBe(gold);
      amounts.add(gold);
      const { nodes, actions, timers } = person.counts;
      most.nodes = Math.max(most.nodes, nodes);
      most.actions = Math.max(most.actions, actions);
      most.timers = Math.max(most.timers, timers);
    }
    return most;
  });
  expect(amounts.size).toBeGreaterThan(300);
  const [first, last] = [minutes[0]!, minutes.at(-1)!];
  for (const kind of ['nodes', 'actions', 'timers'] as const)
    expect(last[kind] - first[kind], kind).toBeLessThan(60);
  expect(table.close()).toEqual({ timers: 0, tables: 0 });
});
