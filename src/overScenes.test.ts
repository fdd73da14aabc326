/*
 * Opens scenes and tries, with one panel after another showing, whether the player can still
 * answer what has to lie on top. `panels` collects the popups below the z-order of questions, and
 * `inTheWay` shows each of them together with the popups around it, runs an action and hides them
 * again. An action reports trouble by throwing, which becomes a line with the panel's path. A test
 * thus expects an empty list, and a failure names the panels concerned in one run.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { g_config } from './base/class_config';
import { US_SIT } from './base/GlobalDef';
import {
  CMD_GF_PlayerDismissState,
  CMD_GF_ReqDissTableInfo,
  DismissState,
  GS_FREE,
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
import { visit } from './LogonScene/testing/visit';
import { FriendLayer } from './Public/friends/FriendLayer';
import { Z_ORDER } from './Public/overlays/zOrders';
import { Popup } from './Public/Popup';
import { tell } from './Public/speech';
import type { TableScene } from './table/TableScene';
import { sitAt } from './table/testing';

/**
 * Keyed by path, which becomes the test's name; a further game whose scene file fits the pattern
 * is tested without being listed here.
 */
const tables = import.meta.glob<NodeData>('./Game*/*Scene*.prefab.ts', { eager: true, import: 'scene' });

const FRIENDS = 5;

type Stage = ReturnType<typeof testStage>;

/** Every panel and result that can lie over the present scene, also those within others. */
const panels = () =>
  tree.world.getComponentsBelow(Popup).filter(({ node }) => node.zIndex < Z_ORDER.question);

/** The popups that lie around a node and on it. */
const popupsTo = (node: Node | null): Popup[] =>
  node ? [...popupsTo(node.parent), ...node.components.filter((one) => one instanceof Popup)] : [];

/** Does what has to be possible while each panel is open, and names the panels in whose way it fails. */
function inTheWay(stage: Pick<Stage, 'run'>, act: () => void) {
  const found: string[] = [];
  for (const { node } of panels()) {
    // Taken from the outermost popup to the panel itself, because a panel inside a closed popup
    // would not show, and the action would then prove nothing.
    const around = popupsTo(node);
    for (const popup of around) popup.node.active = true;
    stage.run(0.3);
    try {
      act();
    } catch (error) {
      found.push(`${node.path}: ${error}`);
    }
    for (const popup of around) popup.node.active = false;
  }
  return found;
}

function answer(stage: Stage, button: string) {
  stage.run(0.3);
  stage.tap(`Canvas/TipNode/public_bg/${button}`);
  stage.run(0.3);
}

function readMessage(stage: Stage) {
  tell('连接已经断开');
  answer(stage, 'btn_sure');
}

/**
 * Hands the invitation straight to the friend layer, as if it had come from the server. In a scene
 * without that layer the call throws, so the panel counts as failed.
 */
function declineInvitation(stage: Stage) {
  const invitation = { userid: 9, nick: '小明', kindid: 205, serverid: 1, pwd: '1' };
  tree.world.getComponentBelow(FriendLayer)!.OnWSMessage('finvite', invitation);
  answer(stage, 'btn_cancel');
}

afterEach(() => vi.restoreAllMocks());

test.each(Object.entries(tables))(
  '%s: a vote, an invitation and a message lie over every panel',
  (_, layout) => {
    g_config.init_parameter(205);
    const type = layout.components![0].type as ComponentClass<TableScene>;
    const { stage, scene, line, show } = sitAt(type, layout, US_SIT, { _int_station: FRIENDS });
    show(GS_FREE, new Uint8Array(1000));
    // Limits the table to two chairs. `vote` then sets chair 1 to `mine` and leaves the other 49
    // entries, chair 0 among them, at replying.
    vi.spyOn(scene, 'chairs', 'get').mockReturnValue([0, 1]);
    const { STATE_REPLYING, STATE_REPLY_CONTINUE_GAME } = DismissState;
    const vote = (mine: number) => {
      const state = Array.from({ length: 50 }, (_, chair) => (chair === 1 ? mine : STATE_REPLYING));
      line.say(MDM_GF_FRAME, SUB_GF_PLAYER_DISMISS_STATE, fill(CMD_GF_PlayerDismissState, { state }));
    };
    const refuse = () => {
      line.say(MDM_GF_FRAME, SUB_GF_REQ_DISSTABLE_INFO, fill(CMD_GF_ReqDissTableInfo, { curWaitTime: 60 }));
      vote(STATE_REPLYING);
      stage.run(0.3);
      // The round for the panel before has already sent the same kind of answer. Without comparing
      // the objects, a tap that reached nothing would pass from the second panel on.
      const before = line.last;
      stage.tap('Canvas/DissRoomLayer/Image_Dialog/Button_No');
      expect([line.last === before, line.last.sub]).toEqual([false, SUB_GF_RESP_DISS_TABLE]);
      vote(STATE_REPLY_CONTINUE_GAME);
    };
    // With no panels `inTheWay` would return an empty list and the test would pass without trying
    // anything, so at least 16 have to be found.
    expect(panels().length).toBeGreaterThan(15);
    for (const act of [refuse, declineInvitation, readMessage]) {
      expect(inTheWay(stage, () => act(stage))).toEqual([]);
    }
  },
);

test('in the lobby an invitation and a message lie over every panel', () => {
  g_config.init_parameter(205);
  vi.spyOn(gate.channel, 'sendWeb').mockImplementation(() => {});
  const stage = testStage();
  stage.show(lobby);
  stage.run(0.7);
  for (const act of [declineInvitation, readMessage]) {
    expect(inTheWay(stage, () => act(stage))).toEqual([]);
  }
});

test('at the log-on a message lies over every panel', () => {
  const scene = visit().configure();
  const read = () => {
    tell('连接已经断开');
    scene.run(0.3);
    scene.ok();
  };
  expect(inTheWay(scene, read)).toEqual([]);
});
