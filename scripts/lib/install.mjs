import './node.mjs';
import { spawnSync } from 'node:child_process';
import { statSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('../..', import.meta.url));

const time = (path) => statSync(root + path, { throwIfNoEntry: false })?.mtimeMs ?? 0;

/** Installs the packages if they are missing, or if the lock file has changed since. */
export function installPackages() {
  if (time('node_modules/.package-lock.json') >= time('package-lock.json')) return;
  console.log('Installing packages …');
  // Ctrl+C reaches npm, too, which then needs seconds to tidy up. The script ends after it; the second time, at once.
  process.once('SIGINT', () => process.exit());
  run('npm', ['ci', '--no-audit', '--no-fund']);
}

/** Runs a command, and ends the script if it fails. */
export function run(command, args) {
  const status = attempt(command, args);
  if (status !== 0) process.exit(status);
}

/** Runs a command, and gives its exit code. */
export function attempt(command, args, options = {}) {
  const settings = { cwd: root, stdio: 'inherit', ...options };
  // On Windows only a shell finds npm and npx, and it takes a single string.
  const { status, error } =
    process.platform === 'win32'
      ? spawnSync([command, ...args].join(' '), { ...settings, shell: true })
      : spawnSync(command, args, settings);
  if (error) console.error(error.message);
  return status ?? 1;
}
