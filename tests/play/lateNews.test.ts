/*
 * Puts a player into the real lobby, with a table scene that stays loading, and lets news from the
 * gate arrive at awkward moments. The first test takes a seat while an old answer is still on its
 * way; the second receives an invitation before the table is there. Both go by the client's global
 * objects, which the lobby shares with the socket.
 */
import { expect, test, vi } from 'vitest';
import { mahjong205 } from '../../server/games/mahjong205';
import { g_config } from '../../src/base/class_config';
import { g_the_global_data } from '../../src/base/class_global_data';
import { Set as OrderedSet } from '../../src/base/containers';
import { g_the_web_socket } from '../../src/base/gateChannel/class_web_socket';
import { g_the_game_room } from '../../src/base/room/class_game_room';
import { stage as tree } from '../../src/engine';
import { testStage } from '../../src/engine/testing';
import type { LobbyScene } from '../../src/Lobby/LobbyScene';
import { scene } from '../../src/Lobby/LobbyScene.prefab';
import { listed, signIn } from './support/enterByClient';
import { FRIENDS } from './support/PlayTable';
import { screenTable } from './support/screens';
import type { Door } from './support/TablePerson';

/** A player in the real lobby. Tables never finish loading. */
function comeToLobby({ connect, room, userId }: Door) {
  const stage = testStage();
  g_config.init_parameter(205);
  signIn(connect, userId);
  g_the_global_data._dw_real_ip = 1;
  g_the_global_data._vector_room_data = [listed(room)];
  // The promise is never settled, so the player stays between lobby and table for the whole test.
  tree.defineScene('GameScene205', () => new Promise(() => {}));
  const lobby = stage.show(scene).getComponent('LobbyScene') as LobbyScene;
  g_the_web_socket.init();
  return {
    lobby,
    passTime: (seconds: number) => stage.run(seconds),
    getReady() {},
    move: () => false,
    leave: () => lobby.node.destroy(),
  };
}

test('a late answer of the gate, that the user plays nowhere, does not touch the seat that was given meanwhile, and is put right', () => {
  const table = screenTable(mahjong205, 1);
  const { lobby } = table.join(comeToLobby, FRIENDS);
  table.pass(1);
  expect(g_the_web_socket.m_bIsAuthSuccess).toBe(true);
  // Slows only the gate, so that its answer is overtaken by the seat taken below.
  table.network.slow = { gate: 1 };
  g_the_web_socket.refreshUserData();
  // The question arrives now, and the answer a second later.
  table.pass(1);
  lobby.enter_friend_room(205, new OrderedSet<number>());
  table.pass(0.5);
  expect(table.table.friend).toBeDefined();
  // Kept to compare by identity: an equal but newly made record would fail the test too.
  const { _the_room_data } = g_the_game_room;
  // Watched only from here on, so that earlier reports do not count; a report after this puts the
  // gate right.
  const report = vi.spyOn(g_the_web_socket, 'ReportPosition');
  // Long enough for the late answer to arrive and for the client to react to it.
  for (let second = 0; second < 5; second++) table.pass(1);
  expect(g_the_game_room._the_room_data).toBe(_the_room_data);
  expect(g_the_global_data.m_nIsInGame).toBe(205_005);
  expect(report).toHaveBeenCalled();
  table.close();
});

test('an invitation that comes while a table loads is not to be accepted at once', () => {
  const table = screenTable(mahjong205, 1);
  const { lobby } = table.join(comeToLobby, FRIENDS);
  lobby.enter_friend_room(205, new OrderedSet<number>());
  table.pass(1);
  const invitation = {
    cmd: 'finvite',
    userid: 1002,
    nick: '山间明月',
    kindid: 205,
    serverid: 5,
    pwd: '458806',
  };
  lobby.m_pFriendLayer!.OnWSMessage('finvite', invitation);
  // The hint says that one has to return to the lobby before accepting.
  expect(lobby.m_pTIpNodeComponent.m_pLbConent.text).toContain('返回大厅才能接受');
  table.close();
});
