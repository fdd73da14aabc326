import type { Page } from 'playwright-core';
import { onTestFinished } from 'vitest';
import { startServer } from '../../server/main';
import { StepClock } from '../../server/testing/StepClock';
import { seededRandom } from '../../src/base/testing/random';
import { open, type Player } from './driver';
import { agree, byAccount, takeSeat } from './ways';

export * from './ways';

/**
 * A server for a single test, which can go down and come back. Its time, and that of its players, passes only
 * while a player waits for something: a hand takes seconds, and a slow machine makes no player too late.
 */
export async function serverOfItsOwn(options: Parameters<typeof startServer>[0] = {}) {
  const told: string[] = [];
  const clock = new StepClock();
  const players: Player[] = [];
  const start = (port = 0) =>
    startServer({
      port,
      clock,
      random: seededRandom(7),
      tell: (text) => told.push(text),
      hasDailyGifts: false,
      ...options,
    });
  let server = await start();
  const { port } = server;
  onTestFinished(() => server.close());
  const own = {
    /** Seconds that pass for the server and all players each time that a player waits. */
    beat: 0.5,
    told,
    port,
    settings: {
      hosts: { pay: `http://127.0.0.1:${port}` },
      editions: Object.fromEntries(
        [205, 298, 299].map((kind) => [kind, { server: `ws://127.0.0.1:${port}` }]),
      ),
    },
    down: () => server.close(),
    up: async () => {
      server = await start(port);
    },
    /** Lets the player's time pass together with the server's. */
    seat(player: Player) {
      players.push(player);
      player.pass = async () => {
        clock.step(own.beat);
        await server.settle();
        const open = players.filter(({ page }) => !page.isClosed());
        await Promise.all(open.map(({ page }) => page.evaluate(passOnPage, own.beat)));
        await server.settle();
      };
    },
  };
  return own;
}

/**
 * Lets time pass on the page, and waits until its connections are open, which takes long on a busy machine.
 */
function passOnPage(seconds: number) {
  window.engineHook.pass(seconds);
  return window.linesAreOpen();
}

type Server = Awaited<ReturnType<typeof serverOfItsOwn>>;

/**
 * Opens the client with this server. `switches` are the development switches in the page's address, without "try-". The
 * page shares the browser's stores with that of the player `beside` it.
 */
export async function visit(
  server: Server,
  switches: Record<string, string> = {},
  prepare?: (page: Page) => Promise<unknown>,
  beside?: Player,
) {
  const asked = Object.entries({ renderer: 'canvas', ...switches });
  const query = new URLSearchParams(asked.map(([name, value]) => [`try-${name}`, value]));
  const player = await open(`?${query}`, undefined, {
    beside: beside?.page,
    settings: server.settings,
    expected: /WebSocket connection/,
    prepare,
  });
  server.seat(player);
  return player;
}

/** A player who has logged on and is in the lobby. */
export async function signedIn(server: Server, account?: string, edition?: number) {
  const player = await visit(server, edition ? { edition: String(edition) } : {});
  await agree(player);
  await byAccount(player, '123456', account);
  await player.isIn('LobbyScene');
  return player;
}

/** A player at a table of a gold room, not yet ready. */
export async function atTable(game: string, server?: Server) {
  const player = await signedIn(server ?? (await serverOfItsOwn()));
  await takeSeat(player, game);
  return player;
}
