/*
 * Tests the hand of cards in its real layout, on a stage whose time advances only by stage.run().
 * The first tests cover rows and the notch, the next ones raising, locking and removing cards, and
 * the last ones the deal. Cards are written as text and read back the same way, so repeated cards
 * count one by one.
 */
import { beforeEach, expect, test } from 'vitest';
import { NotificationCenter } from '../base/NotificationCenter';
import { cards, textOf } from '../cards/testing/notation';
import { stage as tree } from '../engine';
import { testStage } from '../engine/testing';
import { wholeScreen } from '../Public/popupNodes';
import { CardMgr119 } from './CardMgr119';
import { ENUM_GAME_FLAY_END_ONE_CARD, ENUM_GAME_TAKE_FIRST_OVER } from './common/GameData119';
import { g_GameLogic } from './common/GameLogic119';
import { cardLayer } from './layout/cards';

const TEN_OF_HEARTS = 0x2a;
let stage: ReturnType<typeof testStage>;
let layer: CardMgr119;
/**
 * Counts the "touchCards" events, by which a choice would be reported.
 */
let changes = 0;

beforeEach(() => {
  stage = testStage();
  const table = stage.show({ name: 'Canvas', align: wholeScreen, size: [1280, 720], children: [cardLayer] });
  layer = table.child('CardLayer').getComponent(CardMgr119)!;
  changes = 0;
  table.on('touchCards', () => changes++);
});

/**
 * Shows the hand at once, without a deal, so its cards can be raised immediately.
 */
const hold = (text: string) => {
  const hand = cards(text);
  layer.set_hand_cards(hand, hand.length, TEN_OF_HEARTS, true);
};
const chosen = () => textOf(layer.getSelectCard());
/** The visible cards, by the height of their upper edges above the screen's lower edge. */
const rows = () => {
  const tops = layer.selfHandCardArr.filter(({ active }) => active).map(({ y, height }) => y + height);
  return [...new Set(tops)].map((top) => [top, tops.filter((other) => other === top).length]);
};

// Up to 17 cards share one row. Beyond that there are two, and the lower one takes the odd card:
// 25 cards give 12 above and 13 below.
test.each([
  [17, [[170, 17]]],
  [
    18,
    [
      [230, 9],
      [130, 9],
    ],
  ],
  [
    25,
    [
      [230, 12],
      [130, 13],
    ],
  ],
  [
    33,
    [
      [230, 16],
      [130, 17],
    ],
  ],
])('%i cards lie in rows: %j', (count, expected) => {
  layer.set_hand_cards(Array<number>(count).fill(3), count, 0, true);
  expect(rows()).toEqual(expected);
  // The count may exceed the list. Only the one card given is shown, and those left from the
  // larger hand must disappear.
  layer.set_hand_cards([3], 40, 0, true);
  expect(rows()).toEqual([[170, 1]]);
});

test.each([
  ['below a notch', 17, true],
  ['beside it', 33, false],
])('%s lie %i cards', (_, count, reachesBelow) => {
  const notch = 80;
  tree.resize(1560, 720, notch);
  layer.set_hand_cards(Array<number>(count).fill(3), count, 0, true);
  // One long row may begin under the notch, but two rows have to start beside it.
  expect(layer.selfHandCardArr[0].worldBox.x < notch).toBe(reachesBelow);
});

test('hints raise these cards alone; what is darkened can neither be raised nor touched', () => {
  hold('Ah Ah Ks Ks 9s');
  layer.setCardsUp(cards('Ks Ks'), true);
  expect(chosen()).toBe('Ks Ks');
  layer.setIamgeCardTouchEndable(cards('Ks Ah'));
  // Only one of the two raised kings is named, so one is lowered and locked while the other stays
  // chosen.
  expect(chosen()).toBe('Ks');
  layer.setCardsUp(cards('9s'), true);
  expect(chosen()).toBe('9s');
  expect(changes).toBe(0);
});

test('only cards that are raised can be taken out, and all of them or none', () => {
  hold('Ah Ah Ks Ks 9s');
  layer.setCardsUp(cards('Ks 9s'), true);
  // Two kings are asked for but only one is raised, so nothing may be removed, not even that one.
  expect(layer.removeSubCardsWithAction(cards('Ks Ks'))).toBe(false);
  expect(layer.removeSubCardsWithAction([])).toBe(false);
  expect(layer.removeSubCardsWithAction(cards('9s Ks'))).toBe(true);
  expect(textOf(layer.getAllCards())).toBe('Ah Ah Ks');
});

test('the deal tells of every card as it lands, and puts the hand in order', () => {
  const landed: number[] = [];
  const listener = { ends: 0 };
  NotificationCenter.addObserver(ENUM_GAME_FLAY_END_ONE_CARD, listener, (card: number) => landed.push(card));
  NotificationCenter.addObserver(ENUM_GAME_TAKE_FIRST_OVER, listener, () => listener.ends++);
  const dealt = cards('3d Ks 10h RJ');
  layer.set_hand_cards(dealt, 4, 0);
  layer.initSendCardAni();
  layer.takeFirstCardsWithAni();
  // Card i, counted from 0, lands after 0.15 * (i + 1) + 0.2 seconds, that is at 0.35, 0.5, 0.65
  // and 0.8. At 0.55 two have landed.
  stage.run(0.55);
  expect([textOf(landed), listener.ends]).toEqual(['3d Ks', 0]);
  // Has no effect, because the hand is locked until the last card has landed.
  layer.setCardsUp(cards('Ks'), true);
  expect(chosen()).toBe('');
  stage.run(0.3);
  expect([textOf(landed), listener.ends]).toEqual(['3d Ks 10h RJ', 1]);
  expect(textOf(layer.getAllCards())).toBe('RJ Ks 10h 3d');
  // The notification center is shared, so the listener is removed before other tests run.
  NotificationCenter.removeObserver(ENUM_GAME_FLAY_END_ONE_CARD, listener);
  NotificationCenter.removeObserver(ENUM_GAME_TAKE_FIRST_OVER, listener);
});

test('a screen that changes its shape during the deal shows no card before its time', () => {
  layer.set_hand_cards(cards('3d Ks 10h RJ'), 4, 0);
  layer.initSendCardAni();
  layer.takeFirstCardsWithAni();
  stage.run(0.55);
  tree.resize(1460, 720);
  const shown = () => layer.selfHandCardArr.filter(({ active, opacity }) => active && opacity > 0).length;
  const gaps = () => {
    const places = layer.selfHandCardArr.slice(0, 4).map(({ x }) => Math.round(x));
    return new Set(places.slice(1).map((x, i) => x - places[i])).size;
  };
  // Two cards have landed and the third is in flight. The fourth starts at 0.6 and must still be
  // transparent, although the new width has moved the places.
  expect(shown()).toBe(3);
  stage.run(1);
  // A single distance between neighbours shows that the late cards also reached the new places.
  expect([shown(), gaps()]).toEqual([4, 1]);
});

test('a hand that comes while cards still fly ends the deal, and trump stays trump', () => {
  layer.set_hand_cards(cards('3d Ks 10h RJ'), 4, 0);
  layer.takeFirstCardsWithAni();
  // One card has landed and the second is in flight.
  stage.run(0.4);
  g_GameLogic.set_key_card(TEN_OF_HEARTS);
  hold('RJ 10h Ks 3d');
  stage.run(2);
  // Each landing sets the key card for a hand without trump, so a step left over from the deal
  // would overwrite this one.
  expect(g_GameLogic.get_key_card()).toBe(TEN_OF_HEARTS);
  const shown = layer.selfHandCardArr.slice(0, 4);
  expect(shown.map(({ opacity, scale }) => [opacity, scale])).toEqual(Array(4).fill([255, 1]));
});
