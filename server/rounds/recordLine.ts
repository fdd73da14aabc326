/*
 * Answers requests for a recorded hand on a connection of its own kind. A request is looked up by
 * user, key, game kind and table number; the reply is a start batch with the count, the stored
 * packets in order, and an end batch. Each stored packet travels as the body of another one, with
 * its own header in front.
 */
import {
  BatchType,
  CMD_GR_RecordBatch,
  CMD_GR_RecordError,
  CMD_GR_ReqRecord,
  MDM_GR_RECORD,
  Result,
  SubCmdRecord,
} from '../../src/base/CMD_Game';
import { CMD_Head, SOCKET_VER } from '../../src/base/GlobalDef';
import { fill, set } from '../../src/base/record';
import { toGbk } from '../../src/base/tools/encodings';
import type { World } from '../World';
import type { Line } from '../wire/Line';
import { bytesOf, joined, type Message, message, type Packet } from '../wire/packet';

const { SUB_GR_REQ_RECORD, SUB_GR_RESP_RECORD, SUB_GR_RECORD_BATCH, SUB_GR_RECORD_ERROR } = SubCmdRecord;

/** Sends a recorded hand, packet by packet, to a player who took part in it. */
export function recordLine({ rounds, users }: World, line: Line) {
  const replay = (packet: Packet) => {
    const { nUserid, nPass, nKind, dwRoundKey } = packet.read(CMD_GR_ReqRecord);
    const round = rounds
      .of(nUserid)
      .find(({ key, kind, pass }) => key === dwRoundKey && kind === nKind && pass === nPass);
    const player = round?.players.find(({ id }) => id === nUserid);
    // A hand that is not found and a user not identified from this address get the same error.
    if (!player || !users.wasIdentified(nUserid, line.address)) {
      const record = fill(CMD_GR_RecordError, { type: Result.FAILED, errMsg: toGbk('该局记录不存在') });
      return line.send(message(MDM_GR_RECORD, SUB_GR_RECORD_ERROR, record));
    }
    // The count tells the client how many packets come before the end batch.
    line.send(batch(BatchType.START, player.packets.length));
    for (const kept of player.packets) {
      line.send({ main: MDM_GR_RECORD, sub: SUB_GR_RESP_RECORD, body: stored(kept) });
    }
    line.send(batch(BatchType.END, 0));
  };
  line.handlers = { [MDM_GR_RECORD]: { [SUB_GR_REQ_RECORD]: replay } };
}

const batch = (batchType: number, count: number) =>
  message(MDM_GR_RECORD, SUB_GR_RECORD_BATCH, fill(CMD_GR_RecordBatch, { batchType, count }));

/** A stored packet. The size in its header is that of the body alone, unlike in packets on the line. */
function stored({ main, sub, body }: Message) {
  const head = new CMD_Head();
  // A body of 20 bytes is stated as 20 here, although header and body together take 28.
  set(head.CmdInfo, { wDataSize: body.length, cbMessageVer: SOCKET_VER });
  set(head.CommandInfo, { wMainCmdID: main, wSubCmdID: sub });
  return joined([bytesOf(head), body]);
}
