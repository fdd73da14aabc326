import { once } from 'node:events';
import { readFile } from 'node:fs/promises';
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Duplex } from 'node:stream';
import { type WebSocket, WebSocketServer } from 'ws';
import { readSettings } from '../src/base/deployment/readSettings';
import { webPaths } from './http/webPaths';
import { openWorld } from './openWorld';
import type { ServerOptions } from './options';
import { Line } from './wire/Line';

interface PracticeServer {
  /** Answers a web request. False if the path is not one of the server's. */
  handle(request: IncomingMessage, response: ServerResponse): boolean;
  /** Shows a line of text that runs across the screen of every client. */
  announce(text: string): void;
  /**
   * Waits until each client has got all that was sent to it, and the server all that clients had sent before.
   */
  settle(): Promise<void>;
  close(): Promise<void>;
}

/** Adds the practice server to an HTTP server: WebSockets for all services, and a few web paths. */
export async function attach(http: Server, options: Partial<ServerOptions> = {}): Promise<PracticeServer> {
  await readPageSettings();
  const { world, gate, doors } = openWorld(options);
  const sockets = new WebSocketServer({ noServer: true, maxPayload: 4096, perMessageDeflate: false });
  const upgrade = (request: IncomingMessage, socket: Duplex, head: Buffer) => {
    const path = request.url?.slice(1) ?? '';
    if (Object.hasOwn(doors, path)) {
      sockets.handleUpgrade(request, socket, head, (client) => {
        const address = request.socket.remoteAddress ?? '';
        doors[path](new Line(client, address, world.clock, world.options.onFault));
      });
    } else if (http.listenerCount('upgrade') === 1) socket.destroy();
  };
  http.on('upgrade', upgrade);
  world.options.tell(`\n  Accounts test01 to test05, password ${world.options.testPassword}`);

  return {
    handle: webPaths(world, gate),
    announce: (text) => gate.announce(text),
    async settle() {
      await Promise.all([...sockets.clients].map(answers));
    },
    async close() {
      http.off('upgrade', upgrade);
      const ends = [...sockets.clients].map((client) => once(client, 'close'));
      for (const client of sockets.clients) client.terminate();
      sockets.close();
      await Promise.all(ends);
      // Tables wait for players whose lines end, so the clock comes last.
      world.clock.stopAll();
    },
  };
}

/** Starts the practice server without the game's pages. Port 0 takes any free one. */
export async function startServer({ port = 0, ...options }: Partial<ServerOptions> & { port?: number } = {}) {
  const http = createServer((request, response) => {
    if (!server.handle(request, response)) response.writeHead(404).end();
  });
  const server = await attach(http, options);
  await new Promise<void>((resolve, reject) => {
    http.on('error', reject);
    http.listen(port, '127.0.0.1', resolve);
  });
  const { port: taken } = http.address() as AddressInfo;
  const close = async () => {
    await server.close();
    await new Promise((resolve) => http.close(resolve));
  };
  return { ...server, close, port: taken, address: `ws://127.0.0.1:${taken}/` };
}

/** Waits for the client's answer to a ping, which comes after all earlier messages. */
function answers(client: WebSocket) {
  return new Promise<void>((resolve) => {
    if (client.readyState !== client.OPEN) return resolve();
    const done = () => {
      client.off('pong', done).off('close', done);
      resolve();
    };
    client.on('pong', done).on('close', done).ping();
  });
}

/** Reads the page's settings, because the server checks signatures with the same keys. */
async function readPageSettings() {
  const file = new URL('../public/settings.json', import.meta.url);
  const text = await readFile(file, 'utf8').catch(() => '{}');
  readSettings(text);
}
