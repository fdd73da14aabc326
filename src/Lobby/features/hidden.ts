import { g_the_global_data } from '../../base/class_global_data';
import { hosts } from '../../platform/hosts';
import { isWeChatGame } from '../../platform/profile';

const shops = ['ButtonShop', 'ButtonAddGold'];

/** Whether the shops of apps have approved this version. Until then some features are hidden. */
export const isApproved = () => g_the_global_data.get_version() <= g_the_global_data.get_business_version();

/** Buttons that are hidden from this user, although their features exist. */
export function hiddenEntries() {
  const isUnderReview = !isApproved();
  const rules: [isSo: boolean, names: string[]][] = [
    [isUnderReview && g_the_global_data.sellsByStore, [...shops, 'ButtonActive', 'Button_Promote']],
    [isUnderReview, ['ButtonND', 'ButtonBank', 'ButtonMission']],
    [isWeChatGame(), ['ButtonActive']],
    [g_the_global_data._the_user_data._int_experience <= 5, ['ButtonMission']],
    [isWeChatGame() && hosts.miniGame.isOnApple === true, shops],
  ];
  return rules.flatMap(([isSo, names]) => (isSo ? names : []));
}
