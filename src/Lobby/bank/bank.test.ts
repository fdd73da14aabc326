/*
 * Tests the safe box against a small bank held in this file's variables. The spies on
 * `g_the_game_aux` answer at once through its current callback, as the real connection would do
 * later, and `move` carries out transfers. Tests switch `answers` or `isOnline` off to lose a
 * reply or the connection, then check the texts, the plan and the list of transfers. The variables
 * are shared, so `beforeEach` resets the switches and the list, and `open` sets the amounts.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { g_the_game_aux } from '../../base/bank/class_game_aux';
import { g_the_global_data, MSG_GATE_LOGON } from '../../base/class_global_data';
import { NotificationCenter } from '../../base/NotificationCenter';
import { NO_CONNECTION } from '../../base/socket/texts';
import { visitPanel } from '../../Public/testing/panelVisit';
import { BankLayer } from './BankLayer';
import { bankLayer } from './BankLayer.prefab';

let carried = 0;
let bank = 0;
let transfers: number[] = [];
/** Set to false, the bank carries a transfer out, but its answer does not arrive. */
let answers = true;
/**
 * While false, both questions about amounts are answered with a lost connection; transfers do not
 * look at it.
 */
let isOnline = true;

/**
 * Positive gold goes into the safe and negative gold comes out, the same sign as in the layer's
 * own plan. The transfer is recorded and booked before the answer, so a lost answer leaves the
 * bank changed.
 */
function move(gold: number) {
  transfers.push(gold);
  carried -= gold;
  bank += gold;
  if (answers) g_the_game_aux._ptr_callback!.on_notice_tran_gold(carried, bank);
}

beforeEach(() => {
  [answers, isOnline, transfers] = [true, true, []];
  // The switch is read when a question is asked, not when the spy is set up, so a test can change
  // it halfway.
  const say = (tell: () => void) =>
    isOnline ? tell() : g_the_game_aux._ptr_callback!.on_notice_error(NO_CONNECTION);
  vi.spyOn(g_the_game_aux, 'ask_body_gold').mockImplementation(() =>
    say(() => g_the_game_aux._ptr_callback!.on_notice_gold(carried)),
  );
  vi.spyOn(g_the_game_aux, 'ask_bank_gold').mockImplementation(() =>
    say(() => g_the_game_aux._ptr_callback!.on_notice_bank_gold(bank)),
  );
  vi.spyOn(g_the_game_aux, 'save_gold').mockImplementation(move);
  vi.spyOn(g_the_game_aux, 'get_gold').mockImplementation((gold) => move(-gold));
});
afterEach(() => vi.restoreAllMocks());

const panel = 'BankLayer/ImagePopBack';

/**
 * Sets the bank's amounts before the panel opens, because opening asks for them straight away.
 */
function open(atHand: number, inSafe: number) {
  [carried, bank] = [atHand, inSafe];
  const visit = visitPanel(bankLayer);
  const box = visit.scene.getComponentBelow(BankLayer)!;
  const show = () => {
    box.setVisible(true);
    visit.run(0.3);
  };
  show();
  return {
    ...visit,
    box,
    show,
    press: (...buttons: string[]) => buttons.forEach((button) => void visit.tap(`${panel}/${button}`)),
    /** The gold at hand and in the safe after the planned transfer. */
    plan: () => [box.m_pTxtBody.text, visit.text(`${panel}/ImageBankBack`)],
    // The tap begins the entry and the blur ends it; the layer compares the amounts at these two
    // moments and plans nothing if they are equal.
    type(text: string) {
      visit.tap(`${panel}/TextBody`);
      box.m_pTxtBody.type(text);
      box.m_pTxtBody.blur();
      visit.run(0.3);
    },
  };
}

// Each press moves the plan by 10000, but never beyond what is there: with 5000 at hand `Save`
// plans 5000, and with an empty safe `Get` plans nothing.
test.each<[number, number, string, string[]]>([
  [50_000, 200_000, 'Save Save', ['30000', '存款:220000']],
  [50_000, 200_000, 'Get', ['60000', '存款:190000']],
  [5000, 0, 'Save', ['0', '存款:5000']],
  [5000, 0, 'Get', ['5000', '存款:0']],
  [50_000, 0, 'Save Reset', ['50000', '存款:0']],
])('%i at hand, %i in the safe, %s: %o', (atHand, inSafe, buttons, plan) => {
  const visit = open(atHand, inSafe);
  visit.press(...buttons.split(' '));
  expect(visit.plan()).toEqual(plan);
});

// Half of 250 is 125, rounded down to 100 for the safe. At the very end rounding is skipped, so
// the odd 50 can be moved as well.
test.each([
  [0.5, ['150', '存款:100']],
  [1, ['0', '存款:250']],
])('the slider at %d of 250', (progress, plan) => {
  const visit = open(250, 0);
  visit.box.m_pBankSlider.progress = progress;
  visit.box.OnEventSlider(visit.box.m_pBankSlider);
  expect(visit.plan()).toEqual(plan);
});

// The limit is the total of both places, 250000, so 250001 is the first amount too high.
test.each([
  ['', '请输入合法的数量'],
  ['12a', '请输入合法的数量'],
  ['1.5', '请输入合法的数量'],
  ['250001', '提取数量超出上限'],
  ['-1', '提取数量不能为负'],
])('"%s" at hand is no plan: %s', (text, told) => {
  const visit = open(50_000, 200_000);
  visit.press('Save');
  visit.type(text);
  // A mistake also drops the 10000 planned before it, so the field returns to the full 50000.
  expect([visit.told(), ...visit.plan()]).toEqual([told, '50000', '存款:200000']);
  visit.ok();
  // With the plan at 0 and no transfer open, `OK` sends nothing.
  visit.press('OK');
  expect(transfers).toEqual([]);
});

test('a transfer happens once, and says what it has moved', () => {
  const visit = open(50_000, 200_000);
  answers = false;
  // The second `OK` comes while the first transfer is still unanswered and must not send again. By
  // then 20000 is planned, yet the message has to name the 10000 that was sent.
  visit.press('Save', 'OK', 'Save', 'OK');
  g_the_game_aux._ptr_callback!.on_notice_tran_gold(carried, bank);
  visit.run(0.3);
  expect([transfers, visit.told()]).toEqual([[10_000], '存入了10000金币']);
  expect([g_the_global_data.get_self_gold(), g_the_global_data.m_nSelfBankGold]).toEqual([40_000, 210_000]);
  visit.ok();
  answers = true;
  // Typing the whole total at hand plans 40000 - 250000 = -210000, which empties the safe.
  visit.type('250000');
  visit.press('OK');
  visit.run(0.3);
  expect([transfers[1], visit.told()]).toEqual([-210_000, '取出了210000金币']);
});

// With no transfer sent yet, the layer takes such an answer for the planned one. After `Reset` the
// plan is 0 and nothing is told, but the new amounts are shown in all three cases.
test.each([
  ['Save', '存入了10000金币'],
  ['Get', '取出了10000金币'],
  ['Reset', ''],
])('an answer on gold that was not sent from here, with %s planned, tells: %s', (plan, told) => {
  const visit = open(50_000, 200_000);
  visit.press(plan);
  g_the_game_aux._ptr_callback!.on_notice_tran_gold(45_000, 205_000);
  expect([visit.told(), ...visit.plan()]).toEqual([told, '45000', '存款:205000']);
});

test.each([
  ['the next press', (visit: ReturnType<typeof open>) => visit.press('OK')],
  ['a new connection', () => NotificationCenter.postNotification(MSG_GATE_LOGON)],
])('when the answer is lost, the amounts tell with %s what has become of the transfer', (_, ask) => {
  const visit = open(50_000, 200_000);
  // Switched off only after opening, so the layer already knows 200000 in the safe and can later
  // compare.
  answers = isOnline = false;
  visit.press('Save', 'OK');
  // The run has to outlast the layer's patience, which then counts the silence as a lost
  // connection.
  visit.run(21);
  expect(visit.told()).toBe(NO_CONNECTION);
  visit.ok();
  visit.run(21);
  expect(visit.visible('TipNode'), 'told once').toBe(false);
  isOnline = true;
  ask(visit);
  visit.run(0.3);
  // The safe now holds the foretold 200000 + 10000, so the transfer counts as made, and the list
  // shows that it was not sent twice.
  expect([transfers, visit.told(), ...visit.plan()]).toEqual([
    [10_000],
    '存入了10000金币',
    '40000',
    '存款:210000',
  ]);
});

test.each([
  ['without a connection', () => void (isOnline = false)],
  ['silent', () => void vi.mocked(g_the_game_aux.ask_bank_gold).mockImplementationOnce(() => {})],
])('a safe whose bank is %s closes, and can be opened again', (_, fail) => {
  // Must come before `open`, which already asks the bank. The silent case swallows one question,
  // so the second opening is answered.
  fail();
  const visit = open(50_000, 200_000);
  visit.run(21);
  expect([visit.told(), visit.visible('BankLayer')]).toEqual([NO_CONNECTION, false]);
  visit.ok();
  isOnline = true;
  visit.show();
  expect(visit.plan()).toEqual(['50000', '存款:200000']);
});

test('gold that came into the safe meanwhile is not taken for the transfer', () => {
  const visit = open(50_000, 200_000);
  vi.mocked(g_the_game_aux.save_gold).mockImplementationOnce(() => {
    bank += 60_000;
    g_the_game_aux._ptr_callback!.on_notice_error(NO_CONNECTION);
  });
  visit.press('Save', 'OK');
  visit.run(0.3);
  // The safe holds 260000, neither the old 200000 nor the foretold 210000, so the outcome stays
  // unknown.
  expect(visit.told()).toBe('余额有其他变动，请核对刚才的操作是否完成');
  // Another press must not make it twice.
  expect(visit.plan()).toEqual(['50000', '存款:260000']);
});

test('a transfer that never arrived can be sent again', () => {
  const visit = open(50_000, 200_000);
  // The connection fails without booking anything. The safe still holds 200000, which proves that
  // no gold moved, so the plan is kept and one more `OK` sends it.
  vi.mocked(g_the_game_aux.save_gold).mockImplementationOnce(() =>
    g_the_game_aux._ptr_callback!.on_notice_error(NO_CONNECTION),
  );
  visit.press('Save', 'OK');
  visit.run(0.3);
  expect([transfers, visit.told()]).toEqual([[], '没有存入10000金币，请重试']);
  visit.ok();
  visit.press('OK');
  expect(transfers).toEqual([10_000]);
});

test('what was planned before fits what there is now', () => {
  const visit = open(50_000, 0);
  visit.press('Save', 'Save');
  // `Space` keeps the 20000 planned; after reopening it is cut to the 5000 now at hand.
  visit.box.OnClickEvent(null, 'Space');
  visit.run(0.3);
  carried = 5000;
  visit.show();
  expect(visit.plan()).toEqual(['0', '存款:5000']);
});

test('a transfer under way keeps its connection when the panel closes, and loses it with the lobby', () => {
  const visit = open(50_000, 200_000);
  const close = vi.spyOn(g_the_game_aux, 'close');
  answers = false;
  visit.press('Save', 'OK');
  visit.box.OnClickEvent(null, 'Close');
  // Closing the connection here would lose the answer to a transfer already sent, so hiding the
  // panel leaves it open.
  expect(close).not.toHaveBeenCalled();
  visit.box.node.destroy();
  expect(close, 'the answer would reach whoever logs on next').toHaveBeenCalled();
});
