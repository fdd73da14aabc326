import { patient, reliable } from './hostAnswers';
import { type GameHost, hosts, rememberIn } from './hosts';
import { type PlatformName, platformName, runOn } from './profile';
import { sockets } from './sockets';

const names: PlatformName[] = ['android', 'ios', 'browser', 'minigame'];

/**
 * Switches in the page's address, for developers: `?try-platform=ios` shows the client as it is elsewhere,
 * `?try-store=2` keeps apart what a second tab remembers, so that two users can play side by side, and
 * `?try-edition=298` begins as another edition, which remembers things of its own. Gives that edition. Links to the game
 * carry plainer names that others have added.
 */
export function readSwitches(query: string) {
  const asked = new URLSearchParams(query);
  const platform = names.find((name) => name === asked.get('try-platform'));
  if (platform) runOn(platform);
  const edition = asked.get('try-edition');
  const own = [edition, asked.get('try-store')].filter(Boolean).join('/');
  if (own) rememberIn(own);
  return Number(edition) || undefined;
}

/**
 * Takes over what stands around the page. Gives the names of what the platform needs and its host does not offer:
 * nothing happens where the client asks for that.
 */
export function meetHost(host = globalThis.gameHost) {
  if (host) runOn(host.platform);
  if (platformName() === 'browser') return [];
  const part = platformName() === 'minigame' ? 'miniGame' : 'native';
  const { openTask = sockets.openTask, platform: _, ...parts }: Partial<GameHost> = host ?? {};
  // The host's own object stays: what it offers may belong to a class of its own.
  const offered: object = parts[part] ?? {};
  const missing = Object.entries(hosts[part]).filter(([name]) => !(name in offered));
  const whole =
    part === 'miniGame'
      ? reliable(offered, hosts.miniGame)
      : Object.assign(offered, Object.fromEntries(missing));
  Object.assign(hosts, parts, { [part]: whole });
  if (parts.request) hosts.request = patient(parts.request);
  sockets.openTask = openTask;
  return missing.map(([name]) => `${part}.${name}`);
}
