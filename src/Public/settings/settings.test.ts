/*
 * Plays through the settings as a player would: `settings` opens the panel, `editing` and
 * `forgotten` go on to the profile and to the password form. The tests tap, drag and write, then
 * compare what is shown, what was requested and how often a scene was loaded. Requests stay open
 * until a test answers them, and time passes through `run`, so late answers and countdowns can be
 * set up exactly. g_the_global_data is shared by the tests, hence the reset of the scene before
 * each of them.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import {
  g_the_global_data,
  MSG_MUSIC_VOLUME_UPDATE,
  SCENE_GAME,
  SCENE_ROOM,
} from '../../base/class_global_data';
import { USER_RIGHT_BINDMOBILE } from '../../base/facts/lobbyEnums';
import { NotificationCenter } from '../../base/NotificationCenter';
import { backKey } from '../../base/screen/backKey';
import { isLeavingTab } from '../../base/storage/tabUser';
import { md5 } from '../../base/tools/md5';
import { Sprite, stage } from '../../engine';
import type { PlatformName } from '../../platform/profile';
import { visitPanel } from '../testing/panelVisit';
import { SettingLayer } from './SettingLayer';
import { settingLayer } from './SettingLayer.prefab';

// A test that sets SCENE_GAME would otherwise leave the next one at a table, where the settings
// hide buttons.
beforeEach(() => g_the_global_data.set_curr_scene(SCENE_ROOM));
// Gives back the real clock after the test that holds Date.now still.
afterEach(() => vi.restoreAllMocks());

/**
 * Has a bound phone; tests about a player without one pass an empty object instead.
 */
const player = { _str_nick_name_utf8: '清风', _int_sex: 1, _int_user_right: USER_RIGHT_BINDMOBILE };
const PHONE = '13812345678';
const panel = 'SettingLayer/panel';
const actions = `${panel}/body/actions`;

/**
 * Opens the panel and lets 0.3 seconds pass before the test touches anything.
 */
function settings(user: object = player, platform?: PlatformName) {
  const visit = visitPanel(settingLayer, user, platform);
  const layer = visit.scene.getComponentBelow(SettingLayer)!;
  layer.ShowLayer(true);
  visit.run(0.3);
  return { ...visit, layer };
}

// The first three ways are expected to store the values, the change of account is not. That tap is
// short, so it does not count as holding the button.
test.each<[next: 'knows' | 'forgets', way: string, close: (visit: ReturnType<typeof settings>) => void]>([
  ['knows', 'the cross', ({ tap }) => tap(`${panel}/close`)],
  ['knows', 'the back key', () => backKey.press()],
  [
    'knows',
    'a touch beside the panel',
    () => {
      stage.input.down(1, 40, 360);
      stage.input.up(1, 40, 360);
    },
  ],
  ['forgets', 'a change of account', ({ tap }) => tap(`${actions}/Button_SwitchAccount`)],
])('volumes and speech count at once, and the next start %s them after %s', (next, _, close) => {
  const values = () => {
    const { _float_music_volume, _float_effects_volume, _int_dub } = g_the_global_data;
    return [_float_music_volume, _float_effects_volume, _int_dub];
  };
  // Known values to start from: the drags below are measured from full volume, and speech from the
  // standard option.
  Object.assign(g_the_global_data, { _float_music_volume: 1, _float_effects_volume: 1, _int_dub: 0 });
  const visit = settings();
  const heard: number[] = [];
  const hear = () => heard.push(g_the_global_data.get_music_volume());
  NotificationCenter.addObserver(MSG_MUSIC_VOLUME_UPDATE, heard, hear);
  // The slider is 460 long. Moving 230 to the left in two steps gives 1 - 115/460 = 0.75 and then
  // 0.5, and a notice is heard at each step.
  visit.drag(`Canvas/${panel}/body/music/knob`, -230, 0, 2);
  // Closing the settings posts the same message, so the listener goes before that and does not
  // stay behind for later tests.
  NotificationCenter.removeObserver(MSG_MUSIC_VOLUME_UPDATE, heard);
  visit.drag(`Canvas/${panel}/body/effects/knob`, -460, 0);
  visit.tap(`${panel}/body/voice/local`);
  expect([heard, visit.text(`${panel}/body/musicShare`), values()]).toEqual([
    [0.75, 0.5],
    '50%',
    [0.5, 0, 1],
  ]);
  // The default comes back, which shows that the new volume counts already but has not been stored
  // before the panel closes.
  expect(g_the_global_data.get_config_value('music_volume', 'not kept')).toBe('not kept');
  close(visit);
  // Reads the stored values again, as the next start would.
  g_the_global_data.cache.load();
  expect(values()).toEqual(next === 'knows' ? [0.5, 0, 1] : [1, 1, 0]);
});

// In the mini game the first button sets the password, which needs a phone; at a table it
// therefore disappears for a player without one.
test.each<[where: string, scene: number, platform: PlatformName, user: object, offered: string[]]>([
  ['the lobby', SCENE_ROOM, 'browser', player, ['changeinfo', 'BindMobile', 'SwitchAccount']],
  ['a table', SCENE_GAME, 'browser', player, ['changeinfo']],
  ['a table of the mini game', SCENE_GAME, 'minigame', player, ['changeinfo', 'kefu']],
  ['a table of the mini game without a phone', SCENE_GAME, 'minigame', {}, ['kefu']],
])('in %s it offers what leads nowhere else', (_, scene, platform, user, offered) => {
  // Must come before the panel opens, because ShowLayer looks at the scene just then.
  g_the_global_data.set_curr_scene(scene);
  const visit = settings(user, platform);
  const shown = visit.scene.child(actions).children.filter(({ active }) => active);
  expect(shown.map(({ name }) => name.replace('Button_', ''))).toEqual(offered);
});

test('held for ten seconds the button for another account changes the servers, too', () => {
  const visit = settings();
  const now = Date.now();
  // With the clock held still the time between touch and click is exact, so the limit itself can
  // be tested.
  vi.spyOn(Date, 'now').mockReturnValue(now);
  const hold = (seconds: number) => {
    // Set by hand and followed by a direct call, since a real tap would note the time of its own
    // touch.
    visit.layer.m_nTouchBtnOKTick = now - seconds * 1000;
    visit.layer.OnClickEvent(null, 'SwitchAccount');
  };
  // 9.9 seconds are below the limit, so the account changes without a notice and the first scene
  // is loaded.
  hold(9.9);
  expect([visit.told(), visit.loadScene.mock.calls.length]).toEqual(['', 1]);
  // Exactly ten seconds are no longer below the limit. The notice comes first, and the second
  // scene is loaded after it has been confirmed.
  hold(10);
  visit.run(0.3);
  expect(visit.told()).toBe('切换到测试环境成功');
  visit.ok();
  expect([visit.loadScene.mock.calls.length, g_the_global_data.m_bIsSwitching]).toEqual([2, true]);
});

test('who must bind a phone is led there, and the settings then know it', () => {
  const visit = settings({});
  // The form follows half a second after the settings, which the full second below covers.
  visit.layer.ShowLayer(true, true);
  visit.run(1);
  const form = 'SettingLayer/BindMobileLayer/panel';
  expect(visit.visible(`${form}/close`)).toBe(false);
  visit.write(`${form}/phone`, PHONE);
  visit.write(`${form}/code`, '123456');
  visit.tap(`${form}/submit`);
  expect(visit.asked()).toBe(`/game/phonebinding &phone=${PHONE}&code=123456`);
  visit.answer({ rescode: 0 });
  expect(visit.told()).toBe('手机绑定成功');
  // The settings stayed open behind the form, so the new words on the button show that they heard
  // of the binding.
  expect(visit.text(`${actions}/Button_BindMobile/text`)).toBe('已绑定');
});

const profile = 'SettingLayer/InfoEditLayer/panel';
const encoded = encodeURIComponent;

/**
 * `hear` hands the signature to the profile directly, so a test can choose whether it comes before
 * or after the typing.
 */
function editing() {
  const visit = settings();
  visit.tap(`${actions}/Button_changeinfo`);
  visit.run(0.3);
  const hear = (sig: string) => visit.layer.m_pInfoEditLayer.OnWSMessage('reqsig', { rescode: 0, sig });
  return { ...visit, hear };
}

// An empty request means that nothing may be sent; an emptied name counts as no change. A changed
// name travels twice, as plain text and as the base64 of its UTF-8 bytes, written here as escapes
// because btoa takes no characters above 255.
test.each<[what: string, nick: string, words: string, isWoman: boolean, request: string, done: string]>([
  ['nothing', '清风', '慢慢来', false, '', ''],
  ['no name at all', '', '慢慢来', false, '', ''],
  ['the signature', '清风', '随缘', false, `&signature=${encoded('随缘')}`, '修改信息成功'],
  ['the gender', '清风', '慢慢来', true, '&gender=0', '修改信息成功,点击确定重新登录'],
  [
    'the name',
    '明月',
    '慢慢来',
    false,
    `&nickname=${encoded('明月')}&utf8nick=${encoded(btoa('\xe6\x98\x8e\xe6\x9c\x88'))}`,
    '修改信息成功,点击确定重新登录',
  ],
])('a profile with changes of %s is saved as it closes', (_, nick, words, isWoman, request, done) => {
  const visit = editing();
  visit.hear('慢慢来');
  visit.write(`${profile}/nick`, nick);
  visit.write(`${profile}/word`, words);
  if (isWoman) visit.tap(`${profile}/sex/woman`);
  visit.tap(`${profile}/close`);
  // A new name has to be confirmed before the request goes out; signature and gender do not.
  if (request.includes('nickname')) visit.yes();
  expect(visit.asked()).toBe(request && `/game/editnickname ${request}`);
  if (request) visit.answer({ rescode: 0 });
  visit.run(0.3);
  expect([visit.told(), visit.visible(profile)]).toEqual([done, false]);
  if (request) visit.ok();
  // A changed name or gender needs a new log-on and so loads a scene, a changed signature does
  // not.
  expect(visit.loadScene).toHaveBeenCalledTimes(done.includes('登录') ? 1 : 0);
});

test('what was typed outlives a late answer, a wrong name and a refusal; later changes need no new log-on', () => {
  const visit = editing();
  visit.write(`${profile}/word`, '随缘');
  visit.write(`${profile}/nick`, '清 风');
  // The stored signature arrives after the player has typed another one, and must not replace it.
  visit.hear('慢慢来');
  visit.tap(`${profile}/buttons/save`);
  visit.yes();
  // The space in the name is refused on the device, so there is no request to answer here.
  expect(visit.told()).toBe('昵称包含特殊字符，请重新填写');
  visit.ok();
  visit.write(`${profile}/nick`, '明月');
  visit.tap(`${profile}/buttons/save`);
  visit.yes();
  visit.answer({ rescode: 7, resmsg: '该昵称已被使用' });
  expect(visit.told()).toBe('该昵称已被使用7');
  visit.ok();
  visit.tap(`${actions}/Button_changeinfo`);
  visit.run(0.3);
  expect([visit.text(`${profile}/nick`), visit.text(`${profile}/word`)]).toEqual(['明月', '随缘']);
  // Back to the name the player already has, so the signature alone is left to save: no question
  // about the name, and no new log-on.
  visit.write(`${profile}/nick`, '清风');
  visit.tap(`${profile}/buttons/save`);
  visit.answer({ rescode: 0 });
  expect(visit.told()).toBe('修改信息成功');
});

test('the signature is asked for at each opening until it has come', () => {
  const visit = editing();
  const reopen = () => {
    visit.tap(`${profile}/close`);
    visit.run(0.3);
    visit.tap(`${actions}/Button_changeinfo`);
    visit.run(0.3);
    return visit.said.filter(({ cmd }) => cmd === 'reqsig').length;
  };
  // The first opening asked once and this one asks again, as no signature has come. After `hear`
  // the count stays at 2.
  expect(reopen()).toBe(2);
  visit.hear('慢慢来');
  expect([reopen(), visit.text(`${profile}/word`)]).toEqual([2, '慢慢来']);
});

test('who cannot save for want of a line may leave, and finds what was typed when the panel opens again', () => {
  const visit = editing();
  visit.hear('慢慢来');
  visit.write(`${profile}/word`, '随缘');
  visit.tap(`${profile}/close`);
  visit.answer('', 1);
  visit.ok();
  // After a failed attempt the cross asks whether to leave instead of sending once more; otherwise
  // a player without a connection could not get out.
  visit.tap(`${profile}/close`);
  expect([visit.told(), visit.hasAsked()]).toEqual(['修改还没有保存，是否直接离开？', false]);
  visit.no();
  visit.tap(`${profile}/buttons/save`);
  expect(visit.asked()).toContain('signature');
  visit.answer('', 1);
  visit.ok();
  visit.tap(`${profile}/close`);
  visit.yes();
  expect(visit.visible(profile)).toBe(false);
  visit.tap(`${actions}/Button_changeinfo`);
  visit.run(0.3);
  expect(visit.text(`${profile}/word`)).toBe('随缘');
  // Opening the panel again clears the memory of the failure, so closing tries to save as usual.
  visit.tap(`${profile}/close`);
  expect(visit.asked()).toContain('signature');
});

const form = 'SettingLayer/FindPwdLayer/panel';

function forgotten() {
  const visit = settings();
  // Called directly, because in the browser the button of the settings leads to the profile and
  // not to this form.
  visit.layer.OnClickEvent(null, 'SetPass');
  visit.run(0.3);
  return visit;
}

// Where several fields are wrong, the first fault in the order phone, code, length, repetition is
// shown: the second row has no code and a password of five characters, and the code is named.
test.each([
  ['1381234567', '', '', '', '手机号输入有误'],
  [PHONE, '', '12345', '', '请输入手机短信收到的验证码'],
  [PHONE, '123456', '12345', '12345', '请输入至少6位密码'],
  [PHONE, '123456', 'secret', 'Secret', '两次密码输入不一致'],
  [PHONE, '123456', 'secret', 'secret', ''],
])('a new password wants phone %s, code %s, %s and %s: %s', (phone, code, password, again, fault) => {
  const visit = forgotten();
  for (const [field, text] of Object.entries({ phone, code, password, again })) {
    visit.write(`${form}/${field}`, text);
  }
  visit.tap(`${form}/submit`);
  expect(visit.text(`${form}/note`)).toBe(fault);
  const request = `/game/userresetpwd &phone=${phone}&code=${code}&password=${md5(password)}`;
  expect(visit.asked()).toBe(fault ? '' : request);
  if (fault) return;
  visit.answer({ rescode: 0 });
  visit.ok();
  // The old password, which the device remembers, must not be tried, and not after a reload, either.
  const { m_bIsSwitching } = g_the_global_data;
  // One scene load for the return to the log-on; both marks must be set along with it.
  expect([visit.loadScene.mock.calls.length, m_bIsSwitching, isLeavingTab()]).toEqual([1, true, true]);
});

test.each([
  ['BindMobile', 'BindMobileLayer'],
  ['SetPass', 'FindPwdLayer'],
])('the form of %s opens without its last mistake, but with its texts', (button, layer) => {
  const visit = settings({});
  const at = `SettingLayer/${layer}/panel`;
  const opened = () => {
    visit.layer.OnClickEvent(null, button);
    visit.run(0.3);
    // The picture behind the field is compared as well, since a mistake marks the field and not
    // just the note.
    const { picture } = visit.scene.child(`${at}/phone`).getComponent(Sprite)!;
    return [visit.text(`${at}/note`), picture, visit.text(`${at}/phone`)];
  };
  const [, clean] = opened();
  visit.write(`${at}/phone`, '138');
  visit.tap(`${at}/submit`);
  expect(visit.text(`${at}/note`)).toBe('手机号输入有误');
  visit.tap(`${at}/close`);
  visit.run(0.3);
  expect(opened()).toEqual(['', clean, '138']);
});

// The countdown shows 60 at the tap and one less each second, so after 58 seconds it reads "2s"
// and with the 59th the button is back. A refusal sets the count to 0, which the next tick turns
// into a visible button; hence the one second at the end.
test('another code can be had after a minute, or at once when none was sent', () => {
  const visit = forgotten();
  const waits = () => !visit.visible(`${form}/code/getCode`);
  visit.write(`${form}/phone`, PHONE);
  visit.tap(`${form}/code/getCode`);
  expect([visit.asked(), visit.text(`${form}/code/tick`)]).toEqual([
    `/game/shortmessage &phone=${PHONE}&type=1`,
    '60s',
  ]);
  visit.answer({ rescode: 0 });
  visit.ok();
  visit.run(58);
  expect([waits(), visit.text(`${form}/code/tick`)]).toEqual([true, '2s']);
  visit.run(1);
  expect(waits()).toBe(false);
  visit.tap(`${form}/code/getCode`);
  visit.answer({ rescode: 3, resmsg: '今天已发送太多' });
  visit.ok();
  visit.run(1);
  expect(waits()).toBe(false);
});
