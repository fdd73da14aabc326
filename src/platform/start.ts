import { hosts } from './hosts';
import { type PlatformName, runOn } from './profile';
import { browserStore } from './stores';

const names: PlatformName[] = ['android', 'ios', 'browser', 'minigame'];

/**
 * Switches in the page's address, for developers: `?platform=ios` shows the client as it is elsewhere,
 * `?store=2` keeps apart what a second tab remembers, so that two users can play side by side, and `?edition=298`
 * begins as another edition, which remembers things of its own. Gives that edition.
 */
export function readSwitches(query: string): number | undefined {
  const asked = new URLSearchParams(query);
  const platform = names.find((name) => name === asked.get('platform'));
  if (platform) runOn(platform);
  const edition = asked.get('edition');
  const own = [edition, asked.get('store')].filter(Boolean);
  if (own.length > 0) hosts.store = browserStore(`${own.join('/')}/`);
  return Number(edition) || undefined;
}
