import { expect, test } from 'vitest';
import { cardAtlas, cardFrame } from './atlas';
import { cardBytes } from './card';

test('a card is found under its suit and face, and nothing else is', () => {
  const frames = new Set(cardBytes.map(cardFrame));
  const all = Array.from({ length: 256 }, (_, byte) => cardFrame(byte));
  expect(all.filter((frame) => cardAtlas(frame))).toEqual(all.filter((frame) => frames.has(frame)));
  expect(frames.size).toBe(4 * 13 + 4 + 2);
});

test.each(['01', '3d', '41', '42', '4e', '4f', '00', '3e', 'partner_2c', 'partner_00'])('%s', (frame) => {
  expect(cardAtlas(frame)).toBeDefined();
});

test.each(['3D', '0e', '43', 'ff', 'undefined', ''])('no card is called "%s"', (frame) => {
  expect(cardAtlas(frame)).toBeUndefined();
});
