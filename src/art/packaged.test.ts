/*
 * Checks the lookup by path against folders that the bare imports fill as they load; without them
 * the first group would find nothing.
 */
import { expect, test } from 'vitest';
import { addPictures, pictureByPath } from './packaged';
import './lobby/packaged';
import './marks/atlas';
import { painted } from './painted';

test.each([
  'textures/lobby/rank/first',
  'textures/lobby/rank/self_base',
  'textures/lobby/room_friend',
  'textures/sprite_public/seat_sitdown',
  'textures/scene_game121/offline',
])('%s is packaged', (path) => expect(pictureByPath(path)).toBeDefined());

// `first` is a known name in the rank folder but must not be found without its path, and
// `constructor` must not reach what objects inherit.
test.each(['', '/', 'first', 'textures/lobby/rank/constructor', 'textures/lobby/rank/'])(
  'nothing lies under "%s"',
  (path) => expect(pictureByPath(path)).toBeUndefined(),
);

test('a game lays its own pictures into a folder, also into one that others use', () => {
  const ball = painted('ball', [10, 10], () => {});
  addPictures('textures/game_scene314', (name) => (name === 'ball_red' ? ball : undefined));
  // The first source knows no `ball`, so finding it shows that the lookup goes on to the second.
  addPictures('textures/game_scene314', (name) => (name === 'ball' ? ball : undefined));
  expect(pictureByPath('textures/game_scene314/ball_red')).toBe(ball);
  expect(pictureByPath('textures/game_scene314/ball')).toBe(ball);
});
