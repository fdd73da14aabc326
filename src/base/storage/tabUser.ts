import { hosts } from '../../platform/hosts';
import { quietly } from './textTables';

const USER = 'numid';
const LEAVING = 'leaving';

/**
 * Who signed in last in this tab; 0 in a new one. A page that loads anew goes on as that user, whoever has signed in in
 * another tab.
 */
export const tabUser = () => Number(quietly(() => hosts.tab.read(USER))) || 0;

export function keepTabUser(user: number) {
  quietly(() => hosts.tab.write(USER, String(user)));
  quietly(() => hosts.tab.remove(LEAVING));
}

/** The user chooses another account, and goes on doing so if the page loads anew before somebody signs in. */
export const leaveTab = () => quietly(() => hosts.tab.write(LEAVING, '1'));
export const isLeavingTab = () => quietly(() => hosts.tab.read(LEAVING)) !== null;
