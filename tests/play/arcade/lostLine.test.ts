/*
 * Checks in three games what a table does when its line is gone or the server closes it. `sitAt`
 * builds the real scene with a line under the test's control; the tests then drop the line, click
 * or tap, and compare what is shown. The same table of games serves both tests.
 */
import { expect, test } from 'vitest';
import { US_PLAY } from '../../../src/base/GlobalDef';
import { GS_PLAYING } from '../../../src/base/GlobalFrame';
import { type NodeData, stage as tree } from '../../../src/engine';
import { GameScene311 } from '../../../src/Game311/GameScene311';
import { scene as scene311 } from '../../../src/Game311/GameScene311.prefab';
import { GameScene314 } from '../../../src/Game314/GameScene314';
import { scene as scene314 } from '../../../src/Game314/GameScene314.prefab';
import { GameScene315 } from '../../../src/Game315/GameScene315';
import { scene as scene315 } from '../../../src/Game315/GameScene315.prefab';
import { picture, sitAt } from '../../../src/table/testing';

/**
 * The last entry is the command that the game's button hands to `OnClickEvent`.
 */
const games: [string, unknown, NodeData, command: string][] = [
  ['another pond', GameScene311, scene311, '换桌'],
  ['a twist', GameScene314, scene314, '扭'],
  ['another field', GameScene315, scene315, 'ChangeTable'],
];

test.each(games)('%s can only be had with a line', (_, type, layout, command) => {
  const { line, scene, show, stage } = sitAt(type as typeof GameScene314, layout, US_PLAY, {}, 0);
  show(GS_PLAYING, new Uint8Array(400));
  // Switched on first, so that a click which wrongly disables it would show in the comparison.
  if (scene.m_pBtnNYN) scene.m_pBtnNYN.interactable = true;
  const seen = () => [picture(scene), scene.get_game_status(), scene.m_pBtnNYN?.interactable];
  line.drop();
  stage.run(1);
  // Taken a second after the drop, so that changes caused by the loss itself are not blamed on the
  // click.
  const before = seen();
  scene.OnClickEvent(null, command);
  expect(seen()).toEqual(before);
});

test.each(games)(
  'where %s can be had, the table tells why it is over, and only OK leads to the lobby',
  (_, type, layout) => {
    const { line, lines, scene, show, stage } = sitAt(type as typeof GameScene314, layout, US_PLAY, {}, 0);
    // A bare scene is enough for the change to the lobby to have somewhere to go.
    tree.defineScene('LobbyScene', () => ({ name: 'Canvas' }));
    show(GS_PLAYING, new Uint8Array(400));
    // The server's message is also shown as a toast, which would only repeat the box.
    scene.m_pTastLayer.ShowMsg('房间已解散');
    scene.on_game_close('房间已解散');
    expect(scene.m_pTastLayer.node.active).toBe(false);
    // The line is not sought again behind the box.
    line.drop();
    // Fifteen seconds leave time for a new attempt; `lines` must still hold just the one line.
    stage.run(15);
    const box = 'Canvas/TipNode/public_bg';
    const texts = [`${box}/title/text`, `${box}/view/page/content`].map((path) => stage.text(path));
    expect([texts, line.isClosed, lines.length, scene.isValid]).toEqual([
      ['提示', '房间已解散'],
      true,
      1,
      true,
    ]);
    stage.tap(`${box}/btn_sure`);
    stage.step(0.1);
    expect(tree.sceneName).toBe('LobbyScene');
  },
);
