/*
 * Runs the profile prefab inside a test lobby and reads what a player would see. The first tests
 * feed user data in and compare texts and visible buttons. The next ones follow a new picture from
 * the camera button through the host's own picker and its callback to the editor. The last one
 * works on the editor alone and checks the square that it cuts out.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { JavaNativeCallBack } from '../../android/JavaNativeCallBack';
import { g_the_global_data } from '../../base/class_global_data';
import { UR_REALNAME, USER_RIGHT_BINDMOBILE, USER_RIGHT_VISITOR } from '../../base/facts/lobbyEnums';
import { STAY } from '../../base/frame/Stay';
import { OcNativeCallBack } from '../../ios/IosHostBridge';
import type { PlatformName } from '../../platform/profile';
import { visitInLobby } from '../testing/visitInLobby';
import { ImageEditLayer } from './ImageEditLayer';
import { UserInfoLayer } from './UserInfoLayer';
import { userInfoLayer } from './UserInfoLayer.prefab';

afterEach(() => vi.restoreAllMocks());

/**
 * Opens the profile for the given user data and platform. `Update` is called by hand because
 * `show` writes no texts, and the short run lets the popup finish opening before anything is
 * tapped.
 */
function profile(user: object = {}, platform?: PlatformName) {
  const visit = visitInLobby(userInfoLayer, { reloadFlag: 0 }, user, platform);
  const layer = visit.scene.child('UserInfoLayer').getComponent(UserInfoLayer)!;
  layer.show();
  layer.Update();
  visit.run(0.3);
  return { ...visit, layer };
}

// The rows cover both ways to be unbound: the right without a number, and a number without the
// right. An eleven-digit number is masked to its first two and last four digits, while the
// ten-digit one stays whole. The row with 160000000 gold has reached its level's upper limit, so
// both sides of the fraction agree.
test.each<[user: object, phone: string, level: string, gold: string, offered: string]>([
  [
    { _int_user_right: USER_RIGHT_BINDMOBILE, _str_mobile: '13812345678', _long_gold: 0 },
    '13****5678',
    '庶民（1级）',
    '0/1000',
    'uncertified',
  ],
  [
    { _int_user_right: USER_RIGHT_BINDMOBILE, _str_mobile: '0123456789', _long_gold: 1_286_000 },
    '0123456789',
    '县丞（8级）',
    '1286000/1300000',
    'uncertified',
  ],
  [
    { _int_user_right: USER_RIGHT_BINDMOBILE | USER_RIGHT_VISITOR, _long_gold: 160_000_000 },
    '未绑定',
    '天将（23级）',
    '160000000/160000000',
    'uncertified,edit',
  ],
  [
    { _int_user_right: UR_REALNAME, _str_mobile: '13812345678' },
    '未绑定',
    '庶民（1级）',
    '0/1000',
    'certified',
  ],
])('%o: phone %s, level %s, gold %s, %s', (user, phone, level, gold, offered) => {
  const visit = profile(user);
  const panel = 'UserInfoLayer/panel';
  const { m_pTxtMobile, m_pTxtLevelName, m_pTxtLevel } = visit.layer;
  expect([m_pTxtMobile.text, m_pTxtLevelName.text, m_pTxtLevel.text]).toEqual([phone, level, gold]);
  // Filtering keeps the order of this list, so the expected string must name `uncertified` before
  // `edit`.
  const shown = ['facts/certified', 'facts/uncertified', 'edit'].filter((path) =>
    visit.visible(`${panel}/${path}`),
  );
  expect(shown.map((path) => path.replace('facts/', '')).join()).toBe(offered);
});

test('an open profile follows the gold', () => {
  const { layer } = profile({ _long_gold: 5 });
  // No `Update` follows here: the setter's message has to reach the open layer. From 5 to 1000 the
  // gold also crosses a level, which moves the limit from 1000 to 5000.
  g_the_global_data.set_self_gold(1000);
  expect([layer.m_pTxtGold.text, layer.m_pTxtLevel.text]).toEqual(['1000', '1000/5000']);
});

test.each<[PlatformName, string[], string]>([
  ['minigame', [], '小游戏版本不允许修改头像'],
  ['android', ['openCamera'], ''],
  ['ios', ['takePhoto:'], ''],
])('a new picture on %s comes from its host', (platform, methods, told) => {
  const visit = profile({}, platform);
  visit.tap('UserInfoLayer/panel/portrait/camera');
  visit.run(0.3);
  // A host that refuses has already told so at the first tap, and there is no choice of source to
  // tap.
  if (!told) visit.tap('UserInfoLayer/FaceTypeLayer/panel/Camera');
  visit.run(0.3);
  // Calls other than the expected ones are filtered out, so the test does not depend on what else
  // the host was asked.
  expect([visit.host.methods().filter((name) => methods.includes(name)), visit.told()]).toEqual([
    methods,
    told,
  ]);
  expect(visit.visible('UserInfoLayer/ImageEditLayer')).toBe(!told);
  expect(visit.lobby.reloadFlag, 'the lobby waits, however long that takes').toBe(told ? 0 : STAY);
});

// On Android the answer is a word, and `ok` still fails here because no picture was stored. On iOS
// it is a path: undefined means that nothing was picked, and an unknown path cannot be opened.
test.each<[PlatformName, string | undefined, isEditing: boolean, told: string]>([
  ['android', 'cancel', false, ''],
  ['android', 'ok', false, '这张图片无法打开，请换一张'],
  ['ios', undefined, false, ''],
  ['ios', '/no/picture', false, '这张图片无法打开，请换一张'],
  ['ios', '/photo.jpg', true, ''],
])('%s answers the question for a picture with %s', async (platform, answer, isEditing, told) => {
  const visit = profile({}, platform);
  visit.host.files.set('/photo.jpg', new Uint8Array());
  visit.tap('UserInfoLayer/panel/portrait/camera');
  visit.run(0.3);
  visit.tap('UserInfoLayer/FaceTypeLayer/panel/Gallery');
  visit.run(0.3);
  if (platform === 'android') JavaNativeCallBack.nativePhotoCallBack(answer!);
  else OcNativeCallBack.onPickImageResult(answer, '');
  // Reading the picture is asynchronous; this lets the pending promises finish before the next
  // frames are run.
  await new Promise(setImmediate);
  visit.run(0.3);
  // The complaint can come through the host's own dialog, whose text is the third element of the
  // recorded call, or through the game's tip.
  const dialog = visit.host.calls.find(([method]) => method === 'showDialogEx');
  const said = dialog ? dialog[2] : visit.told();
  expect([visit.visible('UserInfoLayer/ImageEditLayer'), said]).toEqual([isEditing, told]);
});

test('the window on a picture is always full, and what it shows is cut out', () => {
  const visit = profile();
  const editor = visit.scene.getComponentBelow(ImageEditLayer)!;
  const frame = 'Canvas/UserInfoLayer/ImageEditLayer/panel/frame';
  editor.node.active = true;
  editor.LoadImage({ name: 'photo', width: 900, height: 600, image: null! });
  visit.run(0.3);
  const cut = () => Object.values(editor.frame.cut).map(Math.round);
  // The largest square in 900 by 600 has a side of 600 and starts at (900 - 600) / 2 = 150.
  expect(cut()).toEqual([150, 0, 600]);
  // A unit of the window is 600 / 320 pixels.
  visit.drag(frame, -32, 50);
  // Dragging by -32 moves the cut by 32 * 600 / 320 = 60 to the right. The drag of 50 upwards
  // changes nothing, as the square already fills the height.
  expect(cut()).toEqual([210, 0, 600]);
  visit.drag(frame, -300, 0);
  // The full drag would pass the edge, so the cut stops at 900 - 600 = 300.
  expect(cut()).toEqual([300, 0, 600]);
  visit.drag('Canvas/UserInfoLayer/ImageEditLayer/panel/zoom/knob', 150, 0);
  // Zooming halves the side to 300 around the same centre, (600, 300), which gives 600 - 150 = 450
  // and 300 - 150 = 150.
  expect(cut()).toEqual([450, 150, 300]);
});
