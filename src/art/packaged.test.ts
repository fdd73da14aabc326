import { expect, test } from 'vitest';
import { pictureByPath } from './packaged';

test.each([
  'textures/lobby/userinfo/user2_01',
  'textures/lobby/man',
  'textures/lobby/rank/first',
  'textures/lobby/rank/self_base',
  'textures/sprite_public/seat_sitdown',
  'textures/scene_game121/offline',
])('%s is packaged', (path) => expect(pictureByPath(path)).toBeDefined());

test.each(['', '/', 'first', 'textures/lobby/rank/constructor', 'textures/lobby/rank/'])(
  'nothing lies under "%s"',
  (path) => expect(pictureByPath(path)).toBeUndefined(),
);
