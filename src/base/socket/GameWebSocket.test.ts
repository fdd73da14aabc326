/*
 * Drives a GameWebSocket over each of its three transports and compares what reaches a recording
 * owner with what went in. The browser case talks to a real server on the local machine, while the
 * mini game and Android cases call the runtime's handlers by hand. The platform has to be set
 * before `connect`, because that call picks the transport.
 */
import type { AddressInfo } from 'node:net';
import { runInNewContext } from 'node:vm';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { WebSocket, WebSocketServer } from 'ws';
import { JavaNativeCallBack } from '../../android/JavaNativeCallBack';
import { socketHolders } from '../../android/waiting';
import { type SocketTask, sockets } from '../../platform/sockets';
import { pretend } from '../../platform/testing';
import { GameWebSocket } from './GameWebSocket';

/** Records the calls that a packet socket would get. */
const owner = () => {
  const heard: unknown[] = [];
  return {
    heard,
    on_socket_connect(code: number) {
      heard.push(`connect ${code}`);
    },
    on_socket_receive(chunk: Uint8Array) {
      heard.push([...chunk]);
    },
    on_socket_close(code: number) {
      heard.push(`close ${code}`);
    },
  };
};

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
});
afterEach(() => {
  vi.restoreAllMocks();
  pretend('browser');
});

test('bytes go both ways through a real WebSocket; texts are dropped', async () => {
  sockets.openWebSocket = (url) => new WebSocket(url) as unknown as globalThis.WebSocket;
  // Port 0 lets the system pick a free port. It is known only once the server listens, hence the
  // wait before `address()` is read.
  const server = new WebSocketServer({ host: '127.0.0.1', port: 0 });
  await new Promise<void>((resolve) => server.on('listening', () => resolve()));
  server.on('connection', (peer, { url }) => {
    peer.on('message', (data) => {
      // The text goes first, so a client that passed texts on would show it ahead of the bytes.
      peer.send(`${url}`);
      peer.send(data);
      peer.close(4001);
    });
  });
  const told = owner();
  const address = `ws://127.0.0.1:${(server.address() as AddressInfo).port}/gate`;
  const socket = new GameWebSocket(address, 9006, told);
  // This replaces the recording method, so the expected list has no `connect 0`.
  told.on_socket_connect = () => socket.Send(Uint8Array.of(1, 2, 3));
  socket.connect();
  await vi.waitFor(() => expect(told.heard).toEqual([[1, 2, 3], 'close 4001']));
  server.close();
});

test('the mini game has sockets of its own', () => {
  pretend('minigame');
  const handlers: Record<string, (event: never) => void> = {};
  const sent: unknown[] = [];
  // A call whose name starts with "on" stores its handler under that name; other calls record
  // their argument.
  const task = new Proxy({} as SocketTask, {
    get: (_, name: string) => (argument: never) =>
      name.startsWith('on') ? (handlers[name] = argument) : sent.push(argument),
  });
  sockets.openTask = () => task;
  const told = owner();
  const socket = new GameWebSocket('wss://here/gate', 9006, told);
  socket.connect();
  // The view starts at byte 1 of a three-byte buffer. The task gets a whole buffer, so without the
  // copy in `Send` the leading 0 would go out too.
  socket.Send(new Uint8Array(Uint8Array.of(0, 1, 2).buffer, 1));
  handlers.onOpen({} as never);
  handlers.onMessage({ data: 'text' } as never);
  // The buffers of the runtime need not belong to the client's own realm.
  handlers.onMessage({ data: runInNewContext('Uint8Array.of(3).buffer') } as never);
  handlers.onError({} as never);
  expect(sent).toEqual([{ data: Uint8Array.of(1, 2).buffer }]);
  expect(told.heard).toEqual(['connect 0', [3], 'close 1006']);
});

test('the Android host knows each socket by a number, and data as base64', () => {
  const host = pretend('android');
  const [first, second] = [owner(), owner()];
  const socket = new GameWebSocket('10.0.0.1', 9002, first);
  socket.connect();
  new GameWebSocket('10.0.0.2', 9002, second).connect();
  // Nine bytes make twelve base64 characters without padding; the last three, 7, 8 and 255, become
  // `Bwj/`.
  socket.Send(Uint8Array.of(1, 2, 3, 4, 5, 6, 7, 8, 255));
  const id = socket.m_NativeSocket!.m_iSocketID;
  expect(host.calls).toEqual([
    ['connect', '10.0.0.1', 9002, id],
    ['connect', '10.0.0.2', 9002, id + 1],
    ['send', 'AQIDBAUGBwj/', id],
  ]);
  JavaNativeCallBack.native_socket_on_connect('0', String(id));
  JavaNativeCallBack.native_socket_on_receive('AQL/', String(id));
  JavaNativeCallBack.native_socket_on_close('7', String(id));
  expect([first.heard, second.heard]).toEqual([['connect 0', [1, 2, 255], 'close 7'], []]);
  // A close reported by the host keeps the entry; the client's own `close` removes it.
  expect(socketHolders.has(id)).toBe(true);
  socket.close();
  expect(socketHolders.has(id)).toBe(false);
});
