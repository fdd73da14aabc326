/*
 * Plays purchases through the shop on several platforms, from the touch of a price to the message
 * the player reads. open builds the shop inside a lobby with 5000 gold and 30 diamonds; tests tap
 * prices, answer as the server and compare the request, the message and the state of the lobby.
 * Payment pages and hosts are replaced or watched, and run moves time on, so that waits which end
 * by themselves can be tested.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { PLAZA_DIAMOND } from '../../base/class_global_data';
import { class_payment } from '../../base/payment/class_payment';
import { stage as tree } from '../../engine';
import { LoadingLayer } from '../../Public/overlays/LoadingLayer';
import { loadingLayer } from '../../Public/overlays/LoadingLayer.prefab';
import { placeOver } from '../../Public/overlays/zOrders';
import { app } from '../../platform/app';
import { hosts } from '../../platform/hosts';
import type { PlatformName } from '../../platform/profile';
import { visitInLobby } from '../testing/visitInLobby';
import { ShopLayer } from './ShopLayer';
import { shopLayer } from './ShopLayer.prefab';

/**
 * One object serves all tests, so a test that sets closed has to set it back.
 */
const page = { closed: false, location: { href: '' }, close: vi.fn() };
const order = (channeltype: number) => ({
  rescode: 0,
  resdata: { orderid: '1', ext: { channeltype, orderinfo: 'info', signstr: 'signed' } },
});

beforeEach(() => {
  app.openWindow = () => page;
});
afterEach(() => vi.restoreAllMocks());

function open(platform: PlatformName = 'browser') {
  const visit = visitInLobby(shopLayer, { reloadFlag: 0 }, { _long_gold: 5000, _int_diamond: 30 }, platform);
  const shop = visit.scene.getComponentBelow(ShopLayer)!;
  shop.show();
  shop.Update();
  visit.run(0.3);
  return {
    ...visit,
    shop,
    // The path of a price button; data is the row, from 10 on for diamonds.
    price: (data: string, page = 'gold') => `ShopLayer/panel/pages/${page}/${data}/buy`,
  };
}

test('a price that is touched twice orders once; the next one waits until the player has read how to pay', () => {
  const visit = open();
  // The second touch of row 2 and the touch of row 3 fall into the open order. Only propid=6, the
  // price of row 2, is asked for, and after the answer no further request waits.
  for (const row of ['2', '2', '3']) visit.tap(visit.price(row));
  expect(visit.asked()).toContain('propid=6');
  expect(visit.lobby.reloadFlag).toBe(2);
  visit.answer(order(2));
  expect([visit.hasAsked(), visit.told()]).toEqual([false, '请在打开的页面中完成支付，付款后自动到账']);
  visit.ok();
  visit.tap(visit.price('3'));
  visit.answer({ rescode: 4, resmsg: '维护中' });
  // The refusal of the second order also takes reloadFlag from 2 back to 0, as there is no payment
  // to come back from.
  expect([visit.told(), visit.lobby.reloadFlag], 'stays to be read').toEqual(['维护中(4)', 0]);
});

test('a payment page that is closed before the order comes is told, without a hint to pay there', () => {
  const visit = open();
  visit.tap(visit.price('2'));
  // The page closes between the request and its answer, so the order exists but has nowhere to be
  // paid.
  page.closed = true;
  visit.answer(order(2));
  page.closed = false;
  expect(visit.told()).toBe('支付页面已关闭，没有付款');
  visit.ok();
  // Gives a late hint the time to appear; none may follow the message about the closed page.
  visit.run(1);
  expect(visit.told()).toBe('');
});

// propid is the product id only for diamonds on Android; the other rows send the price in both
// fields. The mini game still pays 98 for its smaller pack of gold.
test.each<[PlatformName, string, string, string]>([
  ['browser', 'diamond', '10', 'propid=50&parprice=50&proptype=diamond'],
  ['android', 'diamond', '10', 'propid=1002&parprice=50&proptype=diamond'],
  ['ios', 'diamond', '11', 'propid=18&parprice=18&proptype=diamond'],
  ['ios', 'gold', '0', 'propid=30&parprice=30&proptype=gold'],
  ['minigame', 'gold', '4', 'propid=98&parprice=98&proptype=gold'],
])('on %s, %s %s orders %s', (platform, kind, data, pairs) => {
  const visit = open(platform);
  if (kind === 'diamond') visit.shop.ShowPage(PLAZA_DIAMOND);
  visit.tap(visit.price(data, kind));
  visit.run(0.3);
  // The browser and the mini game have a fixed way to pay and order at once; on Android and iOS
  // the request waits for the choice.
  const mayChoose = platform === 'android' || platform === 'ios';
  expect(visit.visible('ShopLayer/PayTypeNode')).toBe(mayChoose);
  if (mayChoose) visit.tap('ShopLayer/PayTypeNode/panel/支付宝支付');
  expect(visit.asked()).toContain(pairs);
  expect(class_payment.canTouch).toBe(false);
});

test('a host that never answers does not keep the player waiting', () => {
  const visit = open('android');
  visit.tap(visit.price('2'));
  visit.run(0.3);
  visit.tap('ShopLayer/PayTypeNode/panel/微信支付');
  visit.answer(order(7));
  const last = () => visit.host.calls.at(-1)!;
  expect(last()).toEqual(['payMoney', '6', 'info', '', 'WXPay']);
  // Time alone does not end the payment, since the player may still be busy in the other app. The
  // wait for a result starts with the show event, after which 16 is long enough for the warning
  // not to pay twice.
  visit.run(60);
  expect(last()[0]).toBe('payMoney');
  tree.events.emit('show');
  visit.run(16);
  expect(last()[2]).toContain('不要重复支付');
});

test.each([
  ['comes back to the game', () => tree.events.emit('show')],
  ['touches the game again', null],
])('a messenger that never answers lets everybody go who %s', async (_, comeBack) => {
  const visit = open('minigame');
  const wait = placeOver(visit.scene, loadingLayer, LoadingLayer);
  Object.assign(visit.lobby, { m_pLoadingLayer: wait });
  // A promise that never settles stands for a messenger that gives no result.
  const requestPayment = vi.fn(() => new Promise<null>(() => {}));
  Object.assign(hosts.miniGame, { logonCode: async () => 'code', requestPayment });
  visit.tap(visit.price('2'));
  visit.answer(order(7));
  // The payment is requested only after asynchronous steps such as logonCode, so the test has to
  // wait for it before moving time on.
  await vi.waitFor(() => expect(requestPayment).toHaveBeenCalled());
  visit.ok();
  // This early touch must not end the wait. The same touch after the further time does, for a
  // player whose return raised no show event.
  visit.tap('LoadingLayer');
  visit.run(60);
  expect([wait.node.active, visit.told()], 'paying takes its time').toEqual([true, '']);
  comeBack?.();
  visit.run(16);
  if (!comeBack) visit.tap('LoadingLayer');
  visit.run(0.3);
  expect([wait.node.active, visit.told()]).toEqual([
    false,
    expect.stringContaining('下次进入大厅时自动到账'),
  ]);
  visit.ok();
  visit.tap(visit.price('3'));
  // Letting go must also free the shop for the next order, not just hide the overlay.
  expect(visit.hasAsked(), 'the next purchase').toBe(true);
});

test('scripts open a page without its tab', () => {
  const { shop } = open();
  // Diamonds come first because the shop may open on gold; going back then shows that page and tab
  // change together both ways.
  for (const page of ['diamond', 'gold']) {
    shop.onClick(null, page);
    expect([shop.diamondContentNode.active, shop.m_pCBDiamond.isChecked]).toEqual(
      Array(2).fill(page === 'diamond'),
    );
  }
});

test('the mini game sells less gold for the same money, and no diamonds', () => {
  const visit = open('minigame');
  const pack = (row: number) => visit.text(`ShopLayer/panel/pages/gold/${row}/name`);
  expect([pack(0), pack(3)]).toEqual(['18万金币', '7.2万金币']);
  // Asks for the diamonds on purpose: the gold page has to stay. Row 3 loses its ribbon, as its
  // smaller pack has no gift.
  visit.shop.Update(PLAZA_DIAMOND);
  const shown = ['tabs', 'pages/diamond', 'pages/gold/diamond2Gold', 'pages/gold/3/extra', 'pages/gold'];
  expect(shown.filter((path) => visit.visible(`ShopLayer/panel/${path}`))).toEqual(['pages/gold']);
});

test('diamonds become gold, as many as the player has', () => {
  const visit = open();
  const form = 'ShopLayer/Diamond2GoldLayer/panel';
  const exchange = (count: string) => {
    visit.write(`${form}/diamonds`, count);
    visit.tap(`${form}/submit`);
  };
  visit.tap(visit.price('diamond2Gold'));
  visit.run(0.3);
  // One case for each check of the form, in their order. 1.5 counts as 0 and is rejected as an
  // invalid number, and 31 is one more than the 30 diamonds the player owns.
  for (const [count, note] of [
    ['', '请填入兑换钻石的数量'],
    ['0', '请输入合法的数量'],
    ['1.5', '请输入合法的数量'],
    ['31', '您的钻石不足'],
  ] as const) {
    exchange(count);
    expect([visit.text(`${form}/note`), visit.hasAsked()]).toEqual([note, false]);
  }
  exchange('3');
  expect(visit.text(`${form}/diamonds/result`)).toBe('= 15000金币');
  expect(visit.asked()).toBe('/exchange/diamondToGold &diamond=3');
  visit.answer({ rescode: 0 });
  expect(visit.told()).toBe('兑换成功，获得15000金币');
  // The reply carries no amounts, so the 5000 + 15000 = 20000 come from the gains that were sent
  // along with the deal.
  expect(visit.text('ShopLayer/panel/foot/gold/amount')).toBe('20000');
});
