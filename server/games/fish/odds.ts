import { FishType } from '../../../src/Game311/common/GameDefine311';

/** Part of all stakes that players win back in the long run. */
export const RETURN = 0.96;

/** Points for one shot, by the cannon's level. */
export const stakes = [1, 2, 5, 10, 20, 50, 100];

/**
 * What a fish pays for one shot, in stakes, by its kind. For bosses and the gift carp the server sets it anew
 * each time.
 */
export const multiples = [
  ...[2, 2, 3, 3, 4, 5, 5, 6, 7, 8, 9, 10, 12, 14, 15],
  ...[18, 20, 22, 25, 28, 30, 33, 36, 40],
  ...[45, 50, 60, 70, 80, 90, 100, 120],
  ...[100, 100, 100, 20],
];

/** The multiple of a boss grows by `more` each time that one gets away. */
export const boss = { start: 100, more: 20, seconds: 40 };

/** Seconds that a cannon can follow a fish. */
export const AIM_SECONDS = 30;

/** Paying hits that a boss takes; each pays the same part of its multiple. */
export const BOSS_LIVES = 10;

export const gift = { least: 8, most: 30, seconds: 24 };

interface Group {
  from: number;
  to: number;
  /** Part of all shoals that belong to this group. */
  share: number;
  /** Seconds that it swims. */
  seconds: number;
  /** Most fish that come side by side. */
  shoal: number;
}

/** The kinds of fish, without bosses and gifts. */
export const groups: Group[] = [
  { from: 1, to: 8, share: 0.46, seconds: 16, shoal: 5 },
  { from: 9, to: FishType.FT_SHIZI_YU, share: 0.27, seconds: 18, shoal: 2 },
  { from: 16, to: FishType.FT_SHUIMU, share: 0.19, seconds: 20, shoal: 1 },
  { from: FishType.FT_XIAOSHA_YU, to: FishType.FT_GOLD_SHUANGJI_SHARK, share: 0.08, seconds: 24, shoal: 1 },
];

export const secondsOf = (kind: number) =>
  groups.find(({ from, to }) => kind >= from && kind <= to)?.seconds ?? boss.seconds;
