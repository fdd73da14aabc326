/*
 * Drives the exchange panel by taps and messages of a pretended server, and checks what the player
 * reads and which commands go out. Before a test the panel is opened and fed, and its first
 * requests are taken off the list, so a test sees only commands of its own. Many tests follow a
 * trade whose answer is lost: the balances then decide what the player is told, also in another
 * panel or after a restart.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import { backKey } from '../../base/screen/backKey';
import { instantiate } from '../../engine';
import { inBalances } from '../../Public/deals/Deal';
import { GateDeal } from '../../Public/deals/GateDeal';
import { tellTradeOfBefore } from '../../Public/deals/openTrade';
import { LoadingLayer } from '../../Public/overlays/LoadingLayer';
import { loadingLayer } from '../../Public/overlays/LoadingLayer.prefab';
import { visitPanel } from '../../Public/testing/panelVisit';
import { MissionLayer } from './MissionLayer';
import { missionLayer } from './MissionLayer.prefab';

let visit: ReturnType<typeof visitPanel>;
let centre: MissionLayer;
const pages = 'MissionLayer/panel/pages/exchange';
const addr = { sf: '四川省', cs: '成都市', dz: '清溪路', xm: '李明月', qq: '10001', sj: '13800000000' };
/**
 * Empties the list of what was sent, so the next call sees only what came since. The id is
 * appended: an exchange of product 2 reads dhgift2, a message without an id gives the bare
 * command.
 */
const commands = () => visit.said.splice(0).map(({ cmd, id = '' }) => `${cmd}${id}`);

beforeEach(() => {
  visit = visitPanel(missionLayer, { _int_gift: 860 });
  centre = visit.scene.getComponentBelow(MissionLayer)!;
  centre.ShowLayer(true);
  centre.OnWSMessage('dhhis', { all: 0, page: 0, dhhis: [] });
  // Product 1 is sold out and product 2 has one piece. The diamonds, 100, are left out; an offer
  // lets a product pass whose count is unknown.
  const dhconfig = { 1: { id: 1, price: 200, cnt: 0 }, 2: { id: 2, price: 500, cnt: 1 } };
  centre.OnWSMessage('dhconfig', { dhconfig });
  visit.run(0.4);
  expect(commands()).toEqual(['dhconfig', 'getaddr', 'dhhis']);
});
afterEach(() => {
  visit.scene.destroy();
  vi.restoreAllMocks();
});

/**
 * A sold-out card has another button in the place of the usual one, so the tap goes to the one
 * that is visible. Both lead to the same handler.
 */
const press = (id: number) => {
  const card = `${pages}/PhoneCardLayer/${id}`;
  visit.tap(`${card}/${visit.visible(`${card}/buy`) ? 'buy' : 'soldOut'}`);
  visit.run(0.3);
};

test('goods that are left are exchanged once; the last one is gone then', () => {
  // The count of 0 is looked at before the address, so the address that is missing as well is not
  // mentioned yet.
  press(1);
  expect(visit.told()).toBe('当前商品数量不足，无法进行兑换!');
  visit.ok();
  press(2);
  expect(visit.told()).toBe('亲，请先完善兑换资料，稍后再进行兑换!');
  visit.yes();
  expect(visit.visible(`${pages}/ExchangeAddressLayer`)).toBe(true);

  centre.OnWSMessage('getaddr', { addr });
  centre.m_pCBGiftExchange.isChecked = true;
  press(2);
  expect(visit.told()).toBe('确定要兑换50元话费？');
  visit.yes();
  // Calls the handler without the question, as a second yes would. While the first exchange is on
  // its way this must send nothing, and leaving must not take the loading layer away.
  centre.m_pGiftExchangeLayer.m_pPhoneCardLayer.on_btn_exchange50_ok();
  centre.OnClickButtonReturn();
  expect([commands(), visit.visible('MissionLayer/LoadingLayer')]).toEqual([['dhgift2'], true]);
  // Success takes one from the count, 1 - 1 = 0, so the next press finds product 2 sold out
  // without a new configuration.
  centre.OnWSMessage('dhgift', { rescode: 0, resmsg: '' });
  expect([commands(), visit.told()]).toEqual([['dhhis'], '兑换成功!']);
  visit.ok();
  press(2);
  expect(visit.told()).toBe('当前商品数量不足，无法进行兑换!');
});

test('scripts call the handlers of the pages without a tab: they show that of the chosen one', () => {
  // Both handlers run for either tab, so one of them always belongs to the other page. The page
  // shown must still follow the checked tab.
  for (const [tab, page] of [
    [centre.m_pCBGiftCatch, 'GiftCatchLayer'],
    [centre.m_pCBGiftExchange, 'exchange'],
  ] as const) {
    tab.isChecked = true;
    centre.SwitchPage(0);
    centre.OnEventGiftExchange();
    centre.OnEventGiftCatch();
    const shown = ['GiftCatchLayer', 'exchange'].filter((id) =>
      visit.visible(`MissionLayer/panel/pages/${id}`),
    );
    expect([shown, tab.checkMark!.active]).toEqual([[page], true]);
  }
});

test('an answer that only counts no exchanges is enough to say so', () => {
  centre.OnMissionActionCallBack();
  centre.OnWSMessage('dhhis', { all: 0 });
  visit.tap('MissionLayer/panel/tabs/togExChange');
  expect(visit.text(`${pages}/ExchangeHistoryLayer/state/line`)).toBe('还没有兑换记录');
});

test('what did not come is asked for again with the next page', () => {
  centre.OnMissionActionCallBack();
  // Long enough for the wait to end with a message, which the next line closes.
  visit.run(21);
  visit.ok();
  commands();
  visit.tap('MissionLayer/panel/tabs/togDigProduct');
  expect(commands()).toEqual(['dhconfig', 'getaddr', 'dhhis']);
  // With the history there, the next page sends nothing, although products and address are still
  // missing.
  centre.OnWSMessage('dhhis', { all: 0 });
  visit.tap('MissionLayer/panel/tabs/togPhoneCard');
  expect(commands()).toEqual([]);
});

// Both requests cover the panel with the loading layer. The back key has to end the wait along
// with the panel, or its message would appear over the lobby later.
test.each([
  ['the products', () => centre.OnMissionActionCallBack()],
  ['a new address', () => centre.SendMissionWSMessage('modaddr')],
])('who leaves while the answer on %s is on its way reads of no time-out', (_, ask) => {
  ask();
  expect(visit.visible('MissionLayer/LoadingLayer')).toBe(true);
  backKey.press();
  visit.run(21);
  expect([visit.visible('MissionLayer'), visit.told()]).toEqual([false, '']);
});

/** Sends the player's balances as the gate does. */
const balance = (gift: number, diamond = 0) => hear({ cmd: 'userdata', userdata: { gift, diamond } });

/**
 * Puts the message as text into the queue of the socket and lets an update deliver it, so it also
 * reaches listeners outside the panel, which a call of OnWSMessage would not.
 */
function hear(message: object) {
  g_the_web_socket.m_qData.push_back(JSON.stringify(message));
  g_the_web_socket.update(0);
  visit.run(0.3);
}

test.each([
  [800, '刚才的操作已经完成'],
  [860, '刚才的操作没有完成，您可以重试'],
])('an exchange whose answer got lost: %i of 860 vouchers tell what has become of it', (left, text) => {
  press(100);
  visit.yes();
  expect(commands()).toEqual(['dhgift100']);
  // This is still the count from before the trade. Taken as the result, it would report a failure
  // while the answer may yet come.
  balance(860);
  expect(visit.told(), 'asked for before, so it says nothing').toBe('');
  // When the wait ends, refinfo asks for fresh balances, and the next ones count: 800 is less than
  // 860, so the trade went through; 860 is unchanged, so it may be repeated.
  visit.run(21);
  expect([commands(), visit.told()]).toEqual([['refinfo'], '']);
  balance(left);
  expect([visit.told(), commands()]).toEqual([text, ['dhconfig', 'getaddr', 'dhhis']]);
});

test('with a new line there will be no answer: the balances that come with it tell at once', () => {
  press(100);
  visit.yes();
  vi.mocked(g_the_web_socket.send).mockReturnValueOnce(true);
  // Unlike above, no wait is run through here: after the reconnection the first balances already
  // count.
  g_the_web_socket.ConnectWS();
  balance(800);
  expect(visit.told()).toBe('刚才的操作已经完成');
});

test("a player without a connection can leave, but the next trade waits for the last one's result, also in another panel", () => {
  press(100);
  visit.yes();
  // Twice the wait: the first ends in the request for balances, and as that stays unanswered too,
  // the player is warned not to repeat the trade.
  visit.run(42);
  expect(visit.told()).toContain('请不要重复操作');
  visit.ok();
  commands();
  // No dhgift goes out. While the last result is open, a new exchange only asks for the balances
  // again.
  centre.m_pGiftExchangeLayer.m_pPhoneCardLayer.on_btn_exchange_diamond10_ok();
  expect([commands(), visit.told()]).toEqual([['refinfo'], '上一次操作的结果还没有确认，请稍候']);
  // Makes a new deal each time, and one that watches diamonds instead of vouchers. It is refused
  // all the same, so the open trade is shared by the deals and not kept in one of them.
  const present = () =>
    new GateDeal(centre.m_pLoadingLayer, inBalances('_int_diamond')).send('sendgift', 'friend', {});
  expect(present()).toBe(false);
  centre.OnClickButtonReturn();
  visit.run(0.3);
  expect(visit.visible('MissionLayer')).toBe(false);
  balance(800);
  expect([visit.told(), commands()]).toEqual(['刚才的操作已经完成', ['refinfo']]);
  expect(present()).toBe(true);
});

test('after a restart the lobby tells once how a trade without an answer ended', () => {
  press(100);
  visit.yes();
  tellTradeOfBefore();
  balance(800);
  expect(visit.told()).toBe('刚才的操作已经完成');
  visit.ok();
  tellTradeOfBefore();
  // The first telling has settled the trade, so a further change of the balance means nothing.
  balance(700);
  expect(visit.told()).toBe('');
});

test.each([
  [-30, '刚才的操作已经完成'],
  [60, '余额有其他变动，请核对刚才的操作是否完成'],
])('after a restart %i diamonds tell how a present for 30 has ended', (diamonds, text) => {
  // The last argument is the change that the trade should bring. Counted from 0, a balance of -30
  // fits it exactly; 60 fits neither success nor an unchanged balance, so the player is asked to
  // check.
  new GateDeal(centre.m_pLoadingLayer, inBalances('_int_diamond')).send(
    'sendgift',
    'friend',
    {},
    { diamond: -30 },
  );
  tellTradeOfBefore();
  balance(860, diamonds);
  expect(visit.told()).toBe(text);
});

test('where the gate leaves the diamonds out, the own card tells once how a present has ended', () => {
  const overlay = centre.m_pLoadingLayer;
  new GateDeal(overlay, inBalances('_int_diamond')).send('sendgift', 'friend', {}, { diamond: -30 });
  tellTradeOfBefore();
  hear({ cmd: 'userdata', userdata: { gift: 860 } });
  expect([visit.told(), visit.said.at(-1)?.['cmd']]).toEqual(['', 'finfo']);
  // The same card comes twice: the first settles the trade, the second finds none open and stays
  // silent.
  for (const text of ['刚才的操作已经完成', '']) {
    hear({ cmd: 'finfo', friendinfo: { userid: 1001, diamond: -30 } });
    expect(visit.told()).toBe(text);
    if (text) visit.ok();
  }
});

test('the trade that a crash has left open is told before the next one begins', () => {
  press(100);
  visit.yes();
  // Takes the panel away in the middle of the trade. The new overlay and deal can know of it only
  // by what is kept outside them.
  centre.node.destroy();
  const overlay = instantiate(loadingLayer);
  visit.scene.addChild(overlay);
  const next = new GateDeal(overlay.getComponent(LoadingLayer)!, inBalances('_int_diamond'));
  commands();
  expect(next.take('sendgift', { rescode: 0 }), 'the answer may be that to the last one').toBe(false);
  expect([next.send('sendgift', 'friend', {}), commands()]).toEqual([false, ['refinfo']]);
  balance(800);
  expect(visit.told()).toBe('刚才的操作已经完成');
  expect(next.send('sendgift', 'friend', {})).toBe(true);
});

test('an address without an answer can be sent again; what was typed stays', () => {
  centre.OnWSMessage('getaddr', { addr });
  centre.m_pGiftExchangeLayer.OnEventExchangeAddr(null);
  const page = `${pages}/ExchangeAddressLayer`;
  visit.write(`${page}/dz`, '锦江路');
  visit.tap(`${page}/ok`);
  visit.run(21);
  expect([visit.told(), commands()]).toEqual(['没有收到服务器的回复，请再次保存兑换信息', ['modaddr']]);
  visit.ok();
  // Nothing is written again before this tap, so the street it sends is the one typed before the
  // wait.
  visit.tap(`${page}/ok`);
  expect(visit.said.at(-1)).toMatchObject({ addr: { dz: '锦江路' } });
});

// The third number has the usual 11 characters, but one is a space; the fourth has only digits,
// but 12 of them. So each fails by a check of its own.
test.each([
  [{ sf: '' }, '省份不能为空'],
  [{ qq: '12a' }, 'QQ号只能为数字'],
  [{ sj: '138 0000000' }, '手机号只能为数字'],
  [{ sj: '138000000000' }, '手机号位数不对'],
])('an address with %o is not sent', (change, text) => {
  const page = `${pages}/ExchangeAddressLayer`;
  centre.OnWSMessage('getaddr', { addr });
  centre.m_pGiftExchangeLayer.OnEventExchangeAddr(null);
  // The button for saving is hidden until a field is written to, and again once the server has
  // accepted the address.
  expect(visit.visible(`${page}/ok`)).toBe(false);
  for (const [field, value] of Object.entries(change)) visit.write(`${page}/${field}`, value);
  visit.tap(`${page}/ok`);
  expect([visit.told(), commands()]).toEqual([text, []]);
  visit.ok();
  // The fields hold the stored values again, and still the address can be sent: that it was edited
  // counts, not that it differs.
  for (const field of Object.keys(change)) visit.write(`${page}/${field}`, addr[field as 'sf']);
  visit.tap(`${page}/ok`);
  expect(visit.said.at(-1)).toEqual({ cmd: 'modaddr', type: 'dh', addr });
  centre.OnWSMessage('modaddr', { rescode: 0 });
  expect(visit.visible(`${page}/ok`)).toBe(false);
});
