import { spawnSync } from 'node:child_process';
import { statSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('../..', import.meta.url));

const time = (path) => statSync(root + path, { throwIfNoEntry: false })?.mtimeMs ?? 0;

/** Installs the packages when there are none, or other ones than the lock file now names. */
export function installPackages() {
  if (time('node_modules/.package-lock.json') >= time('package-lock.json')) return;
  console.log('Installing packages …');
  run('npm', ['ci', '--no-audit', '--no-fund']);
}

/** Runs a command that the rest cannot do without. */
export function run(command, args, options = {}) {
  const shell = process.platform === 'win32';
  const { status, error } = spawnSync(command, args, { cwd: root, stdio: 'inherit', shell, ...options });
  if (error) console.error(error.message);
  if (status !== 0) process.exit(status ?? 1);
}
