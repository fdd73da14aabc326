/*
 * Pins the byte layout of the messages in both directions: partly filled records are written and
 * compared as hex, and bytes are read back into fields. The last tests cover what a reset keeps
 * and the record sizes.
 */
import { expect, test } from 'vitest';
import { bytes, hex, read, zeros } from '../../base/codec/testing';
import { fill } from '../../base/record';
import { ComboMahFlag, PlayerAction } from './GameData212';
import * as messages from './GameMessage212';

const { CMD_S_ActionType, CMD_S_GameEnd, CMD_S_HuaMah, CMD_S_JiaoInfo, CMD_S_WinLose, CMD_MaiMa_Mah } =
  messages;

/**
 * Starting from an entry of a fresh message keeps the meld's own record type. It takes ten bytes,
 * so the other three of the four places make the 30 zeros expected below.
 */
const kong = Object.assign(new messages.CMD_S_ComboMah().bMah[0], {
  enFlag: ComboMahFlag.CMF_BKONG,
  nCount: 4,
  bMahs: [0x13, 0x13, 0x13, 0x13],
  nFrom: 3,
});

// Numbers lie with the low byte first, so AT_HU, 128, reads 80000000. Rows lie chair after chair:
// the second bWin of chair 3 is at 40 + 3 * 10 + 1 = 71, after the first tile and 70 zeros.
test.each([
  [bytes(CMD_S_ActionType, { nChair: 3, dwActionType: PlayerAction.AT_HU, bMah: 9 }), '03 80000000 00'],
  [bytes(messages.CMD_C_Action, { dwAction: PlayerAction.AT_NONE, bMah: 0x13 }), '00000000 13'],
  [bytes(messages.CMD_S_OpenMah, { nPos: 80, bMah: 0x47 }), '50 47'],
  [bytes(messages.CMD_Dice_Power, { nPower: messages.POWER.DICE2 }), '01'],
  [
    bytes(messages.CMD_S_ComboMah, { bMah: [kong], nCount: 1, nChair: 2 }),
    `0700000004 13131313 03 ${zeros(30)} 0102`,
  ],
  [
    bytes(CMD_S_WinLose, { llWinLose: [0, 0, 0, 9], type: 14, nHuType: [1] }),
    `${zeros(24)} 09${zeros(7)} 0e 01${zeros(31)}`,
  ],
  [
    bytes(CMD_S_HuaMah, { bHuaMah: [[], [0x51]], bHuaCount: [0, 1] }),
    `${zeros(9)} 51 ${zeros(23)} 00010000 00`,
  ],
  [
    bytes(CMD_MaiMa_Mah, { bMah: [[0x11]], bWin: [[], [], [], [0, 1]], nCount: [1, 0, 0, 2] }),
    `11 ${zeros(70)} 01 ${zeros(8)} 01000002`,
  ],
  [
    bytes(messages.CMD_S_GameEnd3, { nWinLose: [1, 2, -3, 0], nTime: 812345, nReason: 1 }),
    '01000000 02000000 fdffffff 00000000 39650c00 01000000',
  ],
  [bytes(messages.CMD_Do_Mah_Ok, { nChair: 1, bMah: [0x11], nCount: 1 }), `01 11 ${zeros(13)} 01`],
])('%o', (body, expected) => {
  expect(hex(body)).toBe(expected.replaceAll(' ', ''));
});

// The sixth byte, 0x13, is present but lies beyond the two fields that are read, so bMah stays 0.
test('of a claim only chair and action are read', () => {
  const { nChair, dwActionType, bMah } = read(CMD_S_ActionType, Uint8Array.of(2, 8, 0, 0, 0, 0x13));
  expect([nChair, dwActionType, bMah]).toEqual([2, 8, 0]);
});

test('the result of a hand', () => {
  const values = {
    nWinLoseGold: [-500, 1500, -500, -500],
    dwHuType: [0, 1, 0, 0],
    nFanNum: [0, 2, 0, 0],
    nBanker: 1,
    nLoser: 255,
    nLiuJu: 0,
    nHuScore: [-1, 3, -1, -1],
    nSumScore: [-5, 15, -5, -5],
    nGangScore: [0, 1, 2, -3],
    nMaScore: [-4, 12, -4, -4],
  };
  const body = bytes(CMD_S_GameEnd, values);
  // Chair 1 is the second int of its array, hence the 4 added to 148 and 164. A new message starts
  // with 255 for banker and loser, because 0 would name a real chair.
  expect([body.length, body[80], body[148 + 4], body[164 + 4]]).toEqual([180, 1, 1, 12]);
  expect(read(CMD_S_GameEnd, body)).toMatchObject(values);
  expect(new CMD_S_GameEnd()).toMatchObject({ nBanker: 255, nLoser: 255 });
});

// Whoever slices bMah by nJiao after a reset gets zeros, here two of them, and not an empty list.
test('cleared hints keep their number of entries', () => {
  const hints = fill(CMD_S_JiaoInfo, { nJiao: 2, bMah: [0x11, 0x12] });
  hints.reset();
  expect([hints.nJiao, hints.bMah]).toEqual([2, [0, 0]]);
});

test('sizes that follow from the size of this table', () => {
  const { CMD_S_HandMah, CMD_S_HuMah, CMD_S_MingMah, CMD_S_ActionPower, CMD_S_StatusFree } = messages;
  const grown = [
    CMD_S_HandMah,
    CMD_S_HuMah,
    CMD_S_MingMah,
    CMD_S_ActionPower,
    CMD_S_JiaoInfo,
    CMD_S_StatusFree,
  ];
  expect(grown.map((type) => type.fieldSize)).toEqual([15, 16, 60, 30, 57, 129]);
});
