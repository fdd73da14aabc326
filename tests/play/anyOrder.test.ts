import { createHash } from 'node:crypto';
import { expect, test, vi } from 'vitest';

const seeds = Array.from({ length: 15 }, (_, i) => i + 1);

/** Plays a hand of each game for each seed, all in one new process, and gives a digest of what the player was told. */
async function play(order: readonly number[]) {
  vi.resetModules();
  const { screens, screenTable } = await import('./support/screens');
  return order.flatMap((seed) =>
    screens.map(([game]) => {
      const table = screenTable(game, seed);
      table.sitDown(1);
      table.startHand();
      table.playOn();
      const digest = createHash('md5');
      for (const { packets } of table.lastRound(1001).players)
        for (const { body } of packets) digest.update(body);
      return `${game.kind}, seed ${seed}: ${digest.digest('hex')}`;
    }),
  );
}

test('a hand goes the same way whatever was played before it', async () => {
  const evening = await play(seeds);
  const backwards = await play([...seeds].reverse());
  expect(backwards.sort()).toEqual(evening.sort());
});
