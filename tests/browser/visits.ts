import { expect, onTestFinished } from 'vitest';
import { startServer } from '../../server/main';
import { open, type Player } from './driver';

const patience = { timeout: 15_000 };

/** A server for one test alone, which can go down and come back. */
export async function serverOfItsOwn(options: Parameters<typeof startServer>[0] = {}) {
  const told: string[] = [];
  const start = (port = 0) => startServer({ port, tell: (text) => told.push(text), ...options });
  let server = await start();
  const { port } = server;
  onTestFinished(() => server.close());
  return {
    told,
    port,
    settings: { editions: { 205: { server: `ws://127.0.0.1:${port}` } } },
    down: () => server.close(),
    up: async () => {
      server = await start(port);
    },
  };
}

type Server = Awaited<ReturnType<typeof serverOfItsOwn>>;

/** Opens the client with that server behind it. */
export const visit = ({ settings }: Server) =>
  open('?renderer=canvas', undefined, { settings, expected: /WebSocket connection/ });

/** Somebody who has come as far as the lobby. */
export async function signedIn(server: Server, account?: string) {
  const player = await visit(server);
  await agree(player);
  await byAccount(player, '123456', account);
  await isIn(player, 'LobbyScene');
  return player;
}

/** Waits until the player can read it, maybe among other words. */
export const sees = (player: Player, text: string | RegExp) =>
  expect.poll(() => player.texts(), patience).toContainEqual(expect.stringMatching(text));

export const isIn = (player: Player, scene: string) =>
  expect.poll(() => player.page.evaluate(() => window.engineHook.stage.sceneName), patience).toBe(scene);

export async function agree(player: Player) {
  await sees(player, '将无法进入游戏');
  await player.tap('Canvas/LogonLayer/consent/panel/agree');
  await expect.poll(() => player.isShown('Canvas/LogonLayer/consent')).toBe(false);
}

export async function byAccount(player: Player, password: string, account = 'test01') {
  if (!(await player.isShown('Canvas/AccountLoginLayer')))
    await player.tap('Canvas/LogonLayer/kinds/back/ButtonPasswd');
  await player.write('Canvas/AccountLoginLayer/panel/account', account);
  await player.write('Canvas/AccountLoginLayer/panel/password', password);
  await player.tap('Canvas/AccountLoginLayer/panel/logon');
}

/** The way to a new friend room comes last on the page of a game. Its words are part of the picture. */
export async function openRules(player: Player) {
  await player.press('Torvan麻将');
  await player.page.waitForFunction(() => {
    const tile = window.engineHook
      .nodeAt('Canvas/middle/rooms/content')
      .children.findLast(({ name, opacity }) => name === 'RoomNode' && opacity === 255);
    if (tile) tile.name = 'friendRoom';
    return tile;
  });
  await player.tap('Canvas/middle/rooms/content/friendRoom');
}
