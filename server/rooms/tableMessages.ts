/*
 * Builds packets that tell clients about a table: whether a hand runs, what a friend table is
 * like, and that the game must close. Nothing is sent or changed here; the caller decides who gets
 * the message.
 */
import {
  CMD_GR_TableInfo2,
  CMD_GR_TableStatus,
  MDM_GR_STATUS,
  SUB_GR_TABLE_INFO2,
  SUB_GR_TABLE_STATUS,
} from '../../src/base/CMD_Game';
import { MDM_GF_FRAME, SMT_CLOSE_GAME, SUB_GF_MESSAGE } from '../../src/base/GlobalFrame';
import { fill } from '../../src/base/record';
import { message } from '../wire/packet';
import { noticeMessage } from '../wire/texts';
import type { FriendTable } from './FriendTable';
import type { Table } from './Table';

export function tableStatus(table: Table, isRunning: boolean) {
  // The running state is passed in, so the caller says which state is announced.
  const record = fill(CMD_GR_TableStatus, {
    wTableID: table.id,
    bPlayStatus: Number(isRunning),
    dwTablePlayRanderTimes: table.round,
  });
  return message(MDM_GR_STATUS, SUB_GR_TABLE_STATUS, record);
}

/**
 * `Recorder` stores this message too, so changed fields also show up in replays.
 */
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

/** Sends the player back to the lobby, which shows the text. */
export const closeMessage = (text: string) =>
  noticeMessage(MDM_GF_FRAME, SUB_GF_MESSAGE, SMT_CLOSE_GAME, text);
