/*
 * Gives the message ids and byte layouts for asking for a recorded round and for the answers,
 * which carry packets, batch marks or an error text.
 */
import { char, int, nested, record, uchar, ulong } from '../record';
import { CMD_Head } from './packet';

/** Under `MDM_GR_RECORD`. */
export const SubCmdRecord = {
  SUB_GR_REQ_RECORD: 1,
  SUB_GR_RESP_RECORD: 2,
  SUB_GR_RECORD_BATCH: 3,
  SUB_GR_RECORD_ERROR: 4,
} as const;

export const Result = { SUCCESSED: 0, FAILED: 1 } as const;
/**
 * Neither value is 0, so a zeroed record marks neither the start nor the end.
 */
export const BatchType = { START: 1, END: 2 } as const;

/** One recorded packet. */
export class CMD_Record_Buffer extends record(1032, {
  Head: nested(CMD_Head, 0),
  cbBuffer: uchar(8, 1024),
}) {}

/** Asks for a round by its time in seconds. */
export class CMD_GR_ReqRecord extends record(16, {
  nUserid: int(0),
  nPass: int(4),
  nKind: int(8),
  dwRoundKey: ulong(12),
}) {}

export class CMD_GR_RecordError extends record(132, {
  type: int(0),
  errMsg: char(4, 128),
}) {}

/**
 * The one field fills all 1032 bytes, so the body has exactly the layout of `CMD_Record_Buffer`.
 */
export class CMD_GR_RespRecord extends record(1032, {
  data: nested(CMD_Record_Buffer, 0),
}) {}

export class CMD_GR_RecordBatch extends record(8, {
  batchType: int(0),
  count: int(4),
}) {}
