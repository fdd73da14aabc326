import { existsSync } from 'node:fs';
import { findChromium } from './lib/chromium.mjs';
import { installPackages, run } from './lib/install.mjs';

installPackages();
installBrowser();
run('npx', ['tsc', '--noEmit']);
run('npx', ['biome', 'check', '--diagnostic-level=error', '.']);
run('node', ['scripts/records.mjs']);
run('npx', ['vite', 'build', '--logLevel', 'warn']);
run('npx', ['vitest', 'run']);

function installBrowser() {
  if (findChromium()) return;
  if (process.getuid?.() === 0 && existsSync('/etc/debian_version')) {
    console.log('Installing Chromium …');
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
    run('apt-get', ['update', '-qq'], { env });
    run('apt-get', ['install', '-y', '-qq', 'chromium'], { env });
  }
  if (findChromium()) return;
  console.error(
    'The tests need Chromium or Chrome: install it, or set CHROMIUM to the path of its program, and run npm test again.',
  );
  process.exit(1);
}
