import {
  CMD_GF_Message,
  MDM_GF_FRAME,
  SMT_CLOSE_GAME,
  SMT_INFO,
  SUB_GF_MESSAGE,
} from '../../src/base/CMD_Frame';
import {
  CMD_GR_TableInfo2,
  CMD_GR_TableStatus,
  MDM_GR_STATUS,
  SUB_GR_TABLE_INFO2,
  SUB_GR_TABLE_STATUS,
} from '../../src/base/CMD_Game';
import { toGbk } from '../../src/base/tools/encodings';
import { fill, message } from '../wire/packet';
import type { FriendTable } from './FriendTable';
import type { Table } from './Table';

export function tableStatus(table: Table, isRunning: boolean) {
  const record = fill(CMD_GR_TableStatus, {
    wTableID: table.id,
    bPlayStatus: Number(isRunning),
    dwTablePlayRanderTimes: table.round,
  });
  return message(MDM_GR_STATUS, SUB_GR_TABLE_STATUS, record);
}

export function friendTableInfo({ id, round, rules, owner, number }: FriendTable) {
  const record = fill(CMD_GR_TableInfo2, {
    wTableID: id,
    wTablePlayRanderTimes: round,
    nJS: rules.js,
    dwTableOwner: owner.id,
    pass: number,
    nFeeType: rules.feetype,
  });
  return message(MDM_GR_STATUS, SUB_GR_TABLE_INFO2, record);
}

/** A text at the table. */
export const tellMessage = (text: string) => frameMessage(SMT_INFO, text);

/** Sends the player back to the lobby, which shows the text. */
export const closeMessage = (text: string) => frameMessage(SMT_CLOSE_GAME, text);

function frameMessage(wMessageType: number, text: string) {
  const szContent = toGbk(text);
  const record = fill(CMD_GF_Message, { wMessageType, wMessageLength: szContent.length, szContent });
  return message(MDM_GF_FRAME, SUB_GF_MESSAGE, record, 4 + szContent.length);
}
