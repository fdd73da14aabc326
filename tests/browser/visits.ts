import { onTestFinished } from 'vitest';
import { startServer } from '../../server/main';
import { StepClock } from '../../server/testing/StepClock';
import { seededRandom } from '../../src/cards/testing/randomHands';
import { open, type Player } from './driver';
import { agree, byAccount, takeSeat } from './ways';

export * from './ways';

/**
 * A server for one test alone, which can go down and come back. Its time and that of its players pass only
 * while one of them waits: a hand takes seconds, and nobody is ever too slow.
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
    /** Seconds that pass at once for the server and everybody before it, while somebody waits. */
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
    /** From now on they share their time with the server. */
    seat(player: Player) {
      players.push(player);
      player.pass = async () => {
        clock.step(own.beat);
        await server.settle();
        await Promise.all(players.map(({ page }) => page.evaluate(passOnPage, own.beat)));
        await server.settle();
      };
    },
  };
  return own;
}

/** A busy machine may need long for what takes no time here: nobody's time runs on while a line opens. */
function passOnPage(seconds: number) {
  window.engineHook.pass(seconds);
  return window.linesAreOpen();
}

type Server = Awaited<ReturnType<typeof serverOfItsOwn>>;

/** Opens the client with that server behind it, and with switches of a developer. */
export async function visit(server: Server, switches: Record<string, string> = {}, first?: () => void) {
  const player = await open(`?${new URLSearchParams({ renderer: 'canvas', ...switches })}`, undefined, {
    settings: server.settings,
    expected: /WebSocket connection/,
    first,
  });
  server.seat(player);
  return player;
}

/** Somebody who has come as far as the lobby. */
export async function signedIn(server: Server, account?: string, edition?: number) {
  const player = await visit(server, edition ? { edition: String(edition) } : {});
  await agree(player);
  await byAccount(player, '123456', account);
  await player.isIn('LobbyScene');
  return player;
}

/** Somebody at a table of a gold room, who has yet to say that they are ready. */
export async function atTable(game: string, server?: Server) {
  const player = await signedIn(server ?? (await serverOfItsOwn()));
  await takeSeat(player, game);
  return player;
}
