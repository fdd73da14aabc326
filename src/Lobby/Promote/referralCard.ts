import { g_config } from '../../base/class_config';
import { CopyAndOpenWX } from '../../base/screen';

/**
 * Sends a card with the user's code. A new player who opens the mini game by it has named the user already.
 */
export function sendReferralCard(user: number) {
  const text = `推广有奖，我的推广码：${user}，快来下载游戏游戏输入号码领取奖励`;
  CopyAndOpenWX(text, `type=2&userid=${user}`, g_config.sharePicture);
}
