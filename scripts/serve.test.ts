/*
 * Starts the server on this machine and checks how it answers odd requests, finds a port and
 * cleans up. Each test closes its own server, since an open one would keep its port.
 */
import { once } from 'node:events';
import { mkdtemp, readdir, rmdir } from 'node:fs/promises';
import { get, type IncomingMessage } from 'node:http';
import { type AddressInfo, createServer, Server } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test, vi } from 'vitest';
import { placeToServe } from './lib/place.mjs';
import { serve } from './lib/serve.mjs';

test('addresses that nobody can read are not found, the server goes on, and a second one can start beside it', async () => {
  const server = await serve({ port: 0, quiet: true, pages: [] });
  const { port } = new URL(server.address);
  const ask = async (path: string) => {
    // `get` sends the path as it stands, while `fetch` would parse it as part of an address first.
    const [answer]: IncomingMessage[] = await once(get({ port, path, agent: false }), 'response');
    return answer.resume().statusCode;
  };
  // The first two have broken percent codes, the third is no complete address. The later request
  // shows that the server outlived them.
  for (const path of ['/%.html', '/face/%ff', 'http://[', '*']) expect(await ask(path), path).toBe(404);
  expect(await ask('/mobile/getip.php?%')).toBe(200);
  await expect(placeToServe({ HOST: '', PORT: port })).resolves.toMatchObject({ port: Number(port) });
  await server.close();
});

// One port is really in use and the next two are refused, so the server has to end up at `port +
// 3` or higher.
test('ports that the system refuses are passed over like used ones', async () => {
  const other = createServer().listen(0, '127.0.0.1');
  await once(other, 'listening');
  const { port } = other.address() as AddressInfo;
  const listen = Server.prototype.listen;
  const spy = vi.spyOn(Server.prototype, 'listen').mockImplementation(function (this: Server, ...place) {
    const isRefused = [port + 1, port + 2].includes(Number(place[0]));
    // A real `listen` reports its failure later, as an event, so this one does too.
    if (isRefused) process.nextTick(() => this.emit('error', Object.assign(new Error(), { code: 'EACCES' })));
    return isRefused ? this : listen.apply(this, place);
  });
  // Runs after a failure as well, so that no later test meets the changed prototype.
  onTestFinished(() => {
    spy.mockRestore();
    other.close();
  });
  const server = await serve({ port, quiet: true, pages: [] });
  expect(Number(new URL(server.address).port)).toBeGreaterThan(port + 2);
  await server.close();
});

test('who asks for a part of a file gets it, or the whole file when the part makes no sense; no files stay behind', async () => {
  const files = await mkdtemp(join(tmpdir(), 'served-'));
  // Has to be set before the server starts, so that its temporary files land in the folder checked
  // below.
  vi.stubEnv('TMPDIR', files);
  const server = await serve({ port: 0, quiet: true, pages: ['index.html'] });
  const ask = async (headers = {}) => {
    const answer = await fetch(`${server.address}settings.json`, { headers });
    return [answer.status, await answer.text()] as const;
  };
  const whole = await ask();
  // Both ends of a range count: bytes 1 to 2 are two bytes, hence `slice(1, 3)`.
  expect(await ask({ range: 'bytes=1-2' })).toEqual([206, whole[1].slice(1, 3)]);
  for (const range of ['bytes=5-1', 'bytes=x']) expect(await ask({ range }), range).toEqual(whole);
  await server.close();
  vi.unstubAllEnvs();
  expect(await readdir(files)).toEqual([]);
  await rmdir(files);
});
