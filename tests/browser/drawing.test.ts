/*
 * Drives a real browser and judges the engine by what reaches the screen: colours at single
 * points, screenshots compared byte for byte, and counters of frames drawn and pictures painted.
 * Most tests open the gallery entry 'drawing', change nodes through window.engineHook and step the
 * engine by hand before they look. Where a test leaves out that step, the drawing has to come from
 * the event under test, such as a resized window or restored graphics. Tests that run for both
 * renderers hold them to the same expectations, with a small tolerance for colours.
 */
import { chromium } from 'playwright-core';
import { expect, test } from 'vitest';
import { chromiumPath } from '../../scripts/lib/chromium.mjs';
import type { Sprite } from '../../src/engine';
import { open, openEntry, type Player } from './driver';

/** Lets the browser draw with a graphics card that it imitates, and that fails only when a test wants it. */
const graphicsOfItsOwn = [
  '--disable-gpu-watchdog',
  '--use-angle=swiftshader',
  '--enable-unsafe-swiftshader',
  '--ignore-gpu-blocklist',
  '--enable-gpu-rasterization',
];

/** Nodes, a place beside the middle of each in CSS pixels, and the colour expected there. */
const seen = [
  ['faint', 20, 0, '#808080'],
  ['faint/inside', 0, 0, '#c0c0c0'],
  ['tinted', 20, 0, '#ff0000'],
  ['tinted/inside', 0, 0, '#ffffff'],
  ['clipped', 20, 0, '#ffffff'],
  ['clipped', 20, 20, '#000000'],
  ['clipped', 40, 0, '#000000'],
  ['turned', -10, 0, '#0000ff'],
  ['turned', 10, 0, '#ffffff'],
  ['shrunk', 0, 0, '#00ff00'],
  ['hidden', 0, 0, '#000000'],
  ['second', 10, 0, '#ffff00'],
  ['second', -10, 0, '#000000'],
] as const;

/**
 * Compares the whole table in one go, so that a failure shows each wrong point with its path and
 * offset, and not just the first one.
 */
async function expectSeen(player: Player) {
  const colours = await player.colours(seen.map(([path, dx, dy]) => [`Canvas/${path}`, dx, dy]));
  const found = seen.map(([path, dx, dy, wanted], i) => {
    const colour = colours[i];
    // A colour within the tolerance is replaced by the wanted one; otherwise toEqual would fail on
    // a difference that is allowed.
    return [path, dx, dy, isNear(colour, wanted) ? wanted : colour];
  });
  expect(found).toEqual(seen);
}

/** The renderers round colours differently. */
function isNear(one: string, other: string) {
  // The positions 1, 3 and 5 are where red, green and blue begin in '#rrggbb'. Each may differ by
  // 2: '#7e8280' passes for '#808080', while '#7d8080' is 3 off in red and fails.
  return [1, 3, 5].every((at) => Math.abs(channel(one, at) - channel(other, at)) <= 2);
}

/**
 * Reads two hexadecimal digits: from '#ff8000' at 3 it takes '80', which is 128.
 */
const channel = (colour: string, at: number) => Number.parseInt(colour.slice(at, at + 2), 16);

test.each(['webgl', 'canvas'])('the %s renderer draws each property of a node', async (renderer) => {
  const player = await openEntry('drawing', undefined, renderer);
  await expectSeen(player);
  await player.page.evaluate(() => void (window.engineHook.nodeAt('Canvas/tinted').drawnAbove = 80));
  await player.step(0.1);
  // The offsets still count from the node's own place, which drawnAbove leaves alone. At 390
  // pixels for 720 units, 80 units are about 43 pixels, so the picture now covers -60 and -30, and
  // the place where it was red before is black.
  const heights = [-60, -30, 0, 20].map((dy) => ['Canvas/tinted', 20, dy] as const);
  expect(await player.colours(heights)).toEqual(['#ff0000', '#ff0000', '#000000', '#000000']);
});

test.each(['webgl', 'canvas'])(
  '%s: a picture begins with a whole pixel, wherever it stands',
  async (renderer) => {
    const player = await openEntry('drawing', undefined, renderer);
    // At this size the three places are about 146.5, 146.1 and 145.7 pixels from the middle, so
    // each has another fraction of a pixel.
    for (const x of [-270.4, -269.7, -269]) {
      await player.page.evaluate((x) => window.engineHook.nodeAt('Canvas/tinted').setPosition(x, 0.3), x);
      await player.step(0.1);
      // The row runs from 20 to 39 pixels left of the node and crosses the picture's edge. An edge
      // between two pixels would add a mixed colour to the set; a row that missed the edge would
      // lack one of the two.
      const row = Array.from({ length: 20 }, (_, i) => ['Canvas/tinted', -20 - i, 0] as const);
      expect(new Set(await player.colours(row))).toEqual(new Set(['#ff0000', '#000000']));
    }
  },
);

test.each([
  ['webgl', 844, 390, 1, 345],
  ['canvas', 844, 390, 1, 345],
  // In the middle between two pixels.
  ['canvas', 1280, 720, 1.1, -55],
])(
  '%s, %i × %i @%d: a picture that comes flying lands where it would have appeared',
  async (renderer, width, height, deviceScaleFactor, end) => {
    // At 1280 × 720 and a ratio of 1.1, one unit is 1.1 device pixels, so the end at -55 lies 60.5
    // of them from the middle.
    const player = await openEntry('drawing', { viewport: { width, height }, deviceScaleFactor }, renderer);
    const photos = new Set<string>();
    // The first way is 0, so the first photo shows the node appearing right at its end. The other
    // starts have to lead to that same photo.
    for (const way of [0, 0.1, 0.3, 0.7, 1.1, 1.4, 5]) {
      await player.page.evaluate(
        ([way, end]) => {
          const { nodeAt, step } = window.engineHook;
          const node = nodeAt('Canvas/second');
          // Switching the node off and on makes it appear anew at the start of each way; else it
          // would come from where the last round left it.
          node.active = false;
          node.setPosition(end - way, way);
          node.active = true;
          // This frame has to be drawn at the start. Without it the node would only ever be shown
          // at its end, and no flight would be tested.
          step(0.1);
          node.setPosition(end, 0);
          step(0.1);
        },
        [way, end],
      );
      photos.add((await player.page.screenshot()).toString('base64'));
    }
    expect(photos.size).toBe(1);
  },
);

test.each(['webgl', 'canvas'])(
  '%s: frames are left out only if they look like the one before',
  async (renderer) => {
    const players = [
      await openEntry('drawing', undefined, renderer),
      await openEntry('drawing', undefined, renderer),
    ];
    const [player, eager] = players;
    // The second page is the yardstick: its update reports something to draw whatever it found,
    // except while the view is late. The first page decides for itself.
    await eager.page.evaluate(() => {
      const { view } = window.engineHook.engine;
      const update = view.update.bind(view);
      view.update = (most) => {
        update(most);
        return !view.isLate;
      };
    });
    // Counts the frames that the first page saved. Without this number the test would also pass if
    // nothing were ever left out.
    let leftOut = 0;
    for (let frame = 0; frame < 40; frame++) {
      if (frame === 20)
        for (const one of players) {
          await one.page.setViewportSize({ width: 700, height: 350 });
          // A window of 700 × 350 shows 720 units in 350 pixels, which makes 1440 units across.
          // Both pages must have taken the new size before they are compared again.
          await one.until('the new size', () => window.engineHook.stage.width === 1440, null);
        }
      // Read before the move, so that an unchanged count afterwards means that this very frame was
      // left out.
      const { drawn } = await player.census();
      for (const { page } of players) await page.evaluate(moveAll, frame);
      const [photo, expected] = await Promise.all(players.map(({ page }) => page.screenshot()));
      expect(photo.equals(expected), `frame ${frame}`).toBe(true);
      if ((await player.census()).drawn === drawn) leftOut++;
    }
    expect(leftOut).toBeGreaterThan(5);
  },
);

/** Runs on the page: moves everything a little, and now and then changes something else. */
function moveAll(frame: number) {
  // The function is sent to the page as text, so it may use only its argument and what exists
  // there, nothing from this module.
  const { nodeAt, step } = window.engineHook;
  const paths = ['', '/faint', '/faint/inside', '/clipped', '/clipped/inside', '/turned', '/shrunk/inside'];
  // Parents and children move against each other: Canvas goes by -0.04, 'faint' by 0.06 within it,
  // together 0.02. These are small parts of a pixel, so many frames look like the one before.
  for (const [i, path] of paths.entries()) nodeAt(`Canvas${path}`).x += i % 2 ? 0.06 : -0.04;
  const changes = [
    () => (nodeAt('Canvas/shrunk').scale += 0.01),
    () => (nodeAt('Canvas/turned').rotation += 1),
    () => (nodeAt('Canvas/faint').opacity -= 20),
    () => (nodeAt('Canvas/clipped').width -= 3),
    () => (nodeAt('Canvas/hidden').active = !nodeAt('Canvas/hidden').active),
    () => (nodeAt('Canvas/tinted').zIndex = frame),
  ];
  // Frames 0, 3, 6 and so on take the changes in turn: frame 12 is the fifth and switches
  // 'hidden', frame 18 starts over. The frames between them only move things.
  if (frame % 3 === 0) changes[(frame / 3) % changes.length]();
  step(0.02);
}

test('only what is shown and new is painted', async () => {
  const player = await openEntry('drawing');
  /** Makes a change, lets a second pass, and returns how many pictures were painted for it. */
  const painted = async (change: () => void) => {
    // Lets everything still waiting be painted first, so that it is not counted for the change.
    await player.step(1, 60);
    const before = (await player.census()).painted;
    await player.page.evaluate(change);
    await player.step(1, 60);
    return (await player.census()).painted - before;
  };
  // The steps build on each other, so their order matters. The same text set twice costs nothing
  // the second time; a text set on a hidden node is paid for when the node is shown; and after a
  // sweep, a node that was invisible has to be painted again.
  const steps: [() => void, number][] = [
    [() => window.engineHook.nodeAt('Canvas/words').setPosition(100, 50), 0],
    [() => (window.engineHook.labelAt('Canvas/words').text = '发'), 1],
    [() => (window.engineHook.labelAt('Canvas/words').text = '发'), 0],
    [() => (window.engineHook.labelAt('Canvas/hidden/words').text = '看'), 0],
    [() => (window.engineHook.nodeAt('Canvas/hidden').active = true), 1],
    [() => (window.engineHook.nodeAt('Canvas/hidden').visible = false), 0],
    [() => window.engineHook.engine.view.sweep(), 0],
    [() => (window.engineHook.nodeAt('Canvas/hidden').visible = true), 1],
    [() => (window.engineHook.nodeAt('Canvas/words').scale = 3), 1],
    // What is folded away has to be sharp as soon as it unfolds.
    [() => (window.engineHook.nodeAt('Canvas/words').scale = 0), 0],
  ];
  const counts = [];
  // One after the other, since each change starts from the state that the last one left.
  for (const [change] of steps) counts.push(await painted(change));
  expect(counts).toEqual(steps.map(([, count]) => count));
});

test('however many pictures come, their room does not grow, and those seen last stay', async () => {
  const player = await openEntry('drawing');
  const { kept, paintedAnew, pixels } = await player.page.evaluate(() => {
    const { paintings } = window.engineHook.engine.view;
    const room = 40;
    const canvases: HTMLCanvasElement[] = [];
    paintings.screen = (room * 100 * 100) / 14;
    // Pictures are told apart by their key, so each new key asks for another painting of 100 × 100
    // pixels. What it shows does not matter here.
    const motif = (key: string) => ({ key, width: 100, height: 100, margin: 0, paint() {} });
    const seen = paintings.get(motif('seen'), 1)!;
    const kept = [];
    for (let i = 0; i < 20 * room; i++) {
      // Holds on to each canvas on purpose, so that the sum below also covers those whose pictures
      // have been swept away.
      canvases.push(paintings.get(motif(`new ${i}`), 1)!.textures[0].source.resource);
      // Marked after each new picture, so this one is among the last seen at every sweep.
      paintings.saw(seen);
      if (!paintings.tooMany) continue;
      paintings.sweep(new Set(), false);
      // Counted right after a sweep, which is when the limit has to hold.
      kept.push(paintings.count);
    }
    const before = paintings.painted;
    // Asks once more for the picture that was marked all along. If a sweep had dropped it, the
    // counter would rise by one.
    paintings.get(motif('seen'), 1);
    // Something may still hold on to the canvases; that must not cost their memory.
    const pixels = canvases.reduce((sum, { width, height }) => sum + width * height, 0);
    return { kept, paintedAnew: paintings.painted - before, pixels };
  });
  // Also guards the next check: the maximum of an empty list is -Infinity, which would pass.
  expect(kept.length).toBeGreaterThan(10);
  expect(Math.max(...kept)).toBeLessThanOrEqual(40);
  // The 800 canvases would hold 8,000,000 pixels if each kept its size; 400,000 are allowed.
  expect(pixels).toBeLessThanOrEqual(40 * 100 * 100);
  expect(paintedAnew).toBe(0);
});

test('a picture counts as seen until it is hidden, and no longer', async () => {
  const player = await openEntry('drawing');
  const paintedAnew = await player.page.evaluate(() => {
    const { engine, nodeAt, step } = window.engineHook;
    const { paintings } = engine.view;
    // Makes a new object at each call, so a picture can be found again only by its name and size,
    // not by identity.
    const square = (name: string) => ({ name, width: 9, height: 9, paint() {} });
    /** How often something is painted until the node shows it. */
    const show = (path: string, name: string) => {
      const { painted } = paintings;
      (nodeAt(path).getComponent('Sprite') as Sprite).picture = square(name);
      step(0.1);
      return paintings.painted - painted;
    };
    const [open, closed] = [nodeAt('Canvas/tinted'), nodeAt('Canvas/turned')];
    show('Canvas/tinted', 'seen until now');
    show('Canvas/turned', 'seen long ago');
    // Hidden before the forty others arrive, so these have all been seen later than it.
    closed.active = false;
    step(0.1);
    paintings.screen = 100_000;
    // Forty pictures of 90,000 pixels are 3.6 million, far more than the screen of 100,000 set
    // above, so older ones have to go.
    for (let i = 0; i < 40; i++)
      paintings.get({ key: `other ${i}`, width: 300, height: 300, margin: 0, paint() {} }, 1);
    // Destroying a node that was hidden long ago must not make its picture count as seen again.
    closed.destroy();
    // Shown all through the flood and hidden only now, so its picture is still recent. That is why
    // the result is 0 for it and 1 for the other.
    open.active = false;
    step(0.1);
    return [show('Canvas/faint', 'seen until now'), show('Canvas/faint', 'seen long ago')];
  });
  expect(paintedAnew).toEqual([0, 1]);
});

test.each(['mahjong table, won', 'lobby, all features'])(
  '%s: left open for a minute, it draws nothing',
  async (entry) => {
    const player = await openEntry(entry);
    // Meanwhile the stage paints pictures in advance.
    await player.step(10, 400);
    const { drawn } = await player.census();
    // A minute in 600 steps of a tenth of a second.
    await player.step(60, 600);
    expect((await player.census()).drawn).toBe(drawn);
  },
);

test('what moves does not jump over the time that a new picture takes', async () => {
  const player = await openEntry('drawing');
  const steps = await player.page.evaluate(async () => {
    const node = window.engineHook.nodeAt('Canvas/tinted');
    const steps: number[] = [];
    // Takes the place of an action and records the time it is given in each frame. The result is
    // always negative, since push returns the new length, and the action goes on running.
    const watch = { start() {}, stop() {}, advance: (dt: number) => -steps.push(dt) };
    node.runAction(watch as never);
    const paint = () => {
      // Keeps the page's only thread busy for 300 ms. A timer would let frames pass meanwhile, and
      // there would be no gap to jump over.
      const end = performance.now() + 300;
      while (performance.now() < end);
    };
    (node.getComponent('Sprite') as Sprite).picture = { name: 'slow', width: 10, height: 10, paint };
    // Waits for real frames instead of calling step, because the time that the engine measures by
    // itself is what counts here.
    for (let frame = 0; frame < 5; frame++) await new Promise(requestAnimationFrame);
    return steps;
  });
  expect(steps.length).toBeGreaterThan(2);
  // A frame that counted the painting in full would advance by at least 0.3.
  expect(Math.max(...steps)).toBeLessThan(0.2);
});

test('many new pictures appear at once, and the page goes on while they are painted', async () => {
  const player = await openEntry('drawing');
  const seen = await player.page.evaluate(async () => {
    const { engine, nodeAt } = window.engineHook;
    const { drawn } = engine.view;
    const { painted } = engine.view.paintings;
    const paint = () => {
      // Four pictures of 60 ms each block the thread for 240 ms together, unless the page gets a
      // turn between them.
      for (const end = performance.now() + 60; performance.now() < end; );
    };
    for (const name of ['tinted', 'faint', 'turned', 'shrunk'])
      (nodeAt(`Canvas/${name}`).getComponent('Sprite') as Sprite).picture = {
        name,
        width: 9,
        height: 9,
        paint,
      };
    const seen = new Set<number>();
    // Runs until the first new frame is drawn. Each timeout that gets its turn notes how many
    // pictures are finished by then.
    while (engine.view.drawn === drawn) {
      await new Promise((resolve) => setTimeout(resolve));
      seen.add(engine.view.paintings.painted - painted);
    }
    return [...seen];
  });
  expect(seen.length).toBeGreaterThan(2);
  // A set keeps the order of insertion, so the last number is the newest: all four were painted
  // before anything was drawn.
  expect(seen.at(-1)).toBe(4);
  // The window can change while they are painted anew.
  await player.page.evaluate(() => {
    window.engineHook.engine.view.repaint();
    requestAnimationFrame(() => (document.body.style.width = '700px'));
  });
  await player.until('all pictures', () => window.engineHook.engine.view.paintings.count > 4, null);
});

test.each(['webgl', 'canvas'])(
  '%s: the picture is there again after the browser’s graphics have failed',
  async (renderer) => {
    // The crash hits the graphics of the whole browser, so this test must not share one with
    // others.
    const browser = await chromium.launch({ executablePath: chromiumPath(), args: graphicsOfItsOwn });
    const player = await open(`gallery.html?entry=controls&try-renderer=${renderer}`, undefined, { browser });
    const { page } = player;
    await player.step(1, 30);
    const before = await page.screenshot();
    // Starts to listen before the crash and is awaited after it; otherwise the event could pass
    // unheard. The name of the event depends on the kind of context, so both are heard.
    const restored = page.evaluate(
      () =>
        new Promise<void>((resolve) => {
          for (const name of ['webglcontextrestored', 'contextrestored'])
            document.querySelector('canvas')!.addEventListener(name, () => resolve());
        }),
    );
    const session = await browser.newBrowserCDPSession();
    await session.send('Browser.crashGpuProcess');
    await restored;
    // Draws without letting time pass, so that nothing has moved since the first photo.
    await player.step(0);
    expect(before.equals(await page.screenshot())).toBe(true);
    if (renderer === 'canvas') return;
    // Browsers give no WebGL to a page whose graphics have failed twice within minutes.
    const reloaded = page.waitForEvent('load', { timeout: 0 });
    await session.send('Browser.crashGpuProcess');
    // The test itself does not reload; the page has to do so on its own.
    await reloaded;
    await page.waitForSelector('html[data-scene]', { state: 'attached' });
    await player.step(1, 30);
    expect(await player.colourAt('Canvas')).toMatch(/^#[ef]/);
  },
);

test('graphics that fail again while they come back cause no error, and the old pictures are there at once', async () => {
  const player = await openEntry('drawing', undefined, 'webgl');
  // From now on only the return of the graphics draws.
  await player.step(0.1);
  // Whether they fail before the page hears that they are back.
  for (const capture of [true, false]) {
    await player.page.evaluate(async (capture) => {
      const canvas = document.querySelector('canvas')!;
      const card = canvas.getContext('webgl2')!.getExtension('WEBGL_lose_context')!;
      // Resolves in a timeout after the event, when all other listeners have had their turn.
      const end = (event: string) =>
        new Promise((resolve) => canvas.addEventListener(event, () => setTimeout(resolve), { once: true }));
      const failAgain = () => card.loseContext();
      // On the window in the capture phase it runs before any listener of the canvas; on the
      // canvas itself it runs after those added earlier.
      (capture ? window : canvas).addEventListener('webglcontextrestored', failAgain, {
        capture,
        once: true,
      });
      // First the graphics fail, then they come back and the listener above makes them fail at
      // once. Both rounds therefore end with a loss.
      for (const fail of [failAgain, () => card.restoreContext()]) {
        fail();
        await end('webglcontextlost');
      }
      // Steps while there is no context, which must not throw.
      window.engineHook.step(0.1);
      card.restoreContext();
      await end('webglcontextrestored');
    }, capture);
    await expectSeen(player);
  }
});

test.each(['webgl', 'canvas'])('%s: a zoomed page shows the same', async (renderer) => {
  const player = await openEntry('drawing', { viewport: { width: 880, height: 440 } }, renderer);
  const session = await player.page.context().newCDPSession(player.page);
  const photos = new Set<string>();
  // Each size makes 880 × 440 device pixels, for example 1100 × 0.8 by 550 × 0.8, so the photos
  // can be compared byte for byte.
  for (const [width, height, deviceScaleFactor] of [
    [880, 440, 1],
    [1100, 550, 0.8],
    [800, 400, 1.1],
    [440, 220, 2],
  ]) {
    const size = { width, height, deviceScaleFactor, mobile: false };
    await session.send('Emulation.setDeviceMetricsOverride', size);
    // Runs on the page and waits until the canvas's parent has the new width, as the change does
    // not arrive at once.
    const isFilled = (width: number) =>
      document.querySelector('canvas')!.parentElement!.clientWidth === width;
    await player.until('the new size', isFilled, width);
    await player.step(1, 10);
    photos.add((await session.send('Page.captureScreenshot')).data);
  }
  expect(photos.size).toBe(1);
});

test('where the browser darkens pages, typed text stays as dark as it was', async () => {
  const player = await openEntry('controls');
  const { page } = player;
  await player.write('Canvas/panel/phone', '138');
  await player.step(0.1);
  const before = await page.screenshot();
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setAutoDarkModeOverride', { enabled: true });
  await page.emulateMedia({ colorScheme: 'dark' });
  // Nothing is stepped since the first photo, so any difference comes from the darkening.
  expect(before.equals(await page.screenshot())).toBe(true);
});

test('a window of another shape shows the same, as sharp', async () => {
  const player = await openEntry('drawing', { viewport: { width: 1024, height: 768 } });
  await expectSeen(player);
});

test('a phone that is turned never shows the old places at the new size', async () => {
  const player = await openEntry('drawing');
  // From now on only the change of the window draws.
  await player.step(0.1);
  await player.page.setViewportSize({ width: 768, height: 576 });
  // In wide windows the stage is 720 units high; in this narrower one it has to become higher.
  await player.until('the new size', () => window.engineHook.stage.height > 720, null);
  await expectSeen(player);
});

test.each([
  [915, 330, 1],
  [600, 700, 1],
  [667, 375, 1],
  [1536, 730, 1.25],
  [1707, 811, 1.5],
])(
  'the scenery fills a window of %i × %i to its corners, at a pixel ratio of %d',
  async (width, height, deviceScaleFactor) => {
    const player = await openEntry('log-on, ways', { viewport: { width, height }, deviceScaleFactor });
    // The middle of the last pixel: a width of 915 gives 457, which is half a pixel inside the
    // edge at 457.5.
    const [x, y] = [(width - 1) / 2, (height - 1) / 2];
    const corners = [-x, x].flatMap((dx) => [-y, y].map((dy) => ['Canvas', dx, dy] as const));
    // The scenery is bright there, the page dark.
    const bright = expect.stringMatching(/^#[ef]/);
    expect(await player.colours(corners)).toEqual([bright, bright, bright, bright]);
  },
);

test('what hangs on the sides of the screen keeps clear of a notch', async () => {
  const { page } = await openEntry('landlord, own turn');
  const place = () => page.evaluate(() => window.engineHook.nodeAt('Canvas/Player_2/CardBack').worldBox.x);
  const before = await place();
  const session = await page.context().newCDPSession(page);
  // The types of the session do not list this command, so it is sent through a looser one.
  const unlisted = session as unknown as { send(method: string, data: object): Promise<void> };
  await unlisted.send('Emulation.setSafeAreaInsetsOverride', { insets: { left: 47, right: 30 } });
  await page.setViewportSize({ width: 845, height: 390 });
  // The height stays 390, so 47 pixels of notch are 47 × 720 / 390, about 86.8 units. It is polled
  // because the page takes the change later.
  await expect.poll(place).toBeCloseTo(before + (47 * 720) / 390);
});

test('a phone held upright shows the stage on its side, and fingers find their nodes', async () => {
  const upright = { viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true };
  const player = await openEntry('drawing', upright);
  // The red that lies 20 pixels to the right of the middle on a level phone lies 20 below it here,
  // as the stage is turned.
  expect(await player.colourAt('Canvas/tinted', 0, 20)).toBe('#ff0000');
  await player.page.evaluate(() => {
    const { nodeAt, labelAt } = window.engineHook;
    nodeAt('Canvas/tinted').on('touchend', () => {
      labelAt('Canvas/words').text = '到';
    });
  });
  await player.tap('Canvas/tinted');
  expect(await player.texts('Canvas/words')).toEqual(['到']);
});
