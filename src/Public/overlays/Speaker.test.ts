/*
 * Tests which message the box shows and which callbacks run when messages cover each other, are
 * taken back or outlive their scene. The first tests drive a Speaker directly on a stage; the
 * later ones go through the speech functions, with Android's dialog or a change of scene.
 * Callbacks write into `answers`, so its order is the order of answering.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { JavaNativeCallBack } from '../../android/JavaNativeCallBack';
import { speech } from '../../base/tools/speech';
import { testStage } from '../../engine/testing';
import { pretend } from '../../platform/testing';
import { ask, placeMessageBox, tell, toast } from '../speech';
import { Speaker } from './Speaker';
import { TipNode } from './TipScript';
import { tipNode } from './TipScript.prefab';
import { toastLayer } from './ToastLayer.prefab';

let stage: ReturnType<typeof testStage>;
let box: TipNode;
let speaker: Speaker;
let answers: string[];

beforeEach(() => {
  stage = testStage();
  box = stage.show(tipNode).getComponent(TipNode)!;
  // Closed at first, so that said() gives an empty text until a message opens the box.
  box.node.active = false;
  speaker = new Speaker(box);
  answers = [];
});

const answer = (text: string) => () => void answers.push(text);
const press = (name: string) => {
  stage.tap(`TipNode/public_bg/${name}`);
  // Half a second is longer than the Speaker's pause of 0.2, so a covered message is back before
  // the next step.
  stage.run(0.5);
};
/** What the box says, if it is open. */
const said = () => (box.node.active ? stage.text('TipNode/public_bg/view/page/content') : '');

// Both messages with callbacks are covered and return newest first. The one about 低保 has no
// callback, so it is dropped when the next message replaces it.
test('a question that newer messages cover comes back until it is answered', () => {
  speaker.tell('您需要绑定手机号', answer('bind'));
  speaker.ask('是否重连？', answer('reconnect'));
  speaker.tell('获取低保信息失败(1)');
  speaker.tell('获取公告失败(1)');
  const seen = ['btn_sure', 'btn_ok', 'btn_sure'].map((button) => {
    const text = said();
    press(button);
    return text;
  });
  expect(seen).toEqual(['获取公告失败(1)', '是否重连？', '您需要绑定手机号']);
  expect([said(), answers]).toEqual(['', ['reconnect', 'bind']]);
});

test('what an answer leads to is said before older questions return', () => {
  speaker.ask('退出？', answer('quit'));
  // The callback speaks during the pause, so the return of 退出？ finds the box in use and waits for
  // the next answer.
  speaker.tell('断开', () => speaker.tell('重连失败'));
  press('btn_sure');
  expect(said()).toBe('重连失败');
  press('btn_sure');
  expect(said()).toBe('退出？');
});

test('a question that is taken back goes unanswered, and what it covered returns', () => {
  speaker.ask('退出？', answer('quit'));
  speaker.ask('离开？', answer('leave'));
  speaker.takeBack('离开？');
  stage.run(1);
  expect(said()).toBe('退出？');
  speaker.takeBack('退出？');
  stage.run(1);
  expect([said(), answers]).toEqual(['', []]);
});

test('a question that is put twice is answered once', () => {
  speaker.ask('退出？', answer('old'));
  speaker.ask('退出？', answer('new'));
  press('btn_ok');
  expect([said(), answers]).toEqual(['', ['new']]);
});

// The second message opens a second dialog over the question. Its end brings the question back as
// a third dialog, and only that one's end is counted as the answer.
test('on Android, which has a dialog of its own, a question survives what is said later', () => {
  const { calls } = pretend('android');
  const scene = stage.show({ name: 'scene' });
  placeMessageBox(scene, tipNode);
  ask('是否前往？', answer('go'));
  tell('获取公告失败(1)');
  for (let dialog = 0; dialog < 2; dialog++) {
    JavaNativeCallBack.nativeDialogCallBack('ok');
    stage.run(0.5);
  }
  expect(calls.map(([, , text]) => text)).toEqual(['是否前往？', '获取公告失败(1)', '是否前往？']);
  expect(answers).toEqual(['go']);
  pretend('browser');
});

// tell gives the same callback to both ends of the dialog, so 'cancel' leads on just as 'ok' does.
test.each(['ok', 'cancel'])("on Android a message leads on when its dialog ends with '%s'", (end) => {
  pretend('android');
  placeMessageBox(stage.show({ name: 'scene' }), tipNode);
  tell('登录失败', answer('again'));
  JavaNativeCallBack.nativeDialogCallBack(end);
  expect(answers).toEqual(['again']);
  pretend('browser');
});

test('on Android the end of a dialog, told after its button, does not answer the question that the button has opened', () => {
  // Only Date is replaced, so the test can move the clock between the dialog's late 'cancel' and a
  // real one.
  vi.useFakeTimers({ toFake: ['Date'] });
  const { methods } = pretend('android');
  placeMessageBox(stage.show({ name: 'scene' }), tipNode);
  ask('退出？', () => ask('确定？', answer('yes'), answer('no')));
  for (const told of ['ok', 'cancel']) JavaNativeCallBack.nativeDialogCallBack(told);
  expect([methods(), answers]).toEqual([['showDialogEx', 'showDialogEx'], []]);
  vi.advanceTimersByTime(1000);
  // After a second the first 'cancel' answers the open question; the other finds none and adds
  // nothing.
  for (const told of ['cancel', 'cancel']) JavaNativeCallBack.nativeDialogCallBack(told);
  expect(answers).toEqual(['no']);
  vi.useRealTimers();
  pretend('browser');
});

test('a question of a service waits for its answer in the next scene, one of a scene ends with it', () => {
  placeMessageBox(stage.show({ name: 'lobby' }), tipNode);
  speech.ask('重新登录？', answer('relogin'));
  ask('退出？', answer('quit'));
  const next = placeMessageBox(stage.show({ name: 'table' }), tipNode);
  // The lasting question is shown only after the pause. 退出？ is not carried over, so the box is
  // closed after one answer.
  stage.run(0.5);
  stage.tap('table/TipNode/public_bg/btn_ok');
  stage.run(0.5);
  expect([next.node.active, answers]).toEqual([false, ['relogin']]);
});

test('what is said between two scenes is lost, and harms nothing', () => {
  const scene = stage.show({ name: 'scene', children: [toastLayer()] });
  placeMessageBox(scene, tipNode);
  scene.destroy();
  for (const say of [tell, toast]) expect(() => say('网络连接断开')).not.toThrow();
});
