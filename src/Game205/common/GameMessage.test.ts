/*
 * Checks the byte layout of messages, which both ends must share. Records are encoded with `bytes`
 * and compared with fixed hex or offsets, or decoded again with `read`.
 */
import { expect, test } from 'vitest';
import { bytes, read } from '../../base/codec/testing';
import { fill } from '../../base/record';
import { ComboMah, ComboMahFlag, PlayerAction } from './GameData';
import * as messages from './GameMessage';

const { CMD_C_Action, CMD_TanMah, CMD_S_ComboMah, CMD_S_MingMah, CMD_S_JiaoInfo2, CMD_S_GameEnd } = messages;
const pung = fill(ComboMah, {
  enFlag: ComboMahFlag.CMF_PUNG,
  nCount: 3,
  bMahs: [0x13, 0x13, 0x13],
  nFrom: 1,
});

// Numbers stand with the low byte first: the flag 4 becomes 04000000. The pung fills three of its
// four tile places, so a 00 stands before nFrom.
test.each([
  [bytes(ComboMah, pung), '04000000031313130001'],
  [bytes(CMD_C_Action, { dwAction: PlayerAction.AT_HU, bMah: 0x13 }), '0001000013'],
  [bytes(CMD_TanMah, { nChair: 1, nCount: 2, bMah: [0x41, 0x42] }), `01024142${'00'.repeat(18)}`],
])('%o', (body, hex) => {
  expect(Buffer.from(body).toString('hex')).toBe(hex);
});

test('hands, melds and hints stand where the server expects them', () => {
  const hands = [0x11, 0x12, 0x13].map((tile) => Array<number>(17).fill(tile));
  const open = bytes(CMD_S_MingMah, { bMah: hands, nCount: [15, 16, 17] });
  // Each hand takes 17 bytes, so byte 33 ends the second and 34 begins the third. The counts
  // follow from 51.
  expect([open[33], open[34], open[50], ...open.slice(51)]).toEqual([0x12, 0x13, 0x13, 15, 16, 17]);

  const melds = bytes(CMD_S_ComboMah, {
    bMah: [0, 1, 2, 3, 4].map((at) => (at === 2 ? pung : new ComboMah())),
  });
  // A meld takes 10 bytes and an empty one is all zeros, so the third begins at 20.
  expect(melds.findIndex(Boolean)).toBe(20);

  const hints = new CMD_S_JiaoInfo2();
  hints.sJiaoInfo2[16].leftcnt[0] = 3;
  // The hints begin at 35 with 18 bytes each: 35 + 16 * 18 = 323.
  expect(bytes(CMD_S_JiaoInfo2, hints).findIndex(Boolean)).toBe(323);
});

test('losses, and lists of a body that was cut short', () => {
  const end = bytes(CMD_S_GameEnd, { nWinLoseGold: [-500, 300, 200] });
  expect(read(CMD_S_GameEnd, end).nWinLoseGold).toEqual([-500, 300, 200]);
  // Sets the upper half of the first number to all ones, as in a 64-bit negative; it must still
  // read -500.
  end.fill(255, 4, 8);
  expect(read(CMD_S_GameEnd, end).nWinLoseGold[0]).toBe(-500);
  // Four bytes hold chair, count and two tiles. The other 18 places read as 0.
  const cut = bytes(CMD_TanMah, { nCount: 3, bMah: [1, 2, 3] }).slice(0, 4);
  expect(read(CMD_TanMah, cut).bMah).toEqual([1, 2, ...Array(18).fill(0)]);
});

test('sizes that follow from the size of this table', () => {
  const { CMD_S_HandMah, CMD_S_HuMah, CMD_S_ActionPower, CMD_S_JiaoInfo } = messages;
  const grown = [
    CMD_S_HandMah,
    CMD_S_HuMah,
    CMD_S_MingMah,
    CMD_S_ComboMah,
    CMD_S_ActionPower,
    CMD_S_JiaoInfo,
  ];
  expect(grown.map((type) => type.fieldSize)).toEqual([18, 19, 54, 52, 35, 69]);
});
