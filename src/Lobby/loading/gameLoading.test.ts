/*
 * Tests the loading of a game from both sides: the tips, which are fetched in pages and stored for
 * the day, and the overlays, which show a tip and a moving bar until the scene arrives, fails or
 * is given up. A test stage stands in for the screen and its clock, so timers advance only by
 * `run` and `step`. Promises settle by themselves, which is why the overlay tests mix these calls
 * with `vi.waitFor`.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { g_config } from '../../base/class_config';
import { g_the_global_data, SCENE_GAME, SCENE_ROOM } from '../../base/class_global_data';
import { gate, type WebReply } from '../../base/gate/gate';
import { struct_room_data } from '../../base/globalData/lobbyRecords';
import { fill } from '../../base/record';
import { Component, stage as tree, use } from '../../engine';
import { testStage } from '../../engine/testing';
import { app } from '../../platform/app';
import { pretend } from '../../platform/testing';
import { FishLoadingLayer } from './FishLoadingLayer';
import { GameLoadingLayer } from './GameLoadingLayer';
import { fetchLoadingTips, keepLoadingTips } from './loadingTips';
import { fishLoadingLayer, gameLoadingLayer } from './sceneLoading.prefab';

/**
 * An empty component: `fetchLoadingTips` needs one to hang its timers on.
 */
class Lobby extends Component {
  static override id = 'test/TipsLobby';
}

/**
 * A room record in which only the game id matters.
 */
const room = (_int_game_id: number) => fill(struct_room_data, { _int_game_id });
/**
 * A reply as the web gate gives it: the body is JSON text inside `result`. `more` is spread last,
 * so it can replace `flag` or the whole body.
 */
const page = (resdata: unknown, more = {}): WebReply => ({
  flag: 0,
  result: JSON.stringify({ rescode: 0, resmsg: '', resdata }),
  tag: '',
  ...more,
});

let stage: ReturnType<typeof testStage>;
/**
 * Kept because a test assigns `gate.channel` directly, which `restoreAllMocks` does not undo.
 */
const { channel } = gate;
beforeEach(() => {
  stage = testStage();
  pretend('browser');
  g_config.init_parameter(205);
  g_the_global_data.init();
  // `keepLoadingTips` drops pages that come in any scene but the room.
  g_the_global_data.set_curr_scene(SCENE_ROOM);
  // A day other than today's, so that `fetchLoadingTips` does not return at once.
  g_the_global_data.set_gameloadingmsg_day(0);
});
afterEach(() => {
  vi.restoreAllMocks();
  gate.channel = channel;
});

test('tips are asked for page by page, until a page of the day has come', () => {
  const sent: string[] = [];
  gate.channel = { ...channel, sendWeb: (url) => void sent.push(url.match(/page=\d/)![0]) };
  const lobby = stage.show({ components: [use(Lobby)] }).getComponent(Lobby)!;
  // The second 205 adds nothing, because the keys of the game map are filtered and not the rooms.
  // Seven games would need four pages at two a page; five or six need three.
  g_the_global_data._vector_room_data = [205, 205, 102, 108, 121, 119, 999].map(room);
  const ask = () => fetchLoadingTips(lobby, () => {});
  ask();
  // Page n is sent after n/10 seconds, so at 0.15 only the first has gone out.
  stage.run(0.15);
  expect(sent).toEqual(['page=1']);
  stage.run(1);
  expect(sent).toEqual(['page=1', 'page=2', 'page=3']);
  // The entry without `content` is skipped and is no failure. Storing the page also marks the day,
  // so the next `ask` sends nothing.
  expect(keepLoadingTips(page([{ gameid: 205, content: '胡牌' }, { gameid: 102 }]))).toBeUndefined();
  ask();
  stage.run(1);
  expect(sent).toHaveLength(3);
  expect(g_the_global_data.get_gameloadingmsg_value('205')).toBe('胡牌');
});

// Each row fails at a later stage than the one before: the transport, whose flag fills the {0} of
// the text, then the JSON, then the server's own code, which is put after its message, and last
// the entries, where null cannot be taken apart.
test.each<[WebReply, string]>([
  [page([], { flag: 7 }), '获取游戏加载信息失败...7'],
  [page([], { result: '<html>' }), '解析游戏加载信息失败...'],
  [page([], { result: '{"rescode":12,"resmsg":"维护中"}' }), '维护中12'],
  [page([null]), '解析游戏加载信息时发生错误...'],
])('a page that fails is told, and the day stays open: %o', (reply, text) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  expect(keepLoadingTips(reply)?.text).toBe(text);
  expect(g_the_global_data.get_gameloadingmsg_day()).toBe(0);
});

test('a page that comes into a game is dropped', () => {
  g_the_global_data.set_curr_scene(SCENE_GAME);
  expect(keepLoadingTips(page([], { flag: 7 }))).toBeUndefined();
  // A good page this time: in the room it would have marked the day.
  keepLoadingTips(page([]));
  expect(g_the_global_data.get_gameloadingmsg_day()).toBe(0);
});

test('the overlay gives the tip to read, goes on while it waits, and then shows the game', async () => {
  // Holds the scene back until the test calls `arrive`, so that the bar can be watched while
  // nothing is reported.
  let arrive = () => {};
  const data = new Promise<{ name: string }>((resolve) => {
    arrive = () => resolve({ name: 'Table' });
  });
  tree.defineScene('GameSceneTest', () => data);
  g_the_global_data.set_gameloadingmsg_value('205', '听牌以后会提示');
  g_the_global_data.set_gameloadingmsg_value('102', '');
  const layer = stage.show(gameLoadingLayer).getComponent(GameLoadingLayer)!;
  layer.show(205);
  expect([layer.precentLabel.text, layer.loadingmsgLabel.text]).toEqual(['1%', '听牌以后会提示']);
  layer.show(102);
  expect(layer.loadingmsgLabel.text, 'an empty tip leaves the one before').toBe('听牌以后会提示');
  layer.loadScene('GameSceneTest');
  stage.run(2);
  // Each tenth of a second `creep` covers 6% of the way to 90%. From 5%, twenty such steps lead to
  // about 65%.
  expect(Number.parseInt(layer.precentLabel.text, 10)).toBeGreaterThan(30);
  arrive();
  await vi.waitFor(() => expect(layer.precentLabel.text).toBe('99%'));
  // Each try moves the stage on by one step and then lets promises settle, as the change of scene
  // needs time for both.
  await vi.waitFor(() => {
    stage.step(0.1);
    expect(tree.sceneName).toBe('GameSceneTest');
  });
});

test('a game that cannot be fetched says so, and a touch begins anew', async () => {
  // Replaces the real renewal of the client, so the test only sees that it was asked for.
  const renew = vi.spyOn(app, 'renew').mockResolvedValue();
  tree.defineScene('GameScene311', () => Promise.reject(new Error('offline')));
  const layer = stage.show(fishLoadingLayer).getComponent(FishLoadingLayer)!;
  layer.show();
  layer.loadScene();
  await vi.waitFor(() => expect(layer.loadingmsgLabel.text).toContain('加载失败'));
  // `splice` counts the reported errors and takes them out of the list at once.
  expect(stage.errors.splice(0)).toHaveLength(1);
  // Lets the fade of 0.2 seconds that `appear` starts run out before the touch.
  stage.run(0.2);
  stage.tap('FishLoadingLayer');
  expect(renew).toHaveBeenCalledOnce();
});

test('a game that was given up tells the next one nothing', async () => {
  // Gets its real function only when the scene is asked for, so `loadScene` has to come before the
  // call.
  let fail = () => {};
  tree.defineScene(
    'GameScene205',
    () => new Promise((_, reject) => (fail = () => reject(new Error('offline')))),
  );
  // Never settles, so a changed tip could come only from the scene that was given up.
  tree.defineScene('GameScene102', () => new Promise(() => {}));
  const layer = stage.show(gameLoadingLayer).getComponent(GameLoadingLayer)!;
  layer.show(205);
  layer.loadScene('GameScene205');
  layer.giveUp();
  layer.show(102);
  layer.loadScene('GameScene102');
  const tip = layer.loadingmsgLabel.text;
  fail();
  // The late failure is still reported, because `fetch` reports before it asks whether the scene
  // is wanted.
  await vi.waitFor(() => expect(stage.errors.splice(0)).toHaveLength(1));
  stage.run(2);
  expect(layer.loadingmsgLabel.text).toBe(tip);
  // The old fetch must not stop `creep` when it ends, since by then the timer belongs to the new
  // one.
  expect(Number.parseInt(layer.precentLabel.text, 10), 'and the bar goes on').toBeGreaterThan(30);
});
