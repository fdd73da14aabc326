import { expect, test } from 'vitest';
import { openEntry } from './driver';

/** A node, a place beside its middle in CSS pixels, and the colour that must stand there. */
const seen = [
  ['faint', 20, 0, '#808080'],
  ['faint/inside', 0, 0, '#c0c0c0'],
  ['tinted', 20, 0, '#ff0000'],
  ['tinted/inside', 0, 0, '#ffffff'],
  ['clipped', 20, 0, '#ffffff'],
  ['clipped', 20, 20, '#000000'],
  ['clipped', 40, 0, '#000000'],
  ['turned', -10, 0, '#0000ff'],
  ['turned', 10, 0, '#ffffff'],
  ['shrunk', 0, 0, '#00ff00'],
  ['hidden', 0, 0, '#000000'],
] as const;

test.each(['webgl', 'canvas'])('the %s renderer draws each property of a node', async (renderer) => {
  const player = await openEntry('drawing', undefined, renderer);
  const colours = [];
  for (const [path, dx, dy] of seen)
    colours.push([path, dx, dy, await player.colourAt(`Canvas/${path}`, dx, dy)]);
  expect(colours).toEqual(seen);
});
