import { g_the_global_data } from '../../base/class_global_data';
import { SHOW_BANK, SHOW_DIAMOND2GOLD } from '../../base/lobby_define';
import { parseObject } from '../../base/storage/TableStore';
import { packFor } from '../../Public/goldRefusal';
import { isWeChatGame } from '../../platform/profile';
import { ownGold } from './entryLimits';
import type { Notice } from './Offers';

/** What opening a friend room takes. */
interface Fee {
  isPaidInGold: boolean;
  diamonds?: number;
  gold?: number;
}

const LONG_ROOM = 8;
const PAID_IN_DIAMONDS = 1;
const PAID_IN_GOLD = 2;
/** Gold for a digit of the fee that the configuration sets, and for a diamond in the shop. */
const GOLD_STEP = 5000;
/** Diamonds that stay with the user when the exchange into gold is offered. */
const KEPT_DIAMONDS = 18;

/** Reads the fee out of a game's rules as its dialog stored them; null when they are unreadable. */
export function readFee(kind: number, rules: string): Fee | null {
  const rule = parseObject(rules);
  if (!rule) return null;
  const isLong = Number(rule.js ?? 4) === LONG_ROOM;
  const type = Number(rule.feetype ?? PAID_IN_DIAMONDS);
  if (type === PAID_IN_DIAMONDS) return { isPaidInGold: false, diamonds: isLong ? 3 : 2 };
  if (type !== PAID_IN_GOLD) return { isPaidInGold: false };
  const base = Number((kind === 298 || kind === 299 ? rule.base : rule.df) ?? 1);
  return { isPaidInGold: true, gold: goldFee(kind, isLong) + base * g_the_global_data.m_nBaseMul };
}

function goldFee(kind: number, isLong: boolean) {
  const digits = g_the_global_data.m_MapGameDiamondFee.find(kind);
  if (!digits) return isLong ? 20_000 : 10_000;
  return GOLD_STEP * Number(digits[isLong ? 1 : 0]);
}

/** What the user is told who carries less gold than the room takes, and where the rest may come from. */
export function lackOfGold(needed: number): Notice | undefined {
  const { _long_gold: gold, _int_diamond: diamonds } = g_the_global_data._the_user_data;
  if (gold >= needed) return undefined;
  const text = `至少需要${needed}金币才能创建房间`;
  if (ownGold() >= needed) return { text, question: ', 是否使用保险箱取出金币？', offer: SHOW_BANK };
  if (isWeChatGame()) return { text: `创建房间失败!(${needed})` };
  if (GOLD_STEP * (diamonds - KEPT_DIAMONDS) + gold >= needed)
    return { text, question: ', 是否去兑换金币？', offer: SHOW_DIAMOND2GOLD };
  return { text, question: ', 是否去充值？', offer: packFor(needed - gold) };
}
