/*
 * Plays whole visits to the log-on scene against a pretended server. Tests open the scene with
 * `visit`, usually let the configuration arrive with `configure`, then act as the server on the
 * `login` and `gate` lines and as the user with `tap`, `write` and `ok`. `scene.run` moves the
 * scene's clock by seconds, so timeouts are crossed without real waiting. What the user sees is
 * compared through `shown`, which joins the names of the visible places, and `told`, the text of
 * the message box. `loggingOn` and `letIn` supply the beginning and the end of a successful
 * log-on.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { SUB_GG_GATE_WS } from '../base/CMD_Gate';
import {
  CMD_GP_LogonByAccounts2,
  CMD_GP_LogonError,
  CMD_GP_LogonSuccess,
  CMD_GP_RespVersion,
  MDM_GP_LOGON,
  MDM_GP_SYSTEM,
  SUB_GP_LOGON_ERROR,
  SUB_GP_LOGON_FINISH,
  SUB_GP_LOGON_SUCCESS,
  SUB_GP_RESPVERSION,
} from '../base/CMD_Plaza';
import { g_the_global_data, MSG_KEY_BACK_PRESS } from '../base/class_global_data';
import { UR_REALNAME } from '../base/lobby_define';
import { NotificationCenter } from '../base/NotificationCenter';
import { fill } from '../base/record';
import { toGbk } from '../base/tools/encodings';
import { md5 } from '../base/tools/md5';
import { type NodeData, stage as tree } from '../engine';
import { type Visit, visit } from './testing/visit';

/**
 * Account name and password digest; the server must later receive the digest exactly as it stands
 * here.
 */
const saved: [string, string] = ['anna', md5('secret')];
/**
 * The order counts: `shown` joins the names in this order, so two open places read 'kinds,consent'
 * and not the reverse.
 */
const places = {
  kinds: 'LogonLayer/kinds/back',
  consent: 'LogonLayer/consent',
  'other account': 'SwitchUserLayer',
  certificate: 'LogonLayer/CertificateLayer',
  waiting: 'LoadingLayer',
  'way to the lobby': 'LogonLayer/lobby',
};

// Removes the `location` stub even after a test that failed halfway.
afterEach(() => vi.unstubAllGlobals());

/** Everything that the user can see or press, by its name above. */
const shown = ({ visible }: Visit) =>
  Object.entries(places)
    .filter(([, path]) => visible(path))
    .map(([name]) => name)
    .join();

/** A known user whose log-on is under way. */
function loggingOn() {
  // The saved pair makes the scene call the server by itself once it is configured, so no form is
  // filled in before `accept`.
  const scene = visit({ saved }).configure();
  return { scene, server: scene.lineTo('login').accept() };
}

// The last column is what `shown` gives after the configuration. Only 'waiting' also means that a
// log-on has been sent on its way.
test.each([
  ['a known user is logged on at once', { saved }, 'waiting'],
  ['who switches accounts is asked again', { saved, isSwitching: true }, 'kinds,consent'],
  ['a newcomer reads the terms first', { hasAgreed: false }, 'kinds,consent'],
  ['a user who has agreed chooses', {}, 'kinds'],
  ['the messenger has its own consent', { hasAgreed: false, platform: 'minigame' as const }, 'kinds'],
])('%s', (_, setting, expected) => {
  const scene = visit(setting);
  // Until the configuration comes, a saved user and a newcomer see the same overlay.
  expect(shown(scene)).toBe('waiting');
  scene.configure();
  // The switching flag lasts for one start: it is false afterwards even in the row that set it.
  expect([shown(scene), g_the_global_data.m_bIsSwitching]).toEqual([expected, false]);
  expect(scene.lineTo('login') !== undefined).toBe(expected === 'waiting');
});

test('who chooses another account is logged off: a new line to the gate does not bring the last one back', () => {
  // What the previous user left behind; with it a new gate line could sign that user in again.
  Object.assign(g_the_global_data._the_user_data, { _int_user_id: 7, _str_password_md5: 'digest' });
  const scene = visit({ saved, isSwitching: true }).configure();
  // The line is dropped and given four seconds to be replaced; `lineTo` is then asked again,
  // because the old object would only show the old messages.
  scene.lineTo('gate').drop();
  scene.run(4);
  const gate = scene.lineTo('gate').accept();
  expect(gate.received.filter(({ sub }) => sub === SUB_GG_GATE_WS)).toEqual([]);
});

test('who chooses another account stays logged off when that log-on fails, until somebody is let in', () => {
  Object.assign(g_the_global_data._the_user_data, { _int_user_id: 7, _str_password_md5: 'digest' });
  const scene = visit({ saved, isSwitching: true }).configure();
  // Looks the line up at each call, since the gate line may have been replaced in between.
  const isSignedIn = () => scene.lineTo('gate').received.some(({ sub }) => sub === SUB_GG_GATE_WS);
  scene.layer.register('bea', 'secret');
  scene.lineTo('login').drop(1006);
  scene.run(0.3);
  scene.ok();
  // Confirming the failure starts the scene over, so it needs its configuration again. After that
  // the login line is there without another `register`.
  scene.configure();
  expect(isSignedIn()).toBe(false);
  scene.lineTo('login').accept();
  letIn(scene);
  // The same check turning true shows that the false above came from being logged off, not from a
  // check that can't succeed.
  expect(isSignedIn()).toBe(true);
});

test('the terms stand in the way until they are accepted', () => {
  const scene = visit({ hasAgreed: false }).configure();
  scene.tap('LogonLayer/consent/panel/refuse');
  expect(scene.told()).toBe('拒绝以后您将无法进入游戏，请您重新选择！');
  scene.ok();
  scene.tap('LogonLayer/consent/panel/agree');
  expect([shown(scene), g_the_global_data.get_config_value('agree_service')]).toEqual(['kinds', '1']);
  // Tapping the tick takes the consent back, so the button below only tells the user to agree
  // first.
  scene.tap('LogonLayer/kinds/back/agreement/select');
  scene.tap('LogonLayer/kinds/back/ButtonPasswd');
  expect([scene.told(), scene.visible('AccountLoginLayer')]).toEqual(['请先同意服务条款', false]);
});

test('the back key closes what is open', () => {
  const scene = visit().configure();
  scene.tap('LogonLayer/kinds/back/ButtonPasswd');
  // Posts what the scene observes while it is enabled. `OnKeyBackPress` offers the press to
  // `backKey` first and thinks of ending the app only if nothing took it.
  NotificationCenter.postNotification(MSG_KEY_BACK_PRESS);
  scene.run(0.3);
  expect([scene.visible('AccountLoginLayer'), shown(scene)]).toEqual([false, 'kinds']);
});

// Columns: code, text of the server, text the user reads, place after OK. Codes 1 and 3 replace
// the server's text, code 2 shows it bare or a default if it is empty, and the other rows append
// the code, so '太忙' with -1 becomes '太忙-1'.
test.each([
  [1, '没有', '请检查帐号或者密码', 'other account'],
  [2, '帐号已停用', '帐号已停用', 'other account'],
  [3, '不对', '请检查帐号或者密码', 'other account'],
  [7, '太忙', '太忙7', 'other account'],
  [-1, '太忙', '太忙-1', 'other account'],
  [2, '', '登录失败', 'other account'],
  [5, '注册失败', '注册失败5', 'kinds'],
  [100, '维护中', '维护中100', 'kinds'],
])('refusal %i with "%s"', (lErrorCode, text, told, next) => {
  const { scene, server } = loggingOn();
  // The message carries its text as GBK bytes.
  const szErrorDescribe = toGbk(text);
  server.say(MDM_GP_LOGON, SUB_GP_LOGON_ERROR, fill(CMD_GP_LogonError, { lErrorCode, szErrorDescribe }));
  scene.run(0.3);
  expect([scene.told(), scene.visible('LoadingLayer')]).toEqual([told, false]);
  scene.ok();
  expect(shown(scene)).toBe(next);
});

test('who may not log on as before says who it is now', () => {
  const { scene, server } = loggingOn();
  server.say(MDM_GP_LOGON, SUB_GP_LOGON_ERROR, fill(CMD_GP_LogonError, { lErrorCode: 3 }));
  scene.ok();
  // Nothing is typed first: `SwitchUserLayer` fills its field with the tried account when enabled
  // and hands it on, hence 'anna' below.
  scene.tap('SwitchUserLayer/panel/next');
  scene.run(0.3);
  expect([shown(scene), scene.text('Canvas/AccountLoginLayer/panel/account')]).toEqual(['kinds', 'anna']);
});

// The last column is the place after OK: close code 1006 leads to a new start, 1002 back to the
// choice.
test.each([
  [
    'the line breaks',
    (scene: Visit) => scene.lineTo('login').accept().drop(1006),
    '与服务器连接断开...:1006',
    'waiting',
  ],
  [
    'the server talks nonsense',
    (scene: Visit) => scene.lineTo('login').accept().drop(1002),
    '与服务器连接断开...:1002',
    'kinds',
  ],
  [
    'this client is too old',
    (scene: Visit) => {
      const versions = fill(CMD_GP_RespVersion, { minver: 301, maxver: 302 });
      scene.lineTo('login').accept().say(MDM_GP_SYSTEM, SUB_GP_RESPVERSION, versions);
    },
    '当前版本过低，请更新到最新版本后登录！',
    'kinds',
  ],
  [
    'the server says nothing',
    (scene: Visit) => {
      // The line is open but silent. These 20 seconds and the 0.3 that follow in the test body
      // pass the time limit together.
      scene.lineTo('login').accept();
      scene.run(20);
    },
    '网络超时，请稍后重试！',
    'waiting',
  ],
])('when %s, the user reads it and can go on', (_, happen, text, next) => {
  const scene = visit({ saved }).configure();
  // A test can't reload its page, so a confirmation that reloads opens the log-on layer again
  // instead.
  vi.stubGlobal('location', { reload: () => scene.layer.ShowLayer(true) });
  happen(scene);
  scene.run(0.3);
  expect(scene.told()).toBe(text);
  scene.ok();
  expect(shown(scene)).toBe(next);
});

test.each([
  ['is refused', (scene: Visit) => scene.lineTo('login').drop(1006)],
  ['is not answered', (scene: Visit) => scene.run(20)],
  ['is taken, but the line breaks', (scene: Visit) => scene.lineTo('login').accept().drop(1006)],
])('when the call %s, a known user is logged on with the next one', (_, happen) => {
  const scene = visit({ saved }).configure();
  const first = scene.lineTo('login');
  happen(scene);
  scene.run(0.3);
  scene.ok();
  scene.configure();
  expect(shown(scene)).toBe('waiting');
  // Compared by identity: the second attempt must use a new line, not the one that failed.
  expect(scene.lineTo('login')).not.toBe(first);
});

test('as long as no server answers, the start can be tried again', () => {
  const scene = visit();
  // Kept from before the restart: its `isValid` turning false proves that the scene was replaced
  // and not merely reset.
  const { layer } = scene;
  // Just past the 20 seconds of `PATIENCE`, after which the loading overlay calls `waitedInVain`.
  scene.run(20.3);
  expect(scene.told()).toBe('网络超时，请稍后重试！');
  scene.ok();
  expect([layer.isValid, shown(scene)]).toEqual([false, 'waiting']);
  scene.configure();
  expect(shown(scene)).toBe('kinds');
});

test('a configuration that refuses this client is told', () => {
  const scene = visit().configure({ rescode: 5, resmsg: '停服维护' });
  expect([scene.told(), scene.visible('LoadingLayer')]).toEqual(['停服维护5', false]);
});

/** Answers as a server that accepts the log-on. */
function letIn({ lineTo }: Visit, dwUserRight = UR_REALNAME) {
  // By default the user counts as verified; a right of 0 leads to the question about identity
  // instead.
  const user = fill(CMD_GP_LogonSuccess, { dwUserID: 7, dwUserRight });
  lineTo('login').say(MDM_GP_LOGON, SUB_GP_LOGON_SUCCESS, user);
  lineTo('login').say(MDM_GP_LOGON, SUB_GP_LOGON_FINISH);
}

test('a log-on ends in the lobby', async () => {
  const { scene, server } = loggingOn();
  expect(server.read(new CMD_GP_LogonByAccounts2())).toMatchObject({
    szAccounts: 'anna',
    szPassWord: saved[1],
  });
  letIn(scene);
  expect(shown(scene)).toBe('way to the lobby');
  // Changing scenes needs real asynchronous work as well as scene time, so each poll also advances
  // the clock.
  await vi.waitFor(() => {
    scene.run(0.2);
    expect(tree.sceneName).toBe('LobbyScene');
  });
});

test('a log-on that is accepted after the time ran out still opens the lobby', () => {
  const { scene } = loggingOn();
  scene.run(20.3);
  expect(scene.told()).toBe('网络超时，请稍后重试！');
  // The acceptance arrives while the timeout text is still open; confirming that text afterwards
  // must not undo the log-on.
  letIn(scene);
  scene.ok();
  expect(shown(scene)).toBe('way to the lobby');
});

test('the lobby waits for the gate, but not for long', async () => {
  const { scene } = loggingOn();
  scene.lineTo('gate').drop();
  letIn(scene);
  // Lets pending promises settle first, so that the wait has begun before the clock moves.
  await new Promise(setImmediate);
  // Still waiting at 4.8 seconds and gone at 5.2, so the limit lies between them.
  scene.run(4.8);
  expect(tree.sceneName).toBe('LogonScene');
  scene.run(0.4);
  expect(tree.sceneName).toBe('LobbyScene');
});

test('the game that most players open first loads while they look around in the lobby and press nothing', async () => {
  const load = vi.fn(() => ({ name: 'Canvas' }));
  tree.defineScene('GameScene108', load);
  const { scene } = loggingOn();
  const door: NodeData = { name: 'door', size: [90, 90], button: {} };
  // Stands in for the real lobby, so that the only thing to press is the door.
  tree.defineScene('LobbyScene', () => ({ name: 'Canvas', children: [door] }));
  letIn(scene);
  await vi.waitFor(() => {
    scene.run(0.2);
    expect(tree.sceneName).toBe('LobbyScene');
  });
  // A press starts the count again: 4 + 4.5 seconds have passed without loading, but only 4.5
  // since the press. The last 0.6 makes it 5.1, and the game loads.
  scene.run(4);
  scene.tap('door');
  scene.run(4.5);
  expect(load).not.toHaveBeenCalled();
  scene.run(0.6);
  expect(load).toHaveBeenCalled();
});

test('a user without a verified identity has to verify it before they play', async () => {
  const { scene } = loggingOn();
  letIn(scene, 0);
  scene.run(0.3);
  expect(scene.told()).toContain('是否立即认证?');
  scene.ok();
  expect(shown(scene)).toBe('certificate');
  const form = 'LogonLayer/CertificateLayer/panel';
  scene.write(`${form}/realName`, ' 张三 ');
  // Has the right length but a wrong check digit at its end.
  scene.write(`${form}/number`, '110101199003070000');
  scene.tap(`${form}/submit`);
  expect(scene.text(`Canvas/${form}/note`)).toBe('身份证号码输入有误');
  // Blanks and a full-width ｘ must not keep a valid number from being sent.
  scene.write(`${form}/number`, ' 110105 19491231 002ｘ');
  scene.tap(`${form}/submit`);
  expect(scene.asked().url).toContain('/game/realname?');
  scene.answer({ rescode: 0 });
  scene.run(0.3);
  expect(shown(scene)).toBe('way to the lobby');
});
