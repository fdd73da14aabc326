/*
 * Checks which buttons are hidden for combinations of platform, version, experience and market.
 * Each row sets the shared global data anew; afterwards only the platform is put back, so the data
 * stay as the last row left them.
 */
import { afterEach, expect, test } from 'vitest';
import { g_the_global_data } from '../../base/class_global_data';
import { MARKECT_TYPE } from '../../base/lobby_define';
import { hosts } from '../../platform/hosts';
import type { PlatformName } from '../../platform/profile';
import { pretend } from '../../platform/testing';
import { hiddenEntries } from './hidden';

afterEach(() => void pretend('browser'));

const shop = ['ButtonShop', 'ButtonAddGold'];
const underReview = ['ButtonND', 'ButtonBank', 'ButtonMission'];

/** Approved is version 300. `market` is the shop from which the app came. */
test.each<[PlatformName, version: number, experience: number, market: number, hidden: string[]]>([
  ['browser', 300, 6, 0, []],
  ['browser', 300, 5, 0, ['ButtonMission']],
  ['browser', 301, 6, 0, underReview],
  ['android', 301, 6, 0, underReview],
  ['android', 301, 6, MARKECT_TYPE.MT_HUAWEI, [...shop, 'ButtonActive', 'Button_Promote', ...underReview]],
  ['minigame', 300, 6, 0, ['ButtonActive', ...shop]],
])('%s, version %i, experience %i, market %i', (platform, version, experience, market, hidden) => {
  pretend(platform);
  // Set for every row, yet it hides the shop only in the mini game.
  Object.assign(hosts.miniGame, { isOnApple: true });
  Object.assign(g_the_global_data, {
    _int_game_version: version,
    _str_release_server_version: '300',
    m_MarkectType: market,
  });
  g_the_global_data._the_user_data._int_experience = experience;
  // Sorting makes the order of the rules irrelevant. Repeats would count, though: version 301 with
  // experience 5 would name ButtonMission twice.
  expect(hiddenEntries().sort()).toEqual([...hidden].sort());
});
