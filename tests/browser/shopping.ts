import type { Player } from './driver';

/** Touches a price, pays on the page that opens, and comes back to the game, which begins anew. */
export async function pay(player: Player, price: string) {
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
