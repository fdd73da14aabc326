import { CMD_GP_LogonError } from '../../src/base/CMD_Plaza';
import { CMD_GF_Message } from '../../src/base/GlobalFrame';
import { fill } from '../../src/base/record';
import { toGbk } from '../../src/base/tools/encodings';
import { message } from './packet';

/** Bytes of these records before the text, after which they are cut. */
const HEAD = 4;

/** A refusal. Log-on, safe box and rooms use the same layout. */
export function refusalMessage(main: number, sub: number, lErrorCode: number, text: string) {
  const szErrorDescribe = toGbk(text);
  const record = fill(CMD_GP_LogonError, { lErrorCode, szErrorDescribe });
  return message(main, sub, record, HEAD + szErrorDescribe.length);
}

/** A notice from a room or a table. The bits of `wMessageType` tell the client what to do. */
export function noticeMessage(main: number, sub: number, wMessageType: number, text: string) {
  const szContent = toGbk(text);
  const record = fill(CMD_GF_Message, { wMessageType, wMessageLength: szContent.length, szContent });
  return message(main, sub, record, HEAD + szContent.length);
}
