/*
 * Drives entries of the gallery with touches, keys and window sizes, and checks what controls,
 * text boxes and embedded web pages make of them. `engineHook.place` turns a node's path into a
 * point of the page; raw touches and turned screens go through DevTools sessions. What came of it
 * is read from the panel's `said` text, the page's title, the browser's input field or the size of
 * the canvas. Phones that turn are imitated by `resizer`, which passes through the halfway state
 * between two sizes.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { describe, expect, onTestFinished, test } from 'vitest';
import type { GameScene205 } from '../../src/Game205/GameScene205';
import { open, openEntry, type Player } from './driver';

type Size = Record<'width' | 'height', number>;

const panel = 'Canvas/panel';
/**
 * Undefined until something has been said, which is how the test of a cancelled touch knows that
 * nothing was pressed.
 */
const said = async (player: Player) => (await player.texts(`${panel}/said`))[0];

/** By mouse: to some browsers a finger of the test's driver is no click in a frame within a frame. */
const pressInPage = ({ page }: Player) =>
  page.frameLocator('iframe').frameLocator('iframe').locator('button').click();

/** Moves a real finger in steps. With `cancel` the system takes the finger away at the end. */
async function finger(player: Player, path: string, dx: number, dy: number, cancel = false) {
  const { x, y } = await player.page.evaluate((at) => window.engineHook.place(at), path);
  const send = await touches(player);
  await send('touchStart', { x, y });
  // Four even steps, so that a control sees movement and not one leap: with dx 400 the finger
  // passes 100, 200 and 300 before it stands at 400.
  for (const share of [0.25, 0.5, 0.75, 1]) await send('touchMove', { x: x + dx * share, y: y + dy * share });
  await send(cancel ? 'touchCancel' : 'touchEnd');
}

/** Sends the browser what a touch screen tells it. */
async function touches({ page }: Player) {
  // The returned function keeps this session and sends its touches through it. An end or a cancel
  // is called without points, for the list names the fingers still on the glass, and none is.
  const session = await page.context().newCDPSession(page);
  return (
    type: 'touchStart' | 'touchMove' | 'touchEnd' | 'touchCancel',
    ...touchPoints: { x: number; y: number }[]
  ) => session.send('Input.dispatchTouchEvent', { type, touchPoints });
}

const tile = 'Canvas/PlayerUI2/PlayMahUI/hand/HandMah2_5';

/** Puts a word into the page's title once a tile is played. */
const watchPlays = ({ page }: Player) =>
  page.evaluate(() => {
    // Replaces the method on this one scene, so a played tile changes the title and the scene's
    // own play does not run; the same tile can be dragged again.
    const scene = window.engineHook.nodeAt('Canvas').getComponent('GameScene205') as GameScene205;
    scene.ActionPlayMah = () => void (document.title = 'played');
  });

test('fingers press, slide and scroll', async () => {
  const player = await openEntry('controls');
  await player.tap(`${panel}/ok`);
  expect(await said(player)).toBe('确定');
  await player.tap(`${panel}/tabs/tab1`);
  expect(await said(player)).toBe('好友场');
  const empty = await player.colourAt(`${panel}/progress`);
  await finger(player, `${panel}/volume/knob`, 400, 0);
  await expect.poll(() => player.colourAt(`${panel}/progress`)).not.toBe(empty);
  await finger(player, `${panel}/list`, 0, -1000);
  expect(await said(player)).toBe('到底了');
});

test('a finger that the system takes away presses nothing', async () => {
  const player = await openEntry('controls');
  await finger(player, `${panel}/ok`, 2, 0, true);
  expect(await said(player)).toBeUndefined();
});

test('a tile that was dragged out of the hand is played when the finger lifts, not when the system takes it away', async () => {
  const player = await openEntry('mahjong table, own turn');
  await watchPlays(player);
  // The cancelled drag comes first: the title, once set to `played`, stays so and would spoil the
  // check in the other order.
  for (const isLost of [true, false]) {
    await finger(player, tile, 0, -150, isLost);
    expect((await player.page.title()) === 'played').toBe(!isLost);
  }
});

test('a finger that rests on a tile while the phone is turned does not play it', async () => {
  const player = await openEntry('mahjong table, own turn');
  const { page } = player;
  await watchPlays(player);
  // The spot is taken before the turn, as the finger stays where it is on the glass. On a glass
  // 844 wide, a touch at x 300, y 350 lies at x 350, y 544 of the upright page, since 844 - 300 =
  // 544.
  const { x, y } = await page.evaluate((at) => window.engineHook.place(at), tile);
  const send = await touches(player);
  await send('touchStart', { x, y });
  await page.setViewportSize({ width: 390, height: 844 });
  await player.until('the stage on its side', () => window.engineHook.stage.width > 1500, null);
  // The same place of the glass.
  for (const slip of [0, 1]) await send('touchMove', { x: y + slip, y: 844 - x });
  await send('touchEnd');
  expect(await page.title()).not.toBe('played');
});

test('text is written in a field of the browser that lies over the box', async () => {
  const player = await openEntry('controls');
  await player.tap(`${panel}/phone`);
  const field = player.page.locator('input');
  const box = (await field.boundingBox())!;
  const place = await player.page.evaluate((at) => window.engineHook.place(at), `${panel}/phone`);
  expect([box.x + box.width / 2, box.y + box.height / 2].map(Math.round)).toEqual(
    [place.x, place.y].map(Math.round),
  );
  await player.page.keyboard.type('138a001');
  expect(await field.inputValue()).toBe('138001');
  // One touch does two things here: it ends the writing, which leaves the text in the box, and it
  // presses the button under the finger.
  await player.tap(`${panel}/ok`);
  expect(await field.count()).toBe(0);
  expect(await player.texts(`${panel}/phone`)).toEqual(['138001']);
  expect(await said(player)).toBe('确定');
});

test('a key that ends a word of an input method does not end the writing', async () => {
  const player = await openEntry('controls');
  await player.tap(`${panel}/phone`);
  const field = player.page.locator('input');
  // As Safari sends them.
  for (const key of ['Enter', 'Escape']) await field.dispatchEvent('keydown', { key, keyCode: 229 });
  // Key code 229 marks a key that the input method has taken for itself, so neither of the two may
  // close the field; the plain Enter below does.
  expect(await field.count()).toBe(1);
  await field.press('Enter');
  expect(await field.count()).toBe(0);
});

test('a number may be pasted with spaces and the country, and a full box takes no more, wherever the caret is', async () => {
  const player = await openEntry('controls');
  const { keyboard } = player.page;
  const field = player.page.locator('input');
  await player.tap(`${panel}/phone`);
  await keyboard.insertText('+86 138 0013 8000');
  expect(await field.inputValue()).toBe('13800138000');
  // The caret stands after 13 when the 9 comes, and the full box refuses it without dropping a
  // digit at its end.
  for (const key of ['Home', 'ArrowRight', 'ArrowRight', '9']) await keyboard.press(key);
  expect(await field.inputValue()).toBe('13800138000');
  // Backspace takes the 3 away and makes room for one digit, so the 5 goes in at the same place:
  // 13800138000 becomes 15800138000.
  for (const key of ['Backspace', '5']) await keyboard.press(key);
  expect(await field.inputValue()).toBe('15800138000');
  // Some input methods compose behind the caret.
  const session = await player.page.context().newCDPSession(player.page);
  // A selection at 0 puts the caret before the four composed digits; none of them may stay or push
  // out an old one when the text is committed.
  await session.send('Input.imeSetComposition', { text: '9999', selectionStart: 0, selectionEnd: 0 });
  await keyboard.insertText('9999');
  expect(await field.inputValue()).toBe('15800138000');
});

test('Tab leads to the next box and back', async () => {
  const player = await openEntry('controls');
  await player.tap(`${panel}/phone`);
  // The 3 lands behind the 1, so coming back must neither select nor clear what was written; the
  // second box shows one dot for its one character.
  for (const key of ['1', 'Tab', '2', 'Shift+Tab', '3']) await player.page.keyboard.press(key);
  await player.tap(`${panel}/ok`);
  expect([await player.texts(`${panel}/phone`), await player.texts(`${panel}/secret`)]).toEqual([
    ['13'],
    ['●'],
  ]);
});

test('Enter ends the writing also where a phone keyboard still composes the last word', async () => {
  const player = await openEntry('controls');
  await player.tap(`${panel}/phone`);
  const session = await player.page.context().newCDPSession(player.page);
  await session.send('Input.imeSetComposition', { text: '138', selectionStart: 3, selectionEnd: 3 });
  await player.page.keyboard.press('Enter');
  expect(await player.page.locator('input').count()).toBe(0);
  expect(await player.texts(`${panel}/phone`)).toEqual(['138']);
});

// The last column is what the computer's field holds at the end: `two` where Enter has sent the
// first line, `onetwo` where the text stayed.
test.each([
  ['friends, talk beside the list', 'Canvas/FriendLayer/UserChatLayer/panel/field', 'two'],
  // Where nothing can be sent, what was typed stays, too.
  ['table talk, words', 'Canvas/GameChatLayer/ChatLayer2/panel/pages/ChatLayer/field', 'onetwo'],
])(
  '%s: after Enter a computer writes the next line, and a phone puts its keyboard away',
  async (entry, field, left) => {
    const [desk, phone] = [
      await openEntry(entry, { viewport: { width: 1280, height: 720 } }),
      await openEntry(entry),
    ];
    for (const { page } of [desk, phone]) {
      const { x, y } = await page.evaluate((at) => window.engineHook.place(at), field);
      await page.mouse.click(x, y);
      // Playwright types the line break as a press of Enter. On the phone this removes the field,
      // so the second word has no field to go to.
      await page.keyboard.type('one\ntwo');
    }
    expect(await desk.page.locator('input').inputValue()).toBe(left);
    expect(await phone.page.locator('input').count()).toBe(0);
    await desk.page.keyboard.press('Escape');
    expect(await desk.page.locator('input').count()).toBe(0);
  },
);

test('keys reach the stage where neither a text box nor the browser has use for them', async () => {
  const player = await openEntry('controls');
  const { keyboard } = player.page;
  await player.page.evaluate(() => {
    document.title = '';
    window.engineHook.stage.events.on('key', ({ key }) => void (document.title += key));
  });
  // The 1 arrives; the keys with Control and Alt are left to the browser. Later the 4 goes into
  // the field and Enter closes it, so the 5 arrives again and the title reads 15.
  for (const key of ['1', 'Control+2', 'Alt+3']) await keyboard.press(key);
  await player.tap(`${panel}/phone`);
  for (const key of ['4', 'Enter', '5']) await keyboard.press(key);
  expect(await player.page.title()).toBe('15');
});

test('Escape leads back once, however long it is held', async () => {
  const { page } = await openEntry('controls');
  await page.evaluate(() => {
    document.title = '';
    window.engineHook.stage.events.on('back', () => void (document.title += '<'));
  });
  for (let press = 0; press < 2; press++) {
    // Further calls of `down` without an `up` count as repeats of a held key, so three of them are
    // one press; two rounds give two marks.
    for (let time = 0; time < 3; time++) await page.keyboard.down('Escape');
    await page.keyboard.up('Escape');
  }
  expect(await page.title()).toBe('<<');
});

test('two fingers on a text field do not zoom the page, even where the browser lets every page zoom', async () => {
  const player = await openEntry('controls');
  const { page } = player;
  await page.evaluate(() => {
    document.querySelector('meta[name=viewport]')!.setAttribute('content', 'width=device-width');
  });
  await player.tap(`${panel}/phone`);
  const { x, y, width, height } = (await page.locator('input').boundingBox())!;
  const session = await page.context().newCDPSession(page);
  for (const apart of [15, 30, 45, 60, 75, 90]) {
    // Each finger needs its own id to be followed from step to step. They start 30 pixels apart
    // and end 180 apart, a clear spreading gesture around the field's middle.
    const touchPoints = [-apart, apart].map((dx, id) => ({ id, x: x + width / 2 + dx, y: y + height / 2 }));
    const type = apart === 15 ? 'touchStart' : 'touchMove';
    await session.send('Input.dispatchTouchEvent', { type, touchPoints });
    await player.pass();
  }
  await session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  expect(await page.evaluate(() => visualViewport!.scale)).toBe(1);
});

test('a keyboard that takes half the window covers neither the field nor changes the stage', async () => {
  const player = await openEntry('controls');
  const sizeOfStage = () =>
    player.page.evaluate(() => [window.engineHook.stage.width, window.engineHook.stage.height]);
  // Measured before the field opens, as the sizes below must not differ from it, neither with the
  // keyboard there nor while it goes.
  const before = await sizeOfStage();
  await player.tap(`${panel}/phone`);
  await player.page.setViewportSize({ width: 844, height: 180 });
  const field = player.page.locator('input');
  const foot = async () => {
    const { y, height } = (await field.boundingBox())!;
    return y + height;
  };
  await expect.poll(foot).toBeLessThan(180);
  expect(await sizeOfStage()).toEqual(before);
  await player.page.keyboard.type('138');
  await player.page.keyboard.press('Enter');
  // Some apps give the room back step by step.
  for (const height of [250, 320, 390]) {
    await player.page.setViewportSize({ width: 844, height });
    for (let frame = 0; frame < 3; frame++) await player.pass();
    expect(await sizeOfStage()).toEqual(before);
  }
  await player.tap(`${panel}/ok`);
  expect([await player.texts(`${panel}/phone`), await said(player)]).toEqual([['138'], '确定']);
});

/**
 * Gives the page other sizes, as a phone does that is turned: some tell the new angle while the page still has its old
 * size, others the other way round.
 */
async function resizer({ page }: Player, first: 'angle' | 'size', now: Size) {
  const session = await page.context().newCDPSession(page);
  const show = async (size: Size, screen: Size) => {
    // The angle goes by the screen and not by the page: a page of 597 × 754 on a screen of 1194 ×
    // 713 is still lying. The screen's own size is not sent.
    const isLying = screen.width > screen.height;
    await session.send('Emulation.setDeviceMetricsOverride', {
      ...size,
      deviceScaleFactor: 1,
      mobile: true,
      screenOrientation: { type: isLying ? 'landscapePrimary' : 'portraitPrimary', angle: isLying ? 90 : 0 },
    });
    // The page hears of each by itself.
    await page.evaluate(() => new Promise((done) => requestAnimationFrame(() => setTimeout(done))));
  };
  // The screen last shown, kept beside `now` since a page can be smaller than its screen.
  let stands = now;
  /** Without a `screen` of its own the page has all of it. */
  return async (next: Size, screen = next) => {
    // The halfway state. From 390 × 500 to 844 × 175, `angle` first shows 390 × 500 lying, and
    // `size` first shows 844 × 175 upright; the next line brings both together.
    await (first === 'angle' ? show(now, screen) : show(next, stands));
    await show(next, screen);
    [now, stands] = [next, screen];
  };
}

const sizeOfCanvas = async ({ page }: Player) => {
  const { width, height } = (await page.locator('canvas').boundingBox())!;
  return { width, height };
};

describe.each(['angle', 'size'] as const)('a phone that tells its new %s first', (first) => {
  // The five sizes are the page before, the page with the keyboard open, the page turned with the
  // keyboard still open, the canvas expected at that moment, and the page once the keyboard has
  // gone. In the first row the page is 844 × 175 and the canvas must be 844 × 390.
  test.each([
    ['turned down', [390, 844], [390, 500], [844, 175], [844, 390], [844, 340]],
    ['turned up', [844, 340], [844, 150], [390, 440], [390, 844], [390, 740]],
    ['turned down below two bars', [360, 800], [360, 500], [800, 110], [800, 360], [800, 240]],
    ['turned down without a lower page', [360, 668], [360, 668], [668, 360], [668, 360], [668, 360]],
    ['turned up without a lower page', [844, 390], [844, 390], [390, 844], [390, 844], [390, 844]],
    ['turned down beside another app', [504, 1120], [504, 1120], [809, 760], [809, 760], [809, 760]],
    ['put beside another app', [844, 390], [844, 175], [422, 175], [422, 390], [422, 390]],
    ['put beside a narrower app', [1194, 760], [1194, 760], [809, 760], [809, 760], [809, 760]],
  ])('%s while its keyboard is open, shows the stage as large as the screen lets it', async (_, ...sizes) => {
    const [before, typing, turned, whole, after] = sizes.map(([width, height]) => ({ width, height }));
    const player = await openEntry('controls', { viewport: before, hasTouch: true, isMobile: true });
    const resize = await resizer(player, first, before);
    await player.tap(`${panel}/phone`);
    await resize(typing);
    await resize(turned);
    await expect.poll(() => sizeOfCanvas(player)).toEqual(whole);
    const field = player.page.locator('input');
    const foot = async () => {
      const { y, height } = (await field.boundingBox())!;
      return y + height;
    };
    // The canvas can be taller than the page here, so the field itself must have moved into the
    // part that shows.
    await expect.poll(foot).toBeLessThan(turned.height);
    // The keyboard goes, but the field may stay.
    for (const size of [after, before]) {
      await resize(size);
      await expect.poll(() => sizeOfCanvas(player)).toEqual(size);
    }
  });
});

test('a tablet that gives another app a part of its screen while a text box is open can be turned then', async () => {
  const [lying, upright] = [
    { width: 1194, height: 713 },
    { width: 834, height: 1073 },
  ];
  const player = await open(
    'gallery.html?entry=controls&try-renderer=canvas',
    { viewport: lying, hasTouch: true, isMobile: true },
    { prepare: ({ clock }) => clock.install() },
  );
  const resize = await resizer(player, 'angle', lying);
  await player.tap(`${panel}/phone`);
  // Beside the other app the browser has no room for its tabs.
  await resize({ width: 597, height: 754 }, lying);
  // The page runs on Playwright's clock, installed in `prepare`, so a second goes by at once. The
  // writing has not been ended.
  await player.page.clock.fastForward(1000);
  // The page is wider than high on an upright screen, so its own shape would tell the wrong angle.
  // The canvas must fill the page's part, not the whole screen.
  await resize({ width: 834, height: 476 }, upright);
  await expect.poll(() => sizeOfCanvas(player)).toEqual({ width: 834, height: 476 });
});

test.each([
  [844, 390, 160],
  [390, 844, 500],
])(
  'on a phone of %i × %i whose keyboard leaves %i pixels, what stands beside a box answers the first touch',
  async (width, height, free) => {
    const player = await openEntry('controls', {
      viewport: { width, height },
      hasTouch: true,
      isMobile: true,
    });
    await player.page.evaluate((free) => {
      const isOpen = () => document.activeElement instanceof HTMLInputElement;
      const view = { offsetTop: 0, height: 0 };
      // Imitates a keyboard: `free` pixels are left while an input has the focus, the window's
      // full height otherwise. `innerHeight` itself does not change, as on phones whose keyboard
      // lies over the page.
      Object.defineProperty(view, 'height', { get: () => (isOpen() ? free : innerHeight) });
      Object.defineProperty(window, 'visualViewport', { value: view });
    }, free);
    const beside = `${panel}/list/view/content/row2`;
    const foot = () => player.page.evaluate((at) => window.engineHook.place(at).y, beside);
    await player.tap(`${panel}/phone`);
    await expect.poll(foot).toBeLessThan(free);
    await player.page.keyboard.type('1');
    await player.tap(`${panel}/secret`);
    await player.page.keyboard.type('2');
    const { x, y } = await player.page.evaluate((at) => window.engineHook.place(at), beside);
    await player.step(0);
    // The second half of a double touch does not press what the stage brings there.
    for (let half = 0; half < 2; half++) await player.page.touchscreen.tap(x, y);
    // Rows are counted from 0 in the path and from 1 in the text, so `row2` says 3. The text would
    // differ if the second tap had pressed another row.
    expect(await said(player)).toBe('第 3 行');
    expect([await player.texts(`${panel}/phone`), await player.texts(`${panel}/secret`)]).toEqual([
      ['1'],
      ['●'],
    ]);
    await expect.poll(foot).toBeGreaterThan(free);
  },
);

test('a web page lies over its panel, can speak, and is shut off from the game', async () => {
  const player = await openEntry('web page');
  await player.sees('loaded');
  const box = (await player.page.locator('iframe').boundingBox())!;
  expect([box.width, box.height].map(Math.round)).toEqual([488, 228]);
  // The page in the inner frame has no origin of its own, so its `self.origin` reads `null`.
  await pressInPage(player);
  await player.sees('pressed null');
});

test('a page of another host keeps its own origin, a page of ours that it leads to has none, and a host that does not answer fails', async () => {
  const player = await open('gallery.html?entry=web%20page&try-renderer=canvas', undefined, {
    expected: /Content Security Policy|ERR_CONNECTION_REFUSED/,
  });
  await player.sees('loaded');
  // The address of the game's own page in the inner frame, to which the other host will lead at
  // `/away`.
  const ours = await player.page.locator('iframe').contentFrame().locator('iframe').getAttribute('src');
  const host = createServer((request, response) => {
    if (request.url === '/away') response.writeHead(302, { location: ours! }).end();
    else response.setHeader('content-type', 'text/html').end(sample);
  });
  await new Promise<void>((resolve) => host.listen(0, '127.0.0.1', resolve));
  onTestFinished(() => void host.close());
  const address = `http://127.0.0.1:${(host.address() as AddressInfo).port}`;
  await showPage(player, `${address}/`);
  await pressInPage(player);
  await player.sees(`pressed ${address}`);
  await showPage(player, `${address}/away`);
  await player.sees('loaded');
  await pressInPage(player);
  await player.sees('pressed null');
  host.closeAllConnections();
  host.close();
  await showPage(player, `${address}/gone`);
  await player.sees('failed');
});

test('where the site allows no pages of other hosts, these fail', async () => {
  // No rule for frames is named, so `default-src` holds for them and a page of another host is
  // kept out. Inline scripts and styles stay allowed.
  const headers = { 'content-security-policy': "default-src 'self' 'unsafe-inline'" };
  const player = await open('gallery.html?entry=web%20page&try-renderer=canvas', undefined, {
    expected: /Content Security Policy/,
    prepare: (page) =>
      page.route('**/gallery.html*', async (route) => {
        const response = await route.fetch();
        await route.fulfill({ response, headers: { ...response.headers(), ...headers } });
      }),
  });
  await player.sees('loaded');
  await showPage(player, 'http://localhost/');
  await player.sees('failed');
});

/**
 * Sets the address on the panel that is already there. This and `sample` can stand below the
 * tests, which run only once the module has been read to its end.
 */
const showPage = ({ page }: Player, url: string) =>
  page.evaluate((url) => {
    const panel = window.engineHook.nodeAt('Canvas/panel/web').getComponent('WebPanel');
    Object.assign(panel!, { url });
  }, url);

const sample = `<button onclick="parent.postMessage('pressed ' + self.origin, '*')">活动</button>`;
