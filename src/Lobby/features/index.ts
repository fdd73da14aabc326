import { activities } from './activities';
import { bank } from './bank';
import { capsules } from './capsules';
import { daily } from './daily';
import { exchange } from './exchange';
import type { Feature } from './Feature';
import { friends } from './friends';
import { help } from './help';
import { market } from './market';
import { notices } from './notices';
import { profile } from './profile';
import { promotion } from './promotion';
import { quickPay } from './quickPay';
import { quit } from './quit';
import { ranks } from './ranks';
import { records } from './records';
import { settings } from './settings';
import { shop } from './shop';

/** Buttons along the foot, in this order. Those that do not fit are in the menu. */
export const onBar = [
  daily,
  notices,
  friends,
  records,
  settings,
  activities,
  capsules,
  ranks,
  market,
  help,
  quit,
];
/** Buttons at the upper right. */
export const inHead = [bank, exchange, promotion];
/** All features of the lobby. */
export const features: Feature[] = [...onBar, ...inHead, shop, profile, quickPay];

export const entriesOf = (some: readonly Feature[]) => some.flatMap(({ entry }) => entry ?? []);
