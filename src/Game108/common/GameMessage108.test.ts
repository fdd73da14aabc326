/*
 * Packs sample values into message records and compares the bytes, as hex, with layouts written
 * out by hand; a last test reads a packed text back.
 */
import { expect, test } from 'vitest';
import { bytes, hex, read, zeros } from '../../base/codec/testing';
import { fromGbk, toGbk } from '../../base/tools/encodings';
import * as messages from './GameMessage108';

/**
 * Three cards fill the first 3 of 27 card bytes, so 24 zero bytes stand before the count at offset
 * 31.
 */
const play = { _int_chair_id: 1, _byte_out_cards: [0x3d, 0x2d, 0x0d], _int_out_cards_count: 3 };

// Spaces only separate the fields and are removed before comparing. Fields left out of the values
// are expected as zeros: in the finish row, 70 is 16 bytes of gold and two empty rows of 27, and
// 69 is the other 26 bytes of the third row, the fourth row and 16 bytes of counts.
test.each([
  [
    bytes(messages.struct_hand_cards_count, { _int_chair_id: 2, _int_hand_cards_count: 9 }),
    '02000000 09000000',
  ],
  [
    bytes(messages.struct_user_identity, { _bool_ani: 1, _int_chair_id: 1, _int_identity: 2 }),
    '01 01000000 02000000',
  ],
  [bytes(messages.struct_out_cards, play), `01000000 3d2d0d ${zeros(24)} 03000000`],
  [
    bytes(messages.struct_game_finish, { _int_kind: 3, _byte_hand_cards: [[], [], [0x4f]] }),
    `03000000 ${zeros(70)} 4f ${zeros(69)}`,
  ],
  [
    bytes(messages.struct_award, { _int_chair_id: 3, _int_gold: [0, 0, 0, -1], _bool_only_show_count: 1 }),
    `03000000 ${zeros(16)} ffffffff 01`,
  ],
  [
    bytes(messages.struct_mission_info, { _bool_show_btn: 1, _int_eight_bomb_gift: 3 }),
    `01 ${zeros(8)} 03000000`,
  ],
  [bytes(messages.struct_user_pass, { _int_chair_id: 2 }), '02000000'],
  [bytes(messages.CMD_S_GameEnd3, { nWinLose: [1, -1], nTime: 5 }), `01000000 ffffffff ${zeros(8)} 05000000`],
])('%o', (body, expected) => expect(hex(body)).toBe(expected.replaceAll(' ', '')));

test('rules end at their first zero, whatever their length says', () => {
  const rules = bytes(messages.CMD_S_Friend_Rule, { nLen: 200, szRoomInfo: toGbk('8局') });
  expect(fromGbk(read(messages.CMD_S_Friend_Rule, rules).szRoomInfo)).toBe('8局');
});
