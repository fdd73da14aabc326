/*
 * Checks both directions of the talk with the Android app: what a bridge method hands to the host,
 * and which holder hears the answer. A pretended host notes the calls, and the tests play the
 * app's part by calling `JavaNativeCallBack` themselves. Who waits for an answer is kept outside
 * the bridge, by kind of question, by path of a download or by number of a socket.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { fill } from '../base/record';
import { stage } from '../engine';
import { hosts } from '../platform/hosts';
import { structCallback } from '../platform/structCallback';
import { pretend } from '../platform/testing';
import { AndroidHostBridge } from './AndroidHostBridge';
import { JavaNativeCallBack } from './JavaNativeCallBack';

let host: ReturnType<typeof pretend>;
beforeEach(() => {
  host = pretend('android');
});

/** A holder that notes every answer of the host. */
function listener(id = -1) {
  // The list is also the holder's `ptr`, so an answer that hands `ptr` back can be recognised by
  // it.
  const heard: unknown[][] = [];
  const hear = (...answer: unknown[]) => void heard.push(answer);
  const holder = fill(structCallback, { id, ptr: heard, fun: hear, fun2: hear, fun3: hear });
  return { heard, holder };
}

test('a call carries class, method, exact signature and arguments in the host order', () => {
  const calls: unknown[][] = [];
  hosts.native = { ...hosts.native, call: (...call) => calls.push(call) };
  AndroidHostBridge.showDialogExJNI('text', '', 1, null);
  AndroidHostBridge.connect('10.0.0.1', 9002, 3);
  AndroidHostBridge.execSQL(0);
  // The title goes before the text, the reverse of the bridge's own order. `execSQL` fills its
  // missing texts with empty ones.
  expect(calls).toEqual([
    ['app/AppHelper', 'showDialogEx', '(Ljava/lang/String;Ljava/lang/String;I)V', ['', 'text', 1]],
    ['app/AppHelper', 'connect', '(Ljava/lang/String;II)V', ['10.0.0.1', 9002, 3]],
    ['app/AppActivity', 'execSQL', '(ILjava/lang/String;Ljava/lang/String;)Ljava/lang/String;', [0, '', '']],
  ]);
});

test('without its text a question is not asked, and the one before still waits', () => {
  const first = listener();
  AndroidHostBridge.showDialogExJNI('really?', '提示', 1, first.holder);
  // The refused question must not take the place of the first holder, or the `ok` below would
  // reach the wrong one.
  AndroidHostBridge.showDialogExJNI('', '提示', 1, listener().holder);
  AndroidHostBridge.copyStringToClipboardJNI('');
  AndroidHostBridge.setUserInfoJNI('7', '');
  expect(host.methods()).toEqual(['showDialogEx']);
  JavaNativeCallBack.nativeDialogCallBack('ok');
  expect(first.heard).toEqual([['ok']]);
});

test('the latest question of a kind gets the answer; without a holder it is dropped', () => {
  const [first, second] = [listener(), listener()];
  AndroidHostBridge.wxShareImgJNI('a.jpg', '0', first.holder);
  AndroidHostBridge.wxShareUrlJNI('', '', '', '', second.holder);
  JavaNativeCallBack.nativeWXCallBack('ok');
  // Both shares and the invitation wait under the same kind. The null holder replaces the second
  // one, so the last `ok` reaches nobody.
  AndroidHostBridge.wxInviteJNI('', '', '', '', null);
  JavaNativeCallBack.nativeWXCallBack('ok');
  expect([first.heard, second.heard]).toEqual([[], [['ok']]]);
});

test('each answer comes in the form that its callers know', () => {
  const { heard, holder } = listener();
  AndroidHostBridge.openCameraJNI(holder);
  JavaNativeCallBack.nativeCameraCallBack('cancel');
  AndroidHostBridge.payMoneyJNI('gold', '', '', 'WXPay', holder);
  JavaNativeCallBack.nativePayCallBack('success', btoa('{"type":"buy"}'));
  JavaNativeCallBack.nativePayCallBack('failed', '');
  AndroidHostBridge.downloadFileJNI('http://a/7.png', 'face/7.png', holder);
  JavaNativeCallBack.nativeDownloadProcessCallBack('face/7.png', '50');
  JavaNativeCallBack.nativeDownloadCallBack('face/7.png', '0');
  // The first answer is compared apart, because it contains the list itself. The payment's data
  // arrives decoded from base64, and the progress of 50 is not among the answers.
  expect(heard.slice(1)).toEqual([
    ['success', '{"type":"buy"}'],
    ['failed', ''],
    [0, 'face/7.png'],
  ]);
  expect(heard[0]).toEqual([heard, 'cancel']);
});

test('each file goes to the holder that asked for it, and a failure without a name to the latest one', () => {
  const [face, page] = [listener(), listener()];
  AndroidHostBridge.downloadFileJNI('http://a/7.png', 'face/7.png', face.holder);
  AndroidHostBridge.downloadFileJNI('http://a/1.png', 'active/1.png', page.holder);
  JavaNativeCallBack.nativeDownloadCallBack('face/7.png', '0');
  // This failure names no file, so it falls to `page`, which asked last.
  JavaNativeCallBack.nativeDownloadCallBack('', '-1');
  expect([face.heard, page.heard]).toEqual([[[0, 'face/7.png']], [[-1, '']]]);
});

test("the phone's key that goes back is the stage's", () => {
  const back = vi.fn();
  stage.events.once('back', back);
  JavaNativeCallBack.nativeKeyBackPressCallBack('4');
  expect(back).toHaveBeenCalledWith('4');
});

test('sockets hear by their number, and the first holder of a number stays', () => {
  const [first, second] = [listener(5), listener(5)];
  AndroidHostBridge.setSocketCallback(first.holder);
  AndroidHostBridge.setSocketCallback(second.holder);
  // This holder has the id -1, which means no number, so it is not noted.
  AndroidHostBridge.setSocketCallback(listener().holder);
  JavaNativeCallBack.native_socket_on_connect('0', '5');
  JavaNativeCallBack.native_socket_on_receive('AAA=', '5');
  // No holder has the number 6, so this answer is dropped.
  JavaNativeCallBack.native_socket_on_close('1', '6');
  expect([first.heard, second.heard]).toEqual([
    [
      ['0', '5'],
      ['AAA=', '5'],
    ],
    [],
  ]);
});
