/*
 * Checks what choosing an edition leaves in `g_config` and `g_the_global_data`, and how the
 * platform changes server names and the use of the address list. Both objects are shared and keep
 * the last edition's values, so a test that looks at such values chooses an edition first.
 */
import { afterEach, expect, test } from 'vitest';
import { type PlatformName, runOn } from '../platform/profile';
import { class_config, g_config } from './class_config';
import { g_the_global_data } from './class_global_data';
import { edition205 } from './editions/edition205';
import { settings } from './settings';

afterEach(() => runOn('browser'));

test.each<[number, PlatformName]>([
  [205, 'browser'],
  [298, 'android'],
  [299, 'minigame'],
])(
  'edition %i on %s counts as approved until the server says otherwise, and signs with its own key',
  (kind, platform) => {
    // Comes first because `init_parameter` reads the platform while it fills the global data.
    runOn(platform);
    g_config.init_parameter(kind);
    const { _int_game_version, _str_release_server_version, _str_app_key } = g_the_global_data;
    expect([_str_release_server_version, _str_app_key]).toEqual([String(_int_game_version), `0-${kind}`]);
  },
);

test('an edition chosen twice is the same edition, and an unknown kind changes nothing', () => {
  g_config.init_parameter(205);
  // The second choice must replace lists and not lengthen them: the share texts stay at 5. Kind 0
  // has no edition, so 205 remains chosen.
  g_config.init_parameter(205);
  g_config.init_parameter(0);
  expect(g_config.m_vSelectGame).toEqual(edition205.choice);
  expect(g_config.m_strShare).toHaveLength(5);
  expect(g_config.m_MapGameScene.find(102)).toBe('GameSceneSRDDZ');
  expect(g_the_global_data.get_kind_id()).toBe(205);
  for (const phrases of g_config.m_MapGameTalk.values()) expect(phrases).toHaveLength(7);
});

test('servers are named as the platform wants them', () => {
  settings.editions[205].server = 'play.example';
  g_config.init_parameter(205);
  expect(g_the_global_data._str_login_addr).toBe('play.example/');
  runOn('android');
  // The address is worked out during this call and then stored, so a new platform or server shows
  // only after another one.
  g_config.init_parameter(205);
  expect(g_the_global_data._str_login_addr).toBe('play.example');
  expect(g_the_global_data._int_login_port_test).toBe(9004);
  settings.editions[205].server = '';
  g_config.init_parameter(205);
  expect(g_the_global_data._str_login_addr, 'the server of the page').toBe('127.0.0.1');
  runOn('browser');
  g_config.init_parameter(205);
  expect(g_the_global_data._str_login_addr).toBe('ws://127.0.0.1/');
});

test('only the Android app uses the address list, also when it says after loading where it runs', () => {
  // New objects, because a value once assigned to `m_bIsOpenAntiAttack` would outweigh the
  // platform.
  const [config, elsewhere] = [new class_config(), new class_config()];
  elsewhere.init_parameter(205);
  expect(g_the_global_data._bool_OpenAntiAttack).toBe(false);
  expect(config.m_bIsOpenAntiAttack).toBe(false);
  runOn('android');
  // Turns true without a new choice of edition, as the getter asks the platform each time; the
  // global copy follows with `init_parameter`.
  expect(config.m_bIsOpenAntiAttack).toBe(true);
  config.init_parameter(205);
  expect(g_the_global_data._bool_OpenAntiAttack).toBe(true);
});

// No kind counts as 0 and gets the general picture. Kind 110 is one of several that share the
// picture `ddz`, while 205 has a picture named after its number.
test.each([
  [undefined, 'assets/local/wx_share.png'],
  [110, 'assets/local/game/ddz.png'],
  [205, 'assets/local/game/205.png'],
])('invitation for kind %s shows %s', (kind, picture) => {
  expect(g_config.GetShareImgLogo(kind)).toBe(picture);
});
