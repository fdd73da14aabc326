import { once } from 'node:events';
import { get, type IncomingMessage } from 'node:http';
import { expect, test } from 'vitest';
import { serve } from './lib/serve.mjs';

test('addresses that nobody can read are not found, and the server goes on', async () => {
  const server = await serve({ port: 0, quiet: true, pages: [] });
  const { port } = new URL(server.address);
  const ask = async (path: string) => {
    const [answer]: IncomingMessage[] = await once(get({ port, path, agent: false }), 'response');
    return answer.resume().statusCode;
  };
  for (const path of ['/%.html', '/face/%ff', 'http://[', '*']) expect(await ask(path), path).toBe(404);
  expect(await ask('/mobile/getip.php?%')).toBe(200);
  await server.close();
});
