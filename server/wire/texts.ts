import { CMD_GP_LogonError } from '../../src/base/CMD_Plaza';
import { CMD_GF_Message } from '../../src/base/GlobalFrame';
import { fill } from '../../src/base/record';
import { toGbk } from '../../src/base/tools/encodings';
import { message } from './packet';

/** Bytes in front of the text, behind which these messages are cut. */
const HEAD = 4;

/** A refusal, laid out alike at log-on, bank and rooms. */
export function refusalMessage(main: number, sub: number, lErrorCode: number, text: string) {
  const szErrorDescribe = toGbk(text);
  const record = fill(CMD_GP_LogonError, { lErrorCode, szErrorDescribe });
  return message(main, sub, record, HEAD + szErrorDescribe.length);
}

/** Something that a room or a table says, with bits of what follows from it. */
export function noticeMessage(main: number, sub: number, wMessageType: number, text: string) {
  const szContent = toGbk(text);
  const record = fill(CMD_GF_Message, { wMessageType, wMessageLength: szContent.length, szContent });
  return message(main, sub, record, HEAD + szContent.length);
}
