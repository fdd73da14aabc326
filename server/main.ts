import { readFile } from 'node:fs/promises';
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Duplex } from 'node:stream';
import { WebSocketServer } from 'ws';
import { applySettings } from '../src/base/settings';
import { bankLine } from './bankLine';
import { guarded, Timers } from './clock';
import { Gate } from './gate/Gate';
import { handleWeb } from './http/webPaths';
import { logonLine } from './logon/logonLine';
import { defaults, type ServerOptions } from './options';
import { roomsOf } from './rooms/catalogue';
import { Room } from './rooms/Room';
import { roomLine } from './rooms/roomLine';
import { Rounds } from './rounds/Rounds';
import { recordLine } from './rounds/recordLine';
import { Passes } from './users/Passes';
import { Users } from './users/Users';
import type { World } from './World';
import { Line } from './wire/Line';

export interface PracticeServer {
  /** False: the path belongs to somebody else. */
  handle(request: IncomingMessage, response: ServerResponse): boolean;
  /** Runs a line of text across all screens. */
  announce(text: string): void;
  close(): Promise<void>;
}

/** Everything that a client talks to, on the WebSockets and a few paths of one HTTP server. */
export async function attach(http: Server, options: Partial<ServerOptions> = {}): Promise<PracticeServer> {
  await readPageSettings();
  const world = createWorld({ ...defaults, ...options });
  const gate = new Gate(world);
  const kinds: Record<string, (line: Line) => void> = {
    login: (line) => logonLine(world, line),
    aux: (line) => bankLine(world, line),
    gate: (line) => gate.open(line),
    9009: (line) => recordLine(world, line),
  };
  for (const room of world.rooms) kinds[room.info.port] = (line) => roomLine(room, line);

  const sockets = new WebSocketServer({ noServer: true, maxPayload: 4096, perMessageDeflate: false });
  const upgrade = (request: IncomingMessage, socket: Duplex, head: Buffer) => {
    const path = request.url?.slice(1) ?? '';
    if (Object.hasOwn(kinds, path)) {
      sockets.handleUpgrade(request, socket, head, (client) => {
        const address = request.socket.remoteAddress ?? '';
        kinds[path](new Line(client, address, world.clock, world.options.onFault));
      });
    } else if (http.listenerCount('upgrade') === 1) socket.destroy();
  };
  http.on('upgrade', upgrade);
  world.options.tell(`\n  Accounts test01 to test04, password ${world.options.testPassword}`);

  return {
    handle: handleWeb,
    announce: (text) => gate.announce(text),
    async close() {
      http.off('upgrade', upgrade);
      world.clock.stopAll();
      for (const client of sockets.clients) client.terminate();
      sockets.close();
    },
  };
}

/** The practice server alone, without pages; port 0 takes any free one. */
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

/** Page and server sign with one key, so what the page chose holds here too. */
async function readPageSettings() {
  const file = new URL('../public/settings.json', import.meta.url);
  const text = await readFile(file, 'utf8').catch(() => '{}');
  applySettings(JSON.parse(text));
}

function createWorld(options: ServerOptions): World {
  const clock = new Timers(guarded(options.clock, options.onFault));
  const world: World = {
    options,
    clock,
    random: options.random,
    users: new Users(options.testPassword),
    passes: new Passes(clock),
    rounds: new Rounds(),
    rooms: [],
    members: new Map(),
  };
  world.rooms.push(...roomsOf(options.games).map((info) => new Room(info, world)));
  return world;
}
