/*
 * Pins the byte layout of the wire records. Most rows fill a record, write it with `writeBuffer`
 * and compare the bytes with hex text; one test goes the other way and reads a user from bytes set
 * by hand. A last test measures every exported record against the largest packet body. Fixed bytes
 * matter because a shifted offset would pass a mere round trip, where writing and reading shift
 * together.
 */
import { expect, test } from 'vitest';
import * as room from '../CMD_Game';
import * as gate from '../CMD_Gate';
import * as plaza from '../CMD_Plaza';
import * as shared from '../GlobalDef';
import * as frame from '../GlobalFrame';
import { readBuffer, sizeof, writeBuffer } from '../lobby_define';
import type { WireRecord } from '../record';

/**
 * Shared by the rows that contain log-on info. Numbers are little-endian, so 205 appears as
 * cd000000.
 */
const client = { clienttype: 2, areaid: 5, channel: 3, kindid: 205, version: 1 };
const clientBytes = '02000000 05000000 03000000 cd000000 01000000';
const zeros = (bytes: number) => '00'.repeat(bytes);

/** Sets members of a record; values for a nested record are in an object of their own. */
function fill(record: object, values: object) {
  for (const [name, value] of Object.entries(values)) {
    const member = record[name as keyof object] as unknown;
    // A nested record is filled member by member and not replaced, since a plain object in its
    // place would not be the record that the layout describes. Arrays are assigned whole.
    if (typeof member === 'object' && !Array.isArray(value)) fill(member as object, value);
    else Object.assign(record, { [name]: value });
  }
}

// Blanks in the hex only help reading and are removed before comparing. The rows include edge
// cases: 3e9 exceeds a signed 32-bit number and is followed by four zero bytes of its field, a
// password of 40 characters is cut to 33, and the table password fills all 32 bytes with no final
// zero.
test.each<[{ new (): WireRecord }, object, string]>([
  [shared.tagUserLogonInfo, client, clientBytes],
  [
    shared.tagGameKindEx,
    { wKindID: 205, maxversion: 3, minversion: 1, logoninfo: client },
    `cd000000 03000000 01000000 ${clientBytes}`,
  ],
  [shared.CMD_KN_DetectSocket, { dwSendTickCount: 1000 }, 'e8030000 00000000'],
  [
    shared.CMD_Head,
    {
      CmdInfo: { wDataSize: 20, cbCheckCode: 0x5a, cbMessageVer: shared.SOCKET_VER },
      CommandInfo: { wMainCmdID: 2, wSubCmdID: 101 },
    },
    '14005a44 02006500',
  ],
  [plaza.CMD_GP_RespVersion, { minver: 1, maxver: 300 }, '2c010000 01000000'],
  [plaza.CMD_GP_AskGold, { dwUserID: 7, wKindID: 1, lGold: 3e9 }, '07000000 01000000 005ed0b2 00000000'],
  [
    plaza.CMD_GP_TranGameGold,
    { szPassWord1: 'a'.repeat(40), szPassWord2: 'b', dwClientIP: 1 },
    `${zeros(16)} ${'61'.repeat(33)} 62 ${zeros(32 + 20 + 2)} 01000000 ${zeros(4)}`,
  ],
  [room.CMD_GR_TableStatus, { wTableID: 3, bPlayStatus: 1, dwTablePlayRanderTimes: 2 }, '03000100 02000000'],
  [room.tagTableStatus, { bPlayStatus: 1, dwTablePlayRanderTimes: 2 }, '00010000 02000000'],
  [room.CMD_GR_UserReqJoinTable, { pass: '1'.repeat(40) }, '31'.repeat(32)],
  [
    room.CMD_GR_UserStatus,
    {
      dwUserID: 7,
      wTableID: shared.INVALID_TABLE,
      wChairID: shared.INVALID_CHAIR,
      cbUserStatus: shared.US_FREE,
    },
    '07000000 ffffffff 0000 01 00',
  ],
  [frame.CMD_GF_AllowLook, { userid: 7, look: 1 }, '07000000 01000000'],
  [
    frame.CMD_GF_SendGift,
    { from: 1, to: 2, gift: 3, fromuserid: 4, touserid: 5 },
    '01000000 02000000 03000000 04000000 05000000',
  ],
])('%o travels as it should', (type, values, bytes) => {
  const record = new type();
  fill(record, values);
  // The buffer starts out zeroed, so padding that no member writes appears as 00 in the expected
  // text.
  const packet = Buffer.alloc(sizeof(record));
  const view = new DataView(packet.buffer, packet.byteOffset, packet.length);
  writeBuffer(record, 0, view);
  expect(packet.toString('hex')).toBe(bytes.replaceAll(' ', ''));
});

// The record starts behind the packet header, so each offset is counted from `HEAD_SIZE`. The
// score of -3 is written in four bytes and must come back negative, not as a huge positive number.
test('a user who comes in, read from the server’s layout', () => {
  const view = new DataView(new ArrayBuffer(shared.HEAD_SIZE + 248));
  view.setInt32(shared.HEAD_SIZE + 32, 500, true);
  view.setInt32(shared.HEAD_SIZE + 40, -3, true);
  view.setUint8(shared.HEAD_SIZE + 26, 0x14);
  view.setUint32(shared.HEAD_SIZE + 160, 60, true);
  const user = new shared.tagUserInfoHead();
  readBuffer(user, shared.HEAD_SIZE, view, view.byteLength);
  expect(user).toMatchObject({ cbUserStatus: 0x14, gametime: 60, UserScoreInfo: { lGold: 500, lScore: -3 } });
});

// Record classes are recognised by their static `fieldSize`, so a newly exported record is checked
// without being listed here. `IPC_SocketPackage` may be larger, at 2052 bytes, because it holds a
// whole body plus its command and belongs to the channel, whose limit is 4096.
test('the largest bodies fit a packet', () => {
  const types = [shared, plaza, room, frame, gate].flatMap((module) => Object.values(module) as unknown[]);
  const sizes = types.flatMap((type) =>
    typeof type === 'function' && 'fieldSize' in type ? [type.fieldSize] : [],
  );
  expect(sizes.filter((size) => Number(size) > shared.SOCKET_PACKAGE)).toEqual([
    sizeof(frame.IPC_SocketPackage),
  ]);
});
