/*
 * Checks the messages byte by byte, so that a field with a changed offset or width shows up at
 * once. Fields that a test doesn't set are expected as zeros, and integers have their lowest byte
 * first: 105 is `69000000`.
 */
import { expect, test } from 'vitest';
import { bytes, zeros } from '../../base/codec/testing';
import * as ids from './GameMessage115';

test.each([
  [
    bytes(ids.struct_out_cards, {
      _int_chair_id: 3,
      _byte_out_cards: [0x31, 0x21],
      _int_out_cards_count: 2,
      _bool_first_out: 1,
    }),
    `03000000 3121 ${zeros(26)} 02000000 01`,
  ],
  [bytes(ids.struct_user_pass, { _int_chair_id: 4 }), '04'],
  [bytes(ids.struct_game_player, { _int_game_player: 5, nFlag: 2 }), '05000000 02'],
  [
    bytes(ids.struct_score, { _byte_seat: 1, _int_score: 105, _int_add_score: 20, _bReConnect: 1 }),
    '01 69000000 14000000 00 01',
  ],
  [bytes(ids.struct_one_round_score, { _int_score: 30 }), '1e000000 00'],
  [
    bytes(ids.struct_award, { _int_award: [0, 2], _byte_chair_id: 1 }),
    `00000000 02000000 ${zeros(12)} ${zeros(20)} 00 01 00`,
  ],
  [
    bytes(ids.CMD_S_GameEnd3, { nWinLose: [-5, 5], nReason: ids.GS_WK_FREE + 1 }),
    `fbffffff 05000000 ${zeros(12)} ${zeros(4)} 01000000`,
  ],
])('%o', (body, hex) => {
  // The spaces in the expected text only separate the fields.
  expect(Buffer.from(body).toString('hex')).toBe(hex.replaceAll(' ', ''));
});

test('the largest messages have the size of this table', () => {
  const { struct_hand_cards, struct_max_cards, struct_game_finish } = ids;
  expect([struct_hand_cards, struct_max_cards, struct_game_finish].map((type) => type.fieldSize)).toEqual([
    102, 36, 161,
  ]);
  // Sets fields at both ends of the arrays, where a wrong length would move the neighbour.
  const finish = bytes(struct_game_finish, {
    _byte_ranks: [1, 2, 3, 4, 5],
    _byte_chair_id: 4,
    _byte_hand_cards: [0x4f],
    _int_hand_cards_count: 1,
  });
  // Five ranks fill bytes 60 to 64, the chair is 65, and 90 cards from 66 on put the count at 156.
  expect([finish[60], finish[64], finish[65], finish[66], finish[156]]).toEqual([1, 5, 4, 0x4f, 1]);
});
