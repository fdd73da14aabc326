import { g_the_global_data } from '../../base/class_global_data';
import { GOLD_FOR_DIAMOND } from '../../base/facts/prices';
import { SHOW_BANK, SHOW_DIAMOND2GOLD } from '../../base/lobby_define';
import { packFor } from '../../Public/pay/goldRefusal';
import { isWeChatGame } from '../../platform/profile';
import { ownGold } from './entryLimits';
import type { Notice } from './Offers';

/** Diamonds that the user keeps when an exchange into gold is offered. */
const KEPT_DIAMONDS = 18;

/** The message for a user with less gold than the room needs, and the offer that can bring the rest. */
export function lackOfGold(needed: number): Notice | undefined {
  const { _long_gold: gold, _int_diamond: diamonds } = g_the_global_data._the_user_data;
  if (gold >= needed) return undefined;
  const text = `至少需要${needed}金币才能创建房间`;
  if (ownGold() >= needed) return { text, question: ', 是否使用保险箱取出金币？', offer: SHOW_BANK };
  if (isWeChatGame()) return { text: `创建房间失败!(${needed})` };
  if (GOLD_FOR_DIAMOND * (diamonds - KEPT_DIAMONDS) + gold >= needed)
    return { text, question: ', 是否去兑换金币？', offer: SHOW_DIAMOND2GOLD };
  return { text, question: ', 是否去充值？', offer: packFor(needed - gold) };
}
