/*
 * Tests both halves of throwing a prop: the page where one is chosen and sent, and the layer that
 * animates it in flight. Before each test a new stage is made, on which the prefabs are shown and
 * driven by taps, direct calls and running time. A throw is observed through its notifications, a
 * flight through the layer's entries that are not free.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { GAMEPROPSEND, GAMEPROPSENDALL } from '../../base/class_global_data';
import { NotificationCenter } from '../../base/NotificationCenter';
import { testStage } from '../../engine/testing';
import { GameAnimationLayer } from './GameAnimationLayer';
import { gameAnimationLayer } from './GameAnimationLayer.prefab';
import { GamePropLayer } from './GamePropLayer';
import { gamePropLayer } from './GamePropLayer.prefab';

let stage: ReturnType<typeof testStage>;
beforeEach(() => {
  stage = testStage();
});

/**
 * Shared by the test and the cleanup, so that removal names the same object that was registered.
 */
const listener = {};
afterEach(() => {
  for (const news of [GAMEPROPSEND, GAMEPROPSENDALL]) NotificationCenter.removeObserver(news, listener);
});

test('one thing is chosen at a time, and thrown at the player of the card or at everybody', () => {
  const thrown: unknown[] = [];
  for (const news of [GAMEPROPSEND, GAMEPROPSENDALL]) {
    const hear = ({ m_iNumID, m_nSelIndex }: GamePropLayer) => thrown.push([news, m_iNumID, m_nSelIndex]);
    NotificationCenter.addObserver(news, listener, hear);
  }
  const page = stage.show(gamePropLayer).getComponent(GamePropLayer)!;
  page.SetSourcePtr({ m_iNumid: 12 });
  const choose = (prop: number) => stage.tap(`GamePropLayer/CheckBoxGift_${prop}`);
  // Gives the indices of the checked boxes; an unchecked one adds an empty array, which flatMap
  // drops.
  const chosen = () => page.m_pCBGift.flatMap(({ isChecked }, i) => (isChecked ? i : []));

  choose(5);
  choose(3);
  expect([chosen(), page.m_pBtnSend.active]).toEqual([[3], true]);
  stage.tap('GamePropLayer/ButtonSend');
  stage.tap('GamePropLayer/ButtonSendAll');
  // A second tap on the chosen prop takes the choice back, and the send button disappears with it.
  choose(3);
  expect([chosen(), page.m_pBtnSend.active]).toEqual([[], false]);
  // Called directly because the button is hidden now. Without a choice nothing may be posted, so
  // the list below still has two entries.
  page.OnClickSend();
  expect(thrown).toEqual([
    [GAMEPROPSEND, 12, 3],
    [GAMEPROPSENDALL, 12, 3],
  ]);
});

test('fifty things fly at once; what is unknown or too much is not seen, and nothing stays behind', () => {
  const layer = stage.show(gameAnimationLayer).getComponent(GameAnimationLayer)!;
  const flying = () => layer.m_vGameAimation.filter(({ m_bIsFree }) => !m_bIsFree).length;
  const before = stage.counts();
  const from = { x: 0, y: -200 };
  // These are the neighbours of the range 0 to 7, which the loop below uses.
  for (const prop of [-1, 8]) layer.PlayAnim(from, { x: 300, y: 0 }, prop);
  expect([flying(), layer.node.active]).toEqual([0, false]);
  // One call more than can fly at once: the last is dropped without an error, and 50 remain.
  for (let i = 0; i < 51; i++) layer.PlayAnim(from, { x: 300, y: 0 }, i % 8);
  expect(flying()).toBe(50);
  stage.run(0.25);
  expect(layer.m_vGameAimation.every(({ m_pGameAimationNode: { x } }) => x === 300)).toBe(true);
  stage.run(3);
  expect([flying(), layer.node.active]).toEqual([0, false]);
  expect(stage.counts()).toEqual(before);
});
