/*
 * Runs the whole check in a fixed order: browser and packages first, then types, style and
 * records, and at last the build and the tests.
 */
import { existsSync } from 'node:fs';
import { chromiumPath, findChromium } from './lib/chromium.mjs';
import { fail } from './lib/fail.mjs';
import { attempt, installPackages, run } from './lib/install.mjs';

// An argument is refused with the command that runs a part.
if (process.argv[2])
  fail(`npm test runs everything; for a part of it: npx vitest run --project rules ${process.argv[2]}`);
installBrowser();
installPackages();
run('npx', ['tsc', '--noEmit']);
run('npx', ['biome', 'check', '--error-on-warnings', '.']);
run('node', ['scripts/records.mjs']);
run('npx', ['vite', 'build', '--logLevel', 'warn']);
run('npx', ['vitest', 'run']);

/** Installs Chromium where that is simple. */
function installBrowser() {
  // `apt-get` needs root and a Debian system; `getuid` does not exist on Windows.
  if (!findChromium() && process.getuid?.() === 0 && existsSync('/etc/debian_version')) {
    console.log('Installing Chromium …');
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
    attempt('apt-get', ['update', '-qq'], { env });
    attempt('apt-get', ['install', '-y', '-qq', 'chromium'], { env });
  }
  chromiumPath();
}
