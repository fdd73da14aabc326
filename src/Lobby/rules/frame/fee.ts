import { g_the_global_data } from '../../../base/class_global_data';
import { parseObject } from '../../../base/storage/TableStore';

/** The cost of opening a friend room. */
interface Fee {
  isPaidInGold: boolean;
  /** In diamonds or gold. */
  price: number;
  /** Gold that the owner must have besides, to play with. */
  stake: number;
}

const LONG_ROOM = 8;
const PAID_IN_DIAMONDS = 1;
const PAID_IN_GOLD = 2;
/** The configuration sets the gold fee as a digit; this is the gold for 1. */
const GOLD_STEP = 5000;

/** Reads the fee from the stored rules of a game; null when they are unreadable. */
export function readFee(kind: number, rules: string): Fee | null {
  const rule = parseObject(rules);
  if (!rule) return null;
  const isLong = Number(rule.js ?? 4) === LONG_ROOM;
  const type = Number(rule.feetype ?? PAID_IN_DIAMONDS);
  if (type === PAID_IN_DIAMONDS) return { isPaidInGold: false, price: isLong ? 3 : 2, stake: 0 };
  if (type !== PAID_IN_GOLD) return { isPaidInGold: false, price: 0, stake: 0 };
  const base = Number((kind === 298 || kind === 299 ? rule.base : rule.df) ?? 1);
  return { isPaidInGold: true, price: goldFee(kind, isLong), stake: base * g_the_global_data.m_nBaseMul };
}

function goldFee(kind: number, isLong: boolean) {
  const digits = g_the_global_data.m_MapGameDiamondFee.find(kind);
  if (!digits) return isLong ? 20_000 : 10_000;
  return GOLD_STEP * Number(digits[isLong ? 1 : 0]);
}
