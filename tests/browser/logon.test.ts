/*
 * Goes through the ways into the lobby, by account, password manager, registration, phone code,
 * mini game and app, and through the cases in which the log-on is refused or has to wait. The
 * usual path is a visit to a server of the test's own, then agree, then a log-on, and LobbyScene
 * is the sign of success. bringHost and beOlder are added as init scripts, so they change the page
 * before its own code runs, at every load.
 */
import { expect, test } from 'vitest';
import { open } from './driver';
import { agree, byAccount, ok, serverOfItsOwn, signedIn, takeSeat, visit } from './visits';

/**
 * Types the list that bringHost creates. In pages without that script the property doesn't exist.
 */
declare global {
  interface Window {
    hostCalls: string[];
  }
}

const kinds = 'Canvas/LogonLayer/kinds/back';

test('an account opens the lobby, and the next visit does so by itself', async () => {
  const player = await visit(await serverOfItsOwn());
  await agree(player);
  await byAccount(player, 'wrong');
  await player.sees('帐号不存在或密码错误');
  // The message has to be closed before the second attempt can reach the form.
  await ok(player);
  // The lobby's files come while the player types, but nothing of them runs yet.
  const isThere = () => performance.getEntriesByType('resource').some(({ name }) => /afterLogon/.test(name));
  await player.until('the files of the lobby', isThere, null);
  await byAccount(player, '123456');
  await player.isIn('LobbyScene');
  // Nothing is typed after the reload, so the lobby can only open from what the page has kept.
  await player.reload();
  await player.isIn('LobbyScene');
});

test('who leaves the game stays at the log-on, and is known at the next visit', async () => {
  const player = await signedIn(await serverOfItsOwn());
  for (const choice of ['更多', '退出', '确定']) await player.press(choice);
  await player.isIn('LogonScene');
  // Leaving must not lead straight back in through the kept account. The reload below shows that
  // the account was not forgotten either.
  await player.sees('账号登录');
  await player.reload();
  await player.isIn('LobbyScene');
});

test('a password manager fills in both boxes', async () => {
  const player = await visit(await serverOfItsOwn());
  await agree(player);
  await player.tap(`${kinds}/ButtonPasswd`);
  // The input elements belong to this layer, so it has to be open before they are looked up.
  await player.shows('Canvas/AccountLoginLayer');
  await player.page.evaluate(() => {
    const known = { username: 'test01', 'current-password': '123456' };
    for (const [kind, text] of Object.entries(known)) {
      // The autocomplete attribute tells a password manager which box is which, so the test finds
      // the boxes by it as well.
      const field = document.querySelector<HTMLInputElement>(`input[autocomplete=${kind}]`)!;
      field.value = text;
      // Setting value from a script fires no event. The page learns of the new text only through
      // this one, which bubbles as a real change event does.
      field.dispatchEvent(new Event('change', { bubbles: true }));
    }
  });
  await player.tap('Canvas/AccountLoginLayer/panel/logon');
  await player.isIn('LobbyScene');
  // The boxes are elements of the page, not of the canvas, so they would stay behind if the layer
  // didn't remove them.
  expect(await player.page.locator('input').count()).toBe(0);
});

test('a new account opens the lobby once the player has given a real name', async () => {
  const player = await visit(await serverOfItsOwn());
  await agree(player);
  await player.tap(`${kinds}/ButtonPasswd`);
  await player.tap('Canvas/AccountLoginLayer/panel/register');
  // The order matters: the enter key pressed below goes to the field that was written last, which
  // is again.
  for (const [field, text] of Object.entries({ account: 'anna', password: 'secret', again: 'secret' })) {
    await player.write(`Canvas/RegisterLayer/panel/${field}`, text);
  }
  // The keyboard's enter key does the same as the last button.
  await player.page.keyboard.press('Enter');
  await player.sees('是否立即认证?');
  await ok(player);
  const form = 'Canvas/LogonLayer/CertificateLayer/panel';
  await player.write(`${form}/realName`, '张三');
  // Ends in a letter, so a field that took digits only would fail here.
  await player.write(`${form}/number`, '11010519491231002X');
  await player.tap(`${form}/submit`);
  await player.isIn('LobbyScene');
});

test('a phone gets its code, which is on the server’s console', async () => {
  const server = await serverOfItsOwn();
  const player = await visit(server);
  await agree(player);
  await player.tap(`${kinds}/ButtonMobile`);
  await player.write('Canvas/PhoneLoginLayer/panel/phone', '13800138000');
  await player.tap('Canvas/PhoneLoginLayer/panel/getCode');
  await player.sees('验证码获取成功');
  await ok(player);
  // The console shows the phone number with stars in its middle. The pattern relies on that and
  // captures the digits after the colon, which are the code.
  const [, code] = /13\*{4}8000: (\d+)/.exec(server.told.join('\n'))!;
  await player.write('Canvas/PhoneLoginPassLayer/panel/code', code);
  await player.tap('Canvas/PhoneLoginPassLayer/panel/logon');
  await player.isIn('LobbyScene');
});

test('a server that is away is told, and nothing is lost when it comes back', async () => {
  const server = await serverOfItsOwn();
  const player = await visit(server);
  await agree(player);
  // The page is already loaded, so it is the log-on that fails and not the page.
  await server.down();
  await byAccount(player, '123456');
  await player.sees('获取登录回馈失败');
  await ok(player);
  await player.reload();
  await player.sees('请稍候');
  // Nothing is touched between here and the next text: the waiting page has to find the server
  // again by itself.
  await server.up();
  await player.sees('账号登录');
  // agree is not called a second time, so the consent has to outlast the reload.
  await byAccount(player, '123456');
  await player.isIn('LobbyScene');
});

test('a client that is too old reads why it may not log on', async () => {
  // With 999 as the oldest version allowed, the client's own version falls below the limit.
  const player = await visit(await serverOfItsOwn({ versions: { newest: 999, oldest: 999 } }));
  await agree(player);
  await byAccount(player, '123456');
  await player.sees('当前版本过低');
});

test('the mini game leads to the same servers, and to a lobby of its own', async () => {
  // There is no call of agree here: this platform goes straight to the account form.
  const player = await visit(await serverOfItsOwn(), { platform: 'minigame' });
  await byAccount(player, '123456');
  await player.isIn('LobbyScene');
  await player.press('每日');
  await player.sees('低保任务');
});

/** Runs on the page before its own code: adds the objects by which an app is recognised. */
function bringHost() {
  window.hostCalls = [];
  // push returns the new length, which is at least 1 and so truthy. Every call is therefore noted
  // and answered with 'phone', whatever was asked.
  const call = (_className: string, method: string) => window.hostCalls.push(method) && 'phone';
  window.gameHost = { platform: 'ios', native: { call, writablePath: '/' } as never };
}

test('an app is found by the client that it brings, and its device has a name', async () => {
  const player = await visit(await serverOfItsOwn(), {}, (page) => page.addInitScript(bringHost));
  await agree(player);
  await byAccount(player, '123456');
  await player.isIn('LobbyScene');
  expect(await player.page.evaluate(() => window.hostCalls)).toContain('get_udid');
});

test('without its host an Android app says what is missing', async () => {
  const player = await open('?try-renderer=canvas');
  // open has already put a query into the address, so the platform is joined on with an ampersand.
  await player.page.goto(`${player.page.url()}&try-platform=android`);
  await player.sees('No gameHost');
});

/** Runs on the page before its own code: removes the functions that phones with iOS 15 lack. */
function beOlder() {
  // Each entry pairs an object with the names to remove from it, separated by spaces. Methods of
  // instances have to be taken from the prototype.
  const newer: [object, string][] = [
    [Array.prototype, 'at findLast findLastIndex toReversed toSorted toSpliced with'],
    [String.prototype, 'at isWellFormed toWellFormed'],
    [Set.prototype, 'union intersection difference isSubsetOf isSupersetOf isDisjointFrom'],
    [Object, 'hasOwn groupBy'],
    [Promise, 'withResolvers try'],
    [AbortSignal, 'timeout any'],
    [AbortSignal.prototype, 'reason throwIfAborted'],
    [Crypto.prototype, 'randomUUID'],
    [Element.prototype, 'checkVisibility'],
    [Path2D.prototype, 'roundRect'],
    [CanvasRenderingContext2D.prototype, 'roundRect createConicGradient letterSpacing filter reset'],
    [window, 'structuredClone OffscreenCanvas requestIdleCallback'],
  ];
  for (const [owner, names] of newer) {
    // Reflect.deleteProperty gives back true for a name that is missing and false for one that
    // can't be removed, where delete in strict mode would throw on the latter. A browser that
    // lacks one of these functions is therefore no problem.
    for (const name of names.split(' ')) Reflect.deleteProperty(owner, name);
  }
}

test('an older phone can log on and play at a table, too', async () => {
  const player = await visit(await serverOfItsOwn(), {}, (page) => page.addInitScript(beOlder));
  // Collects promises, because the listener can't wait for a body. They are awaited together once
  // the player sits at a table.
  const scripts: Promise<string>[] = [];
  player.page.on('response', (file) => {
    // The page that is left takes its last files with it.
    if (file.url().endsWith('.js')) scripts.push(file.text().catch(() => ''));
  });
  // visit has loaded the page before the listener was there. The reload brings the scripts past
  // it.
  await player.reload();
  await agree(player);
  await byAccount(player, '123456');
  await player.isIn('LobbyScene');
  await takeSeat(player, 'Torvan麻将');
  await player.press('准备');
  const read = (await Promise.all(scripts)).filter((text) => text !== '');
  // Makes sure that there was something to search, since the check below would also pass on an
  // empty list.
  expect(read.length).toBeGreaterThan(10);
  // Such phones can't read files with a static block.
  expect(read.filter((text) => /\bstatic\s*{/.test(text))).toEqual([]);
});
