/*
 * Checks which way to more gold lackOfGold proposes as gold at hand, safe box, diamonds and
 * platform vary. The cases write into the shared global data, so each sets the amounts it depends
 * on before the call.
 */
import { beforeEach, expect, test } from 'vitest';
import { g_the_global_data } from '../../base/class_global_data';
import {
  SHOW_BANK,
  SHOW_DIAMOND2GOLD,
  SHOW_FASTPAY,
  SHOW_FASTPAY_6,
  SHOW_FASTPAY_30,
} from '../../base/lobby_define';
import type { PlatformName } from '../../platform/profile';
import { pretend } from '../../platform/testing';
import { lackOfGold } from './lackOfGold';

beforeEach(() => {
  pretend('browser');
  g_the_global_data.m_MapGameDiamondFee.clear();
});

/**
 * Gold at hand, in the safe box, and diamonds. The room needs 9000 gold, or the last number if there is one.
 */
test.each<[PlatformName, gold: number, bank: number, diamonds: number, offer?: number, needed?: number]>([
  ['browser', 9000, 0, 0, undefined],
  ['browser', 8000, 1000, 0, SHOW_BANK],
  ['minigame', 8000, 1000, 0, SHOW_BANK],
  ['browser', 0, 0, 20, SHOW_DIAMOND2GOLD],
  ['browser', 0, 0, 19, SHOW_FASTPAY],
  ['browser', 0, 0, 0, SHOW_FASTPAY_6, 60_000],
  ['browser', 0, 0, 0, SHOW_FASTPAY_30, 60_001],
])(
  '%s, %i gold, %i put away, %i diamonds: offer %s',
  (platform, gold, bank, diamonds, offer, needed = 9000) => {
    pretend(platform);
    // With 20 diamonds, 18 are kept and the other 2 bring at least 9000 gold; with 19, the single
    // one left does not, so a purchase is offered instead.
    Object.assign(g_the_global_data._the_user_data, { _long_gold: gold, _int_diamond: diamonds });
    g_the_global_data.m_nSelfBankGold = bank;
    // Enough gold at hand gives no notice at all, which reads here as the undefined offer of the
    // first row.
    expect(lackOfGold(needed)?.offer).toBe(offer);
  },
);

// With the same 20 diamonds a browser user is offered the exchange; here the notice has neither
// question nor offer.
test('the mini game sells nothing here', () => {
  pretend('minigame');
  Object.assign(g_the_global_data._the_user_data, { _long_gold: 0, _int_diamond: 20 });
  g_the_global_data.m_nSelfBankGold = 0;
  expect(lackOfGold(9000)).toEqual({ text: '创建房间失败!(9000)' });
});
