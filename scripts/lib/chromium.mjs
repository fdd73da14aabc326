import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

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

const inFolders = (files, folders) =>
  files.flatMap((file) => folders.filter(Boolean).map((folder) => join(folder, file)));
