/*
 * Runs the lobby as a mini game whose host functions are replaced, and checks how it deals with
 * links, unanswered orders, game code that loads late or not at all, and the binding of a phone
 * number. The recorders write what the lobby does into followed, which beforeEach empties along
 * with making a new stage. Tests that need other answers from the server replace gate.channel, and
 * afterEach puts the real one back. Host functions have to be replaced before open, since the
 * lobby starts there.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { g_config } from '../../base/class_config';
import { g_the_global_data } from '../../base/class_global_data';
import { gate } from '../../base/gate/gate';
import { struct_room_data, USER_RIGHT_BINDMOBILE } from '../../base/lobby_define';
import { fill } from '../../base/record';
import { stage as realStage } from '../../engine';
import { testStage } from '../../engine/testing';
import { hosts, type LinkQuery, type ShowHandler } from '../../platform/hosts';
import { pretend } from '../../platform/testing';
import type { LobbyScene } from '../LobbyScene';
import { scene } from '../LobbyScene.prefab';

/**
 * The lobby passes these on as one text joined by dots, from gameid, roomid and userid to tableid,
 * chairid, invitechair and pass.
 */
const invitation = {
  type: '1',
  host: 'vostel',
  gameid: '205',
  roomid: '5',
  userid: '7',
  tableid: '3',
  chairid: '0',
  invitechair: '2',
  pass: '213456',
};

/**
 * Kept from before the tests, both as a base for their own channels and for putting it back.
 */
const { channel } = gate;
let stage: ReturnType<typeof testStage>;
let lobby: LobbyScene;
let followed: unknown[];
/**
 * A recorder made by noted('referrer') and called with '7' appends ['referrer', '7'].
 */
const noted =
  (name: string) =>
  (...args: unknown[]) =>
    void followed.push([name, ...args]);

/** Opens a lobby in the mini game that was started by a link. */
function open(link: LinkQuery = {}) {
  hosts.miniGame.launchQuery = () => link;
  // The copy is shown inactive, so that the recorders below are in place before activation sets
  // the lobby going.
  const made = { ...scene, active: false };
  const node = stage.show(made);
  lobby = node.getComponent('LobbyScene') as LobbyScene;
  lobby.m_pPromoteLayer = { verifyPromote: noted('referrer') } as never;
  lobby.enter_room_for_invite = (room, text) => {
    followed.push(['room', room._int_room_id, text]);
    return true;
  };
  node.active = true;
  stage.step(0.1);
}

beforeEach(() => {
  pretend('minigame');
  stage = testStage();
  g_config.init_parameter(205);
  realStage.defineScene('GameScene205', () => ({ name: 'Canvas' }));
  // The one known room is number 5 of game 205, which is why an invitation into room 6 leads
  // nowhere.
  g_the_global_data._vector_room_data = [
    fill(struct_room_data, { _int_game_id: 205, _int_room_id: 5, _int_station: 5 }),
  ];
  g_the_global_data.set_gameloadingmsg_day(g_the_global_data.get_day());
  g_the_global_data.set_notice_day(g_the_global_data.get_day());
  g_the_global_data.m_nStartTick = 1;
  followed = [];
});
afterEach(() => {
  gate.channel = channel;
  pretend('browser');
});

test.each<[string, LinkQuery, unknown[]]>([
  ['an invitation', invitation, [['room', 5, '205.5.7.3.0.2.213456']]],
  ['one of another maker', { ...invitation, host: 'other' }, []],
  ['one into an unknown room', { ...invitation, roomid: '6' }, []],
  ['a referral', { type: '2', userid: '7' }, [['referrer', '7']]],
  ['a referral without a user', { type: '2' }, []],
  ['no link', {}, []],
])('%s is followed once at the start, and at each return', (_, link, steps) => {
  open(link);
  expect(followed).toEqual(steps);
  // Coming back with the same link counts as a new request, so the steps are expected twice.
  lobby.doWXOnShow({ query: link });
  expect(followed).toEqual([...steps, ...steps]);
  for (const [later, startTick] of [
    ['in a later lobby of the same run', 0],
    ['after the next log-on', 1],
  ] as const) {
    // The launch query still returns the old link in both cases, yet no further step may be added.
    lobby.node.destroy();
    g_the_global_data.m_nStartTick = startTick;
    open(link);
    expect(followed, later).toEqual([...steps, ...steps]);
  }
});

test('an invitation that comes after a long break is followed by the next lobby, and the first link is forgotten', () => {
  const listeners = new Set<ShowHandler>();
  hosts.miniGame.onShow = (handler) => void listeners.add(handler);
  hosts.miniGame.offShow = (handler) => void listeners.delete(handler);
  const comeBack = (query: LinkQuery) => {
    // A copy is walked through, because a handler may add or remove listeners while it is called.
    for (const hear of [...listeners]) hear({ query });
  };
  open({ type: '2', userid: '7' });
  realStage.events.emit('hide');
  // The clock stands still at 601 seconds, just over ten minutes, after the lobby was hidden,
  // until the mocks are restored.
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 601_000);
  comeBack(invitation);
  expect(followed, 'the lobby is about to go').toEqual([['referrer', '7']]);
  lobby.node.destroy();
  vi.restoreAllMocks();
  g_the_global_data.m_nStartTick = 1;
  // The launch query offers the referral again, but the invitation kept from the return takes its
  // place.
  open({ type: '2', userid: '7' });
  expect(followed.slice(1)).toEqual([['room', 5, '205.5.7.3.0.2.213456']]);
});

test('an order is asked for again at each start, until the servers have answered', async () => {
  const sent: [string, (flag: number, result: string) => void][] = [];
  hosts.miniGame.logonCode = async () => 'code';
  gate.channel = {
    ...channel,
    // Requests for orders are held back with a function that answers them later; other requests
    // get no answer.
    sendWeb(url, target, method, _type, tag = '') {
      const order = /orderid=(\w+)/.exec(url);
      const answer = (flag: number, result: string) => method.call(target, null, { flag, result, tag });
      if (order) sent.push([order[1], answer]);
    },
  };
  const user = String(g_the_global_data._the_user_data._int_user_id);
  // Orders are stored in two ways, as a list and as a single value, and both must be asked for.
  for (const order of ['one', 'two']) g_the_global_data.set_orderids_value(user, order);
  g_the_global_data.set_orderid_value(user, 'old');
  const asked = async () => {
    open();
    // The requests go out asynchronously after the start, so the test waits for the first of them.
    await vi.waitFor(() => expect(sent.length).toBeGreaterThan(0));
    // Emptying the list keeps the requests of one start apart from those of the next.
    const answers = Object.fromEntries(sent.splice(0));
    lobby.node.destroy();
    return answers;
  };
  const first = await asked();
  expect(Object.keys(first)).toEqual(['one', 'two', 'old']);
  // The lobby that asked is already destroyed when these answers come. Flag 1 and an unreadable
  // text both leave the order stored; flag 0 with a readable rescode settles it, so just two is
  // gone at the next start.
  first.one(1, '{}');
  first.two(0, '{"rescode":5}');
  first.old(0, 'nonsense');
  expect(Object.keys(await asked())).toEqual(['one', 'old']);
});

test.each([
  ['comes', async () => {}, 'GameScene110', ''],
  ['does not come', () => Promise.reject(new Error('offline')), '', '游戏加载失败，请检查网络后重试'],
])('a game whose code %s', async (_, loadScripts, scene, told) => {
  hosts.miniGame.loadScripts = loadScripts;
  gate.channel = { ...channel, sendWeb() {} };
  open();
  const shown = vi.spyOn(lobby.m_pGameLoadingLayer, 'loadScene').mockImplementation(() => {});
  lobby.gameStart.load(110);
  // Lets the pending promise callbacks run before the stage moves on to show the message.
  await new Promise(setImmediate);
  stage.run(0.3);
  // Without a call the joined text is empty, so one comparison serves both cases.
  expect(shown.mock.calls.flat().join()).toBe(scene);
  const box = lobby.m_pTIpNodeComponent;
  expect([box.node.active ? box.m_pLbConent.text : '', lobby.m_pGameLoadingLayer.node.active]).toEqual([
    told,
    told === '',
  ]);
});

test('a game that was given up while its code came is not shown', async () => {
  // Calling loadScripts puts the resolver into arrive, which lets the test choose the moment when
  // the code comes.
  let arrive = () => {};
  hosts.miniGame.loadScripts = () => new Promise((resolve) => (arrive = resolve));
  gate.channel = { ...channel, sendWeb() {} };
  open();
  const shown = vi.spyOn(lobby.m_pGameLoadingLayer, 'loadScene').mockImplementation(() => {});
  lobby.gameStart.load(110);
  lobby.gameStart.giveUp();
  arrive();
  // Without this wait the check would run before the late arrival had any chance to show the game.
  await new Promise(setImmediate);
  expect([shown.mock.calls, lobby.gameStart.isLoading]).toEqual([[], false]);
});

test('a messenger out of reach leaves the order for the next start, and opens nothing', async () => {
  const offline = () => Promise.reject(new Error('offline'));
  Object.assign(hosts.miniGame, { logonCode: offline, openProgram: offline });
  const user = String(g_the_global_data._the_user_data._int_user_id);
  g_the_global_data.set_orderids_value(user, 'one');
  open();
  // A rejection that got through the jump would fail the test here, so it has to be handled
  // inside.
  await lobby.jumpToMiniProgram('recharge');
  expect([g_the_global_data.get_all_orderid_value(user), lobby.reloadFlag]).toEqual([['one'], 0]);
});

test.each([
  ['without a phone number on an Apple device', true, 0, [['settings', true, true]]],
  ['without one elsewhere', false, 0, []],
  ['with one', true, USER_RIGHT_BINDMOBILE, []],
])('whether a user %s is led to the page that binds it', (_, isOnApple, rights, steps) => {
  Object.assign(hosts.miniGame, { isOnApple });
  g_the_global_data._int_game_version = 0;
  g_the_global_data._the_user_data._int_user_right = rights;
  gate.channel = { ...channel, sendWeb() {} };
  open();
  lobby.m_pSetLayer = { ShowLayer: noted('settings') } as never;
  stage.step(1);
  // The box appears just in the case that leads to the settings; elsewhere there is no button to
  // tap, and followed stays empty.
  if (lobby.m_pTIpNodeComponent.node.active) stage.tap('Canvas/TipNode/public_bg/btn_sure');
  expect(followed).toEqual(steps);
});
