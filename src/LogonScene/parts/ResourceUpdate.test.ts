/*
 * Checks how the Android app compares versions, looks for newer files, fetches them and restarts,
 * with a scripted update manager in place of the real one. Before each test a fresh manager and
 * host are installed, and both write what they are asked to do into one shared list. A test opens
 * the log-on scene, posts the configuration, and then plays the manager's part by sending news to
 * whichever listener the scene has registered. The scene must be opened before news is sent,
 * because opening it registers the listener.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { JavaNativeCallBack } from '../../android/JavaNativeCallBack';
import { g_the_global_data, MSG_GET_CONFIG_FINISH, MSG_KEY_BACK_PRESS } from '../../base/class_global_data';
import { NotificationCenter } from '../../base/NotificationCenter';
import { hosts } from '../../platform/hosts';
import type {
  UpdateEvent,
  UpdateHost,
  UpdateManager,
  UpdateNews,
  UpdateOptions,
} from '../../platform/updates';
import { type Visit, visit } from '../testing/visit';
import { compareVersions } from './ResourceUpdate';

let host: UpdateHost & { options?: UpdateOptions; done: string[] };
let manager: UpdateManager;

/**
 * News sent while no listener is registered is silently dropped, as after a check has ended and
 * before an update begins.
 */
const tell = (code: UpdateNews, more: Partial<UpdateEvent> = {}) => manager.listener?.({ code, ...more });
const configured = () => NotificationCenter.postNotification(MSG_GET_CONFIG_FINISH);

beforeEach(() => {
  const done: string[] = [];
  let manifest = '';
  manager = {
    listener: null,
    // The manifest starts out empty, so the scene has to load one before a check or an update can
    // begin.
    hasManifest: () => manifest !== '',
    loadManifest: (address) => void (manifest = address),
    searchPaths: () => ['/app/remote-asset/'],
    check: () => done.push('check'),
    update: () => done.push('update'),
    updateFailedFiles: () => done.push('update failed files'),
  };
  host = {
    done,
    createManager(options) {
      // Kept so that a test can call the file check that the scene handed over.
      host.options = options;
      return manager;
    },
    searchPaths: ['assets/'],
    restart: () => done.push('restart'),
  };
  hosts.updates = host;
  // Both flags must stand like this, or the scene skips the update even on wifi with a new version
  // found.
  Object.assign(g_the_global_data, { m_bHasNewVersion: true, m_bMustUpdate: false });
});

afterEach(() => {
  hosts.updates = null;
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

// The sign decides, not the size: 1.2 against 1.10 gives 2 - 10 = -8. Extra zeros count only on
// the second version, so 1.0 against 1.0.0 gives -1 while the reverse gives 0.
test.each([
  ['1.0.10', '1.0.9', 1],
  ['1.0', '1.0.0', -1],
  ['1.0.0', '1.0', 0],
  ['2', '1.9', 1],
  ['1.2', '1.10', -8],
])('version %s compared with %s', (one, other, expected) =>
  expect(compareVersions(one, other)).toBe(expected),
);

const hasBegun = (scene: Visit) => scene.visible('LogonLayer/kinds/back') || scene.visible('update');

// "progress" does not end a check, so only the time limit lets the log-on begin.
test.each<[UpdateNews, number | string]>([
  ['up to date', 'at once'],
  ['manifest unreadable', 'at once'],
  ['new version', 'at once'],
  ['progress', 'after 5 seconds'],
])('the log-on waits for the check: with "%s" it begins %s', (news, when) => {
  const scene = visit({ platform: 'android', answers: { isWifiEnv: () => false } });
  expect(host.done).toEqual(['check']);
  scene.run(1);
  configured();
  scene.run(0.1);
  expect(hasBegun(scene)).toBe(false);
  tell(news);
  scene.run(0.1);
  expect(hasBegun(scene)).toBe(when === 'at once');
  // The wait counts from the scene's opening, not from the configuration: 1 + 0.1 + 0.1 + 3.8
  // makes the 5 seconds.
  scene.run(3.8);
  expect(hasBegun(scene)).toBe(true);
});

test('an app that cannot renew its files begins without waiting for a check', () => {
  hosts.updates = null;
  const scene = visit({ platform: 'android' });
  configured();
  scene.run(0.1);
  expect(hasBegun(scene)).toBe(true);
});

function updating() {
  const scene = visit({ platform: 'android', answers: { isWifiEnv: () => true } });
  configured();
  tell('new version');
  scene.run(0.3);
  return scene;
}

test('new files are fetched, found first from then on, and the app starts again', () => {
  const scene = updating();
  const panel = 'Canvas/update/updatePanel';
  // The update is already running, so this second call must add nothing to the list.
  scene.layer.hotUpdate();
  expect(host.done).toEqual(['check', 'update']);
  tell('progress', { bytes: 0.456, files: 0.3, filesDone: 3, filesInAll: 10 });
  expect([scene.text(`${panel}/byteLabel`), scene.text(`${panel}/fileLabel`)]).toEqual(['45 % ', '3 / 10']);
  tell('finished');
  expect([host.searchPaths, host.done.at(-1)]).toEqual([['/app/remote-asset/', 'assets/'], 'restart']);
  expect(hosts.store.read('HotUpdateSearchPaths')).toBe('["/app/remote-asset/","assets/"]');
});

test('a full store keeps no app from starting again with its new files', () => {
  updating();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  hosts.store.write = () => {
    throw new DOMException('The quota has been exceeded', 'QuotaExceededError');
  };
  tell('finished');
  expect(host.done.at(-1)).toBe('restart');
});

test('the key that goes back asks first while new files are on their way', () => {
  const scene = updating();
  NotificationCenter.postNotification(MSG_KEY_BACK_PRESS);
  expect(scene.host.calls.at(-1)).toEqual(['showDialogEx', '提示', '正在更新，确定要退出吗？', 1]);
  JavaNativeCallBack.nativeDialogCallBack('ok');
  expect(scene.host.calls.at(-1), 'the app ends itself').toEqual(['end']);
});

test('an update that fails can be tried again, or left for the log-on', () => {
  const scene = updating();
  expect(scene.visible('update/updatePanel/close'), 'an update cannot be left half done').toBe(false);
  // News of a single file changes nothing; only "failed" unlocks the buttons and allows a retry.
  tell('file failed');
  tell('failed');
  scene.tap('update/updatePanel/btnUpdate');
  tell('failed');
  scene.layer.retry();
  // The first retry uses up the permission and marks an update as running, so the second one does
  // nothing.
  scene.layer.retry();
  expect(host.done).toEqual(['check', 'update', 'update', 'update failed files']);
  tell('failed');
  scene.tap('update/updatePanel/close');
  scene.run(0.3);
  expect(scene.visible('LogonLayer/kinds/back')).toBe(true);
});

test('a file must be what the list says', () => {
  updating();
  const { isSound, tasks, storage } = host.options!;
  expect([isSound({ digest: 'a', listed: 'a' }), isSound({ digest: 'a', listed: 'b' })]).toEqual([
    true,
    false,
  ]);
  expect([tasks, storage]).toEqual([2, '/app/remote-asset']);
});

test.each([
  ['ok', ['connect']],
  ['cancel', ['showDialogEx', '登录失败或者取消']],
])('the messenger of the phone says "%s"', (answer, followed) => {
  const scene = visit({ platform: 'android' });
  configured();
  tell('up to date');
  scene.run(0.3);
  scene.tap('LogonLayer/consent/panel/agree');
  scene.tap('LogonLayer/kinds/back/ButtonWeiXin');
  // Only calls made after the messenger's answer count; flattening puts their names and arguments
  // into one list.
  const before = scene.host.calls.length;
  JavaNativeCallBack.nativeLoginCallBack(answer);
  expect(scene.host.calls.slice(before).flat()).toEqual(expect.arrayContaining(followed));
});
