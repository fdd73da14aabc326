import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { build, preview, runnerImport } from 'vite';
import { root } from './install.mjs';

const PAGES = ['index.html', 'gallery.html'];

/**
 * One process serves game, gallery and practice server, on loopback unless
 * `host` says otherwise. Gives its addresses, and a way to end it. A port that is
 * taken is passed over. The pages are built first, which takes a few seconds and
 * lets them open at once; while somebody works on them (`watch`) they are built
 * anew after each change.
 */
export async function serve({
  host = '127.0.0.1',
  port = 5173,
  watch = false,
  quiet = false,
  pages = PAGES,
} = {}) {
  const outDir = mkdtempSync(join(tmpdir(), 'pages-'));
  process.on('exit', () => rmSync(outDir, { recursive: true, force: true }));
  const builders = await buildPages(pages, outDir, watch);
  const { module } = await runnerImport(`${root}server/main.ts`, { root, logLevel: 'warn' });
  let practice;
  const server = await preview({
    root,
    appType: 'mpa',
    logLevel: 'error',
    build: { outDir },
    preview: { host, port },
    plugins: [before((request, response) => practice.handle(request, response))],
  });
  practice = await module.attach(server.httpServer, quiet ? { tell: () => {}, hasDailyGifts: false } : {});
  const close = async () => {
    await practice.close();
    await Promise.all(builders.map((builder) => builder.close?.()));
    await server.close();
  };
  const { local, network } = server.resolvedUrls;
  const addresses = [...local, ...network];
  return { address: addresses[0], addresses, close };
}

/**
 * With the hook for tests, which pages for players don't have. Each page by itself: what it shares with another one
 * would come in hundreds of small files.
 */
async function buildPages(pages, outDir, watch) {
  process.env.NODE_ENV = 'development';
  return await Promise.all(pages.map((page) => buildPage(`${root}${page}`, outDir, watch)));
}

async function buildPage(input, outDir, watch) {
  const options = { outDir, emptyOutDir: false, reportCompressedSize: false, rolldownOptions: { input } };
  const built = await build({
    root,
    logLevel: 'warn',
    build: { ...options, watch: watch ? {} : null },
  });
  if (watch) await new Promise((done) => built.on('event', ({ code }) => code === 'END' && done()));
  return built;
}

/** Lets the practice server answer what is its own before files are looked for. */
function before(handle) {
  return {
    name: 'practice-server',
    configurePreviewServer({ middlewares }) {
      middlewares.use((request, response, next) => handle(request, response) || next());
    },
  };
}
