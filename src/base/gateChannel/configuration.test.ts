/*
 * These tests feed small replies to takeConfiguration and read the outcome back from the one
 * global data object they all share. Since that object outlives each test, a hook puts the fields
 * at stake back to known values first. The cases cover hidden games, the room list, versions,
 * server addresses and a change of user.
 */
import { beforeEach, expect, test } from 'vitest';
import { pretend } from '../../platform/testing';
import { g_the_global_data as data } from '../class_global_data';
import { plainAddresses } from '../globalData/addressList';
import { takeConfiguration } from './configuration';

beforeEach(() => {
  pretend('browser');
  data.m_MapHideList.clear();
  data.m_MapGameDiamondFee.clear();
  // The two flags must be reset here because takeConfiguration only ever sets them to true.
  Object.assign(data, { _int_game_version: 300, m_bMustUpdate: false, m_bHasNewVersion: false });
  Object.assign(data, { _str_app_server_version: '', _str_ip_list: 'old', _str_room_list: '205,108,115' });
});

const hidden = (hlist: unknown) => {
  takeConfiguration([], { extrainfo: JSON.stringify({ hlist }) });
  return [data.m_MapHideList.find(311), data.m_MapGameDiamondFee.find(311)];
};

test.each([
  [[{ kindid: 311, exp: 20.15 }], 20.15, '15'],
  [[{ kindid: 311, exp: 20.15, exp2: 30 }], 30, '15'],
  [[{ kindid: 311, exp: 20.5 }], 20.5, null],
  [[{ kindid: 311 }], 0, null],
  [[null, 5], null, null],
  ['311', null, null],
])('games hidden by %j', (hlist, experience, fee) => {
  expect(hidden(hlist)).toEqual([experience, fee]);
});

// An unknown id removes nothing, and roomlist is applied after delroomlist, so it wins.
test.each([
  [{ delroomlist: '205' }, '108,115'],
  [{ delroomlist: '999' }, '205,108,115'],
  [{ delroomlist: '115,205,108' }, ''],
  [{ delroomlist: '205', roomlist: '1,2' }, '1,2'],
])('%j leaves the games %s', (extras, order) => {
  takeConfiguration([], { extrainfo: JSON.stringify(extras) });
  expect(data.get_room_list()).toBe(order);
});

test('versions say whether the app may or must be renewed', () => {
  takeConfiguration([], { bv: '299', mv: '300', config: { lv: 2, av: '300' } });
  expect([data.m_bMustUpdate, data.m_bHasNewVersion, data.get_business_version()]).toEqual([
    false,
    false,
    299,
  ]);
  takeConfiguration([], { mv: '301', config: { av: '301' } });
  expect([data.m_bMustUpdate, data.m_bHasNewVersion]).toEqual([true, true]);
});

test('new server addresses are kept for the next start', () => {
  takeConfiguration([], { iplist: 'old' });
  expect(data.get_config_value('iplist')).toBe('');
  // Here extrainfo is an object, not JSON text, so its ld of 99 is skipped.
  takeConfiguration([], { iplist: 'a,b', extrainfo: { ld: 99 } });
  expect([data._str_ip_list, plainAddresses(data.get_config_value('iplist'))]).toEqual(['a,b', 'a,b']);
  expect(data.m_nShowOpenRoomDiamondNum).toBe(6);
});

// Only undefined counts as absent; null passes.
test('a configuration without its statements is none, whatever they are', () => {
  expect(() => takeConfiguration(undefined, { bv: '5' })).toThrow();
  expect(() => takeConfiguration(null, { bv: '5' })).not.toThrow();
});

test('the configuration also holds for another user who logs on after it', () => {
  data._str_default_room_list = '205,108,115';
  data.switch_db(1001);
  takeConfiguration([], { iplist: 'a,b', extrainfo: JSON.stringify({ delroomlist: '108' }) });
  // The second switch must apply the reply again, taking 108 out of the new user's list.
  data.switch_db(1002);
  expect([data.get_room_list(), data._str_ip_list]).toEqual(['205,115', 'a,b']);
});
