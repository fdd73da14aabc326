/*
 * Pins down the coding of tiles as bytes. The predicates run over all 256 bytes, so a wrong yes
 * shows up as well as a wrong no.
 */
import { expect, test } from 'vitest';
import * as names from './tileNames';
import {
  GET_MAH_TYPE,
  GET_MAH_VALUE,
  handTilePicture,
  IS_FENGMAH,
  IS_JIANMAH,
  IS_NUMMAH,
  IS_VALID_MAH,
  IS_ZIMAH,
  lyingTilePicture,
  MAKE_MAH,
} from './tiles';

const everyByte = Array.from({ length: 256 }, (_, byte) => byte);
/**
 * Includes `last`, unlike `slice`.
 */
const range = (first: number, last: number) => everyByte.slice(first, last + 1);

test.each([
  [
    IS_VALID_MAH,
    [range(0x11, 0x19), range(0x21, 0x29), range(0x31, 0x39), range(0x41, 0x47), range(0x51, 0x58)],
  ],
  [IS_FENGMAH, [range(0x41, 0x44)]],
  [IS_JIANMAH, [range(0x45, 0x47)]],
  [IS_ZIMAH, [range(0x41, 0x47)]],
  [IS_NUMMAH, [range(0, 0x3f), range(0x60, 255)]],
])('%o holds for exactly these bytes', (holds, ranges) => {
  expect(everyByte.filter(holds)).toEqual(ranges.flat());
});

test('a tile byte holds type and value', () => {
  // Type 4 and value 5 give 0x45, which is 69. Of the value 0x23 only the low four bits remain, so
  // it can't spill into the type.
  expect([MAKE_MAH(4, 5), MAKE_MAH(1, 0x23)]).toEqual([69, 0x13]);
  expect([88, 255].map((tile) => [GET_MAH_TYPE(tile), GET_MAH_VALUE(tile)])).toEqual([
    [5, 8],
    [15, 15],
  ]);
});

test('named tiles', () => {
  const { MAH_TONG_YI, MAH_TONG_JIU, MAH_WAN_WU, MAH_SUO_QI, MAH_NAN_FENG, MAH_BAI_BAN, MAH_DONG, MAH_ZHU } =
    names;
  expect([MAH_TONG_YI, MAH_TONG_JIU, MAH_WAN_WU, MAH_SUO_QI]).toEqual([0x11, 0x19, 0x25, 0x37]);
  expect([MAH_NAN_FENG, MAH_BAI_BAN, MAH_DONG, MAH_ZHU]).toEqual([0x42, 0x47, 0x54, 0x58]);
  // Finds missing, doubled and invalid names at once. `sort` compares as text, which is right here
  // because every tile has two decimal digits, from 17 to 88.
  expect(Object.values(names).sort()).toEqual(everyByte.filter(IS_VALID_MAH));
});

test('names of the pictures', () => {
  expect([0x13, 0x47, 0].map(lyingTilePicture)).toEqual(['mingmah_13', 'mingmah_47', 'mingmah_00']);
  expect([0x13, 0].map(handTilePicture)).toEqual(['handmah_13', 'handmah_00']);
});
