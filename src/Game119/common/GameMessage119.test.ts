/*
 * Checks that the game's messages have the byte layout that both ends of the connection must
 * share. Records are filled from a few named fields, encoded and compared as hex; a second pass
 * measures every record class the module exports, and a last case decodes a body.
 */
import { expect, test } from 'vitest';
import { bytes, hex, read, zeros } from '../../base/codec/testing';
import type { WireRecord } from '../../base/record';
import * as ids from './GameMessage119';

// Numbers are little-endian, and fields left out are sent as zeros. Blanks in the expected text
// only separate fields. In the last trick, chair 3 starts after 3 * 33 = 99 bytes.
test.each([
  [
    bytes(ids.struct_out_cards, {
      _int_chair_id: 2,
      _byte_out_cards: [0x19, 0x19, 0x18],
      _int_out_cards_count: 3,
    }),
    `02000000 00 191918${zeros(30)} 03000000`,
  ],
  // Hearts, from the chair at the far side.
  [
    bytes(ids.struct_c_call_zhu, { _int_chair_id: 2, _byte_call_card: 0x2a, _int_check_color: 2 }),
    '02000000 2a 00000000 02000000 00 00',
  ],
  [
    bytes(ids.struct_c_call_zhu, { _int_call_times: 2, _boo_bi_zhuang: 1 }),
    '00000000 00 02000000 00000000 01 00',
  ],
  [
    bytes(ids.struct_base_cards, { _byte_base_cards: [9], _byte_base_cards_count: 8, _end_type: 1 }),
    `00000000 09${zeros(7)} 08 01000000 00 00`,
  ],
  [
    bytes(ids.struct_user_identity, {
      _bool_ani: 1,
      _int_chair_id: 3,
      _int_identity: 2,
      _int_warp_style: 1,
    }),
    '01 03000000 02000000 01000000',
  ],
  [
    bytes(ids.struct_hand_cards, { _int_hand_cards_count: 25, _byt_key_card: 78, _hand_card_type: 1 }),
    `${zeros(37)} 19000000 4e 01000000`,
  ],
  [
    bytes(ids.struct_refresh_table_score, { _int_table_score: 80, _int_turn_score: 15, _boo_po_80: 1 }),
    '00 50000000 0f000000 01',
  ],
  [
    bytes(ids.struct_max_cards, {
      _int_max_cards_count: 1,
      _byte_first_cards: [0x42],
      _int_first_cards_count: 2,
    }),
    `${zeros(37)} 01000000 42${zeros(32)} 02000000`,
  ],
  [
    bytes(ids.struct_last_out_cards, {
      _byte_last_out_cards: [[], [], [], [7]],
      _int_last_out_count: [0, 0, 0, 1],
    }),
    `${zeros(99)} 07${zeros(32)} ${zeros(12)} 01000000`,
  ],
  [bytes(ids.struct_clear_outcards, { _byte_out_chiar: 3 }), '03000000'],
  [bytes(ids.struct_sound_bi, { _int_bi_type: 2, _bFirst_play: 1 }), '02000000 00 01'],
])('%o', (body, expected) => {
  expect(hex(body)).toBe(expected.replaceAll(' ', ''));
});

test('every record is as long as the table says', () => {
  // The module also exports constants and enums; they have no `fieldSize` and are skipped.
  const sizes = Object.entries(ids).flatMap(([name, type]) => {
    const { fieldSize } = type as unknown as { fieldSize?: number };
    return fieldSize === undefined ? [] : [[name, fieldSize, bytes(type as new () => WireRecord).length]];
  });
  // Without this floor, a filter that found no records would let the next check pass on an empty
  // list.
  expect(sizes.length).toBeGreaterThan(40);
  expect(sizes.filter(([, declared, sent]) => declared !== sent)).toEqual([]);
  // Fixed numbers catch a declared size and its encoding changing together.
  expect(Object.fromEntries(sizes.map(([name, size]) => [name, size]))).toMatchObject({
    struct_game_config: 28,
    struct_button_power: 12,
    struct_award: 20,
    struct_ming_cards: 38,
    struct_make_cards: 38,
    struct_shuai_pai_fail: 12,
    CMD_S_GameEnd3: 20,
    CMD_S_StatusFree: 129,
  });
});

test('losses come as losses', () => {
  // Eight bytes for each chair in two's complement: `fb` followed by seven `ff` is -5. With the
  // four bytes of the kind that makes 36.
  const amounts = ['fbffffffffffffff', '0f00000000000000', 'fbffffffffffffff', zeros(8)];
  const body = Buffer.from(`05000000${amounts.join('')}`, 'hex');
  expect(read(ids.struct_game_finish, body)).toMatchObject({ _int_kind: 5, _int_gold: [-5, 15, -5, 0] });
});
