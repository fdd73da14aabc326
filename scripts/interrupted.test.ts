/*
 * Checks what the start script leaves behind when a signal ends it, once during the installation
 * of packages and once during the build. Each test starts the script in a process group of its own
 * with a fresh folder for temporary files, waits for a certain output, signals the group and then
 * reads what is left in that folder.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { cp, mkdtemp, readdir, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';

/** Windows has neither signals nor groups of processes. */
const testOnUnix = test.skipIf(process.platform === 'win32');

async function newFolder() {
  const folder = await mkdtemp(join(tmpdir(), 'interrupted-'));
  onTestFinished(() => rm(folder, { recursive: true }));
  return folder;
}

/** Starts the game as a terminal does, with `npm` in place of the real one, and waits until it says `moment`. */
async function start(cwd: string, moment: string, npm: string) {
  const tools = await newFolder();
  await writeFile(join(tools, 'npm'), `#!/usr/bin/env node\n${npm}`, { mode: 0o755 });
  const files = await newFolder();
  const env = { ...process.env, PATH: `${tools}:${process.env.PATH}`, TMPDIR: files, PORT: '0' };
  // `detached` makes the child the leader of a new group, without which the signal to `-child.pid`
  // would have no group to reach.
  const child = spawn('node', ['scripts/start.mjs'], { cwd, env, detached: true });
  let said = '';
  // Output may arrive in pieces, so it is gathered until the words are complete.
  while (!said.includes(moment)) said += (await once(child.stdout, 'data'))[0];
  const end = async (signal: NodeJS.Signals) => {
    process.kill(-child.pid!, signal);
    await once(child, 'exit');
    return readdir(files);
  };
  return { files, end };
}

testOnUnix('Ctrl+C while packages are installed waits until npm has tidied up', async () => {
  const copy = await newFolder();
  await cp('scripts', join(copy, 'scripts'), { recursive: true });
  // With a lock file but no `node_modules` in the copy, the packages count as missing and `npm` is
  // called.
  await writeFile(join(copy, 'package-lock.json'), '{}');
  const tidyUp = "require('fs').writeFileSync(process.env.TMPDIR + '/tidy', ''); process.exit(1);";
  // Tidying up takes half a second after the signal. The file `tidy` is there at the end only if
  // the script has waited for it.
  const npm = `process.on('SIGINT', () => setTimeout(() => { ${tidyUp} }, 500)); console.log('half done');`;
  const game = await start(copy, 'half done', `${npm} setInterval(() => {}, 1000);`);
  expect(await game.end('SIGINT')).toEqual(['tidy']);
});

testOnUnix.each(['SIGINT', 'SIGHUP'] as const)(
  '%s while the pages are built leaves no files behind',
  async (signal) => {
    const game = await start('.', 'Building', '');
    // Waits for the first temporary file, since an empty folder afterwards would otherwise prove
    // nothing.
    while ((await readdir(game.files)).length === 0);
    expect(await game.end(signal)).toEqual([]);
  },
);
