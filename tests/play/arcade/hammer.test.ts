/*
 * Plays five minutes of the hammer game on a slow line, with a loss before the third, and compares
 * gold after each. Meanwhile a wrapper around `PlayHitAction` judges whether the mallets of others
 * meet an animal.
 */
import { expect, test, vi } from 'vitest';
import { hammer315 } from '../../../server/games/hammer';
import { Hits } from '../../../src/Game315/parts/Hits';
import { expectNothingPilesUp, mostWhile, openArcade } from './evenings';
import { HammerPerson } from './HammerPerson';

/** Counts the hits of other players that are shown on an animal, and those on an empty hole. */
function watchOthers(person: HammerPerson) {
  const count = { hits: 0, misses: 0 };
  const play = Hits.prototype.PlayHitAction;
  vi.spyOn(Hits.prototype, 'PlayHitAction').mockImplementation(function (this: Hits, ...hit) {
    const [view, , hole] = hit;
    // View 1 is left out, as only others count. A negative `standing` means an empty hole; it is
    // read before the real method runs, so that the animation cannot change the answer.
    if (view !== 1) count[person.standing[hole] < 0 ? 'misses' : 'hits']++;
    play.apply(this, hit);
  });
  return count;
}

test('an evening at the field: gold agrees with the server, also after a lost line, mallets hit animals, and nothing piles up', () => {
  const { table, person } = openArcade(hammer315, 3, HammerPerson);
  const others = watchOthers(person);
  table.pass(10);
  const minutes = Array.from({ length: 5 }, (_, minute) => {
    if (minute === 2) {
      table.network.delay = 0.4;
      person.move();
      person.loseLine();
      for (let moment = 0; moment < 10; moment++) table.pass(0.5);
    }
    const most = mostWhile(person, 200, () => {
      table.pass(0.3);
      person.move();
    });
    // Gold can only be compared once nothing is on its way any more.
    table.network.delay = 0;
    table.pass(0.5);
    expect(person.gold).toBe(table.table.seats[person.chair]!.user.gold);
    return most;
  });
  expectNothingPilesUp(minutes, 20);
  expect(others.hits).toBeGreaterThan(200);
  // Fewer than two misses for every hundred hits.
  expect(others.misses / others.hits).toBeLessThan(0.02);
  expect(table.close()).toEqual({ timers: 0, tables: 0 });
});
