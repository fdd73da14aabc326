import type { Player } from './driver';

/** Taps a price, pays on the page that opens, and returns to the game, which reloads. */
export async function pay(player: Player, price: string) {
  await player.page.evaluate(hideBehindWindows);
  const [page] = await Promise.all([player.page.waitForEvent('popup'), player.press(price)]);
  await page.click('#pay');
  await page.waitForSelector('#paid');
  // The page may be gone before its click has ended.
  await Promise.all([page.waitForEvent('close'), page.click('text=返回游戏').catch(() => {})]);
  await Promise.all([player.page.waitForEvent('load'), player.page.evaluate('comeBack()')]);
  await player.page.waitForSelector('html[data-scene]', { state: 'attached' });
  await player.isIn('LobbyScene');
}

/**
 * Runs on the page: marks it as hidden while a new window is open, which a browser without a screen does not
 * do.
 */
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
  /** Shows the page again; it runs on until the reload. */
  const comeBack = () => {
    show(true);
    for (let i = 0; i < 10; i++) window.engineHook.pass(0.5);
  };
  Object.assign(window, { comeBack, open: openOver });
}
