import { expect, test, vi } from 'vitest';
import { hammer315 } from '../../../server/games/hammer';
import { Hits } from '../../../src/Game315/parts/Hits';
import { PlayTable } from '../support/PlayTable';
import { HammerPerson } from './HammerPerson';

vi.setConfig({ testTimeout: 60_000 });

const { kind } = hammer315;
const nobody = () => {
  throw new Error('Bots take the other chairs');
};

/** Hits of the others: on an animal, and on an empty hole. */
function watchOthers(person: HammerPerson) {
  const count = { hits: 0, misses: 0 };
  const play = Hits.prototype.PlayHitAction;
  vi.spyOn(Hits.prototype, 'PlayHitAction').mockImplementation(function (this: Hits, ...hit) {
    const [view, , hole] = hit;
    if (view !== 1) count[person.standing[hole]! < 0 ? 'misses' : 'hits']++;
    play.apply(this, hit);
  });
  return count;
}

test('an evening at the field: gold is what the server says, mallets hit animals, and nothing piles up', () => {
  const table = new PlayTable(hammer315, 3, nobody);
  const person = table.join((connect, port, userId) => new HammerPerson({ kind, connect, port, userId }));
  const others = watchOthers(person);
  table.pass(10);
  const minutes = Array.from({ length: 5 }, () => {
    const most = { nodes: 0, actions: 0, timers: 0 };
    for (let move = 0; move < 200; move++) {
      table.pass(0.3);
      person.move();
      const { nodes, actions, timers } = person.counts;
      most.nodes = Math.max(most.nodes, nodes);
      most.actions = Math.max(most.actions, actions);
      most.timers = Math.max(most.timers, timers);
    }
    table.pass(0.1);
    expect(person.gold).toBe(table.table.seats[person.chair]!.user.gold);
    return most;
  });
  const [first, last] = [minutes[0]!, minutes.at(-1)!];
  for (const kind of ['nodes', 'actions', 'timers'] as const)
    expect(last[kind] - first[kind], kind).toBeLessThan(20);
  expect(others.hits).toBeGreaterThan(200);
  expect(others.misses / others.hits).toBeLessThan(0.02);
  expect(table.close()).toEqual({ timers: 0, tables: 0 });
});
