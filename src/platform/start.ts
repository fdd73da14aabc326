import { hosts } from './hosts';
import { type PlatformName, runOn } from './profile';
import { browserStore } from './stores';

const names: PlatformName[] = ['android', 'ios', 'browser', 'minigame'];

/**
 * Switches in the page's address, for developers: `?platform=ios` shows the client as it is elsewhere,
 * `?store=2` keeps apart what a second tab remembers, so that two users can play side by side.
 */
export function readSwitches(query: string): void {
  const asked = new URLSearchParams(query);
  const platform = names.find((name) => name === asked.get('platform'));
  if (platform) runOn(platform);
  const store = asked.get('store');
  if (store) hosts.store = browserStore(`${store}/`);
}
