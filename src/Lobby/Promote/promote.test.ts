/*
 * Plays the referral panel against a pretended gate: each test opens the prefab, taps or calls the
 * panel, answers its requests in the order they are made, and checks the texts and controls. The
 * helper opened() takes care of the first info request, so a test that uses it starts with a known
 * state. Lost answers are given as an empty body with an error number.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { g_config } from '../../base/class_config';
import { visitPanel } from '../../Public/testing/panelVisit';
import { pretend } from '../../platform/testing';
import { PromoteLayer } from './PromoteLayer';
import { promoteLayer } from './PromoteLayer.prefab';

afterEach(() => vi.restoreAllMocks());

const pages = 'PromoteLayer/panel/pages';
/**
 * Builds an info reply in which only the waiting gold and the referrer vary. Waiting diamonds are
 * 0, so the gold alone decides whether the award button is on.
 */
const state = (awardGold: number, introducer = 0) => ({
  rescode: 0,
  resdata: {
    awardGold,
    awardDiamonds: 0,
    sendGold: 0,
    sendDiamonds: 0,
    userNum: 1,
    introducer,
    awardCnf: { gold: 10_000, diamonds: 5, bindGold: 3000, promoterGold: 2000, gameNum: 10 },
  },
});

/**
 * The request that show() sends must be answered here, or the next answer in a test would go to it
 * instead of to the deal.
 */
function opened(awardGold = 0, introducer = 0) {
  const visit = visitPanel(promoteLayer);
  const panel = visit.scene.child('PromoteLayer').getComponent(PromoteLayer)!;
  panel.show();
  visit.answer(state(awardGold, introducer));
  return { ...visit, panel };
}

test('an award is claimed, told, and gone from the totals', () => {
  const visit = opened(2000);
  // The headline adds both parts of the gold: 10000 + 2000 = 12000.
  expect(visit.text(`${pages}/promote/own/each`)).toBe('成功推广一位好友获得: 12000金币, 5钻石');
  visit.tap(`${pages}/promote/award/get`);
  expect(visit.asked()).toBe('/api/sendPromoterAward');
  visit.answer({ rescode: 0, resdata: {} });
  expect(visit.told()).toBe('领奖成功');
  // Answers the info request that the panel sends by itself after a successful claim.
  visit.answer(state(0));
  expect(visit.panel.m_pBtnGetAward.interactable).toBe(false);
});

test.each([
  [0, '领奖成功'],
  [2000, '获取领奖回馈失败(1)'],
])('the answer to a claim got lost: %i gold that still waits tells the rest', (left, text) => {
  const visit = opened(2000);
  visit.tap(`${pages}/promote/award/get`);
  visit.answer('', 1);
  // The panel asks for the state after the lost answer. No gold left means that the claim was
  // carried out; 2000 left means that it was not, and the error number 1 is shown.
  visit.answer(state(left));
  expect([visit.told(), visit.panel.m_pBtnGetAward.interactable]).toEqual([text, left > 0]);
});

// Leaves the very first info request without a usable answer, so the totals keep the text of the
// prefab and the button stays as onLoad set it.
test('without an answer the totals are unknown, not zero, and there is nothing to claim', () => {
  const visit = visitPanel(promoteLayer);
  const panel = visit.scene.child('PromoteLayer').getComponent(PromoteLayer)!;
  panel.show();
  visit.answer('', 1);
  expect([panel.m_pTotalGold.text, panel.m_pBtnGetAward.interactable]).toEqual(['x--', false]);
});

test('the card for friends has the picture of the edition, and names who sends it', () => {
  const { panel } = opened();
  const { calls } = pretend('minigame');
  g_config.m_strShareImgUrl.add(0, 'https://files/card.png');
  panel.OnBtnWeiXin();
  // Goes back to the browser before the checks, since a failing expect throws and would skip
  // whatever follows it.
  pretend('browser');
  const query = expect.stringMatching(/^type=2&userid=\d+$/);
  const title = expect.stringContaining('我的推广码');
  expect(calls).toEqual([['shareMessage', { title, query, imageUrl: 'https://files/card.png' }]]);
});

test('scripts open the pages, too; the explanation gives way to the page before it', () => {
  const { panel, visible } = opened();
  const open = (command: string) => {
    panel.onClick(null, command);
    return ['promote', 'checking', 'answer'].filter((page) => visible(`${pages}/${page}`)).join();
  };
  // The last closeAnswer comes when the explanation is already closed, and must leave the checking
  // page open.
  const commands = ['openAnswer', 'closeAnswer', 'checking', 'openAnswer', 'closeAnswer', 'closeAnswer'];
  expect(commands.map(open)).toEqual(['answer', 'promote', 'checking', 'answer', 'checking', 'checking']);
  expect([open('promote'), visible('PromoteLayer/panel/tabs/promote/mark')]).toEqual(['promote', true]);
});

// Covers both ways to fail the check: NaN for the empty and the wordy code, and numbers that are
// not above zero.
test.each(['', '0', '-5', 'abc'])('the code "%s" is not sent', (code) => {
  const visit = opened();
  visit.tap('PromoteLayer/panel/tabs/checking');
  visit.write(`${pages}/checking/code`, code);
  visit.tap(`${pages}/checking/verify`);
  expect([visit.hasAsked(), visit.told()]).toEqual([false, '请输入有效的推广号码']);
});

test('a code that is refused can be written anew; one that counts stays for good', () => {
  const visit = opened();
  visit.tap('PromoteLayer/panel/tabs/checking');
  visit.write(`${pages}/checking/code`, '1002');
  visit.tap(`${pages}/checking/verify`);
  expect(visit.asked()).toBe('/api/bindPromoter &promoter=1002');
  visit.answer({ rescode: 7, resmsg: '推广码不存在' });
  expect([visit.told(), visit.visible(`${pages}/checking/verify`)]).toEqual(['推广码不存在(7)', true]);
  // Dismisses the message of the refusal. The written code is still in the field, so the next tap
  // sends it again.
  visit.ok();
  visit.tap(`${pages}/checking/verify`);
  visit.answer({ rescode: 0, resdata: {} });
  expect([visit.told(), visit.visible(`${pages}/checking/verify`)]).toEqual(['推广验证成功', false]);
});
