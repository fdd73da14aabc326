/*
 * Pins down the byte layout of the messages and the seat and coin arithmetic of the client's
 * state. A message is written to hex, compared with a fixed string, read back into a new record
 * and written again.
 */
import { expect, test } from 'vitest';
import { readBuffer, writeBuffer } from '../../base/codec/codec';
import { fill, type WireRecord } from '../../base/record';
import { CGameClientData, INVALID_BYTECHAIR } from './GameClientData315';
import * as ids from './GameMessage315';

/**
 * The buffer has exactly the declared size of the record and starts as zeros, so bytes that no
 * field writes show up as 00.
 */
const bytes = (record: WireRecord) => {
  const buffer = new Uint8Array(record.fieldSize);
  writeBuffer(record, 0, new DataView(buffer.buffer));
  return Buffer.from(buffer).toString('hex');
};
const filled = <R extends WireRecord>(type: new () => R, values: Partial<R>) => fill(type, values);

// Numbers travel with the low byte first: the gold of 500 is 0x1f4 and fills its eight bytes as
// f401000000000000.
test.each([
  [
    'a new animal',
    filled(ids.struct_game_reflsh_one_data, { int_index: 7, int_reflash_data: 11, type: 2 }),
    '070000000b00000002',
  ],
  [
    'a hit, the animal before the hole',
    filled(ids.struct_game_hit_mark, { int_chair_id: 2, int_mark_id: 4, int_index: 9, int_MalletType: 5 }),
    '02000000040000000900000005000000',
  ],
  [
    'an award',
    filled(ids.struct_game_award_data, { nAwardMul: 8, nAwardGold: 500, nFlag: 3 }),
    '08000000f40100000000000003',
  ],
  [
    'the animals of all holes, behind an odd byte',
    filled(ids.struct_game_total_data, {
      bool_first_start: 1,
      int_total_data: [3, 0, 0, 0, 0, 0, 0, 0, 0, 4],
    }),
    `0103000000${'00000000'.repeat(8)}04000000`,
  ],
  [
    'tiles, a row for each mallet',
    filled(ids.struct_game_mah_data, {
      nCount: [0, 2, 0, 0, 0],
      bMah: [[], [0x45, 0x13], [], [], []] as number[][],
      nIndex: 6,
      isAni: 1,
    }),
    `0000000002000000${'00000000'.repeat(3)}0000000045130000${'00000000'.repeat(3)}060000000100`,
  ],
])('%s travels as the server lays it out', (_, record, expected) => {
  expect(bytes(record)).toBe(expected);
  // Comparing the bytes of a second record shows that reading restores what writing laid out.
  const copy = new (record.constructor as new () => WireRecord)();
  readBuffer(copy, 0, new DataView(Uint8Array.from(Buffer.from(expected, 'hex')).buffer), record.fieldSize);
  expect(bytes(copy)).toBe(expected);
});

test('the own chair lies in the south, the next one in the west', () => {
  const data = new CGameClientData();
  // Before a chair is set, no direction is known and the search for a chair finds none.
  expect([0, 1, 2].map((chair) => data.GetDirectionFromChair(chair))).toEqual([-1, -1, -1]);
  expect(data.GetChairFromDirection(1)).toBe(INVALID_BYTECHAIR);
  data.SetMyChair(2);
  const views = [0, 1, 2].map((chair) => data.GetDirectionFromChair(chair));
  // With own chair 2, chair 0 gives ((0 + 3 - 2) % 3 + 1) % 3 = 2, the west.
  expect(views).toEqual([2, 0, 1]);
  expect(views.map((view) => data.GetChairFromDirection(view))).toEqual([0, 1, 2]);
});

test('coins spring up at different places', () => {
  const slots = new CGameClientData().GetArrNumber(10);
  expect(new Set(slots).size).toBe(10);
  expect(slots.every((slot) => slot >= 0 && slot < 12)).toBe(true);
});
