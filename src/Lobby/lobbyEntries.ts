import type { IconName } from '../art/iconNames';
import { g_the_global_data } from '../base/class_global_data';
import { MARKECT_TYPE } from '../base/lobby_define';
import { hosts } from '../platform/hosts';
import { isAndroid, isWeChatGame } from '../platform/profile';

/** A button of the lobby that leads to a feature. */
export interface LobbyEntry {
  name: string;
  /** What the lobby answers to. */
  caption: string;
  words: string;
  icon: IconName;
}

export const quitEntry: LobbyEntry = {
  name: 'ButtonQuit',
  caption: '退出',
  words: '退出',
  icon: 'door-open-fill',
};

/** Along the foot, in this order. What finds no room there is in the menu. */
export const barEntries: readonly LobbyEntry[] = [
  { name: 'ButtonDaylist', caption: '每日必做', words: '每日', icon: 'calendar-check-fill' },
  { name: 'ButtonNotice', caption: '公告', words: '公告', icon: 'megaphone-fill' },
  { name: 'ButtonFriend', caption: '好友', words: '好友', icon: 'handshake-fill' },
  { name: 'ButtonHuiFang', caption: '金币账单', words: '战绩', icon: 'scroll-fill' },
  { name: 'ButtonSet', caption: '设置', words: '设置', icon: 'gear-six-fill' },
  { name: 'ButtonActive', caption: 'OnClickActive', words: '活动', icon: 'confetti-fill' },
  { name: 'ButtonND', caption: '扭蛋机', words: '扭蛋', icon: 'planet-fill' },
  quitEntry,
];

/** At the upper right. */
export const headEntries: readonly LobbyEntry[] = [
  { name: 'ButtonBank', caption: '保险箱', words: '保险箱', icon: 'vault-fill' },
  { name: 'ButtonMission', caption: '礼券夺宝', words: '礼券', icon: 'ticket-fill' },
  { name: 'Button_Promote', caption: '推广有奖', words: '推广', icon: 'gift-fill' },
];

const shops = ['ButtonShop', 'ButtonAddGold'];

/** The shops of apps have not approved a client above this version yet, and look at what it offers. */
export const isApproved = () => g_the_global_data.get_version() <= g_the_global_data.get_business_version();

/** Buttons that this user must not see here, though their features are there. */
export function hiddenEntries(): string[] {
  const isUnderReview = !isApproved();
  const isHuawei = isAndroid() && g_the_global_data.m_MarkectType === MARKECT_TYPE.MT_HUAWEI;
  const rules: [isSo: boolean, names: string[]][] = [
    [isUnderReview && isHuawei, [...shops, 'ButtonActive', 'Button_Promote']],
    [isUnderReview, ['ButtonND', 'ButtonBank', 'ButtonMission']],
    [isWeChatGame(), ['ButtonActive']],
    [g_the_global_data._the_user_data._int_experience <= 5, ['ButtonMission']],
    [isWeChatGame() && hosts.miniGame.isOnApple === true, shops],
  ];
  return rules.flatMap(([isSo, names]) => (isSo ? names : []));
}
