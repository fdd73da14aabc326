import { chromium } from 'playwright-core';
import { findChromium } from '../scripts/lib/chromium.mjs';
import { serve } from '../scripts/lib/serve.mjs';
import { Player } from '../tests/browser/Player';
import { agree, byAccount } from '../tests/browser/ways';
import { median } from './measure';

/** Milliseconds of script in one frame from which on the page visibly stutters. */
const FALTERS_MS = 70;
const ROUNDS = 3;

/** The scenes on a player's way, and the touches that lead to them. */
const places: [label: string, scene: string, go: (player: Player) => Promise<void>][] = [
  ['the lobby', 'LobbyScene', (player) => byAccount(player, '123456')],
  ['a table', 'GameScene205', (player) => player.press('初级场')],
  ['the lobby again', 'LobbyScene', (player) => player.page.keyboard.press('Escape')],
  ['the table again', 'GameScene205', (player) => player.press('初级场')],
];

interface Wait {
  /** From the last touch until the scene is shown. */
  wait: number;
  /** The most that the page has computed for one frame until then. */
  frame: number;
}

declare global {
  interface Window {
    wait: Promise<Wait>;
  }
}

/** Runs on the page before the touch. The browser reports all frames that take more than 50 ms. */
function watch(scene: string): void {
  const frames: number[] = [0];
  new PerformanceObserver((list) => {
    for (const entry of list.getEntries()) {
      const { scripts } = entry as PerformanceEntry & { scripts: { duration: number }[] };
      frames.push(scripts.reduce((sum, { duration }) => sum + duration, 0));
    }
  }).observe({ type: 'long-animation-frame' });
  let touched = 0;
  for (const type of ['pointerup', 'keydown'])
    addEventListener(type, () => (touched = performance.now()), true);
  const { stage } = window.engineHook;
  const target = {};
  window.wait = new Promise((resolve) => {
    const isThere = (name: string) => {
      if (name !== scene) return;
      stage.events.off('scene', isThere, target);
      requestAnimationFrame(() => {
        const wait = performance.now() - touched;
        setTimeout(() => resolve({ wait, frame: Math.max(...frames) }), 3000);
      });
    };
    stage.events.on('scene', isThere, target);
  });
}

/** Walks through all places once, on a phone that is `slower` times slower than this machine. */
async function walk(address: string, slower: number): Promise<Map<string, Wait>> {
  const browser = await chromium.launch({ executablePath: findChromium() });
  const page = await browser.newPage({
    viewport: { width: 844, height: 390 },
    deviceScaleFactor: 2,
    hasTouch: true,
    isMobile: true,
  });
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slower });
  const player = new Player(page);
  const waits = new Map<string, Wait>();
  for (const label of ['the log-on', 'the log-on again']) {
    const start = performance.now();
    await page.goto(`${address}?renderer=canvas`);
    await page.waitForSelector('html[data-scene]', { state: 'attached' });
    waits.set(label, { wait: performance.now() - start, frame: 0 });
  }
  await agree(player);
  for (const [label, scene, go] of places) {
    await page.evaluate(watch, scene);
    await go(player);
    waits.set(label, await page.evaluate(() => window.wait));
    if (scene === 'LobbyScene') await player.press('Torvan麻将');
  }
  await browser.close();
  return waits;
}

export default {
  name: 'What a player waits for, from the last touch to the picture, and the longest frame with it',
  async run() {
    const server = await serve({ port: 0, quiet: true, pages: ['index.html'] });
    const figures = [];
    for (const slower of [1, 4]) {
      const rounds: Map<string, Wait>[] = [];
      for (let round = 0; round < ROUNDS; round++) rounds.push(await walk(server.address, slower));
      for (const label of rounds[0].keys()) {
        const name = slower === 1 ? label : `${label}, ${slower} times slower`;
        const middle = (key: keyof Wait) => median(rounds.map((waits) => waits.get(label)![key]));
        figures.push({ label: name, ms: middle('wait') });
        if (label.endsWith('again') && middle('frame'))
          figures.push({ label: `${name}, longest frame`, ms: middle('frame'), limit: FALTERS_MS });
      }
    }
    await server.close();
    return figures;
  },
};
