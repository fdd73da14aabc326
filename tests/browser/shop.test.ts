/*
 * Buys gold in a browser and checks that it arrives, whether the payment page opens in a window of
 * its own or replaces the game. The first test follows the gold through the bank to a table that
 * asks for more, with pay handling the second window. The second test replaces window.open in
 * three ways and pays on the game's own page.
 */
import { test } from 'vitest';
import { loosely } from '../../server/testing/loosely';
import { pay } from './shopping';
import { serverOfItsOwn, signedIn, takeSeat } from './visits';

test('gold is bought, put away, and bought once more at the table that asks for it', async () => {
  const player = await signedIn(await serverOfItsOwn({ write: loosely }));
  await player.press('商城');
  await pay(player, '￥6');
  await player.sees('6万金币已到账');
  await player.sees('11.0万');

  await player.tap('Canvas/PanelSet/ButtonBank');
  await player.sees('存款:200000');
  // The number typed is what stays in hand: of 110000 gold 20000 stay, and 90000 join the 200000
  // in the bank, which makes 290000.
  await player.write('Canvas/BankLayer/ImagePopBack/TextBody', '20000');
  await player.page.keyboard.press('Enter');
  await player.sees('存款:290000');
  await player.press('确 定');
  await player.sees('存入了90000金币');
  await player.tap('Canvas/TipNode/public_bg/btn_sure');
  await player.tap('Canvas/BankLayer/ImagePopBack/close');
  await player.shows('Canvas/BankLayer', false);

  await takeSeat(player, 'Torvan麻将', '中级场');
  await player.tap('Canvas/PlayerUI0/HeadNodeUI/head');
  for (const choice of ['道具', '玫瑰', '赠送']) await player.press(choice);
  await player.press('准备');
  await player.sees('您的金币不足[20000]');
  await player.press('确定');
  await pay(player, '￥1');
  // The payment ended with a reload into the lobby, so the seat has to be taken again.
  await takeSeat(player, 'Torvan麻将', '中级场');
  await player.press('准备');
  await player.shows('Canvas/PlayerUI2/PlayMahUI/hand/HandMah2_0');
});

/** What `open` does in apps whose browser has one window. */
const oneWindow = {
  'is the page itself': () => {
    // A call without an address gets the current window and leads nowhere, so the page stays until
    // an address is set.
    window.open = (address) => {
      if (address) location.href = String(address);
      return window;
    };
  },
  'leads the page away, and gives nothing': () => {
    window.open = (address) => {
      location.href = String(address || 'about:blank');
      return null;
    };
  },
  'does nothing': () => {
    // Neither opens nor leads anywhere, so the game itself has to bring the page to the payment.
    window.open = () => null;
  },
};

test('in a browser with one window the game gives way to the payment page, and tells after the way back what has arrived', async () => {
  const player = await signedIn(await serverOfItsOwn());
  const { page } = player;
  for (const limit of Object.values(oneWindow)) {
    // Set anew in each round, because the way back loads the page again and restores the browser's
    // own open.
    await page.evaluate(limit);
    await player.press('商城');
    await player.press('￥6');
    // The payment page has taken the place of the game, so the same page object now clicks there.
    await page.click('#pay');
    await page.click('text=返回游戏');
    await page.waitForSelector('html[data-scene]', { state: 'attached' });
    await player.sees('6万金币已到账');
  }
});
