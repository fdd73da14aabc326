import { existsSync } from 'node:fs';
import { createServer } from 'node:http';
import { root } from './install.mjs';

/**
 * One process serves the pages and, where it exists, the practice server. Gives
 * the address, and a way to end it. A port that is taken is passed over. Pages
 * follow changes of the code, unless it is for a test.
 */
export async function serve({ port = 5173, test = false } = {}) {
  const { createServer: createVite } = await import('vite');
  const http = createServer();
  const vite = await createVite({
    root,
    appType: 'mpa',
    logLevel: test ? 'error' : 'info',
    clearScreen: false,
    server: { middlewareMode: true, ...(test ? { hmr: false, watch: null } : { hmr: { server: http } }) },
  });
  const practice = await openPracticeServer(vite, http);
  http.on('request', (request, response) => {
    if (!practice?.handle?.(request, response)) vite.middlewares(request, response);
  });
  const address = `http://127.0.0.1:${await listen(http, port)}/`;
  const close = async () => {
    await practice?.close();
    await vite.close();
    http.closeAllConnections();
    http.close();
  };
  return { address, close };
}

async function openPracticeServer(vite, http) {
  if (!existsSync(`${root}/server/main.ts`)) return null;
  const { attach, handle } = await vite.ssrLoadModule('/server/main.ts');
  return { handle, ...(await attach(http, {})) };
}

function listen(http, port) {
  return new Promise((resolve, reject) => {
    http.on('error', (error) => {
      if (error.code !== 'EADDRINUSE' || port === 0) reject(error);
      else http.listen(++port, '127.0.0.1');
    });
    http.on('listening', () => resolve(http.address().port));
    http.listen(port, '127.0.0.1');
  });
}
