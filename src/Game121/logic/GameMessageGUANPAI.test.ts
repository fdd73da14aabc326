/*
 * Pins the byte layout of the table's messages in both directions. The first table encodes records
 * from named fields and compares their hex, the second checks total lengths, and the last test
 * decodes a finished hand from raw bytes. A moved offset or a changed field width shows up here.
 */
import { expect, test } from 'vitest';
import { bytes, hex, read, zeros } from '../../base/codec/testing';
import * as ids from './GameMessageGUANPAI';

test.each([
  [
    bytes(ids.struct_out_cards, {
      _int_chair_id: 1,
      _byte_out_cards: [0x03, 0x13, 0x23],
      _int_out_cards_count: 3,
    }),
    `01000000 031323 ${zeros(14)} 03000000 00`,
  ],
  [bytes(ids.struct_user_pass, { _int_chair_id: 2 }), '02000000'],
  [
    bytes(ids.CMD_S_GameEnd3, { nWinLose: [8, -4, -4], bool_dismiss: 1 }),
    `08000000 fcffffff fcffffff ${zeros(24)} 01`,
  ],
  [bytes(ids.struct_playing_user, { bPlaying: [1, 0, 1] }), '01000100'],
  [bytes(ids.struct_mission_info, { _int_three_wushik_gift: 5 }), `${zeros(4)} 05${zeros(11)}`],
  [
    bytes(ids.struct_left_cards, {
      _byte_hand_cards: [[], [0x2d]],
      _int_hand_cards_count: [0, 1],
    }),
    `${zeros(17)} 2d${zeros(33)} 00000000 01000000 00000000`,
  ],
  [bytes(ids.struct_red_three, { _int_thre_chair: 2, _byte_three_card: 0x23 }), '02000000 23'],
])('bytes of a message: %#', (body, expected) => {
  // Spaces in the expected text only set the fields apart, so they are dropped before comparing.
  expect(hex(body)).toBe(expected.replaceAll(' ', ''));
});

test.each([
  [ids.CMD_S_StatusFree, 129],
  [ids.CMD_S_StatusPlay, 129],
  [ids.CMD_S_BasePoint, 4],
  [ids.struct_game_config, 28],
  [ids.struct_hand_cards, 29],
  [ids.struct_max_cards, 25],
  [ids.struct_remain_cards, 9],
  [ids.struct_ming_cards, 22],
  [ids.struct_game_finish, 51],
  [ids.struct_award, 17],
])('a whole message: %#', (type, size) => {
  expect(bytes(type as typeof ids.struct_award)).toHaveLength(size);
});

test('what a hand came to', () => {
  // Bytes 8 to 15 hold the second chair's 64-bit gold: 9c, then seven ff, is -100 in little-endian
  // two's complement.
  const body = new Uint8Array(51).fill(0xff, 8, 16);
  body[8] = 0x9c;
  // The flags start at byte 36, so 37 belongs to the second chair.
  body[37] = 1;
  const { _int_gold, _bool_quan_guan } = read(ids.struct_game_finish, body);
  expect([_int_gold, _bool_quan_guan]).toEqual([
    [0, -100, 0],
    [0, 1, 0],
  ]);
});
