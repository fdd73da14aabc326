/*
 * Tests the gift shop and the market through the gate, as a signed-in user meets them. Each test
 * gets a fresh server, so stocks, purses and offers start anew, and closing it afterwards also
 * brings out faults of the server. The last test adds room clients for the same users, to check
 * that a running hand blocks purchases and renaming.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { MDM_GR_USER, SUB_GR_USER_SIT_REQ } from '../../src/base/CMD_Game';
import { MDM_GF_GAME } from '../../src/base/GlobalFrame';
import { attach, enterRoom, getReady, type OpenServer, openServer } from '../testing/evening';
import { GateUser } from '../testing/gateTalk';
import { SUB_CARD } from '../testing/HighCard';

let server: OpenServer;
let user: GateUser;
beforeEach(async () => {
  server = await openServer();
  user = await GateUser.signIn(server, 1001);
});
afterEach(() => server.close());

const addr = { sf: '四川省', cs: '成都市', dz: '清溪路', xm: '李明月', qq: '10001', sj: '13800000000' };

test('a voucher buys goods once there is an address, and they stand in the history', async () => {
  const exchange = async (id: number) => (await user.ask('dhgift', { id })).resmsg;
  expect(await exchange(2)).toBe('请先完善兑换资料');
  // The phone number must have 11 digits, and a refused address isn't stored.
  expect(await user.ask('modaddr', { addr: { ...addr, sj: '138' } })).toMatchObject({ rescode: 1 });
  expect(await user.ask('modaddr', { addr })).toMatchObject({ rescode: 0 });
  expect((await user.ask('getaddr')).addr).toEqual(addr);
  // The calls run from left to right. Of 1000 vouchers, 500 and 60 are spent, which leaves 440;
  // product 1 is out of stock, and product 8 costs 68,000.
  expect([await exchange(2), await exchange(100), await exchange(1), await exchange(8)]).toEqual([
    '',
    '',
    '该商品已兑完',
    '您的礼券不足',
  ]);
  const { all, page, dhhis } = await user.ask('dhhis', { page: 0 });
  expect([all, page, dhhis]).toMatchObject([
    2,
    0,
    [
      { dhid: 100, price: 60, status2: 1 },
      { dhid: 2, price: 500, sj: addr.sj, status2: 0 },
    ],
  ]);
  // The stock was 36, and one has been sold.
  expect((await user.ask('dhconfig')).dhconfig[2]).toEqual({ id: 2, price: 500, cnt: 35 });
});

test('what one user sells another buys, once', async () => {
  const buyer = await GateUser.signIn(server, 1002);
  const sell = async (pid: number, pcnt: unknown, price: unknown) =>
    (await user.ask('sellpm', { pid, pcnt, price })).rescode;
  // The user owns 1000 vouchers, so 1001 is just too many. The text '3' fails because only real
  // integers pass.
  for (const wrong of [0, -1, 1.5, null, '3', 1001]) expect(await sell(2, wrong, 10)).toBe(1);
  for (const wrong of [0, -1, 1.5, null, '3', 1e12]) expect(await sell(2, 1, wrong)).toBe(1);
  expect(await sell(2, 300, 20_000)).toBe(0);
  expect((await user.hears('notice')).notice).toMatchObject({ gift: 700, gold: 50_000 });

  // The newest offer stands first, ahead of those with which the market opens.
  const [{ id, ...offer }] = (await buyer.ask('pmlist', { page: 0 })).pmlist;
  expect(offer).toMatchObject({ selluserid: 1001, selltype: 2, sellcnt: 300, sellprice: 20_000 });
  expect((await user.ask('buypm', { id })).resmsg).toBe('不能购买自己的商品');
  expect((await buyer.ask('buypm', { id })).rescode).toBe(0);
  // The buyer goes from 1000 to 1300 vouchers and from 50,000 to 30,000 gold; the seller's gold
  // rises by the same 20,000.
  expect((await buyer.hears('notice')).notice).toMatchObject({ gift: 1300, gold: 30_000 });
  expect((await user.hears('notice')).notice).toMatchObject({ gift: 700, gold: 70_000 });
  expect((await buyer.ask('buypm', { id })).resmsg).toBe('该商品已售出');
  for (const one of [user, buyer]) {
    expect((await one.ask('pmhis', { page: 0 })).pmhis).toMatchObject([{ id, buyuserid: 1002 }]);
  }
  expect((await buyer.ask('findpm', { id, ft: 1 })).info).toMatchObject({ sellcnt: 300 });
  expect((await buyer.ask('findpm', { id, ft: 2 })).info).toEqual({});
});

test('gold that others may win in a hand buys nothing on the market, and no new name', async () => {
  // The market opens with offers of its own, so nothing has to be sold first.
  const [{ id }] = (await user.ask('pmlist', { page: 0 })).pmlist.slice(-1);
  const players = [];
  for (const person of [1001, 1002]) {
    const player = await enterRoom(server, person);
    player.send(MDM_GR_USER, SUB_GR_USER_SIT_REQ);
    await attach(player);
    players.push(player);
  }
  for (const player of players) getReady(player);
  // The card shows that the hand has begun; without this wait the purchase could arrive too early
  // to be refused.
  await players[0].next(MDM_GF_GAME, SUB_CARD);
  expect((await user.ask('buypm', { id })).resmsg).toBe('牌局中不能购买');
  // `signed` puts values into the address as they are, so the name has to be encoded here.
  expect(await user.web('/game/editnickname', { nickname: encodeURIComponent('清风') })).toEqual([
    1,
    '牌局中不能改名',
  ]);
});
