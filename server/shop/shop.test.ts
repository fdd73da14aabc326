/*
 * Tests buying and exchanging against a running server, as a signed-in user. An order is created
 * first, then paid through the pay page or a store's delivery call, and the balance is read from
 * the notice that follows. The expected sums build on the 50,000 gold and 30 diamonds the user
 * starts with.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { type OpenServer, openServer } from '../testing/evening';
import { GateUser } from '../testing/gateTalk';

let server: OpenServer;
let user: GateUser;
beforeEach(async () => {
  server = await openServer();
  user = await GateUser.signIn(server, 1001);
});
afterEach(() => server.close());

const order = (type: string, price: string, payType = '3', version = '2') =>
  user.service('/pay/createorder', {
    proptype: type,
    parprice: price,
    'ext[paytype]': payType,
    'ext[version]': version,
  });

/**
 * A GET only shows the order, a POST pays it; both return the page's text.
 */
const payPage = async (id: string, method = 'GET') =>
  (await fetch(`http://127.0.0.1:${server.port}/PaySite/alipay?orderid=${id}`, { method })).text();

// 50,000 + 330,000 gold makes 380,000, and 30 + 38 diamonds makes 68.
test.each([
  ['gold', '30', { gold: 380_000, diamond: 30 }],
  ['diamond', '18', { gold: 50_000, diamond: 68 }],
])('%s for ￥%s arrives once it is paid, and only once', async (type, price, owned) => {
  const { resdata } = await order(type, price);
  expect(resdata.ext.channeltype).toBe(2);
  expect(await payPage(resdata.orderid)).toContain('确认支付');
  // The second payment shows the same page but must bring nothing more.
  for (const _ of ['pay', 'press again']) {
    expect(await payPage(resdata.orderid, 'POST')).toContain('支付成功');
  }
  expect((await user.hears('notice')).notice).toMatchObject(owned);
  // One diamond brings 5000 gold. The new balance would also reveal a second delivery.
  await user.web('/exchange/diamondToGold', { diamond: '1' });
  expect((await user.hears('notice')).notice.gold).toBe(owned.gold + 5000);
});

// "constructor" is a name every plain object inherits, so the lookup by type finds something; it
// has no entry for 6, and the order is still turned down.
test.each([
  ['gold', '31'],
  ['constructor', '6'],
])('%s for ￥%s is not sold', async (type, price) => {
  expect(await order(type, price)).toMatchObject({ rescode: 1, resmsg: '商品不存在' });
});

test("a purchase in a phone's store is delivered to the user who ordered it", async () => {
  const { orderid } = (await order('gold', '6', '4')).resdata;
  const other = await GateUser.signIn(server, 1002);
  const proof = { orderid, productId: '6', purchaseToken: 'token' };
  // Another user's order is answered as if it did not exist.
  expect(await other.web('/pay/hwdelivery', proof)).toEqual([1, '订单不存在']);
  for (const _ of ['first', 'again']) {
    expect(await user.service('/pay/hwdelivery', proof)).toMatchObject({ rescode: 0, resdata: { orderid } });
  }
  expect((await user.hears('notice')).notice.gold).toBe(110_000);
});

test('the mini game can ask whether its order has been paid, and sells smaller packs', async () => {
  const { orderid } = (await order('gold', '6', '1', '33')).resdata;
  const check = (id: string) => user.web('/pay/midas', { orderid: id, code: 'code' });
  expect(await check(orderid)).toEqual([1, '订单尚未支付']);
  await payPage(orderid, 'POST');
  expect([await check(orderid), await check('0')]).toEqual([
    [0, ''],
    [1, '订单不存在'],
  ]);
  // 50,000 plus the 36,000 of the smaller pack; the usual one for 6 yuan would give 110,000.
  expect((await user.hears('notice')).notice.gold).toBe(86_000);
});

test('diamonds become gold, as many as the user has', async () => {
  const exchange = (diamond: string) => user.web('/exchange/diamondToGold', { diamond });
  for (const wrong of ['0', '-1', '1.5', '', 'all']) {
    expect(await exchange(wrong)).toEqual([1, '请输入合法的数量']);
  }
  // One more than the user owns fails and takes nothing, so all 30 can still be exchanged: 50,000
  // + 30 × 5000 = 200,000.
  expect(await exchange('31')).toEqual([1, '您的钻石不足']);
  expect(await exchange('30')).toEqual([0, '']);
  expect((await user.hears('notice')).notice).toMatchObject({ gold: 200_000, diamond: 0 });
});
