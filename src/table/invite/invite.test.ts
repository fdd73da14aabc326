/*
 * Checks the drawer of invitations inside a real friend layer on a test stage, with the socket's
 * `send` and the clock replaced. Server messages are played in through `centre.OnWSMessage`, and
 * the tests then read the rows, the texts, the sent messages or the posted notifications. The
 * socket, the global data and the notification centre are shared by all tests here, so the setup
 * puts the fields they depend on back to a known state.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { g_config } from '../../base/class_config';
import { g_the_global_data, INVITEMESSAGE } from '../../base/class_global_data';
import { ASKED, ASKS, FRIEND } from '../../base/facts/friendCodes';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import { struct_room_data } from '../../base/globalData/lobbyRecords';
import { NotificationCenter } from '../../base/NotificationCenter';
import { fill } from '../../base/record';
import { g_the_game_room } from '../../base/room/class_game_room';
import { Label } from '../../engine';
import { testStage } from '../../engine/testing';
import { FriendLayer } from '../../Public/friends/FriendLayer';
import { friendLayer } from '../../Public/friends/FriendLayer.prefab';
import type { PlatformName } from '../../platform/profile';
import { pretend } from '../../platform/testing';
import type { InviteLayer } from './InviteLayer';
import { inviteLayer } from './InviteLayer.prefab';

const panel = 'Canvas/FriendLayer/InviteLayer/panel';
const listener = {};
let stage: ReturnType<typeof testStage>;
let centre: FriendLayer;
let invite: InviteLayer;
/**
 * Milliseconds that the replaced `Date.now` returns. It moves only where a test adds to it;
 * running the stage leaves it alone.
 */
let now = 0;

beforeEach(() => {
  stage = testStage();
  vi.spyOn(Date, 'now').mockImplementation(() => now);
  vi.spyOn(g_the_web_socket, 'send').mockReturnValue(true);
  g_the_web_socket.m_bIsAuthSuccess = true;
  g_the_global_data.m_MapFriendInfo.clear();
  // Makes `ShowLayer` take the branch that requests the whole list, which the first test expects
  // as the first message sent.
  g_the_global_data.m_bIsFirstOpenFriendLayer = true;
  g_config.init_parameter(205);
  // The drawer is handed to the friend layer as its `invite`, so that both work together as
  // `centre` and `invite` below.
  const scene = stage.show({
    name: 'Canvas',
    size: [1280, 720],
    children: [friendLayer({ invite: inviteLayer })],
  });
  centre = scene.getComponentBelow(FriendLayer)!;
  invite = centre.invite as InviteLayer;
});
afterEach(() => {
  // Observers belong to the shared centre, not to the stage, so one left behind would still be
  // called in later tests.
  NotificationCenter.removeObserver(INVITEMESSAGE, listener);
  vi.restoreAllMocks();
});

function open() {
  invite.ShowLayer(true);
  // Half a second is far below the 5 seconds between two status requests, so a test that opens the
  // drawer once or twice sees no request from the timer.
  stage.run(0.5);
}

const listed = () => invite.rows.map(({ m_iNumid }) => m_iNumid);
const friend = (userid: number, ftype = FRIEND) => ({ userid, nick: `牌友${userid}`, ftype });

test('friends come once, who plays first; those who have only asked are not among them', () => {
  open();
  expect(JSON.parse(String(vi.mocked(g_the_web_socket.send).mock.calls[0][0]))).toMatchObject({
    cmd: 'flist',
  });
  // Users 4 and 5 have only a pending request in one direction, so they must not get a row.
  const friendlist = [friend(1), friend(2), friend(3), friend(4, ASKED), friend(5, ASKS)];
  centre.OnWSMessage('flist', { all: 5, friendlist });
  centre.OnWSMessage('fstat', {
    rescode: 0,
    slist: [
      { userid: 2, online: 1 },
      { userid: 3, online: 205_001 },
    ],
  });
  // User 3 plays, user 2 is online and user 1 is missing from the status list, which gives the
  // order 3, 2, 1.
  expect(listed()).toEqual([3, 2, 1]);
  invite.ShowLayer(false);
  stage.run(0.5);
  open();
  // The second opening meets rows that exist already. It must neither double them nor change their
  // order.
  expect(listed()).toEqual([3, 2, 1]);
  expect(vi.mocked(g_the_web_socket.send)).toHaveBeenLastCalledWith('{"cmd":"fstat","type":"friend"}');
});

test('opened without a line, the list waits for the next one', () => {
  g_the_web_socket.m_bIsAuthSuccess = false;
  open();
  expect(stage.text(`${panel}/list/state/line`)).toBe('请稍候…');
  g_the_web_socket.ConnectWS();
  // The user data, once handled by `update`, stands for a finished login, after which the list
  // request that could not be made before must go out.
  g_the_web_socket.m_qData.push_back('{"cmd":"userdata","userdata":{}}');
  g_the_web_socket.update(0);
  expect(vi.mocked(g_the_web_socket.send)).toHaveBeenLastCalledWith('{"cmd":"flist","type":"friend"}');
});

test('an open list does not ask for the account again and again while another device has it', () => {
  open();
  const asked = vi.spyOn(g_the_web_socket, 'giveWay').mockReturnValue();
  Object.assign(g_the_web_socket, { isElsewhere: true, m_bIsAuthSuccess: false });
  // Twenty seconds would be time for several status requests. `askWhereFriendsAre` returns early
  // while `isElsewhere` is set, so none of them may lead to `giveWay`.
  stage.run(20);
  // `restoreAllMocks` undoes spies but not assigned fields, so the flag is taken back by hand.
  g_the_web_socket.isElsewhere = false;
  expect(asked).not.toHaveBeenCalled();
});

test('a touch calls a friend, and a second one right after it means the same', () => {
  const called: number[] = [];
  NotificationCenter.addObserver(INVITEMESSAGE, listener, ({ m_iNumid }: InviteLayer) =>
    called.push(m_iNumid),
  );
  open();
  centre.OnWSMessage('flist', { all: 1, friendlist: [friend(1)] });
  // The taps come at 0, 3 and 9 seconds, counted from the first. The one after 3 seconds is taken
  // as a repetition and the one after 9 counts again, hence two calls.
  for (const later of [100, 3, 6]) {
    now += later * 1000;
    open();
    stage.tap(`${panel}/list/view/rows/1/face/invite`);
  }
  expect(called).toEqual([1, 1]);
});

test.each<[PlatformName, string, number, string[]]>([
  ['android', 'a friend table', 5, ['复制房号', '邀请好友', '微信邀请']],
  ['android', 'a table for gold', 1, ['邀请好友', '微信邀请']],
  ['minigame', 'a friend table', 5, ['邀请好友', '微信邀请']],
  ['browser', 'a friend table', 5, ['复制房号', '微信邀请']],
  ['browser', 'a table for gold', 1, ['复制邀请', '微信邀请']],
])('on %s the buttons of %s say what they do', (platform, _, _int_station, words) => {
  // Platform and room must be set before `open`, because `onEnable` reads them when it names the
  // buttons.
  pretend(platform);
  g_the_game_room._the_room_data = fill(struct_room_data, { _int_station });
  open();
  // The button for the room's number stays in the layout when it is not offered, so only active
  // nodes are compared, in the order of the layout.
  const buttons = invite.m_pBtnCopyRoomNum.parent!.children.filter(({ active }) => active);
  expect(buttons.map((button) => button.child('text').getComponent(Label)!.text)).toEqual(words);
  pretend('browser');
});
