import { test } from 'vitest';
import type { Player } from './driver';
import { serverOfItsOwn, signedIn, takeSeat } from './visits';

/** Touches a price, pays on the page that opens, and comes back to the game, which begins anew. */
async function pay(player: Player, price: string) {
  await player.page.evaluate(hideBehindWindows);
  const [page] = await Promise.all([player.page.waitForEvent('popup'), player.press(price)]);
  await page.click('#pay');
  await page.waitForSelector('#paid');
  await page.close();
  await Promise.all([player.page.waitForEvent('load'), player.page.evaluate('show(true)')]);
  await player.page.waitForSelector('html[data-scene]', { state: 'attached' });
  await player.isIn('LobbyScene');
}

/** Runs on the page, which a browser without a screen would leave in sight behind a new window. */
function hideBehindWindows() {
  const show = (isShown: boolean) => {
    Object.defineProperty(document, 'hidden', { configurable: true, value: !isShown });
    document.dispatchEvent(new Event('visibilitychange'));
  };
  const { open } = window;
  const openOver = (...args: Parameters<typeof open>) => {
    const opened = open.apply(window, args);
    show(false);
    return opened;
  };
  Object.assign(window, { show, open: openOver });
}

test('gold is bought, put away, and bought once more at the table that asks for it', async () => {
  const player = await signedIn(await serverOfItsOwn());
  await player.press('商城');
  await pay(player, '￥6');
  await player.sees('购买成功，6万金币已到账');
  await player.sees('11.0万');

  await player.tap('Canvas/PanelSet/ButtonBank');
  await player.sees('存款:200000');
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
  await player.sees('您的金币少于20000');
  await player.press('确定');
  await pay(player, '￥1');
  await takeSeat(player, 'Torvan麻将', '中级场');
  await player.press('准备');
  await player.shows('Canvas/PlayerUI2/PlayMahUI/hand/HandMah2_0');
});
