/*
 * Compares the commands on the buttons of each scene's layout with those that the scene's concerns
 * obey, and fails for a command nobody handles. The layouts are loaded eagerly because `test.each`
 * needs the list while the tests are being collected.
 */
import { expect, test } from 'vitest';
import type { SceneConcern } from './base/frame/Concern';
import type { NodeData, Receiver } from './engine';

const scenes = import.meta.glob<NodeData>('./{Lobby,Game*}/*Scene*.prefab.ts', {
  eager: true,
  import: 'scene',
});

interface Scene {
  concerns: Iterable<SceneConcern>;
}

/** What the buttons of a layout say, wherever in its data they stand. */
function* receiversIn(data: unknown, seen = new Set<unknown>()): Generator<Receiver> {
  // Layout data may share objects or lead back to itself; `seen` goes through the whole walk, so
  // each object is entered once.
  if (!data || typeof data !== 'object' || seen.has(data)) return;
  seen.add(data);
  if ('owner' in data && 'method' in data) yield data as Receiver;
  for (const value of Object.values(data)) yield* receiversIn(value, seen);
}

test.each(Object.entries(scenes))('%s has no button that no part obeys', (_, layout) => {
  const { type, set } = layout.components![0];
  // The lobby's buttons are those of its features.
  const { concerns } = Object.assign(new type(), { features: set.features }) as unknown as Scene;
  const obeyed = new Set([...concerns].flatMap(({ obeys }) => Object.keys(obeys ?? {})));
  // Receivers of other owners are left out. The owner may stand there as the class or as its id.
  const said = [...receiversIn(layout)].filter(
    ({ owner, method }) => (owner === type || owner === type.id) && /^onClick(Event|Btns?)$/i.test(method),
  );
  // Without this, a search that finds no buttons would pass the next check with an empty list.
  expect(said.length).toBeGreaterThan(3);
  expect(said.map(({ data }) => data).filter((command) => !obeyed.has(command))).toEqual([]);
});
