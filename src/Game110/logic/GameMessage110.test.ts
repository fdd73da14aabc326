/*
 * Pins the byte layout of the messages to what the server uses: offsets, byte order, rows by chair
 * and total sizes.
 */
import { expect, test } from 'vitest';
import { bytes, read } from '../../base/codec/testing';
import * as messages from './GameMessage110';

const { CMD_S_QiangLand, CMD_S_FirstActionData, CMD_S_GameEnd, CMD_S_SendCard, CMD_S_StatusScore } = messages;

test.each([
  [
    bytes(CMD_S_QiangLand, { bQiangLand: 1, bQiangCount: 3, bCurrentUser: 255, bHandCardCount: 20 }),
    `010300ff00 ${'00'.repeat(20)} 14`,
  ],
  [bytes(CMD_S_FirstActionData, { bFirstActionUser: 1, bRandCard: 0x2d }), '01 2d00'],
  [bytes(messages.CMD_S_TuoGuan, { bTuoGuan: [0, 1], gameStatus: 104 }), '0001 00 68'],
])('%o', (body, hex) => {
  // The spaces in the expected text only part the fields for the reader. `2d00` shows that the low
  // byte comes first.
  expect(Buffer.from(body).toString('hex')).toBe(hex.replaceAll(' ', ''));
});

test('each chair has a row of its own', () => {
  const hands = [Array<number>(17).fill(5), Array<number>(17).fill(6)];
  expect(read(CMD_S_SendCard, bytes(CMD_S_SendCard, { bCardData: hands })).bCardData).toEqual(hands);
  const score = bytes(CMD_S_StatusScore, { bCardData: [[], [7]], bCardCount: [17, 20] });
  // The second row starts at 4 + 20 = 24, even though the first hand is empty, and the counts
  // follow at 44.
  expect([score[24], score[44], score[45]]).toEqual([7, 17, 20]);
  expect(read(CMD_S_GameEnd, bytes(CMD_S_GameEnd, { lGameScore: [-12, 12] })).lGameScore).toEqual([-12, 12]);
});

test('what grows with the players has the size of this table', () => {
  const { CMD_S_TuoGuan, CMD_S_HandCardCount, CMD_S_GameEnd2 } = messages;
  // The 4 matches the bytes `0001 00 68` above, with one flag for each of two chairs.
  expect([CMD_S_TuoGuan, CMD_S_HandCardCount, CMD_S_GameEnd2].map((type) => type.fieldSize)).toEqual([
    4, 42, 16,
  ]);
});
