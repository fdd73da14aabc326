import { mkdtempSync, readdirSync, rmSync, statSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { finished } from 'node:stream';
import { setTimeout } from 'node:timers/promises';
import { build, preview, runnerImport } from 'vite';
import { root } from './install.mjs';
import { oldBuilds } from './oldBuilds.mjs';
import { freePort } from './place.mjs';

const PAGES = ['index.html', 'gallery.html'];

/**
 * Serves the game, the gallery and the practice server in one process, on loopback unless `host` says
 * otherwise. Returns the addresses and a function that ends it. If the port is taken, the next free one is
 * used. The pages are built first, which takes a few seconds and lets them open at once; with `watch` they
 * are built anew after each change, for as long as the process runs.
 */
export async function serve({
  host = '127.0.0.1',
  port = 5173,
  watch = false,
  quiet = false,
  pages = PAGES,
} = {}) {
  const outDir = mkdtempSync(join(tmpdir(), 'pages-'));
  const tidyUp = () => remove(outDir);
  process.on('exit', tidyUp);
  const old = oldBuilds(outDir);
  await buildPages(pages, outDir, watch, old);
  const { module } = await runnerImport(`${root}server/main.ts`, { root, logLevel: 'warn' });
  let practice;
  const server = await preview({
    root,
    appType: 'mpa',
    logLevel: 'error',
    build: { outDir },
    preview: { host, port: await freePort(host, port) },
    plugins: [
      before((request, response) => {
        old.noteAsked(request.url);
        return practice.handle(request, response);
      }),
    ],
  });
  practice = await module.attach(server.httpServer, quiet ? { tell: () => {}, hasDailyGifts: false } : {});
  const close = async () => {
    await practice.close();
    await server.close();
    // Tests run in threads, which end without a word.
    tidyUp();
  };
  const { local, network } = server.resolvedUrls;
  const addresses = [...local, ...network];
  return { address: addresses[0], addresses, close };
}

/**
 * Removes a folder. On Windows a virus scanner may hold a file for a moment; what it holds for longer stays. `rmSync` has
 * retries of its own, but from Node 24 on it doesn't wait between them.
 */
function remove(folder) {
  for (let tries = 0; tries < 10; tries++) {
    try {
      return rmSync(folder, { recursive: true, force: true });
    } catch {
      Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, 100);
    }
  }
}

/**
 * Builds the pages with the hook for tests, which pages for players don't have. Each page is built by itself:
 * shared code would be split into hundreds of small files.
 */
async function buildPages(pages, outDir, watch, old) {
  process.env.NODE_ENV = 'development';
  await Promise.all(pages.map((page) => buildPage(page, outDir, watch, old)));
}

async function buildPage(page, outDir, watch, old) {
  const options = {
    outDir,
    emptyOutDir: false,
    reportCompressedSize: false,
    // Errors call classes and functions by the names that a developer knows.
    minify: !watch,
    rolldownOptions: { input: root + page },
  };
  const plugins = [old.pluginFor(page)];
  const start = () =>
    build({ root, plugins, logLevel: 'warn', build: { ...options, watch: watch ? {} : null } });
  return watch ? keepBuilt(start) : start();
}

/** Builds a page, and anew after each change. */
async function keepBuilt(start) {
  let seen = sources();
  const watcher = await start();
  await new Promise((done) => {
    watcher.on('event', ({ code }) => {
      if (code === 'START') seen = sources();
      if (code === 'END' || code === 'ERROR') done();
      if (code !== 'ERROR') return;
      watcher.close();
      startAgain(start, seen);
    });
  });
}

/**
 * Starts a failed build again after the next change. Its own watcher does not see files that were missing, as
 * happens while another branch is checked out.
 */
async function startAgain(start, seen) {
  console.error('The page stays as it was; the next change builds it again.\n');
  while (sources() === seen) await setTimeout(500);
  const now = sources();
  await keepBuilt(start).catch(() => startAgain(start, now));
}

/** The files of the pages with their times: another text after each change. */
function sources() {
  const time = (file) => statSync(root + file, { throwIfNoEntry: false })?.mtimeMs;
  const filesIn = (folder) =>
    readdirSync(root + folder, { recursive: true }).map((name) => `${folder}/${name}`);
  try {
    const files = [...PAGES, 'vite.config.ts', ...['src', 'gallery', 'scripts'].flatMap(filesIn)];
    return files.map((file) => `${file} ${time(file)}`).join();
  } catch {
    // A folder went while it was read.
    return '';
  }
}

/** Lets the practice server answer its own paths before files are looked for. */
function before(handle) {
  return {
    name: 'practice-server',
    configurePreviewServer({ httpServer, middlewares }) {
      guard(httpServer);
      middlewares.use((request, response, next) => handle(request, response) || next());
    },
  };
}

/**
 * Keeps from the preview server what it would not outlive: addresses that can't be read, some of which end it before
 * any plugin sees them, files that can't be opened, and files that stay open because the client has gone. Who asks for
 * parts that it would misread gets the whole file, as the standard allows.
 */
function guard(httpServer) {
  const [serve] = httpServer.listeners('request');
  httpServer.off('request', serve).on('request', (request, response) => {
    response.on('pipe', (file) => {
      file.on('error', () => response.destroy());
      finished(response, () => file.destroy());
    });
    if (!isPart(request.headers.range)) delete request.headers.range;
    if (isReadable(request.url)) serve(request, response);
    else response.writeHead(404).end();
  });
}

function isReadable(address) {
  try {
    return address.startsWith('/') && decodeURIComponent(address.split('?', 1)[0]) !== '';
  } catch {
    return false;
  }
}

const isPart = (range = '') => {
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(range) ?? [];
  return from !== undefined && (to === '' || Number(from) <= Number(to));
};
