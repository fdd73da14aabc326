/*
 * Opens the message box on a simulated stage, taps its buttons by node path, and checks which
 * callback ran, with what values, and how the box looked at that moment. The callbacks `yes` and
 * `no` only append to `calls`, so its order and length tell who answered and how often. Stage, box
 * and list are made anew before each test.
 */
import { beforeEach, expect, test } from 'vitest';
import { backKey } from '../../base/screen/backKey';
import { speech } from '../../base/tools/speech';
import { testStage } from '../../engine/testing';
import { pretend } from '../../platform/testing';
import { Popup } from '../Popup';
import { placeMessageBox } from '../speech';
import { MB_TIP_OK, MB_TIP_OKCANCEL, TipNode } from './TipScript';
import { tipNode } from './TipScript.prefab';

let stage: ReturnType<typeof testStage>;
let box: TipNode;
let calls: unknown[][];
const told = (...values: unknown[]) => calls.push(values);
const yes = (...values: unknown[]) => told('yes', ...values);
const no = (...values: unknown[]) => told('no', ...values);

/**
 * Throws when the button is hidden or covered, which several tests use to prove that it can't be
 * reached.
 */
const press = (name: string) => stage.tap(`TipNode/public_bg/${name}`);
const isOpen = () => box.part(Popup).isOpen;

beforeEach(() => {
  stage = testStage();
  box = stage.show(tipNode).getComponent(TipNode)!;
  calls = [];
});

test('a notice has one button, and hands back what came with it', () => {
  const data = { room: 205 };
  box.showTipeNode('提示', '金币不足', MB_TIP_OK, true, {}, yes, null, null, 1, data);
  expect(stage.text('TipNode/public_bg/view/page/content')).toBe('金币不足');
  expect(() => press('btn_cancel')).toThrow();
  press('btn_sure');
  expect(isOpen()).toBe(false);
  expect(calls).toEqual([['yes', 1, data]]);
  stage.run(0.2);
  expect(box.node.active).toBe(false);
  box.showTipeNode('提示', '再见', MB_TIP_OK, true, {}, yes);
  press('btn_sure');
  expect(calls[1]).toEqual(['yes', 0, null]);
});

test.each([
  ['btn_ok', 'yes'],
  ['btn_cancel', 'no'],
])('of a question, %s calls %s alone', (button, answer) => {
  box.showTipeNode('提示', '是否确定退出游戏？', MB_TIP_OKCANCEL, true, {}, yes, {}, no);
  stage.run(0.05);
  press(button);
  expect(() => press(button), 'a leaving box takes no second press').toThrow();
  expect(calls).toEqual([[answer, 0, null]]);
});

const shown = () => [box.node.active, box.m_pLbTitle.text, box.m_pLbConent.text];

test.each([
  ['btn_sure', MB_TIP_OK],
  ['btn_ok', MB_TIP_OKCANCEL],
  ['btn_cancel', MB_TIP_OKCANCEL],
])('%s empties and hides the box before its callback runs, and it stays so if that fails', (button, kind) => {
  // Records the box as the callback finds it, then throws, so `OnClickEvent` never gets to its
  // fade. Of the two equal rows below, the first is the state inside the callback, the second the
  // state after the error.
  const fail = () => {
    told(...shown());
    throw new Error('fails');
  };
  box.showTipeNode('提示', '退出？', kind, true, {}, fail, {}, fail);
  stage.run(0.5);
  expect(() => press(button)).toThrow('fails');
  expect([...calls, shown()]).toEqual([
    [false, '', ''],
    [false, '', ''],
  ]);
});

test('a newer notice takes the place of the one shown, also when a callback brings it', () => {
  box.showTipeNode('提示', '旧', MB_TIP_OKCANCEL, true, {}, no, {}, no);
  // By the time this callback returns, the node is active again. `OnClickEvent` checks that and
  // makes no fading copy, so the new message stays.
  box.showTipeNode('提示', '一', MB_TIP_OK, true, {}, () => {
    expect(isOpen()).toBe(false);
    box.showTipeNode('提示', '二', MB_TIP_OK, true, {}, yes);
  });
  press('btn_sure');
  expect(shown()).toEqual([true, '提示', '二']);
  stage.run(1);
  expect(isOpen()).toBe(true);
  press('btn_sure');
  expect(calls).toEqual([['yes', 0, null]]);
});

test('the box is still seen to fade, and a finger that presses twice reaches nothing behind it', () => {
  stage.show({ name: 'behind', pos: [640, 360], size: [1280, 720], z: -1, button: {} });
  box.showTipeNode('提示', '再见', MB_TIP_OK, true);
  stage.run(0.5);
  const { nodes, actions } = stage.counts();
  press('btn_sure');
  // The fading copy blocks touches for 0.15 s: at 0.05 s the tap still fails, at 0.25 s it
  // arrives. Equal counts then show that the copy and its action are gone.
  stage.step(0.05);
  expect(() => stage.tap('behind')).toThrow();
  stage.run(0.2);
  stage.tap('behind');
  expect(stage.counts()).toMatchObject({ nodes, actions });
});

test('a callback may end the scene with the box', () => {
  // This makes `isValid` false, so no copy is added after the callback and no action is left
  // running.
  box.showTipeNode('提示', '离开？', MB_TIP_OK, true, {}, () => box.node.destroy());
  stage.run(0.5);
  press('btn_sure');
  expect(stage.counts()).toMatchObject({ nodes: 1, actions: 0 });
});

test('the back key answers no, or reads on where there is nothing to choose', () => {
  box.showTipeNode('提示', '退出？', MB_TIP_OKCANCEL, true, {}, yes, {}, no);
  expect(backKey.press()).toBe(true);
  expect(backKey.press(), 'the scene gets the next one').toBe(false);
  box.showTipeNode('提示', '断开', MB_TIP_OK, true, {}, yes);
  expect(backKey.press()).toBe(true);
  expect(calls.map(([answer]) => answer)).toEqual(['no', 'yes']);
});

test('the callback of a screen that was closed meanwhile is not called', () => {
  const screen = stage.show({ name: 'screen' });
  // The screen is the callback's target. It is still alive here, so what counts is its state at
  // the press.
  box.showTipeNode('提示', '断开', MB_TIP_OK, true, screen, yes);
  screen.destroy();
  press('btn_sure');
  expect(calls).toEqual([]);
});

test('services speak through the box of the scene', () => {
  const scene = stage.show({ name: 'scene', pos: [640, 360], size: [1280, 720] });
  const own = placeMessageBox(scene, tipNode);
  expect([own.node.active, own.node.zIndex]).toEqual([false, 100]);
  speech.ask('是否重新连接？', yes);
  stage.tap('scene/TipNode/public_bg/btn_ok');
  speech.tell('连接失败');
  stage.tap('scene/TipNode/public_bg/btn_sure');
  // A single `yes` without values: `ask` passes on no number or object, and the press after `tell`
  // calls nothing.
  expect(calls).toEqual([['yes']]);
});

test('Android shows its own dialog', () => {
  const host = pretend('android');
  // The Android branch returns before it touches the labels or the node, so the box stays hidden.
  box.showTipeNode('提示', '退出？', MB_TIP_OKCANCEL, true, {}, yes);
  expect(host.calls[0]).toEqual(expect.arrayContaining(['提示', '退出？']));
  expect(box.node.active).toBe(false);
  pretend('browser');
});
