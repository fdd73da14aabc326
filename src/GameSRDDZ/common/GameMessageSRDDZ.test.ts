/*
 * Checks the byte layout of the table's messages: values are written with `bytes`, then compared
 * as hex or at single offsets, or read back with `read`. A shifted field or a changed size in the
 * record definitions makes these tests fail.
 */
import { expect, test } from 'vitest';
import { bytes, read } from '../../base/codec/testing';
import { fill } from '../../base/record';
import * as messages from './GameMessageSRDDZ';

const { CMD_S_JiaoFen, CMD_S_GameMulInfo, CMD_S_TuoGuan, CMD_C_OutCard, CMD_QUIT_GAME } = messages;
const { CMD_S_OutCard, CMD_S_DetailGameMul, DetailGameMul } = messages;

// Spaces in the expected hex only part the fields and are removed before comparing. In the first
// case 104 is 0x68 at offset 4, and fields that were not given stay zero. In the last one the 9
// given as `cc` leaves no trace.
test.each([
  [
    bytes(CMD_S_JiaoFen, { bJiaoFen: 3, bActionUser: 1, bNextAction: 104, bHandCardData: [0x41] }),
    `030100006800 41${'00'.repeat(19)} 00`,
  ],
  [bytes(CMD_S_GameMulInfo, { dwMultiple: 6, MulChair: 2, bShow: 1 }), '06000000 02 01'],
  [bytes(CMD_S_TuoGuan, { bTuoGuan: [0, 1, 0], currentUser: 2, gameStatus: 107 }), '000100 02 6b'],
  [bytes(CMD_C_OutCard, { bCardCount: 3, bCardData: [3, 0x13, 0x23] }), `03 031323${'00'.repeat(17)}`],
  [bytes(CMD_QUIT_GAME, { length: 1, cc: 9 }), '0100'],
])('%o', (body, hex) => {
  expect(Buffer.from(body).toString('hex')).toBe(hex.replaceAll(' ', ''));
});

test('a play of one card is one byte and nineteen zeros, whatever its count says', () => {
  const play = read(
    CMD_S_OutCard,
    bytes(CMD_S_OutCard, { bCardCount: 9, wOutCardUser: 2, bCardData: [0x2d] }),
  );
  expect(play.bCardData).toEqual([0x2d, ...Array(19).fill(0)]);
  expect(play.wOutCardUser).toBe(2);
});

// Offsets 2, 6 and 10 are the low bytes of three four-byte multiples. A detail record takes 16
// bytes, so the third starts at 32 and its `spring` lies at 32 + 12 = 44.
test('multiples, losses and the parts of each multiple come as they went', () => {
  const { CMD_S_StatusScore, CMD_S_GameEnd } = messages;
  const score = bytes(CMD_S_StatusScore, { dwGameMultiple: [2, 4, 6], bMaxFen: 2 });
  expect([score[2], score[6], score[10], score[39]]).toEqual([2, 4, 6, 2]);
  expect(read(CMD_S_GameEnd, bytes(CMD_S_GameEnd, { lGameScore: [-300, 0, 300] })).lGameScore).toEqual([
    -300, 0, 300,
  ]);
  const detailGameMul = [1, 2, 3].map((jiaoFen) => fill(DetailGameMul, { jiaoFen, spring: 2 }));
  const details = bytes(CMD_S_DetailGameMul, { detailGameMul });
  expect([details[0], details[16], details[32], details[44]]).toEqual([1, 2, 3, 2]);
});

test('what grows with the players has the size of this table', () => {
  const { CMD_S_HandCardCount, CMD_S_GameEnd2 } = messages;
  expect([CMD_S_TuoGuan, CMD_S_HandCardCount, CMD_S_GameEnd2].map((type) => type.fieldSize)).toEqual([
    5, 63, 20,
  ]);
});
