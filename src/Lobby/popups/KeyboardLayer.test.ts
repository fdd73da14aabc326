/*
 * Drives the real prefab by taps and by emitted key events, and checks the number that
 * KeyboardLayer holds and reports. A fresh stage with an open keyboard precedes each test, and the
 * observer is removed afterwards so that it does not hear the next test's keyboard twice.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { MSG_UPDATE_KEYBOARD_FINISH } from '../../base/class_global_data';
import { NotificationCenter } from '../../base/NotificationCenter';
import { stage as tree } from '../../engine';
import { testStage } from '../../engine/testing';
import { popup } from '../../Public/popupNodes';
import { KeyboardLayer } from './KeyboardLayer';
import { keyboardLayer } from './KeyboardLayer.prefab';

let stage: ReturnType<typeof testStage>;
let keyboard: KeyboardLayer;
const told: string[] = [];
const observer = {};

beforeEach(() => {
  stage = testStage();
  keyboard = stage.show(keyboardLayer).getComponent(KeyboardLayer)!;
  keyboard.ShowLayer(true);
  NotificationCenter.addObserver(MSG_UPDATE_KEYBOARD_FINISH, observer, (one: KeyboardLayer) => {
    told.push(one.m_strPassword);
  });
});
afterEach(() => NotificationCenter.removeObserver(MSG_UPDATE_KEYBOARD_FINISH, observer));

/**
 * Taps one key for each character: < deletes, x clears, and others name their digit.
 */
const type = (keys: string) => {
  const names: Record<string, string> = { '<': 'delete', x: 'clear' };
  for (const key of keys) stage.tap(`KeyboardLayer/panel/${names[key] ?? `key${key}`}`);
};

test('the sixth digit closes the keyboard and tells the number, once', () => {
  // After 91 the x empties the number, and < on an empty one changes nothing. Then 2134 loses its
  // 4, and 36 makes it 21336, one short of complete.
  type('91x<2134<36');
  expect([0, 1, 2, 3, 4, 5].map((i) => stage.text(`KeyboardLayer/panel/cell${i}`)).join('')).toBe('21336');
  expect(told).toEqual([]);
  type('0');
  expect(told).toEqual(['213360']);
  expect(() => type('0'), 'it is leaving').toThrow();
  stage.run(0.2);
  expect(keyboard.node.active).toBe(false);
  keyboard.ShowLayer(true);
  expect(keyboard.m_strPassword).toBe('');
});

test('a computer’s keys press those on the screen, once, and none while something else is open above', () => {
  const press = (key: string, repeat = false) => tree.events.emit('key', { key, repeat });
  // Only the digits have a twin on the screen, so this types 2134.
  for (const key of ['2', 'a', '1', 'Enter', '3', '4', '.']) press(key);
  // Held digits are ignored while a held Backspace goes on, which leaves 21.
  for (const key of ['4', '4', 'Backspace', 'Backspace']) press(key, true);
  expect(keyboard.m_strPassword).toBe('21');
  const question = stage.show({ ...popup('Question', { name: 'panel' }, []), active: true });
  press('5');
  expect(keyboard.m_strPassword).toBe('21');
  question.destroy();
  press('5');
  expect(keyboard.m_strPassword).toBe('215');
  // Closing keeps the number, since only opening empties it, so a key that still got through would
  // show.
  keyboard.ShowLayer(false);
  press('5');
  stage.run(0.2);
  press('5');
  expect(keyboard.m_strPassword).toBe('215');
});
