/*
 * Asks the hand atlas and the four open atlases for frames by name and checks which ones they
 * know.
 */
import { expect, test } from 'vitest';
import { handTileAtlas, openTileAtlases } from './atlas';

/** How many values the tiles of each suit have. */
const values: Record<number, number> = { 1: 9, 2: 9, 3: 9, 4: 7, 5: 8 };
/**
 * The high four bits are the suit, the low four the value: 0x47 exists, 0x48 does not, and value 0
 * only as byte 0.
 */
const exists = (byte: number) => byte === 0 || (byte & 15 ? (byte & 15) <= (values[byte >> 4] ?? 0) : false);

const atlases = [
  ['handmah_', handTileAtlas],
  ...openTileAtlases.map((atlas) => ['mingmah_', atlas] as const),
] as const;

test.each(atlases)('%s holds every tile, the back, and nothing else', (prefix, atlas) => {
  for (let byte = 0; byte < 256; byte++) {
    expect([byte, !!atlas(`${prefix}${byte >> 4}${byte & 15}`)]).toEqual([byte, exists(byte)]);
  }
  expect(atlas('13')).toBeUndefined();
});

test('each seat sees its own side of a tile', () => {
  const names = openTileAtlases.map((atlas) => atlas('mingmah_13')?.name);
  expect(new Set(names).size).toBe(4);
});
