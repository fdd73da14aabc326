/*
 * Tests what depends on the host platform: the card for sharing, the identity from the messenger
 * and the way to customer service. `pretend` swaps the platform and records its calls, which the
 * tests compare with the expected ones.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { g_config } from '../base/class_config';
import { g_the_global_data } from '../base/class_global_data';
import { settings } from '../base/settings';
import { hasCustomerService, openCustomerService } from '../base/tools/customerService';
import { md5 } from '../base/tools/md5';
import { hosts } from '../platform/hosts';
import type { PlatformName } from '../platform/profile';
import { pretend } from '../platform/testing';
import { meetMessenger, shareCard } from './messenger';

afterEach(() => {
  vi.unstubAllGlobals();
  // The pretended platform outlasts a test, so it is set back for the next one.
  pretend('browser');
});

// The picture number is not the text index: in edition 205 text 3 goes with picture 2 and text 4
// with picture 1.
test.each([
  [205, 0, 0],
  [205, 2, 0],
  [205, 3, 2],
  [205, 4, 1],
  [298, 1, 298],
  [299, 2, 0],
])('edition %i shares its text %i with picture %i', (kind, text, picture) => {
  g_config.init_parameter(kind);
  g_config.m_strShareImgUrl.add(picture, 'this one');
  const { length } = g_config.m_strShare;
  // Replaces the random source. Half a step into the wanted share avoids rounding trouble: for
  // text 2 of 5 it gives 0.5, and 0.5 × 5 rounds down to 2.
  const card = shareCard(() => (text + 0.5) / length);
  expect(card).toEqual({ title: g_config.m_strShare[text], imageUrl: 'this one' });
  // `g_config` is shared between the rows, so the marked picture is taken out again.
  g_config.m_strShareImgUrl.add(picture, '');
});

test('the mini game learns who plays, and knows the device by it', async () => {
  const messenger = pretend('minigame', {
    request: () => ({ status: 200, text: '{"data":{"openid":"me"}}' }),
  });
  hosts.miniGame.logonCode = async () => 'code';
  g_the_global_data._str_req_openid_path = 'http://id/?code=';
  meetMessenger();
  // `meetMessenger` is not awaited; the identity arrives after the code and the request have been
  // answered.
  await vi.waitFor(() => expect(g_the_global_data.get_openid_value('openid')).toBe('me'));
  expect(g_the_global_data.get_uuid_value('uuid')).toBe(md5('me'));
  // The log-on code is appended directly to the configured path.
  expect(messenger.calls).toContainEqual(['request', 'http://id/?code=code', expect.anything()]);
});

test.each<[PlatformName, unknown[]]>([
  ['minigame', ['openSupport']],
  ['android', ['wxOpenCustomerServiceChat', 'maker', 'chat']],
  ['ios', ['openURL:', 'http://help']],
  ['browser', ['open', 'http://help', '_blank']],
])('on %s the customer service is reached its own way', (platform, call) => {
  const host = pretend(platform);
  // `push` returns a length above zero, so the expression yields the object, a truthy result like
  // that of an opened window.
  vi.stubGlobal('open', (...values: unknown[]) => host.calls.push(['open', ...values]) && {});
  g_the_global_data._int_kindid = 205;
  g_the_global_data._str_feedback_url = '';
  // Without an address the browser has no customer service to offer.
  if (platform === 'browser') expect(hasCustomerService()).toBe(false);
  g_the_global_data._str_feedback_url = 'http://help';
  settings.supportCompany = 'maker';
  settings.editions[205].supportChat = 'chat';
  openCustomerService();
  expect([hasCustomerService(), host.calls]).toEqual([true, [call]]);
});
