import { existsSync, mkdtempSync, rmSync } from 'node:fs';
import { createServer } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { root } from './install.mjs';

/**
 * One process serves the pages and, where it exists, the practice server. Gives
 * the address, and a way to end it. A port that is taken is passed over. Servers
 * for tests don't follow changes of the code, and many can run side by side.
 */
export async function serve({ port = 5173, test = false } = {}) {
  const { createServer: createVite } = await import('vite');
  const http = createServer();
  const cache = test ? folderForNow() : undefined;
  const vite = await createVite({
    root,
    appType: 'mpa',
    cacheDir: cache,
    logLevel: test ? 'error' : 'info',
    clearScreen: false,
    server: { middlewareMode: true, hmr: { server: http }, watch: test ? null : undefined },
  });
  const practice = await openPracticeServer(vite, http, test);
  http.on('request', (request, response) => {
    if (!practice?.handle(request, response)) vite.middlewares(request, response);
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

let folders;

/** A folder that goes with this process, however it ends. */
function folderForNow() {
  if (!folders) {
    folders = mkdtempSync(join(tmpdir(), 'test-pages-'));
    process.on('exit', () => rmSync(folders, { recursive: true, force: true }));
  }
  return mkdtempSync(join(folders, 'pages-'));
}

async function openPracticeServer(vite, http, quiet) {
  if (!existsSync(`${root}/server/main.ts`)) return null;
  const { attach } = await vite.ssrLoadModule('/server/main.ts');
  return attach(http, quiet ? { tell: () => {} } : {});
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
