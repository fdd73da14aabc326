/*
 * Pins the byte layout of the messages by comparing encoded structs with hex written by hand, and
 * reads one of them back. A moved offset or a changed width shows up here as a different string.
 */
import { expect, test } from 'vitest';
import { bytes, hex, read, zeros } from '../../base/codec/testing';
import * as messages from './GameMessage314';

// Integers take four bytes, the lowest first. Short rows are filled with zeros: after the 7 come
// 14 empty slots of its row, a whole empty row and one slot more, 56 + 60 + 4 = 120 bytes.
test.each([
  [bytes(messages.struct_play_niu, { play_level: 1, int_chair_id: 2 }), '01000000 02000000'],
  [bytes(messages.struct_ani_stop, { int_chair_id: 3 }), '03000000'],
  [
    bytes(messages.struct_luck_play, { int_chair_id: 1, check_type: 2, bool_check: 1 }),
    '01000000 02000000 01',
  ],
  [
    bytes(messages.struct_game_award, { int_chair_id: 1, award: 2, awardType: 3, awardLevel: 4 }),
    '01000000 02000000 03000000 04000000',
  ],
  [
    bytes(messages.struct_game_config, {
      awardConfig: [[7], [], [0, 8]],
      awardType: [[], [9]],
      awardCnt: [1, 2, 3],
      bossCharge: 4,
      tuHaoCharge: 5,
      luckTime: 6,
    }),
    `07000000 ${zeros(120)} 08000000 ${zeros(52 + 60)} 09000000 ${zeros(116)}
     01000000 02000000 03000000 04000000 05000000 06000000`,
  ],
])('%o', (body, expected) => expect(hex(body)).toBe(expected.replace(/\s/g, '')));

test('a time that fills its field ends there', () => {
  // Sixty characters leave no room for a closing zero, so reading must stop at the width of the
  // field and not run on into the description. The whole line has 1 + 60 + 128 = 189 bytes.
  const szAwardInfoTime = '1'.repeat(60);
  const line = bytes(messages.struct_award_info, { bool_enter: 2, szAwardInfoTime, szAwardInfo: 'x' });
  expect(line.length).toBe(189);
  expect(read(messages.struct_award_info, line)).toMatchObject({ szAwardInfoTime, szAwardInfo: 'x' });
});
