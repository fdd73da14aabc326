import { afterEach, expect, test, vi } from 'vitest';
import { g_config } from './base/class_config';
import { US_SIT } from './base/GlobalDef';
import {
  CMD_GF_PlayerDismissState,
  CMD_GF_ReqDissTableInfo,
  DismissState,
  MDM_GF_FRAME,
  SUB_GF_PLAYER_DISMISS_STATE,
  SUB_GF_REQ_DISSTABLE_INFO,
  SUB_GF_RESP_DISS_TABLE,
} from './base/GlobalFrame';
import { gate } from './base/gate/gate';
import { fill } from './base/record';
import { type ComponentClass, type Node, type NodeData, stage as tree } from './engine';
import { testStage } from './engine/testing';
import { scene as lobby } from './Lobby/LobbyScene.prefab';
import { FriendLayer } from './Public/friends/FriendLayer';
import { Z_ORDER } from './Public/overlays/zOrders';
import { Popup } from './Public/Popup';
import { tell } from './Public/speech';
import type { TableScene } from './table/TableScene';
import { sitAt } from './table/testing';

const tables = import.meta.glob<NodeData>('./Game*/*Scene*.prefab.ts', { eager: true, import: 'scene' });

const FRIENDS = 5;
const box = 'Canvas/TipNode/public_bg';

/** The popups that lie around a node and on it, the outermost first. */
const popupsTo = (node: Node | null): Popup[] =>
  node ? [...popupsTo(node.parent), ...(node.getComponent(Popup) ? [node.getComponent(Popup)!] : [])] : [];

/** Every panel and result that can lie over the scene, also those within others. */
const panelsOf = (scene: Node) =>
  scene.getComponentsBelow(Popup).filter(({ node }) => node.zIndex < Z_ORDER.question);

/** Presses what has to be reached while each panel is open, and names the panels in whose way it fails. */
function coveredIn(scene: Node, stage: ReturnType<typeof testStage>, press: () => void) {
  const covered: string[] = [];
  for (const { node } of panelsOf(scene)) {
    const around = popupsTo(node);
    for (const popup of around) popup.node.active = true;
    stage.run(0.3);
    try {
      press();
    } catch (error) {
      covered.push(`${node.path}: ${error}`);
    }
    for (const popup of around.reverse()) popup.node.active = false;
  }
  return covered;
}

afterEach(() => vi.restoreAllMocks());

function answerInvitation(stage: ReturnType<typeof testStage>, centre: FriendLayer) {
  centre.OnWSMessage('finvite', { userid: 9, nick: '小明', kindid: 205, serverid: 1, pwd: '1' });
  stage.run(0.3);
  stage.tap(`${box}/btn_cancel`);
  stage.run(0.3);
  tell('连接已经断开');
  stage.run(0.3);
  stage.tap(`${box}/btn_sure`);
  stage.run(0.3);
}

test.each(Object.entries(tables))(
  '%s: a vote, an invitation and a message lie over every panel',
  (_, layout) => {
    g_config.init_parameter(205);
    const type = layout.components![0]!.type as ComponentClass<TableScene>;
    const { stage, scene, line } = sitAt(type, layout, US_SIT, { _int_station: FRIENDS });
    vi.spyOn(scene, 'chairs', 'get').mockReturnValue([0, 1]);
    const { STATE_REPLYING, STATE_REPLY_CONTINUE_GAME } = DismissState;
    const vote = (mine: number) => {
      const state = Array.from({ length: 50 }, (_, chair) => (chair === 1 ? mine : STATE_REPLYING));
      line.say(MDM_GF_FRAME, SUB_GF_PLAYER_DISMISS_STATE, fill(CMD_GF_PlayerDismissState, { state }));
    };
    const press = () => {
      line.say(MDM_GF_FRAME, SUB_GF_REQ_DISSTABLE_INFO, fill(CMD_GF_ReqDissTableInfo, { curWaitTime: 60 }));
      vote(STATE_REPLYING);
      stage.run(0.3);
      const before = line.last;
      stage.tap('Canvas/DissRoomLayer/Image_Dialog/Button_No');
      expect([line.last === before, line.last.sub]).toEqual([false, SUB_GF_RESP_DISS_TABLE]);
      vote(STATE_REPLY_CONTINUE_GAME);
      answerInvitation(stage, scene.m_pFriendLayer);
    };
    expect(panelsOf(scene.node).length).toBeGreaterThan(15);
    expect(coveredIn(scene.node, stage, press)).toEqual([]);
  },
);

test('in the lobby, too, an invitation and a message lie over every panel', () => {
  g_config.init_parameter(205);
  vi.spyOn(gate.channel, 'sendWeb').mockImplementation(() => {});
  const stage = testStage();
  const { node } = stage.show(lobby).getComponentBelow(FriendLayer)!;
  stage.run(0.7);
  const scene = tree.world.child('Canvas');
  expect(coveredIn(scene, stage, () => answerInvitation(stage, node.getComponent(FriendLayer)!))).toEqual([]);
});
