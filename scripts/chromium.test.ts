import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { afterEach, expect, test, vi } from 'vitest';
import { findChromium } from './lib/chromium.mjs';

const folder = mkdtempSync(join(tmpdir(), 'browsers-'));
// This computer may have a browser in its usual place, too.
vi.mock('node:fs', async (load) => {
  const fs = await load<typeof import('node:fs')>();
  return { ...fs, existsSync: (path: string) => path.startsWith(folder) && fs.existsSync(path) };
});
afterEach(() => {
  vi.unstubAllEnvs();
  rmSync(folder, { recursive: true, force: true });
});

test.each([
  ['HOME', 'Applications/Microsoft Edge.app/Contents/MacOS/Microsoft Edge'],
  ['PROGRAMFILES', 'Google/Chrome/Application/chrome.exe'],
  ['LOCALAPPDATA', 'Chromium/Application/chrome.exe'],
  ['PATH', 'google-chrome'],
])('a browser under %s is found: %s', (name, file) => {
  for (const other of ['CHROMIUM', 'PATH', 'HOME', 'PROGRAMFILES', 'PROGRAMFILES(X86)', 'LOCALAPPDATA'])
    vi.stubEnv(other, other === name ? folder : '');
  const program = join(folder, file);
  mkdirSync(dirname(program), { recursive: true });
  writeFileSync(program, '');
  expect(findChromium()).toBe(program);
});
