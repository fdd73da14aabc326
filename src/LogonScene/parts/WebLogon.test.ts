/*
 * Plays the user and the servers of the log-on scene, to check what is asked of the web, what the
 * user is told and what then reaches the log-on server. The helpers at the top tap and type up to
 * the point where a web request is out; a test then answers it with scene.answer and looks at the
 * message box, the layers or the packet on the 'login' line. Scenes are configured before the user
 * acts, and run() lets the stage's time pass between a tap and what depends on it.
 */
import { afterEach, expect, test, vi } from 'vitest';
import {
  CMD_GP_Login3rd,
  CMD_GP_LogonByAccounts2,
  CMD_GP_LogonError,
  CMD_GP_RegisterAccounts2,
  MDM_GP_LOGON,
  SUB_GP_LOGON_ERROR,
  SUB_GP_LOGON_FINISH,
} from '../../base/CMD_Plaza';
import { g_the_global_data } from '../../base/class_global_data';
import { fill } from '../../base/record';
import { md5 } from '../../base/tools/md5';
import { hosts } from '../../platform/hosts';
import { type Visit, visit } from '../testing/visit';

// Puts back console.error, which one test below silences, so that later tests print their errors
// again.
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

const kinds = 'LogonLayer/kinds/back';

/** The part of the address that belongs to this request alone. */
const asked = (scene: Visit) => {
  const { url } = scene.asked();
  // Keeps the path and the pairs between the common head and app_key:
  // "v2/game/shortmessage?…keyword=ab&phone=138&type=2&app_key…" becomes "/game/shortmessage
  // phone=138&type=2". An address of another shape gives null, and taking it apart throws, which
  // fails the test.
  const [, path, own] = /^v2(.+?)\?.*?keyword=\w+(?:&numid=\d+)?&(.*)&app_key/.exec(url)!;
  return `${path} ${own}`;
};

const byAccount = (scene: Visit, password = 'secret') => {
  scene.tap(`${kinds}/ButtonPasswd`);
  scene.run(0.3);
  // The blank in front must be gone from the request, while the inner blank and the "&" must stay
  // and arrive encoded.
  scene.write('AccountLoginLayer/panel/account', ' 安 娜&');
  scene.write('AccountLoginLayer/panel/password', password);
  scene.tap('AccountLoginLayer/panel/logon');
};

const byPhone = (scene: Visit) => {
  scene.tap(`${kinds}/ButtonMobile`);
  scene.run(0.3);
  // Country code and blanks are dropped on the way: the request carries 13800138000.
  scene.write('PhoneLoginLayer/panel/phone', '+86 138 0013 8000');
  scene.tap('PhoneLoginLayer/panel/getCode');
  scene.run(0.3);
};

const byCode = (scene: Visit) => {
  byPhone(scene);
  // The code layer can be used once the request for a code has succeeded and ok() has closed the
  // message about it.
  scene.answer({ rescode: 0 });
  scene.run(0.3);
  scene.ok();
  scene.write('PhoneLoginPassLayer/panel/code', '123456');
  scene.tap('PhoneLoginPassLayer/panel/logon');
};

/**
 * Calls the method directly, without a button. In the default browser setting the request has
 * token and sdkid but no ext pairs.
 */
const byMessenger = (scene: Visit) => scene.layer.HttpWeiXinLogon('code');

test.each([
  [
    'an account',
    byAccount,
    `/game/userlogin userid=${encodeURIComponent('安 娜&')}&password=${md5('secret')}&ismd5=1`,
  ],
  ['a phone', byPhone, '/game/shortmessage phone=13800138000&type=2'],
  ['a code', byCode, '/login/login token=123456&sdkid=100&ext[phone]=13800138000'],
  ['the messenger', byMessenger, '/login/login token=code&sdkid=7'],
])('%s is checked', (_, act, request) => {
  const scene = visit().configure();
  act(scene);
  expect([asked(scene), scene.visible('LoadingLayer')]).toEqual([request, true]);
});

const refused = { rescode: 7, resmsg: '不行' };

test.each([
  ['an account', byAccount, '获取登录回馈失败: 1', '解析登录回馈失败...', '不行', ''],
  ['a phone', byPhone, '解析验证码回馈失败...', '解析验证码回馈失败...', '不行int_code7', '验证码获取成功'],
  ['a code', byCode, '获取验证码登录回馈失败(1)', '解析验证码回馈失败(0)', '不行7', ''],
  [
    'the messenger',
    byMessenger,
    '获取微信登录回馈失败(1)',
    '解析微信登录回馈失败(0)',
    '不行7',
    '解析微信登录回馈时发生错误...',
  ],
])('what the server says to %s is told in words', (_, act, noAnswer, unreadable, no, empty) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // Takes a new visit for each reply, so that no message or open layer is left from the one
  // before. A flag other than 0 stands for a request that got no answer.
  const told = (reply: object | string, flag = 0) => {
    const scene = visit().configure();
    act(scene);
    scene.answer(reply, flag);
    scene.run(0.3);
    return scene.told();
  };
  expect(told('', 1)).toBe(noAnswer);
  // A text that is no JSON and an object without rescode end in the same words.
  expect([told('<html>'), told({ error: 'down' })]).toEqual([unreadable, unreadable]);
  // Success without data differs by kind: the account lacks its numid and fails silently, the
  // messenger lacks userid and token and says so, while the phone and the code need no data at
  // all.
  expect([told(refused), told({ rescode: 0, resdata: {} })]).toEqual([no, empty]);
});

test('a typed account is remembered, and its password never leaves the device', () => {
  const scene = visit().configure();
  // Has 34 characters, more than the 32 of an MD5 digest in hex, so a check by length could take
  // it for a digest already made.
  const password = 'a password of more than 32 letters';
  byAccount(scene, password);
  scene.answer({ rescode: 0, resdata: { numid: 7 } });
  const request = scene.lineTo('login').accept().read(new CMD_GP_LogonByAccounts2());
  expect(request.szPassWord).toBe(md5(password));
  expect(g_the_global_data.get_local_accout()).toEqual(['安 娜&', md5(password)]);
});

test('a code opens the account of its phone', () => {
  const scene = visit().configure();
  byCode(scene);
  // No resdata is needed: phone and code were remembered when the request went out.
  scene.answer({ rescode: 0 });
  const request = scene.lineTo('login').accept().read(new CMD_GP_Login3rd());
  expect(request).toMatchObject({ szAccounts: '13800138000', szToken: md5('123456'), usertype: 100 });
});

test('another code can be had after a minute, or when the first got no answer', () => {
  const scene = visit().configure();
  const layer = 'PhoneLoginPassLayer/panel/code';
  byPhone(scene);
  scene.answer({ rescode: 0 });
  scene.run(0.5);
  expect(scene.text(`Canvas/${layer}/time`)).toBe('00:59');
  // With 0.3 s in byPhone, 0.5 s above and 0.3 s in ok(), 60.1 s have passed since getCode was
  // tapped when resend is tapped.
  scene.run(59);
  scene.ok();
  scene.tap(`${layer}/resend`);
  expect([asked(scene), scene.visible(`${layer}/resend`)]).toEqual([
    '/game/shortmessage phone=13800138000&type=2',
    false,
  ]);
  // Flag 1 means no answer came, so resend is back at once, without another minute of waiting.
  scene.answer('', 1);
  expect(scene.visible(`${layer}/resend`)).toBe(true);
  scene.run(0.3);
  scene.ok();
  scene.tap(`${layer}/resend`);
  // Here the server did answer, with a refusal: the code layer closes and the user is back at the
  // phone number.
  scene.answer(refused);
  scene.run(0.3);
  expect([scene.visible('PhoneLoginPassLayer'), scene.visible('PhoneLoginLayer')]).toEqual([false, true]);
});

test('a number that was none is still there when the form opens again, but not the complaint about it', () => {
  const scene = visit().configure();
  const form = 'PhoneLoginLayer/panel';
  const shown = () => ['note', 'phone'].map((name) => scene.text(`Canvas/${form}/${name}`));
  scene.tap(`${kinds}/ButtonMobile`);
  scene.run(0.3);
  scene.write(`${form}/phone`, '138');
  scene.tap(`${form}/getCode`);
  expect(shown()).toEqual(['手机号输入有误', '138']);
  scene.tap(`${form}/close`);
  scene.run(0.3);
  scene.tap(`${kinds}/ButtonMobile`);
  scene.run(0.3);
  expect(shown()).toEqual(['', '138']);
});

test('a new account is made and used at once', () => {
  const scene = visit().configure();
  scene.tap(`${kinds}/ButtonPasswd`);
  scene.run(0.3);
  scene.tap('AccountLoginLayer/panel/register');
  scene.run(0.3);
  const form = 'RegisterLayer/panel';
  // The rows build on each other and must stay in order: each fills one more field, presses
  // register and collects the note. After the fourth nothing is left to complain about, and the
  // registration goes out.
  const notes = [
    ['account', 'a b', '账号由至少4位字母和数字组成'],
    ['account', ' anna ', '请输入至少6位密码'],
    ['password', 'secret', '两次密码输入不一致'],
    ['again', 'secret', ''],
  ].map(([field, text, expected]) => {
    scene.write(`${form}/${field}`, text);
    scene.tap(`${form}/register`);
    return [scene.text(`Canvas/${form}/note`), expected];
  });
  for (const [note, expected] of notes) expect(note).toBe(expected);
  const server = scene.lineTo('login').accept();
  expect(server.read(new CMD_GP_RegisterAccounts2())).toMatchObject({
    szAccounts: 'anna',
    szPassWord: md5('secret'),
  });
  server.say(MDM_GP_LOGON, SUB_GP_LOGON_ERROR, fill(CMD_GP_LogonError, { lErrorCode: 2 }));
  scene.ok();
  // After a refused registration the user stays in the form and can choose another name.
  expect([scene.visible('RegisterLayer'), scene.visible('SwitchUserLayer')], 'the name is taken').toEqual([
    true,
    false,
  ]);
});

test('a messenger that is out of reach at first lets its user log on later', async () => {
  let onTap = (_user: object | null) => {};
  // The first attempt to get a code fails and the second succeeds, so consent given once meets an
  // error and given again goes through with 'code'.
  const codes = [Promise.reject(new Error('offline')), Promise.resolve('code')];
  const scene = visit({ platform: 'minigame' });
  Object.assign(hosts.miniGame, {
    logonCode: () => codes.shift(),
    createUserInfoButton: (_picture: string, _place: object, tapped: typeof onTap) => {
      onTap = tapped;
      return { destroy() {} };
    },
  });
  const tap = async (user: object | null) => {
    onTap(user);
    // setImmediate runs after the settled promises have been handled, so the outcome of logonCode
    // has reached the scene before the message is read.
    await new Promise(setImmediate);
    const told = scene.told();
    if (told) scene.ok();
    scene.run(2);
    return told;
  };
  scene.configure();
  await new Promise(setImmediate);
  scene.run(0.1);
  const user = { encryptedData: 'a', iv: 'b' };
  expect(await tap(null)).toBe('登录失败或者取消');
  expect(await tap(user)).toBe('暂时无法连接微信，请稍后再试');
  expect(await tap(user)).toBe('');
  expect(asked(scene)).toContain('token=code');
});

test('the messenger vouches for its user, in the mini game through a button of its own', async () => {
  let onTap = (_user: object | null) => {};
  const codes = ['first', 'second'];
  // Holds the places of the buttons that exist now: creating one adds its place, destroying it
  // takes the place away.
  const places: object[] = [];
  const scene = visit({ platform: 'minigame' });
  Object.assign(hosts.miniGame, {
    screen: { width: 640, height: 360 },
    logonCode: async () => codes.shift(),
    createUserInfoButton: (_picture: string, place: object, tapped: typeof onTap) => {
      places.push(place);
      onTap = tapped;
      return { destroy: () => places.pop() };
    },
  });
  scene.configure();
  await vi.waitFor(() => expect(scene.layer.messenger.m_iCode).toBe('first'));
  scene.run(0.1);
  expect(places).toEqual([{ left: 420, top: 119, width: 160, height: 38 }]);
  onTap(null);
  scene.run(0.1);
  expect(places, 'under a message').toEqual([]);
  scene.ok();
  Object.assign(hosts.miniGame, { screen: { width: 320, height: 180 } });
  scene.run(0.1);
  // Half the window gives half of all four numbers: 420 becomes 210, 119 becomes 59.5, 160 becomes
  // 80 and 38 becomes 19.
  expect(places, 'in a smaller window').toEqual([{ left: 210, top: 59.5, width: 80, height: 19 }]);
  onTap({ encryptedData: 'a+b', iv: '=' });
  // A second tap right behind the first must send nothing: the newest request still carries the
  // data of the first.
  onTap({ encryptedData: 'too soon', iv: '' });
  const proof = 'ext[subsdkid]=8&ext[encryptedData]=a%2Bb&ext[iv]=%3D';
  expect(asked(scene)).toBe(`/login/login token=first&sdkid=7&${proof}`);
  // A refusal makes WebLogon renew the code, so the next tap has to wait until 'second' is there.
  scene.answer({ rescode: 4505, resmsg: '过期' });
  await vi.waitFor(() => expect(scene.layer.messenger.m_iCode).toBe('second'));
  scene.run(2);
  scene.ok();
  onTap({ encryptedData: '', iv: '' });
  scene.answer({ rescode: 0, resdata: { userid: 'wx1', token: 'pass' } });
  const server = scene.lineTo('login').accept();
  const request = server.read(new CMD_GP_Login3rd());
  expect(request).toMatchObject({ szAccounts: 'wx1', szToken: md5('pass'), usertype: 7 });
  server.say(MDM_GP_LOGON, SUB_GP_LOGON_FINISH);
  scene.run(0.3);
  expect(scene.told(), 'nothing is left to verify').toBe('');
});
