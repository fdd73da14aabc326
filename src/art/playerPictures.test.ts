/*
 * Checks which picture paths the built-in player pictures answer. The bare import is needed, since
 * loading that module registers them.
 */
import { expect, test } from 'vitest';
import { pictureByPath } from './packaged';
import './playerPictures';

const inFolder = (name: string) => pictureByPath(`textures/lobby/userinfo/${name}`);

test.each(['user2_01', 'user2_09', 'user2_10', 'user2_12', 'user2_250'])('%s has a picture', (name) => {
  expect(inFolder(name)).toBeDefined();
});

// '00' fits the pattern but gives 0, and numbers begin at 1; the others do not fit.
test.each(['user2_00', 'user2_', 'user2_1x', 'face'])('%s has none', (name) => {
  expect(inFolder(name)).toBeUndefined();
});

// `toBe` asks for the same object, not just an equal one.
test('a player without a chosen picture has that of the sex', () => {
  expect(pictureByPath('textures/lobby/man')).toBe(inFolder('user2_01'));
  expect(pictureByPath('textures/lobby/woman')).toBe(inFolder('user2_02'));
});
