/*
 * Plays through the dialog of kind 205 as a user would: each test sets what the player owns, opens
 * the dialog, taps options by their text or nodes by their path, and then compares the confirmed
 * rule text or the state of the dialog's members. What is owned has to be set before opening,
 * since the payment is chosen then.
 */
import { beforeEach, expect, test } from 'vitest';
import { pretend } from '../../../platform/testing';
import { dialog } from '../mahjong/Rule205Layer.prefab';
import { DialogUser } from '../testing/DialogUser';

/**
 * The fewest diamonds with which the dialog opens on diamonds; with one less it may turn to gold.
 */
const DIAMONDS = 6;
let user: DialogUser;
// A new dialog for each test, because choices outlast closing and would leak into the next one.
beforeEach(() => {
  user = new DialogUser(dialog, 205);
});

/** Presses keys of the pad for a base score. */
const type = (keys: string) => {
  // Key nodes are named by the word they send, so "1 0 sure" taps three nodes.
  for (const key of keys.split(' ')) user.tapNode(`Panel_setdifen/${key}`);
};

// Rule texts are compared as strings, so the order of the keys counts, too. Tapping a switch twice
// undoes it, while among rounds the last tap wins. Going back from gold to diamonds resets the
// base score from 5 to 1.
test.each([
  ['', '{"cz":0,"wf":0,"zm":0,"js":4,"df":1,"pwd":4,"style":1,"feetype":1}'],
  ['无风 臭庄 自摸加番 8局 二人', '{"cz":1,"wf":1,"zm":1,"js":8,"df":1,"pwd":4,"style":2,"feetype":1}'],
  ['8局 4局 自摸加番 无风 自摸加番', '{"cz":0,"wf":1,"zm":0,"js":4,"df":1,"pwd":4,"style":1,"feetype":1}'],
  ['金币 5分', '{"cz":0,"wf":0,"zm":0,"js":4,"df":5,"pwd":4,"style":1,"feetype":2}'],
  ['金币 5分 钻石', '{"cz":0,"wf":0,"zm":0,"js":4,"df":1,"pwd":4,"style":1,"feetype":1}'],
])('%s opens a room by %s', (choices, rule) => {
  user.open();
  user.tap(choices);
  expect(user.confirm()).toBe(rule);
});

/**
 * Overridden keys keep their place and `feetype`, which is new, goes last, just as the dialog
 * writes them.
 */
const stored = (rule: object) =>
  JSON.stringify({ cz: 0, wf: 0, zm: 0, js: 4, df: 1, pwd: 4, style: 1, ...rule });

// Values that fit no option fall back: `js` 6 becomes 4, and base scores of 250 or -3 become 1. A
// switch takes 5 as on, and 37 survives as a typed score.
test.each([
  ['{"cz":0,"wf":1,"zm":5,"js":8,"style":2}', { wf: 1, zm: 1, js: 8, style: 2 }],
  ['{"wf":1,"js":6}', { wf: 1 }],
  [stored({ df: 37 }), { df: 37 }],
  [stored({ df: 250 }), {}],
  [stored({ df: -3 }), {}],
  ['not readable', {}],
])('a player without diamonds finds %s again', (text, rule) => {
  user.owns(0, 30_000);
  user.open(text);
  const feetype = text === 'not readable' ? 1 : 2;
  expect(user.confirm()).toBe(stored({ ...rule, feetype }));
});

// Style 9 matches no option, so the earlier choice of 2 stays, while the stored 4 rounds replace
// the 8.
test('choices last until other ones are stored', () => {
  user.open();
  user.tap('二人 8局');
  user.close();
  user.open();
  expect(user.confirm()).toBe(stored({ js: 8, style: 2, feetype: 1 }));
  user.open(stored({ style: 9 }));
  expect(user.confirm(), 'an unknown table size').toBe(stored({ style: 2, feetype: 1 }));
});

// In the browser gold is preselected only from 30,000 on; in the minigame a lack of diamonds is
// enough.
test.each([
  ['browser', DIAMONDS, 0, '钻石'],
  ['browser', DIAMONDS - 1, 30_000, '金币'],
  ['browser', DIAMONDS - 1, 29_999, '钻石'],
  ['minigame', DIAMONDS, 0, '钻石'],
  ['minigame', DIAMONDS - 1, 0, '金币'],
] as const)('in the %s %i diamonds and %i gold pay in %s', (platform, diamonds, gold, fee) => {
  pretend(platform);
  user.owns(diamonds, gold);
  user.open();
  const isGold = fee === '金币';
  const { m_pJin, m_pZuan, m_pPanelDF, diamondNotes, m_pTxtHint } = user.dialog;
  expect([m_pJin.isChecked, m_pZuan.isChecked]).toEqual([isGold, !isGold]);
  expect([m_pPanelDF.active, diamondNotes.active]).toEqual([isGold, !isGold]);
  expect(m_pTxtHint.node.active).toBe(isGold && platform === 'browser');
});

// The amounts are those of `readFee` without a configured fee code: 2 or 3 diamonds, and 20,000
// gold for a long room.
test('the button says what the room costs', () => {
  const price = () => {
    const { price, coin, gem } = user.dialog;
    return [price.text, coin.active, gem.active];
  };
  user.open();
  expect(price()).toEqual(['2', false, true]);
  user.tap('8局');
  expect(price()).toEqual(['3', false, true]);
  user.tap('金币');
  expect(price()).toEqual(['20000', true, false]);
});

test('where diamonds are not on offer gold takes their place, until there are some', () => {
  pretend('minigame');
  const { m_pZuan, m_pJin } = user.dialog;
  // Read before the first opening, as the dialog moves the gold option afterwards.
  const [first, second] = [m_pZuan.node.x, m_pJin.node.x];
  const places = () => [m_pZuan.node.active, m_pJin.node.x];
  user.owns(0);
  user.open();
  expect(places()).toEqual([false, first]);
  user.close();
  user.owns(DIAMONDS);
  user.open();
  expect(places()).toEqual([true, second]);
});

// 100 itself is still accepted. Confirming without a digit closes the keys and keeps the old
// score.
test.each([
  ['0 5 sure', '1', '输入数字开头不能为0'],
  ['1 0 1 sure', '1', '输入数字不能大于100'],
  ['1 0 0 sure', '100'],
  ['1 2 delete 7 sure', '7'],
  ['sure', '1'],
])('typing %s makes the base score %s', (keys, base, refusal?: string) => {
  user.owns(0, 30_000);
  user.open();
  user.tap('自定义');
  type(keys);
  expect([user.dialog.m_pTextDi.text, user.said]).toEqual([base, refusal ? [refusal] : []]);
  expect(user.dialog.m_pPanelDi.active, 'a refused number can be mended').toBe(refusal !== undefined);
});

test('the keys go away with the choice that they belong to, and the arrow back shows while it stands', () => {
  const shown = () => {
    const { m_pPanelDi, m_pBtnLeft, m_pBtnRight } = user.dialog;
    return [m_pPanelDi, m_pBtnLeft, m_pBtnRight].map(({ active }) => active);
  };
  // 37 is none of the offered scores, so the dialog opens with the choice of a typed one, its keys
  // still hidden.
  user.owns(0, 30_000);
  user.open(stored({ df: 37 }));
  expect(shown()).toEqual([false, false, true]);
  user.tapNode('m_pPanelDF/BtnOpenSet');
  expect([...shown(), user.dialog.ok.interactable]).toEqual([true, true, false, false]);
  user.tap('5分');
  expect([...shown(), user.dialog.ok.interactable]).toEqual([false, false, false, true]);
});

test('the friends who were chosen are invited', () => {
  expect(user.invites(1002, 1001)).toEqual([1001, 1002]);
});
