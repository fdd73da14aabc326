import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { fail } from './fail.mjs';

const commands = [
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome',
  'microsoft-edge',
];
const macApps = ['Google Chrome', 'Chromium', 'Microsoft Edge'];
const windowsPrograms = [
  'Google/Chrome/Application/chrome.exe',
  'Chromium/Application/chrome.exe',
  'Microsoft/Edge/Application/msedge.exe',
];

/** The browser that `CHROMIUM` names, the first one on the PATH, or one where macOS and Windows install them. */
export function findChromium() {
  const { env } = process;
  if (env.CHROMIUM && !existsSync(env.CHROMIUM)) fail(`CHROMIUM names no program: ${env.CHROMIUM}`);
  if (env.CHROMIUM) return env.CHROMIUM;
  const onPath = inFolders(commands, (env.PATH ?? '').split(delimiter));
  const onMac = inFolders(
    macApps.map((name) => `${name}.app/Contents/MacOS/${name}`),
    ['/Applications', env.HOME && join(env.HOME, 'Applications')],
  );
  const onWindows = inFolders(windowsPrograms, [
    env.PROGRAMFILES,
    env['PROGRAMFILES(X86)'],
    env.LOCALAPPDATA,
  ]);
  return [...onPath, ...onMac, ...onWindows].find(existsSync);
}

/** The same, for what can't do without: it ends the script when there is none. */
export const chromiumPath = () =>
  findChromium() ??
  fail('Chromium or Chrome has to be there: install it, or set CHROMIUM to the path of its program.');

const inFolders = (files, folders) =>
  files.flatMap((file) => folders.filter(Boolean).map((folder) => join(folder, file)));
