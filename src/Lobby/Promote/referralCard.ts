import { g_config } from '../../base/class_config';
import { g_the_global_data } from '../../base/class_global_data';
import { CopyAndOpenWX } from '../../base/screen';

/**
 * Sends a card with the user's code. A new player who opens the mini game by it has named the user already.
 */
export function sendReferralCard(user: number) {
  const picture = g_config.m_strShareImgUrl.find(g_the_global_data.get_kind_id() === 298 ? 298 : 0);
  if (picture === null) return;
  const text = `推广有奖，我的推广码：${user}，快来下载游戏游戏输入号码领取奖励`;
  CopyAndOpenWX(text, `type=2&userid=${user}`, picture);
}
