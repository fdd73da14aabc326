/*
 * Checks the toast and the loading overlay on a simulated stage, mostly by running time to just
 * before and just after a limit. The scenes hold the overlays as a game scene would, so the tests
 * also cover how these work together: a toast gives way to the message box, and a wait that runs
 * out is told through a toast or the box.
 */
import { beforeEach, expect, test } from 'vitest';
import { type NodeData, stage as tree } from '../../engine';
import { testStage } from '../../engine/testing';
import { placeMessageBox, tell, toast } from '../speech';
import { LoadingLayer } from './LoadingLayer';
import { loadingLayer } from './LoadingLayer.prefab';
import { tipNode } from './TipScript.prefab';
import { ToastLayer } from './ToastLayer';
import { toastLayer } from './ToastLayer.prefab';

let stage: ReturnType<typeof testStage>;
beforeEach(() => {
  stage = testStage();
});

test('a toast shows the latest text, covers nothing and goes by itself', () => {
  let pressed = 0;
  stage.show({ name: 'below', pos: [640, 360], size: [100, 100], button: {} }).on('click', () => pressed++);
  const toasts = stage.show(toastLayer()).getComponent(ToastLayer)!;
  toasts.ShowMsg('一');
  // The first toast would last 0.2 + 2 + 0.3 = 2.5 s. If its actions were not stopped, they would
  // hide the second one 1 s after it appears.
  stage.run(1.5);
  toasts.ShowMsg('二', 3, 0xffff00);
  expect(stage.text('ToastLayer/pill')).toBe('二');
  // The second toast lasts 0.2 + 3 + 0.3 = 3.5 s, so it is still there at 3 s and gone at 4 s.
  stage.run(3);
  stage.tap('below');
  expect([toasts.node.active, pressed]).toEqual([true, 1]);
  stage.run(1);
  expect(toasts.node.active).toBe(false);
  toasts.ShowMsg('很长的话'.repeat(20));
  expect(toasts.pill.width).toBeLessThan(1280);
});

// A quarter of a second for each character, kept between 2 and 8: 5 give 1.25, raised to 2; 13
// give 3.25; 100 give 25, cut to 8. A given time is taken as it is.
test.each([
  [5, undefined, 2],
  [13, undefined, 3.25],
  [100, undefined, 8],
  [100, 3, 3],
])('a toast of %d characters, with %s s given, can be read for %d s', (length, given, seconds) => {
  const toasts = stage.show(toastLayer()).getComponent(ToastLayer)!;
  toasts.ShowMsg('字'.repeat(length), given);
  stage.run(0.2 + seconds);
  expect(toasts.pill.opacity).toBeGreaterThan(240);
  stage.run(0.4);
  expect(toasts.node.active).toBe(false);
});

test('a toast makes room for a small dialog, also when that opens later', () => {
  const scene = stage.show({ name: 'scene', size: [1280, 720], pos: [640, 360], children: [toastLayer()] });
  placeMessageBox(scene, tipNode);
  const { pill } = scene.getComponentBelow(ToastLayer)!;
  const panel = scene.child('TipNode/public_bg');
  toast('订单创建成功');
  // The lower edge lies below the middle of the screen, so the toast stands at its home until a
  // dialog opens.
  expect(pill.worldBox.y).toBeLessThan(360);
  tell('请在打开的页面中完成支付，付款后自动到账');
  stage.run(0.3);
  const isFree = () =>
    pill.worldBox.y > panel.child('title').worldBox.y + panel.child('title').worldBox.height;
  expect(isFree()).toBe(true);
  // No time passes after this call, so `ShowMsg` itself must make room after it has put the pill
  // back to its home.
  toast('又一条');
  expect([isFree(), pill.worldBox.y + pill.height < 720]).toEqual([true, true]);
});

/** A scene with the loading overlay, the message box, and further nodes. */
function waiting(...others: NodeData[]) {
  const scene = stage.show({
    name: 'scene',
    size: [1280, 720],
    pos: [640, 360],
    children: [loadingLayer, ...others],
  });
  placeMessageBox(scene, tipNode);
  return scene.getComponentBelow(LoadingLayer)!;
}

test('a wait without an end ends after 20 s, and is told', () => {
  const loading = waiting(toastLayer());
  loading.ShowLoading(false);
  expect(loading.node.active).toBe(false);
  loading.ShowLoading(true);
  stage.run(19);
  // The second request starts at 19 s and so ends at 39 s: the overlay is still there at 38 s and
  // gone at 39.1 s.
  loading.ShowLoading(true);
  stage.run(19);
  expect(loading.node.active, 'each request has its own time').toBe(true);
  stage.run(1.1);
  expect(loading.node.active).toBe(false);
  expect(stage.text('scene/ToastLayer')).toBe('网络超时，请稍后重试！');
});

test('an answer ends the wait, and nothing is told afterwards', () => {
  const loading = waiting();
  const box = tree.world.child('scene/TipNode');
  loading.ShowLoading(true, 5);
  stage.run(4);
  loading.ShowLoading(false);
  // With no wait left, a timeout must not open the box. This scene has no toast layer, so the box
  // is where a timeout would be told.
  loading.OnTimeout();
  stage.run(20);
  expect(box.active).toBe(false);
  loading.ShowLoading(true, 1000);
  stage.run(30);
  loading.OnTimeout();
  expect([loading.node.active, box.active]).toEqual([false, true]);
});

test('of several who wait, each has their own time, and the last one takes the overlay away', () => {
  const loading = waiting(toastLayer());
  const heard: string[] = [];
  const way = { waitedInVain: (text: string) => heard.push(text) };
  const bank = {};
  loading.ShowLoading(true, 30, way);
  loading.ShowLoading(true, 10, bank);
  loading.ShowLoading(true);
  // Ends only the wait that was begun without an owner; those of `way` and `bank` go on.
  loading.ShowLoading(false);
  // The 10 s of `bank` are over, but `way` still holds the overlay, and nothing is told. At 31 s
  // `way` hears the text through its own `waitedInVain`.
  stage.run(11);
  expect([loading.node.active, stage.text('scene/ToastLayer'), heard]).toEqual([true, '', []]);
  stage.run(20);
  expect([loading.node.active, heard]).toEqual([false, ['网络超时，请稍后重试！']]);
});
