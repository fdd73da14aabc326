/*
 * Tests the market by driving the real prefab through a visited panel: it taps, writes into
 * fields, feeds replies to OnWSMessage and compares toasts and sent requests. Before each test the
 * market is opened and its first requests are checked and removed, so a test sees just what it
 * causes itself. The player starts with 5000 gold, 20 vouchers and no tickets, and the expected
 * limits follow from that.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { visitPanel } from '../../Public/testing/panelVisit';
import { SellLayer } from './SellLayer';
import { sellLayer } from './SellLayer.prefab';

let visit: ReturnType<typeof visitPanel>;
let market: SellLayer;
/**
 * Three vouchers for 5000, which is exactly the gold the player has.
 */
const offer = { id: 7, selluserid: 1002, sellnick: '听雨', selltype: 2, sellcnt: 3, sellprice: 5000 };
/**
 * Taking the requests out of the log means that the next call reports only newer ones. The type is
 * dropped, as the tests compare just the command and its values.
 */
const said = () => visit.said.splice(0).map(({ type, ...request }) => request);
const dialog = 'SellLayer/PropSellLayer/panel';

beforeEach(() => {
  visit = visitPanel(sellLayer, { _long_gold: 5000, _int_gift: 20, _int_ticket: 0 });
  market = visit.scene.getComponentBelow(SellLayer)!;
  market.Update();
  market.show();
  visit.run(0.4);
  expect(said()).toEqual([
    { cmd: 'pmhis', page: 0 },
    { cmd: 'pmlist', page: 0 },
  ]);
});
afterEach(() => {
  visit.scene.destroy();
  vi.restoreAllMocks();
});

// The rows follow the order of the checks in OnButtonSell. 21 is one more than the 20 owned, an
// empty field counts as 0, and 1.5 and 1e3 are not accepted as amounts.
test.each([
  ['', '100', '数量不能为0!'],
  ['-1', '100', '数量不能为0!'],
  ['21', '100', '出售的数量不能大于当前拥有的数量!'],
  ['2', '', '总价不能为0!'],
  ['2', '-5', '总价不能为0!'],
  ['1.5', '100', '请输入合法的数量'],
  ['2', '1e3', '请输入合法的总价'],
])('"%s" vouchers for "%s" are not sold', (count, price, text) => {
  market.m_pSellLayer.onClick(null, 'OnButtonGift');
  visit.run(0.3);
  visit.write(`${dialog}/count`, count);
  visit.write(`${dialog}/price`, price);
  visit.tap(`${dialog}/sell`);
  expect([visit.told(), said()]).toEqual([text, []]);
});

// The dialog starts at 1, so two taps on minus give 0 and 0 again. All gives 20, and plus stays
// there. The price of 100000 is the dialog's default.
test('plus, minus and all keep to what there is; a sale goes out once and closes the dialog when it is done', () => {
  market.m_pSellLayer.onClick(null, 'OnButtonGift');
  visit.run(0.3);
  const count = () => market.sellDialog.m_pUITextInputCount.text;
  for (const _ of [1, 2]) visit.tap(`${dialog}/minus`);
  expect(count()).toBe('0');
  visit.tap(`${dialog}/max`);
  visit.tap(`${dialog}/plus`);
  expect(count()).toBe('20');
  for (const _ of ['press', 'press again']) market.sellDialog.OnButtonSell();
  expect(said()).toEqual([{ cmd: 'sellpm', pid: 2, pcnt: 20, price: 100_000 }]);
  // A refusal shows the gate's message and leaves the dialog open, and the deal is free again for
  // the next tap on sell.
  market.OnWSMessage('sellpm', { rescode: 1, resmsg: '出售的数量不正确' });
  expect([visit.told(), visit.visible(dialog)]).toEqual(['出售的数量不正确', true]);
  visit.ok();
  visit.tap(`${dialog}/sell`);
  market.OnWSMessage('sellpm', { rescode: 0 });
  visit.run(0.3);
  expect([visit.told(), visit.visible(dialog)]).toEqual(['出售成功,商品已上架!', false]);
});

test('scripts open a page without its tab, which closes the dialogs', () => {
  market.m_pSellLayer.onClick(null, 'OnButtonGift');
  visit.run(0.3);
  // A null sender is the way of a script: the tab is opened by its name, and its mark must follow.
  market.onClick(null, 'OnEventHis');
  market.onClick(null, 'OnEventSell');
  visit.run(0.3);
  const shown = ['panel/pages/GuiSellLayer', 'panel/tabs/OnEventSell/mark', 'panel/tabs/OnEventHis/mark'];
  expect(shown.map((path) => visit.visible(`SellLayer/${path}`))).toEqual([true, true, false]);
  expect(visit.visible(dialog)).toBe(false);
});

// Order 6 has the player's own id as seller and therefore offers no buy button; order 7 does.
test('an offer is bought with exactly its price, once; both lists begin anew then', () => {
  market.OnWSMessage('pmlist', { all: 2, page: 0, pmlist: [{ ...offer, id: 6, selluserid: 1001 }, offer] });
  visit.run(0.1);
  const [own, other] = market.m_pPurchaseLayer.list.rows;
  expect([own, other].map((row) => row.child('buy').active)).toEqual([false, true]);
  visit.tap('SellLayer/panel/pages/GuiPurchaseLayer/list/view/rows/7/buy');
  visit.run(0.3);
  for (const _ of ['press', 'press again']) market.buyDialog.onClickBtn(null, 'OnButtonPurchase');
  expect(said()).toEqual([{ cmd: 'buypm', id: 7 }]);
  market.OnWSMessage('buypm', { rescode: 0 });
  expect([visit.told(), said().map(({ cmd }) => cmd)]).toEqual(['购买成功!', ['pmlist', 'pmhis']]);
  // 5001 is more than the player's gold, so this purchase must not reach the gate.
  market.buyDialog.showLayer(8, 1, 1, 5001);
  market.buyDialog.onClickBtn(null, 'OnButtonPurchase');
  expect(said()).toEqual([]);
});

// The number is read from the start of the text: '7ab' searches for 7, while 'ab' has none and
// sends nothing. The first reply carries ft as text and the second as a number, and both must
// reach the offers page.
test('a search shows one order alone, or none; an empty one brings the list back', () => {
  const { m_pPurchaseLayer: page } = market;
  const search = (text: string) => {
    page.m_pUITextInput.text = text;
    page.onClick(null, 'OnBtnRefresh');
    return said();
  };
  expect(search('7ab')).toEqual([{ cmd: 'findpm', id: 7, ft: 2 }]);
  market.OnWSMessage('findpm', { rescode: 0, id: 7, ft: '2', info: offer });
  expect(page.list.rows).toHaveLength(1);
  market.OnWSMessage('findpm', { rescode: 0, id: 8, ft: 2, info: {} });
  expect([page.list.rows.length, visit.told()]).toEqual([0, '您搜索的订单号不存在!']);
  expect(page.state.line.text, 'also when that has been read').toBe('没有找到');
  expect([search('ab'), search('')]).toEqual([[], [{ cmd: 'pmlist', page: 0 }]]);
});
