/*
 * Plays the 205 dialog on a test stage by taps and checks the rule text, the fee and the pad for
 * the base score. Before each test the shared global data is reset and the dialog is put under a
 * canvas whose Lobby records the rooms opened and the messages shown. A test sets what the player
 * owns, opens the dialog, taps options and compares the result, often through `confirm`, which
 * returns the rule text.
 */
import { beforeEach, expect, test } from 'vitest';
import { g_the_global_data } from '../../base/class_global_data';
import { Set as OrderedSet } from '../../base/containers';
import { Component } from '../../engine';
import { testStage } from '../../engine/testing';
import { tipNode } from '../../Public/TipScript.prefab';
import { placeMessageBox } from '../../Public/words';
import { pretend } from '../../platform/testing';
import { Rule205Layer } from './Rule205Layer';
import { dialog as rule205Layer } from './Rule205Layer.prefab';

class Lobby extends Component {
  static override id = 'LobbyScene';
  opened: unknown[] = [];
  said: string[] = [];
  enter_friend_room(kind: number, friends: OrderedSet<number>) {
    // Reads the stored rule at the moment of entry, so the dialog must store it before it calls
    // this. Each call adds three entries: kind, rule text, friends.
    this.opened.push(kind, g_the_global_data.get_rule_value(kind), friends.values());
  }
}

const DIAMONDS = 6;
const panel = 'Canvas/Rule205Layer/panel';
const options: Record<string, string> = {
  四局: 'm_pPanelJS/toggleJS/toggle4',
  八局: 'm_pPanelJS/toggleJS/toggle8',
  三人: 'm_pPanelPS/togglePF/toggle3',
  二人: 'm_pPanelPS/togglePF/toggle2',
  无风: 'm_pPanelKX/togglewufeng',
  臭庄: 'm_pPanelKX/togglechouzhuang',
  自摸: 'm_pPanelKX/togglezimo',
  钻石: 'fee/fees/zuan',
  金币: 'fee/fees/jin',
  五分: 'PanelDF/bases/5fen',
  自定: 'PanelDF/bases/zdyfen',
};

let stage: ReturnType<typeof testStage>;
let lobby: Lobby;
let dialog: Rule205Layer;

beforeEach(() => {
  pretend('browser');
  // The global data outlives a test. A rule left by an earlier one would be restored by the next
  // `open`.
  g_the_global_data.m_mapRuleData.clear();
  own(DIAMONDS);
  stage = testStage();
  const canvas = stage.show({
    name: 'Canvas',
    pos: [640, 360],
    size: [1280, 720],
    children: [rule205Layer],
  });
  lobby = canvas.addComponent(Lobby);
  // Keeps the text of a message in `said` instead of showing it.
  placeMessageBox(canvas, tipNode).showTipeNode = (_, text) => void lobby.said.push(text);
  dialog = canvas.getComponentBelow(Rule205Layer)!;
});

/**
 * Replaces both amounts: `own(0)` also sets the gold to 0.
 */
const own = (_int_diamond: number, _long_gold = 0) =>
  Object.assign(g_the_global_data._the_user_data, { _int_diamond, _long_gold });

function open(rule?: string) {
  // Without a rule, whatever is stored already stays, so a second `open` can find the choices of
  // the first.
  if (rule) g_the_global_data.m_mapRuleData.add(205, rule);
  // Must come before ShowLayer, since the title and the stored rule are looked up by this kind.
  dialog.m_nKindid = 205;
  dialog.ShowLayer(true);
  // ShowLayer merely schedules updateRule. Until the stage runs, the stored rule and the fee are
  // not applied.
  stage.run(0.3);
}

/** Options by their names, and keys of the pad. */
function tap(words: string) {
  // Splitting an empty text gives one empty word, which the filter drops, so '' taps nothing.
  for (const word of words.split(' ').filter(Boolean)) {
    // A word that is no option is a key of the pad: '2' becomes `Panel_setdifen/2`.
    stage.tap(`${panel}/${options[word] ?? `Panel_setdifen/${word}`}`);
  }
}

/** The rule text with which the room is opened. */
function confirm() {
  stage.tap(`${panel}/ok`);
  stage.run(0.3);
  expect(dialog.node.active).toBe(false);
  // Takes the rule from kind, rule, friends and empties the list, so that a second `confirm` in a
  // test reads its own room.
  return lobby.opened.splice(0)[1];
}

// In the third row 自摸 is tapped twice and ends as 0, and 四局 replaces 八局. In the last one 20 is
// typed, but the return to diamonds makes `df` 1 again.
test.each([
  ['', '{"cz":0,"wf":0,"zm":0,"js":4,"df":1,"pwd":4,"style":1,"feetype":1}'],
  ['无风 臭庄 自摸 八局 二人', '{"cz":1,"wf":1,"zm":1,"js":8,"df":1,"pwd":4,"style":2,"feetype":1}'],
  ['八局 四局 自摸 无风 自摸', '{"cz":0,"wf":1,"zm":0,"js":4,"df":1,"pwd":4,"style":1,"feetype":1}'],
  ['金币 五分', '{"cz":0,"wf":0,"zm":0,"js":4,"df":5,"pwd":4,"style":1,"feetype":2}'],
  ['金币 自定 2 0 sure', '{"cz":0,"wf":0,"zm":0,"js":4,"df":20,"pwd":4,"style":1,"feetype":2}'],
  ['金币 自定 2 0 sure 钻石', '{"cz":0,"wf":0,"zm":0,"js":4,"df":1,"pwd":4,"style":1,"feetype":1}'],
])('%s opens a room by %s', (choices, rule) => {
  open();
  tap(choices);
  expect(confirm()).toBe(rule);
});

/**
 * The texts are compared as strings, so the order of keys counts. A key that is overridden keeps
 * its place, and `feetype`, which is new, goes to the end as in the table.
 */
const stored = (rule: object) =>
  JSON.stringify({ cz: 0, wf: 0, zm: 0, js: 4, df: 1, pwd: 4, style: 1, ...rule });

// A switch stored as 5 is on and is written back as 1. 6 rounds match no option, so 4 stays. The
// base scores 250 and -3 are out of range and become 1, while 37 returns as a typed number.
test.each([
  ['{"cz":0,"wf":1,"zm":5,"js":8,"style":2}', { wf: 1, zm: 1, js: 8, style: 2 }],
  ['{"wf":1,"js":6}', { wf: 1 }],
  [stored({ df: 37 }), { df: 37 }],
  [stored({ df: 250 }), {}],
  [stored({ df: -3 }), {}],
  ['not readable', {}],
])('a player without diamonds finds %s again', (text, rule) => {
  own(0, 30_000);
  open(text);
  // An unreadable text ends updateRule before a fee is chosen, so diamonds stay chosen although
  // the player has none.
  const feetype = text === 'not readable' ? 1 : 2;
  expect(confirm()).toBe(stored({ ...rule, feetype }));
});

test('choices last until other ones are stored', () => {
  open();
  tap('二人 八局');
  stage.tap(`${panel}/close`);
  stage.run(0.3);
  // Nothing is stored after a close, so no option is restored and the toggles keep what was
  // tapped.
  open();
  expect(confirm()).toBe(stored({ js: 8, style: 2, feetype: 1 }));
  // 9 stands for no option of `style`, so two players remain from before, while `js` goes back to
  // 4.
  open(stored({ style: 9 }));
  expect(confirm(), 'an unknown table size').toBe(stored({ style: 2, feetype: 1 }));
});

// A room costs 6 diamonds, and gold is preset from 6 × 5000 = 30,000 on. With 29,999 neither
// suffices and diamonds are chosen. The mini game presets gold whatever its amount.
test.each([
  ['browser', DIAMONDS, 0, '钻石'],
  ['browser', DIAMONDS - 1, 30_000, '金币'],
  ['browser', DIAMONDS - 1, 29_999, '钻石'],
  ['minigame', DIAMONDS, 0, '钻石'],
  ['minigame', DIAMONDS - 1, 0, '金币'],
] as const)('in the %s %i diamonds and %i gold pay in %s', (platform, diamonds, gold, fee) => {
  pretend(platform);
  own(diamonds, gold);
  open();
  const isGold = fee === '金币';
  expect([dialog.m_pJin.isChecked, dialog.m_pZuan.isChecked]).toEqual([isGold, !isGold]);
  expect([dialog.m_pPanelDF.active, dialog.diamondNotes.active]).toEqual([isGold, !isGold]);
  expect(dialog.m_pTxtHint.node.active).toBe(isGold && platform === 'browser');
});

test('where diamonds are not on offer gold takes their place, until there are some', () => {
  pretend('minigame');
  const { m_pZuan, m_pJin } = dialog;
  // Read before the dialog opens, because opening without diamonds moves the gold toggle.
  const [first, second] = [m_pZuan.node.x, m_pJin.node.x];
  const places = () => [m_pZuan.node.active, m_pJin.node.x];
  own(0);
  open();
  expect(places()).toEqual([false, first]);
  dialog.ShowLayer(false);
  stage.run(0.3);
  own(DIAMONDS);
  open();
  expect(places()).toEqual([true, second]);
});

// A refused number falls back to 1 and leaves the pad open. 100 is still allowed, and `delete`
// clears all digits, so 1 2 delete 7 gives 7.
test.each([
  ['0 5 sure', '1', '输入数字开头不能为0'],
  ['1 0 1 sure', '1', '输入数字不能大于100'],
  ['1 0 0 sure', '100'],
  ['1 2 delete 7 sure', '7'],
  ['sure', '1'],
])('typing %s makes the base score %s', (keys, base, refusal?: string) => {
  // Enough gold and no diamonds preset gold, without which the panel of base scores is hidden.
  own(0, 30_000);
  open();
  tap(`自定 ${keys}`);
  expect([dialog.m_pTextDi.text, lobby.said]).toEqual([base, refusal ? [refusal] : []]);
  expect(dialog.m_pPanelDi.active, 'a refused number can be mended').toBe(refusal !== undefined);
});

test('the keys go away with the choice that they belong to, and the arrow back shows while it stands', () => {
  const shown = () => {
    const { m_pPanelDi, m_pBtnLeft, m_pBtnRight } = dialog;
    return [m_pPanelDi, m_pBtnLeft, m_pBtnRight].map(({ active }) => active);
  };
  own(0, 30_000);
  open(stored({ df: 37 }));
  // A restored 37 chooses the typed base score but leaves the pad closed.
  expect(shown()).toEqual([false, false, true]);
  stage.tap(`${panel}/PanelDF/BtnOpenSet`);
  // While the pad is open, the room can't be confirmed.
  expect([...shown(), dialog.ok.interactable]).toEqual([true, true, false, false]);
  tap('五分');
  expect([...shown(), dialog.ok.interactable]).toEqual([false, false, false, true]);
});

test('the friends who were chosen are invited', () => {
  dialog.m_setUserids = new OrderedSet<number>();
  for (const id of [1002, 1001]) dialog.m_setUserids.add(id);
  open();
  stage.tap(`${panel}/ok`);
  // The friends come out in ascending order, though 1002 was added first.
  expect(lobby.opened).toEqual([205, stored({ feetype: 1 }), [1001, 1002]]);
});
