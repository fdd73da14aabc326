/*
 * Drives the rule dialogs through DialogUser, by the texts a player sees, and compares the rule
 * text with which the room is opened. The first two tables cover new choices and stored rules; the
 * tests after them cover what a dialog hides or takes back. The last one checks the touch areas of
 * the dialogs. Each test makes a DialogUser of its own, which clears the stored rules and starts
 * as a browser with 6 diamonds and no gold.
 */
import { expect, test } from 'vitest';
import { type Finger, type NodeData, stage, Toggle } from '../../engine';
import { pretend } from '../../platform/testing';
import type { Rule298Layer } from './mahjong/Rule298Layer';
import { DialogUser } from './testing/DialogUser';

/**
 * Keyed by path, with the exported dialog itself as value. A new prefab that fits the pattern
 * joins the touch test at the end without being listed.
 */
const trees = import.meta.glob<NodeData>('./*/Rule*Layer.prefab.ts', { eager: true, import: 'dialog' });

/**
 * Game 102 is the exception in naming: its tree is RuleSRDDZLayer, while 298 leads to
 * Rule298Layer.
 */
function dialogOf(kind: number) {
  const name = `Rule${kind === 102 ? 'SRDDZ' : kind}Layer`;
  return new DialogUser(Object.values(trees).find((tree) => tree.name === name)!, kind);
}

/** "金" before the choices stands for a player with gold and without diamonds. */
test.each([
  [102, '', '{"js":4,"df":1,"pwd":6,"feetype":1}'],
  [102, '金币 8局 5分', '{"js":8,"df":5,"pwd":6,"feetype":2}'],
  [102, '金币 5分 二人 8局', '110 {"limit":15000,"js":8,"df":1,"pwd":5,"feetype":1}'],
  [102, '二人 三人', '{"js":4,"df":1,"pwd":6,"feetype":1}'],
  [110, '8局', '{"js":8,"feetype":1,"df":1,"limit":15000,"pwd":5}'],
  [106, '16倍 金币 2分', '{"df":2,"fd":16,"js":4,"pwd":4,"feetype":2}'],
  [106, '32倍 二人', '110 {"limit":15000,"df":1,"fd":32,"js":4,"pwd":5,"feetype":1}'],
  [115, '', '{"df":1,"player":3,"js":4,"feetype":1,"pwd":7}'],
  [115, '四人 8局 金币', '{"df":1,"player":4,"js":8,"feetype":2,"pwd":7}'],
  [121, '', '{"js":4,"pr":2,"biya":0,"fcd":0,"nof":0,"df":1,"feetype":1,"pwd":0}'],
  [121, '三人 8局 否 方块3 持三先出', '{"js":8,"pr":3,"biya":1,"fcd":2,"nof":1,"df":1,"feetype":1,"pwd":0}'],
  [197, '金币 5分', '{"df":5,"fd":8,"feetype":2,"js":4,"pwd":7}'],
  [199, '', '{"bm":0,"bd":0,"hz":0,"ytl":0,"df":1,"feetype":1,"js":4,"pwd":6}'],
  [
    199,
    '允许暗包 四头加底 一条龙 红庄 红庄',
    '{"bm":1,"bd":1,"hz":0,"ytl":1,"df":1,"feetype":1,"js":4,"pwd":6}',
  ],
  [108, '', '{"bwa":0,"jl":0,"js":4,"zs":0,"df":1,"pwd":3,"feetype":1}'],
  [108, '霸王 只比奖 8局 26张 金币 5分', '{"bwa":1,"jl":1,"js":8,"zs":1,"df":5,"pwd":3,"feetype":2}'],
  [119, '8局 金币', '{"js":8,"df":1,"pwd":9,"feetype":2}'],
  [212, '', '{"ma":1,"js":4,"df":1,"pwd":8,"playcount":4,"feetype":1}'],
  [212, '10马 8局 二人 金币 2分', '{"ma":10,"js":8,"df":2,"pwd":8,"playcount":2,"feetype":2}'],
  [
    299,
    '',
    '{"zmjd":0,"zmjf":0,"dyjjd":0,"hsz":0,"mqzz":0,"bdt":0,"hjzy":0,"fd":4,"js":4,"pwd":3,"base":1,"feetype":1}',
  ],
  [
    299,
    '换三张 4番 8局 金币 5分',
    '{"zmjd":0,"zmjf":0,"dyjjd":0,"hsz":1,"mqzz":0,"bdt":0,"hjzy":0,"fd":16,"js":8,"pwd":3,"base":5,"feetype":2}',
  ],
  [298, '', '{"que":2,"bkd":0,"fd":16,"js":4,"feetype":1,"base":1,"limit":0,"pwd":3,"style":1,"mj":10}'],
  [
    298,
    '不缺 低倍玩法 三人 16倍 8局 金币 2分',
    '{"que":2,"bkd":0,"fd":16,"js":8,"feetype":2,"base":2,"limit":0,"pwd":3,"style":2,"mj":11}',
  ],
  [
    298,
    '二人 边卡吊 64倍 低倍玩法',
    '{"que":2,"bkd":0,"fd":32,"js":4,"feetype":1,"base":1,"limit":0,"pwd":3,"style":1,"mj":11}',
  ],
  [
    298,
    '边卡吊 低倍玩法 标准玩法 选缺',
    '{"que":1,"bkd":1,"fd":16,"js":4,"feetype":1,"base":1,"limit":0,"pwd":3,"style":1,"mj":10}',
  ],
])('game %i: %s opens a room by %s', (kind, choices, rule) => {
  // The choices are tapped from left to right, so a later one can undo an earlier one: 红庄 twice
  // leaves hz at 0. The texts are compared as strings, which makes the order of the keys count. A
  // leading number means that the room belongs to another game, as when 二人 turns 102 into 110.
  const user = dialogOf(kind);
  user.open();
  user.tap(choices);
  expect(user.confirm()).toBe(rule);
});

/** The rules that were stored last, and how the dialog reads them for a player without diamonds. */
test.each([
  [102, { js: 8, df: 37 }, { js: 8, df: 37, feetype: 2 }],
  [110, { js: 8, df: 37 }, { js: 8, df: 1, feetype: 1 }],
  [106, { fd: 16 }, { fd: 16, js: 4 }],
  [106, { fd: 64 }, { fd: 8 }],
  [115, { player: 5 }, { player: 2 }],
  [115, { js: 8 }, { player: 2, js: 8 }],
  [121, { js: 8, pr: 3, biya: 1, fcd: 1, nof: 1 }, { js: 8, pr: 3, biya: 1, fcd: 1, nof: 1 }],
  [197, { fd: 16 }, { fd: 8 }],
  [199, { bm: 1, hz: 5, bd: 2 }, { bm: 1, hz: 1, bd: 0, ytl: 0 }],
  [108, { zs: 1, bwa: 1, js: 6 }, { zs: 1, bwa: 1, js: 4 }],
  [119, { js: 8, zs: 1 }, { js: 8 }],
  [212, { ma: 6, playcount: 2 }, { ma: 6, playcount: 2, js: 4 }],
  [212, { ma: 3 }, { ma: 1, playcount: 4 }],
  [299, { hsz: 2, fd: 32, base: 20 }, { hsz: 1, fd: 4, base: 20 }],
  [298, { mj: 11, fd: 8, bkd: 1 }, { mj: 11, fd: 8, bkd: 0, style: 1, que: 2 }],
  [298, { mj: 11, fd: 64 }, { mj: 11, fd: 8 }],
  [298, { style: 2, que: 2 }, { style: 2, que: 0 }],
  [298, { que: 1, bkd: 1, js: 8, base: 5 }, { que: 1, bkd: 1, js: 8, base: 5, mj: 10 }],
])('game %i finds %o again', (kind, stored, rule) => {
  // The purse is set before opening, because the dialog picks the fee from it: without diamonds
  // most games here answer feetype 2. Just the listed keys are compared. A low variant with fd 64
  // comes back as 8, since its caps are 8, 16 and 32.
  const user = dialogOf(kind);
  user.owns(0, 30_000);
  user.open(stored);
  expect(JSON.parse(user.confirm())).toMatchObject(rule);
});

test('a text from before there were choices sets them all back', () => {
  const user = dialogOf(121);
  user.open();
  user.tap('三人 否 红桃3');
  // The toggles still hold the three choices when this text arrives. It names df alone, so the
  // missing keys must reset them rather than leave them as tapped.
  user.open({ df: 2 });
  expect(JSON.parse(user.confirm())).toMatchObject({ pr: 2, biya: 0, fcd: 0 });
});

test('two landlord players pay in diamonds, and see why', () => {
  const user = dialogOf(102);
  user.owns(0, 30_000);
  user.open();
  user.tap('二人');
  expect([user.sees('金币'), user.sees('二人房只收钻石')]).toEqual([false, true]);
  // Nothing is confirmed or stored here, so the same dialog returns with its choice of two
  // players.
  user.close();
  user.open();
  expect([user.sees('金币'), user.dialog.m_pJin.isChecked], 'gold alone changes nothing').toEqual([
    false,
    false,
  ]);
  user.tap('三人');
  expect([user.sees('金币'), user.sees('二人房只收钻石')]).toEqual([true, false]);
});

test('the mini game has no landlord for two without diamonds', () => {
  const user = dialogOf(106);
  user.open();
  user.tap('二人');
  // The choice of 二人 was made as a browser, so that the mini game has something to take back when
  // it opens the dialog. The constructor of the next DialogUser returns to the browser.
  pretend('minigame');
  user.owns(0);
  user.open();
  expect(['二人', '钻石', '金币', '8倍'].map((words) => user.sees(words))).toEqual([
    false,
    false,
    true,
    true,
  ]);
  // Parsing would fail on a leading game number, so this also shows that the room stays in game
  // 106.
  expect(JSON.parse(user.confirm())).toMatchObject({ pwd: 4, feetype: 2 });
});

test('the variants of a mahjong differ in what there is to choose', () => {
  const user = dialogOf(298);
  const { m_pTxtDesc } = user.dialog as Rule298Layer;
  // The caps reveal the variant, because the same toggles change their texts: the first reads 16倍
  // or 8倍, the last 64倍 or 32倍.
  const offered = () => ['二人', '必缺', '选缺', '边卡吊', '8倍', '64倍'].filter((words) => user.sees(words));
  user.open();
  expect(offered()).toEqual(['二人', '必缺', '选缺', '边卡吊', '64倍']);
  user.tap('选缺');
  expect(m_pTxtDesc.text).toBe('选缺：不缺门也能胡牌，缺门加1番');
  user.tap('二人');
  expect(offered()).toEqual(['二人', '边卡吊', '64倍']);
  // There is no table for two in this variant, so the dialog moves to four players, and with them
  // the missing suit returns as required.
  user.tap('低倍玩法');
  expect(offered()).toEqual(['必缺', '8倍']);
  expect(m_pTxtDesc.text).toBe('必缺：缺门才能胡牌，不缺最后会被查花猪（查叫）');
  user.tap('三人 标准玩法');
  expect(offered()).toEqual(['二人', '边卡吊', '64倍']);
});

// The kind is 205 for all trees, as no room is opened and just the positions matter.
test.each(Object.values(trees))('$name: a finger between two lines presses the nearer one', (tree) => {
  const user = new DialogUser(tree, 205);
  user.owns(0, 30_000);
  user.open();
  const { node } = user.dialog;
  const boxes = node
    .getComponentsBelow(Toggle)
    .filter(({ node }) => node.activeInHierarchy)
    .map(({ node: { path, worldBox: box } }) => ({ path, x: box.x, y: box.y + box.height / 2 }));
  // The leftmost toggles stand for their lines; the tolerance of 1 absorbs small differences in x.
  const left = Math.min(...boxes.map(({ x }) => x));
  const firsts = boxes.filter(({ x }) => x < left + 1);
  let touched = '';
  node.on('touchwatch', ({ origin }: Finger) => {
    touched = origin.path;
  });
  // Cancelling at once keeps the touch from becoming a tap, so no option changes and the lines
  // stay where they were measured.
  const touch = (y: number) => {
    stage.input.down(1, left + 20, y);
    stage.input.cancelAll();
    return touched;
  };
  firsts.slice(1).forEach((below, i) => {
    const above = firsts[i];
    // With centres at 100 and 40 the border is 70: a touch at 70.1 must reach the upper toggle and
    // one at 69.9 the lower.
    const border = (above.y + below.y) / 2;
    expect([touch(border + 0.1), touch(border - 0.1)]).toEqual([above.path, below.path]);
  });
});
