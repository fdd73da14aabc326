/*
 * Runs both checks of the folder and class rules over the real sources, where they must find
 * nothing, and then over made-up input that they must object to.
 */
import { expect, test } from 'vitest';
import { objection, objections, towers } from './rooms.mjs';

test('every import has its place in the table of rooms', () => expect(objections()).toEqual([]));

test('no class stands on more than nine others', () => {
  expect(towers()).toEqual([]);
  // Floor0 stands on Floor1 to Floor10, ten classes and so one too many. Floor1 stands on nine, so
  // a single line comes back.
  const floors = Array.from({ length: 10 }, (_, n) => `class Floor${n} extends Floor${n + 1} {}`);
  expect(towers([['src/Tower.ts', floors.join('\n')]])).toEqual([
    expect.stringMatching(/^src\/Tower.ts: Floor0 /),
  ]);
});

// Only the paths are judged, so these files need not exist. The last column is a part of the
// expected reason.
test.each([
  ['src/Game212/GameScene212.ts', 'src/Game205/MJDef', 'another game'],
  ['src/Game212/common/GameLogic.ts', 'src/Game205/common/GameData', 'another game'],
  ['src/Game212/common/GameLogic.ts', 'src/Game212/GameScene212', 'closed'],
  ['src/table/TableScene.ts', 'src/Game205/common/GameData', 'closed'],
  ['src/Public/panels/Shop.ts', 'src/Lobby/LobbyScene', 'closed'],
  ['src/base/gate/gate.ts', 'src/Public/toast', 'closed'],
  ['src/art/cards/index.ts', 'pixi.js', 'closed'],
  ['server/World.ts', 'src/Game205/GameScene205', 'closed'],
  ['src/table/TableScene.ts', 'src/engine/testing', 'tests'],
  ['src/News/News.ts', 'src/base/gate/gate', 'row'],
])('%s may not use %s', (file, used, why) => expect(objection(file, used)).toContain(why));
