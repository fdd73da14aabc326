import { parseObject } from '../../src/base/storage/TableStore';
import type { TableRules } from '../games/TableGame';

/**
 * Gold that a player must carry for each point of the base score. Clients get it as "bm" in the
 * configuration.
 */
const GOLD_PER_BASE = 2000;

/** The rules that a client has chosen: all whole numbers among them, and the usual values for the rest. */
export function readRules(text: string): TableRules {
  const given = Object.entries(parseObject(text) ?? {}).filter(([, value]) => Number.isSafeInteger(value));
  const rules = Object.fromEntries(given) as Record<string, number | undefined>;
  // Two of the games name the base score `base`.
  const { df = rules.base ?? 1 } = rules;
  return {
    ...rules,
    js: rules.js === 8 ? 8 : 4,
    df: Math.min(100, Math.max(1, df)),
    feetype: rules.feetype === 2 ? 2 : 1,
  };
}

export const isAboutGold = (rules: TableRules) => rules.feetype === 2;

/** What the owner pays after the first round. */
export function tableFee(rules: TableRules) {
  const isLong = rules.js === 8;
  return isAboutGold(rules) ? { gold: isLong ? 20_000 : 10_000 } : { diamonds: isLong ? 3 : 2 };
}

/** Gold that a player must carry: enough to lose, and for the owner the fee as well. */
export function goldNeeded(rules: TableRules, isOwner: boolean) {
  if (!isAboutGold(rules)) return 0;
  return rules.df * GOLD_PER_BASE + (isOwner ? (tableFee(rules).gold ?? 0) : 0);
}
