/*
 * Runs a sale between two players on one server, then an exchange by the buyer alone. The seller
 * offers vouchers at 12345, the buyer finds and buys them, and the balances on both pages show
 * that the trade has reached each side. The buyer's path ends at the record of the exchange.
 */
import { test } from 'vitest';
import { loosely } from '../../server/testing/loosely';
import { serverOfItsOwn, signedIn } from './visits';

test('one player sells vouchers to another, who exchanges some for diamonds', async () => {
  const server = await serverOfItsOwn({ write: loosely });
  const seller = await signedIn(server);
  const buyer = await signedIn(server, 'test02');
  // A page without a connection fills as soon as there is one again.
  await buyer.cutLine();
  for (const player of [seller, buyer]) {
    await player.press('更多');
    await player.press('市场');
    await player.shows('Canvas/SellLayer/panel/pages/GuiPurchaseLayer/list/view/rows/10012');
  }
  await seller.tap('Canvas/SellLayer/panel/tabs/OnEventSell');
  await seller.tap('Canvas/SellLayer/panel/pages/GuiSellLayer/OnButtonGift/buy');
  await seller.tap('Canvas/SellLayer/PropSellLayer/panel/max');
  await seller.write('Canvas/SellLayer/PropSellLayer/panel/price', '12345');
  await seller.page.keyboard.press('Enter');
  await seller.tap('Canvas/SellLayer/PropSellLayer/panel/sell');
  await seller.sees('出售成功,商品已上架!');

  // The buyer's list was filled before this offer existed, so it is searched again.
  await buyer.tap('Canvas/SellLayer/panel/pages/GuiPurchaseLayer/search/find');
  await buyer.sees('12345');
  await buyer.tap('Canvas/SellLayer/panel/pages/GuiPurchaseLayer/list/view/rows/10013/buy');
  await buyer.tap('Canvas/SellLayer/PropPurchaseLayer/panel/buy');
  await buyer.sees('购买成功!');
  // The price moves whole from one to the other: 37655 + 12345 and 62345 - 12345 both give 50000.
  await buyer.sees('37655');
  await seller.sees('62345');
  await buyer.tap('Canvas/SellLayer/panel/close');
  await buyer.shows('Canvas/SellLayer', false);

  // Activities can lead to the exchange centre.
  await buyer.page.evaluate(() => {
    const lobby = window.engineHook.nodeAt('Canvas').getComponent('LobbyScene');
    // The cast tells the compiler about a method that the component's type does not offer. It
    // checks nothing, so a renamed SwitchLayer would fail only when the test runs.
    (lobby as unknown as { SwitchLayer(id: number): void }).SwitchLayer(5);
  });
  await buyer.tap('Canvas/MissionLayer/panel/pages/exchange/PhoneCardLayer/100/buy');
  await buyer.sees('确定要兑换10颗钻石？');
  await buyer.tap('Canvas/TipNode/public_bg/btn_ok');
  await buyer.sees('兑换成功!');
  await buyer.sees('1940');
  await buyer.press('兑换记录');
  await buyer.sees('已发货');
});
