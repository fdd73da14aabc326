import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { messenger } from '../../src/platform/testing';
import type { Player } from './driver';
import { byAccount, serverOfItsOwn, visit } from './visits';

declare global {
  interface Window {
    messengerCalls: [method: string, card: { query: string }][];
  }
}

/**
 * Runs on the page before its own code: puts the messenger around it, as docs/hosts.md tells it. `query` is that of the
 * link that opened the game.
 */
function bringMessenger(make: typeof messenger, query: Record<string, string>) {
  window.messengerCalls = [];
  const note = (method: string) => (card: unknown) => {
    window.messengerCalls.push([method, card as { query: string }]);
  };
  const miniGame = {
    ...make(note as never),
    get screen() {
      return { width: innerWidth, height: innerHeight };
    },
    logonCode: async () => 'code',
    launchQuery: () => query,
    createUserInfoButton(_: string, box: Record<string, number>, onTap: (user: object) => void) {
      const button = document.createElement('button');
      for (const [side, pixels] of Object.entries(box)) button.style.setProperty(side, `${pixels}px`);
      button.style.position = 'fixed';
      button.onclick = () => onTap({ encryptedData: 'user', iv: 'iv' });
      document.body.append(button);
      return { destroy: () => button.remove() };
    },
  };
  /** A socket of the runtime, whose buffers belong to another realm than the page's own, here to a frame. */
  const openTask = (url: string) => {
    const frame = document.body.appendChild(document.createElement('iframe'));
    const { Uint8Array: Bytes } = frame.contentWindow as unknown as typeof globalThis;
    frame.remove();
    const socket = new WebSocket(url);
    socket.binaryType = 'arraybuffer';
    const on = (event: string) => (handler: (_: Event) => void) => socket.addEventListener(event, handler);
    return {
      onOpen: on('open'),
      onClose: on('close'),
      onError: on('error'),
      onMessage: (handler: (message: { data: unknown }) => void) =>
        socket.addEventListener('message', ({ data }) =>
          handler({ data: Bytes.from(new Uint8Array(data)).buffer }),
        ),
      send: ({ data }: { data: ArrayBuffer }) => socket.send(data),
      close: () => socket.close(),
    };
  };
  window.gameHost = { platform: 'minigame', miniGame: miniGame as never, openTask: openTask as never };
  // The runtime has none.
  Object.defineProperty(window, 'history', { value: undefined });
}

const inMessenger =
  (query = {}) =>
  (page: Page) =>
    page.addInitScript(`(${bringMessenger})(${messenger}, ${JSON.stringify(query)})`);

/** The link on the card that the player sent last. */
async function sentLink(player: Player) {
  const find = () => window.messengerCalls.findLast(([method]) => method === 'shareMessage')?.[1].query;
  return Object.fromEntries(new URLSearchParams(await player.until('a card', find, null)));
}

test('who logs on by the messenger invites a friend, whom the card leads to the table', async () => {
  const server = await serverOfItsOwn();
  const owner = await visit(server, {}, inMessenger());
  await owner.until('the button of the messenger', () => document.querySelector('button') !== null, null);
  // A touch on the client's own button has to reach the messenger's above it.
  await owner.press('一键登录');
  await owner.isIn('LobbyScene');
  const ways = ['好友场', '选好规则，邀请好友', '广东麻将', '确定', '二人', '创建房间'];
  for (const way of ways) await owner.press(way);
  await owner.tap('Canvas/PlayerUI3/HeadNodeUI/ImageSeat');
  await owner.press('微信邀请');

  const link = await sentLink(owner);
  expect(link.gameid).toBe('212');
  const friend = await visit(server, {}, inMessenger(link));
  await byAccount(friend, '123456');
  await friend.isIn('GameScene212');
  await owner.sees('云卷云舒');
});
