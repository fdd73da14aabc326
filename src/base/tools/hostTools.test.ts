/*
 * Exercises the tools that talk to the device against a pretended host. On Android a test calls a
 * tool, then plays the phone's reply through `JavaNativeCallBack` and looks at what the handlers
 * got or what `host.calls` noted. `beforeEach` installs a fresh Android host, while the last test
 * switches to other platforms itself.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { JavaNativeCallBack } from '../../android/JavaNativeCallBack';
import { pretend } from '../../platform/testing';
import { class_tools, g_mapRecordData, MB_OKCANCEL, showModal } from '../class_tools';
import { Map as OrderedMap } from '../containers';

let host: ReturnType<typeof pretend>;
beforeEach(() => {
  host = pretend('android');
});

test.each([
  ['ok', [['ok', 5, 'data']]],
  ['cancel', [['cancel', 5, 'data']]],
  ['', []],
])('a dialog answered with %j', (answer, expected) => {
  const heard: unknown[] = [];
  const note =
    (button: string) =>
    (...values: unknown[]) =>
      void heard.push([button, ...values]);
  const [ok, cancel] = [note('ok'), note('cancel')];
  class_tools.show_messagebox('really?', '提示', MB_OKCANCEL, heard, ok, heard, cancel, 5, 'data');
  // A button is followed by both answers, but the first one clears the handlers, so only it is
  // heard. The empty answer goes alone: it leaves the handlers in place, and a later "ok" would
  // still reach them.
  for (const one of [answer, 'ok', 'cancel'].slice(0, answer ? 3 : 1))
    JavaNativeCallBack.nativeDialogCallBack(one);
  expect(heard).toEqual(expected);
});

test('a recording tells how it ended, unless it was dropped', () => {
  const finished = vi.fn();
  for (const file of ['a.mp3', 'b.mp3', 'c.mp3']) class_tools.start_record_voice(file);
  class_tools.stop_record_voice('a.mp3', host, finished);
  class_tools.stop_record_voice('b.mp3', host, finished);
  class_tools.stop_record_voice('c.mp3');
  JavaNativeCallBack.nativeRecordCallBack('a.mp3', 'ok');
  JavaNativeCallBack.nativeRecordCallBack('b.mp3', 'no microphone');
  JavaNativeCallBack.nativeRecordCallBack('c.mp3', 'ok');
  // "ok" becomes 0 and the error text 1; c.mp3 is absent because it was stopped without a handler.
  expect(finished.mock.calls).toEqual([
    [0, 'a.mp3'],
    [1, 'b.mp3'],
  ]);
  expect(g_mapRecordData.size()).toBe(0);
});

test('an upload names what it is, and ends with code and data', () => {
  const pairs = new OrderedMap<string | number>();
  pairs.add('userid', 7);
  pairs.add('dir', 'VOICE/205/');
  const done = vi.fn();
  class_tools.upload_file2('a.mp3', 'http://a', pairs, 0, 0, host, done);
  // The reply brings the data before the code; the handler gets them swapped, with "0" as a
  // number.
  JavaNativeCallBack.nativeUploadCallBack('7.mp3', '0');
  const what = '{"cmd":"voice","userid":7,"dir":"VOICE/205/"}';
  expect(host.calls).toEqual([['uploadFile', 'a.mp3', 'http://a', what]]);
  expect(done).toHaveBeenCalledWith(0, '7.mp3');
  class_tools.download_file('/face/7.png', 'face/7');
  expect(host.calls.at(-1), 'no app knows the page').toEqual([
    'downloadFile',
    'http://127.0.0.1/face/7.png',
    'face/7',
  ]);
});

test('off Android nothing is asked, and every notice finds its own way', () => {
  host = pretend('minigame');
  showModal('hello', true);
  class_tools.start_record_voice('a.mp3');
  class_tools.show_messagebox('hello', '提示');
  expect([class_tools.is_wifi_env(), class_tools.get_udid()]).toEqual([true, '']);
  expect(host.calls).toEqual([['showModal', { title: '提示', content: 'hello', showCancel: true }]]);
  pretend('browser');
  const alert = vi.fn();
  vi.stubGlobal('alert', alert);
  showModal('hello');
  // Undone before the expectation, so that a failure there can't leave the stub in place.
  vi.unstubAllGlobals();
  expect(alert).toHaveBeenCalledWith('hello');
});
