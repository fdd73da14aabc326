/*
 * Plays purchases from the order to their outcome, with the web service, the payment window and
 * the platform's host replaced. `buy` sets up a user, a screen and a pack and asks for an order;
 * the request lands in `asked`, where the test answers it by hand, and the steps that the screen
 * gets land in `heard`. The platform must be pretended before `buy`, because that already opens
 * the window or calls the host. The second half covers purchases that outlive a run: those of the
 * phone's store, the mini game's order list, and the balance after a payment page.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { JavaNativeCallBack } from '../../android/JavaNativeCallBack';
import { app } from '../../platform/app';
import { openWindow } from '../../platform/browserPage';
import { hosts } from '../../platform/hosts';
import type { PlatformName } from '../../platform/profile';
import { pretend } from '../../platform/testing';
import { g_the_global_data } from '../class_global_data';
import { PAY_TYPE } from '../facts/lobbyEnums';
import { gate, type WebHandler } from '../gate/gate';
import { settings } from '../settings';
import { pretendDatabase } from '../storage/testing';
import { class_payment } from './class_payment';
import { class_payment_callback, type PaymentStep } from './class_payment_callback';
import { outcomeOfPurchase } from './expectedPurchase';
import { HostPayments } from './HostPayments';
import { goldPack } from './Product';

const heard: string[] = [];
/**
 * `trim` drops the blank that an empty text would leave, so a bare step reads `payment_start`.
 */
const note = (step: PaymentStep) => (_product: string, text: string) =>
  void heard.push(`${step} ${text}`.trim());

class Screen extends class_payment_callback {
  order_start = note('order_start');
  order_success = note('order_success');
  order_fail = note('order_fail');
  payment_start = note('payment_start');
  payment_success = note('payment_success');
  payment_fail = note('payment_fail');
}

const { channel } = gate;
/**
 * A request can be answered more than once, which the tests for late answers and repeated checks
 * use.
 */
const asked: { url: string; answer(reply: unknown, flag?: number): void }[] = [];
/**
 * Passes the tag back in the reply, because the handlers read the purchase's token or the order
 * from it. The reply is turned into JSON here, so 'nonsense' arrives as a JSON string and not as
 * an object.
 */
const sendWeb = (url: string, target: object, method: WebHandler, _type?: number, tag = '') => {
  const answer = (reply: unknown, flag = 0) =>
    method.call(target as never, null, { flag, result: JSON.stringify(reply), tag });
  // Cuts the version in front, the pairs before `chnltype` or `orderid`, and everything from
  // `app_key` on. What is left is the path, a blank and the pairs that the tests compare.
  asked.push({
    url: url.replace(/^v\d(.+?)\?.*?(&chnltype|&orderid|$)/, '$1 $2').split('&app_key')[0],
    answer,
  });
};
/**
 * One object serves all tests, so `beforeEach` has to empty its address and its count of closings.
 */
const page = { closed: false, location: { href: '' }, close: vi.fn() };
/**
 * The blank in the id shows whether a page address encodes it: `A 1` must become `A%201`. The
 * channel is a string here and a number in `paidBy`; `buy_product` takes both.
 */
const order = { rescode: 0, resdata: { orderid: 'A 1', ext: { channeltype: '2', signstr: 'signed' } } };
const paidBy = (channeltype: number) => ({
  rescode: 0,
  resdata: { orderid: 'A 1', ext: { channeltype, orderinfo: 'info', signstr: 'signed' } },
});

// The timers are fake so that the 15 seconds of patience pass at once.
beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'error').mockImplementation(() => {});
  gate.channel = { ...channel, sendWeb: sendWeb as never };
  page.location.href = '';
  page.close.mockClear();
  // A plain assignment outlasts its test. One test below puts a function here that returns null,
  // and this line replaces it before the next.
  app.openWindow = () => page;
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  gate.channel = channel;
  // `openStoreApp` sets this to 1, which would otherwise reach the tests after it.
  g_the_global_data.m_MarkectType = 0;
  pretend('browser');
});

/** Orders the pack for ￥30. */
function buy(payType: number = PAY_TYPE.PT_ZHIFUBAO) {
  Object.assign(g_the_global_data, { _str_h5pay_url: 'https://pay' });
  // The 1000 gold are part of the balance that `expectPurchase` notes when the payment page opens.
  Object.assign(g_the_global_data._the_user_data, { _int_user_id: 7, _long_gold: 1000 });
  // `initalize` clears the callback, so the screen has to be set after it.
  class_payment.initalize();
  class_payment.set_callback(new Screen());
  class_payment.m_tProductData = goldPack({ price: 30, content: '30万金币', icon: 5, hint: '送3万' });
  // Locks as if a purchase were running, so that a test can see whether its end unlocks again.
  class_payment.canTouch = false;
  // Emptied in place, because `note` and `sendWeb` hold these very arrays. The order's request is
  // therefore `asked[0]`.
  heard.length = asked.length = 0;
  // 6 is just the channel that is asked for. How the order is paid follows from `channeltype` in
  // the reply.
  class_payment.get_instance().create_order(30, 6, payType);
  return asked[0];
}

test('a browser pays on a page of its own, and knows afterwards what has become of it', () => {
  pretend('browser');
  const request = buy();
  expect(request.url).toBe(
    '/pay/createorder &chnltype=6&propid=30&parprice=30&proptype=gold&isbox=1&ext[channel]=98&ext[paytype]=3&ext[version]=2',
  );
  request.answer(order);
  expect(heard).toEqual(['order_start', 'order_success A 1', 'payment_start']);
  expect(page.location.href).toBe('https://pay/PaySite/alipay?orderid=A%201');
  expect(class_payment.canTouch).toBe(false);
});

// The last row's order is accepted, but channel 7 has a page on iOS alone. `payOnPage` returns
// false, and the failure is one of the payment, not of the order.
test.each<[string, unknown, number, string]>([
  ['no answer', {}, 2, 'order_fail 创建订单失败...(2)'],
  ['nonsense', 'nonsense', 0, 'order_fail 解析创建订单失败...'],
  ['a refusal', { rescode: 5, resmsg: '商品已下架' }, 0, 'order_fail 商品已下架(5)'],
  ['no data', { rescode: 0 }, 0, 'order_fail 解析创建订单时发生错误...'],
  ['a way that browsers lack', paidBy(7), 0, 'payment_fail 暂时无法使用该支付方式，请稍后重试'],
])('%s ends the order, and leaves neither page nor lock', (_, reply, flag, told) => {
  pretend('browser');
  buy().answer(reply, flag);
  expect(heard.at(-1)).toBe(told);
  expect([page.close.mock.calls.length, page.location.href, class_payment.canTouch]).toEqual([1, '', true]);
});

test('a late answer opens nothing', () => {
  pretend('browser');
  const request = buy();
  // The timer answers in place of the service, with flag 1, hence the (1) in the text. That sets
  // `isAnswered`, and the real reply is dropped.
  vi.advanceTimersByTime(15_000);
  request.answer(order);
  expect(heard).toEqual(['order_start', 'order_fail 创建订单失败...(1)']);
  expect(page.location.href).toBe('');
});

test.each<[string, unknown, string[], string]>([
  ['accepted', order, ['https://pay/PaySite/alipay?orderid=A%201'], 'payment_start'],
  ['refused', { rescode: 5, resmsg: '商品已下架' }, [], 'order_fail 商品已下架(5)'],
])(
  'without a window to wait in, an order that is %s opens a page only then, if at all',
  (_, reply, pages, told) => {
    const opened: string[] = [];
    vi.spyOn(app, 'openPage').mockImplementation((address) => void opened.push(address));
    app.openWindow = () => null;
    const request = buy();
    // So far the order has only been asked for. With no window to hold, the address is opened
    // after the reply.
    expect(opened).toEqual([]);
    request.answer(reply);
    expect([opened, heard.at(-1)]).toEqual([pages, told]);
  },
);

test('a browser that gives the game itself as the new window shows nothing over it', () => {
  const game = {};
  for (const [name, value] of Object.entries({ window: game, open: () => game })) vi.stubGlobal(name, value);
  expect(openWindow('正在创建订单')).toBeNull();
  // `restoreAllMocks` does not put stubbed globals back, so it is done here.
  vi.unstubAllGlobals();
});

// `paidBy` gives both `orderinfo` and `signstr`, so the calls show which one a channel picks: 7
// the first, 2 the second, and 12 the order's id.
test.each<[PlatformName, number, unknown[]]>([
  ['android', 7, ['payMoney', '30', 'info', '', 'WXPay']],
  ['android', 2, ['payMoney', '30', 'signed', '', 'ALIPay']],
  ['android', 12, ['payMoney', '30', 'A 1', '', 'HWPay']],
  ['ios', 7, ['openURL:', 'https://pay/PaySite/weixinPay?orderid=A%201']],
  ['ios', 2, ['openURL:', 'https://pay/PaySite/alipay?orderid=A%201']],
])('%s pays by channel %i: %o', (platform, by, call) => {
  const { calls } = pretend(platform);
  buy().answer(paidBy(by));
  expect(calls.at(-1)).toEqual(call);
});

test('a payment that ends when its table is left is told all the same', () => {
  const { calls } = pretend('android');
  buy(PAY_TYPE.PT_WEIXIN).answer(paidBy(7));
  // Makes `isAlive` false for the screen, so the success goes to a dialog instead of a step.
  Object.assign(class_payment.m_pPayCallback!, { isValid: false });
  JavaNativeCallBack.nativePayCallBack('success', '');
  expect(calls.at(-1)).toEqual(['showDialogEx', '提示', '购买成功', 0]);
});

/** The Android app for the store with its own payment. */
function openStoreApp() {
  const { calls, rows } = pretendDatabase();
  g_the_global_data.m_MarkectType = 1;
  g_the_global_data.init();
  /** The host answers. `more` may name the order, which the store does not always know. */
  const host = (type: string, result = 'success', more = {}) =>
    JavaNativeCallBack.nativePayCallBack(
      result,
      type && btoa(JSON.stringify({ type, pid: '30', token: 't', ...more })),
    );
  // Reads the table itself, so that the tests see what would survive a restart.
  return { calls, host, kept: () => rows('select orderid from orderids') };
}

test('a pack is delivered that was paid while the app was closed', () => {
  const { calls, host, kept } = openStoreApp();
  buy(PAY_TYPE.PT_HUAWEI).answer(paidBy(12));
  // The store names no order. `guess` first leaves out the newest one, finds nothing else waiting,
  // and falls back to it: `A 1`.
  host('deliver');
  expect(asked.at(-1)!.url).toBe('/pay/hwdelivery &orderid=A 1&productId=30&purchaseToken=t');
  asked.at(-1)!.answer({ rescode: 0 });
  expect(calls.at(-1), 'which needs no more than the token').toEqual(['consumeOwnedPurchase', 't']);
  host('consume');
  expect(kept()).toEqual([]);
});

/** A step names its order, or the token of a purchase, and then the order if the store knows it. */
test.each([
  [
    'a pack ordered again before the last one is found',
    'order A1, open, order A2, found t1, sold t2, open, order A3, found t1, found t3',
    't1=A1 t2=A2 t1=A1 t3=A3',
  ],
  [
    'cancelled, ordered again and paid, but never told',
    'order A1, failed, order A2, open, found t2',
    't2=A2',
  ],
  ['the same over a restart', 'order A1, failed, start, order A2, open, found t2', 't2=A2'],
  [
    'the app closed at the price, and the next one never told',
    'order A1, start, order A2, open, found t2',
    't2=A2',
  ],
  ['"failed", but paid', 'order A1, failed, start, found t1', 't1=A1'],
  [
    '"failed", but paid, and paid again',
    'order A1, failed, order A2, sold t2, open, found t1',
    't2=A2 t1=A1',
  ],
  ['"failed", and sold after all', 'order A1, start, order A2, failed, sold t2', 't2=A2'],
  [
    'paid, but never told, and refused until that is used up',
    'order A1, order A2, failed, open, found t1',
    't1=A1',
  ],
  [
    'named only when it is found',
    'order A1, open, found t1 A1, used t1, order A2, open, found t2',
    't1=A1 t2=A2',
  ],
  ['told twice', 'order A1, start, order A2, sold t2, sold t2, found t1', 't2=A2 t2=A2 t1=A1'],
  [
    'told once more when it is used up',
    'order A1, sold t1, used t1, order A2, found t1, sold t2',
    't1=A1 t2=A2',
  ],
])('%s: each purchase gets its own order', (_, steps, delivered) => {
  const { host } = openStoreApp();
  // Asks the store again, as a new start or a new visit to the shop does. The screen must be set
  // too, since answers without a callback are ignored.
  const open = () => {
    class_payment.initalize();
    class_payment.set_callback(new Screen());
  };
  const does: Record<string, (what: string, name?: string) => void> = {
    open,
    // A new `HostPayments` forgets what was held in memory, while the orders in the database stay.
    // `Object.assign` gets past the field being private and read-only.
    start() {
      Object.assign(class_payment, { host: new HostPayments(class_payment) });
      open();
    },
    order(orderid) {
      class_payment.get_instance().create_order(30, 6, PAY_TYPE.PT_HUAWEI);
      asked.at(-1)!.answer({ rescode: 0, resdata: { orderid, ext: { channeltype: 12 } } });
    },
    // Without a type, `isSold` decides what has failed. If nothing was sold since the last order,
    // that order moves to the refused ones, which `guess` takes after the others.
    failed: () => host('', 'cancel'),
    sold: (token, orderid) => host('buy', 'success', { token, orderid }),
    found: (token, orderid) => host('deliver', 'success', { token, orderid }),
    used: (token) => host('consume', 'success', { token }),
  };
  // Needed for its setup; its own order is left unanswered and adds no delivery.
  buy(PAY_TYPE.PT_HUAWEI);
  for (const step of steps.split(', ')) {
    const [what, ...more] = step.split(' ');
    does[what](...(more as [string]));
  }
  const deliveries = asked.flatMap(({ url }) => [...url.matchAll(/orderid=(.*?)&.*purchaseToken=(.*)/g)]);
  // In the first row t1 gets A1, because A2 is the newest and t1 was found, not sold; t2 is sold
  // and gets A2. When t1 is found again, its token already leads to A1.
  expect(deliveries.map(([, order, token]) => `${token}=${order}`).join(' ')).toBe(delivered);
});

test('what a store has sold stays on the device until it is delivered and used up', () => {
  const { calls, host, kept } = openStoreApp();
  buy(PAY_TYPE.PT_HUAWEI).answer(paidBy(12));
  // The store's name for the order, `A1`, wins over `A 1`, which was ordered. `A 1` is forgotten,
  // and the token is kept with `A1`.
  host('buy', 'success', { orderid: 'A1' });
  expect([asked.at(-1)!.url, kept()]).toEqual([
    '/pay/hwdelivery &orderid=A1&productId=30&purchaseToken=t',
    [['A1']],
  ]);
  asked.at(-1)!.answer({}, 1);
  expect(heard.at(-1)).toBe('payment_fail 付款成功，但暂未到账。下次进入游戏时会自动补发');
  // Names no order this time; the token leads back to `A1`.
  host('deliver');
  expect(asked.at(-1)!.url, 'found again at the next start').toContain('orderid=A1');
  asked.at(-1)!.answer({ rescode: 0, resdata: { orderid: 'A1' } });
  expect(calls.at(-1)).toEqual(['consumeOwnedPurchase', 't']);
  host('consume');
  expect([heard.at(-1), kept()]).toEqual(['payment_success', []]);
  // `isSold` is still true, but a failure that names `buy` counts as one of the payment.
  host('buy', 'cancel');
  expect(heard.at(-1)).toBe('payment_fail');
});

test.each([
  ['names what it could not do', 'consume'],
  ['only says that it failed', ''],
])('a pack that was delivered is a success, also where the host %s', (_, type) => {
  const { host, kept } = openStoreApp();
  buy(PAY_TYPE.PT_HUAWEI).answer(paidBy(12));
  host('buy');
  asked.at(-1)!.answer({ rescode: 0, resdata: { orderid: 'A 1' } });
  host(type, 'error');
  expect([heard.at(-1), kept()], 'and is used up at the next start').toEqual(['payment_success', [['A 1']]]);
  // The new order resets `isSold`, so the same kind of answer without a type now means a failed
  // payment.
  buy(PAY_TYPE.PT_HUAWEI).answer(paidBy(12));
  host('', 'cancel');
  expect(heard.at(-1)).toBe('payment_fail');
});

const mini = (code: () => Promise<string>, refusal: null | { message: string; code: number } = null) => {
  const host = pretend('minigame');
  const requestPayment = vi.fn(async () => refusal);
  Object.assign(hosts.miniGame, { logonCode: code, requestPayment });
  // '7' is the user id from `buy`, as the text under which the order list is kept.
  return { host, requestPayment, left: () => g_the_global_data.get_all_orderid_value('7') };
};

test.each([
  ['paid', null, '付款成功，但暂未到账。下次进入大厅时会自动补发'],
  ['not paid as far as the client knows', { message: 'cancel', code: 1 }, '发货失败...(1)'],
])(
  '%s: the servers ask the messenger, and the order stays until they have delivered',
  async (_, refusal, lost) => {
    const { host, requestPayment, left } = mini(async () => 'code', refusal);
    buy(PAY_TYPE.PT_WEIXIN).answer(paidBy(7));
    // Log-on and payment are promises, so the check, `asked[1]`, comes some time after the order's
    // answer.
    await vi.waitFor(() => expect(asked).toHaveLength(2));
    expect(requestPayment).toHaveBeenCalledWith(
      expect.objectContaining({ buyQuantity: 30, currencyType: 'CNY' }),
    );
    // The lock is already off before the check is answered; the next purchase need not wait for
    // the servers.
    expect([asked[1].url, class_payment.canTouch]).toEqual(['/pay/midas &orderid=A 1&code=code', true]);
    asked[1].answer({}, 1);
    // -1 means that the order is still being checked and shows nothing; 3 shows its text. Neither
    // takes the order off the list, so three dialogs are expected below, not four.
    for (const reply of [{ rescode: -1 }, { rescode: 3, resmsg: '未支付' }]) asked[1].answer(reply);
    expect(left()).toEqual(['A 1']);
    asked[1].answer({ rescode: 0 });
    const told = host.calls.map(([, dialog]) => (dialog as { content: string }).content);
    expect([left(), told]).toEqual([[], [lost, '未支付(3)', '充值成功']]);
  },
);

test('a store without room for the order: it is delivered by the next lobby of this run, as the player reads', async () => {
  const { host, left } = mini(async () => 'code');
  const { write } = hosts.miniGame.store;
  hosts.miniGame.store.write = () => {
    throw new Error('full');
  };
  buy(PAY_TYPE.PT_WEIXIN).answer(paidBy(7));
  await vi.waitFor(() => expect(asked).toHaveLength(2));
  asked[1].answer({}, 1);
  expect([left(), host.calls.at(-1)]).toMatchObject([
    ['A 1'],
    ['showModal', { content: '付款成功，但暂未到账。请不要关闭游戏，下次进入大厅时会自动补发' }],
  ]);
  // Put back by hand, since `restoreAllMocks` knows nothing of a plain assignment.
  hosts.miniGame.store.write = write;
  asked[1].answer({ rescode: 0 });
  expect(left()).toEqual([]);
});

test('a payment that has failed is reported with its order, and then with the reason', async () => {
  settings.hosts.events = 'https://events';
  mini(async () => 'code', { message: 'cancel', code: 1 });
  const request = vi.spyOn(hosts, 'request').mockResolvedValue({ status: 200, text: '' });
  buy(PAY_TYPE.PT_WEIXIN).answer(paidBy(7));
  // The first report is `start`, sent before the log-on, so the failure is the call at index 1.
  await vi.waitFor(() => expect(request).toHaveBeenCalledTimes(2));
  const { arg1, arg2, arg3 } = Object.fromEntries(
    new URLSearchParams(request.mock.calls[1][1]!.body as string),
  );
  expect([arg1, arg2, arg3]).toEqual(['fail', 'A 1', 'cancel, code=1']);
});

// Both ways end in `giveUp`, which takes the order off the list and unlocks before any payment is
// requested.
test.each([
  ['without a code', async () => '', '获得code失败！'],
  ['without a log-on', () => Promise.reject(new Error('offline')), 'login fail, offline'],
])('%s nobody pays in the mini game', async (_, code, text) => {
  const { requestPayment, left } = mini(code);
  buy(PAY_TYPE.PT_WEIXIN).answer(paidBy(7));
  await vi.waitFor(() => expect(heard.at(-1)).toBe(`payment_fail ${text}`));
  expect([left(), requestPayment.mock.calls, class_payment.canTouch]).toEqual([[], [], true]);
});

/** Orders 300,000 gold and 30,000 extra, with 1000 carried and 5000 in the bank. */
function payOnPage() {
  pretend('browser');
  // Set before the order is answered, because the balance is noted at that moment: 1000 + 5000 =
  // 6000.
  g_the_global_data.m_nSelfBankGold = 5000;
  buy().answer(order);
}

// The pack is worth 300,000 + 30,000, so it has come when both places together hold 336,000. 6000
// in all means no change, wherever it lies; 18,000 is a gain of 12,000, which fits neither case.
test.each([
  [1000, 5000, '30万金币尚未到账。如已付款，请稍候片刻'],
  [6000, 0, '30万金币尚未到账。如已付款，请稍候片刻'],
  [331_000, 5000, '30万金币已到账（送3万）'],
  [336_000, 0, '30万金币已到账（送3万）'],
  [13_000, 5000, '余额有其他变动，请核对30万金币是否已到账'],
])('back with %i gold, and %i in the safe, one reads once: %s', async (gold, bank, told) => {
  payOnPage();
  const kept = g_the_global_data.get_config_value('expected_purchase');
  // Fresh modules act like a page that has loaded again: `awaited` is null, and only the stored
  // text tells of the purchase. The new global data lacks that text and the user, so both are set
  // again.
  vi.resetModules();
  const { g_the_global_data: data } = await import('../class_global_data');
  const page = await import('./expectedPurchase');
  data.set_config_value('expected_purchase', kept);
  Object.assign(data._the_user_data, { _int_user_id: 7, _long_gold: gold });
  data.m_nSelfBankGold = bank;
  expect([page.outcomeOfPurchase(), page.outcomeOfPurchase()]).toEqual([told, undefined]);
  const isLate = !told.includes('（');
  // Brings the total to 336,000. A purchase reported as missing is still awaited and is told now;
  // one already reported as arrived is forgotten.
  Object.assign(data._the_user_data, { _long_gold: 336_000 - bank });
  expect(page.outcomeOfPurchase(), 'what comes late').toBe(isLate ? '30万金币已到账（送3万）' : undefined);
});

test('a page left open reports only a balance that fits the purchase, and nothing when it is to be replaced', () => {
  payOnPage();
  const { _the_user_data: user } = g_the_global_data;
  const told: unknown[] = [];
  // This run began the purchase itself, so gains of 0 and 60,000 leave it waiting. 331,000 fits,
  // but `isLeaving` holds the outcome back without using it up, and the call after the loop gets
  // it.
  for (const gold of [1000, 61_000, 331_000]) {
    user._long_gold = gold;
    app.isLeaving = gold === 331_000;
    told.push(outcomeOfPurchase());
  }
  app.isLeaving = false;
  expect([...told, outcomeOfPurchase()]).toEqual([
    undefined,
    undefined,
    undefined,
    '30万金币已到账（送3万）',
  ]);
});
