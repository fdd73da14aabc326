/*
 * Checks which rooms a game's page lists, by station, mode and client version, and how a room's
 * rule is read.
 */
import { expect, test } from 'vitest';
import { ROOMMODE_NOCHEAT } from '../../base/GlobalDef';
import { struct_room_data } from '../../base/lobby_define';
import { fill } from '../../base/record';
import { toGbk } from '../../base/tools/encodings';
import { isListed, ruleOf } from './roomRules';

const room = (_int_game_id: number, _int_station: number, rule = '', _int_room_mode = 0) =>
  fill(struct_room_data, {
    _int_game_id,
    _int_station,
    _int_room_mode,
    _str_rule: toGbk(rule),
  });

/** The stations whose rooms are listed, out of some that matter. */
test.each([
  [205, 0, [1, 4, 100, 109]],
  [205, ROOMMODE_NOCHEAT, [1, 4, 5, 7, 99, 100, 109, 110]],
  [115, 0, [1, 4, 7, 99, 100, 109, 110]],
])('rooms of %i, mode %i', (kind, mode, listed) => {
  // Version 300 and rooms without a `maxversion` leave the decision to game, station and mode
  // alone.
  const stations = [1, 4, 5, 7, 99, 100, 109, 110];
  expect(stations.filter((station) => isListed(room(kind, station, '', mode), 300))).toEqual(listed);
});

// Version 99 is below the maximum, and 111 is the first that may ignore it. Versions 100 and 110
// meet neither condition.
test('some rooms are for old clients and for new ones, but not for those between', () => {
  const versions = [99, 100, 110, 111];
  const closed = room(205, 1, '{"maxversion":100}');
  expect(versions.filter((version) => isListed(closed, version))).toEqual([99, 111]);
});

// An unreadable rule gives null, which `isListed` refuses. The second case holds only if the text
// is decoded from GBK before it is parsed, since a stray backslash would spoil the JSON.
test('a rule that can’t be read hides its room', () => {
  expect(isListed(room(205, 1, '{desc:'), 300)).toBe(false);
  // The second byte of this character is a backslash in GBK.
  expect(ruleOf(room(205, 1, '{"desc":"底分10乗"}'))).toEqual({ desc: '底分10乗' });
});
