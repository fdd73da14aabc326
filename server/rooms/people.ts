/*
 * Builds the messages that tell clients about a member of a room: who they are, where they sit,
 * their status and their score. Each one is made from the member's state at the time of the call,
 * so a change has to be stored before its message is built. Nothing is sent or altered here.
 */
import {
  CMD_GR_UserScore,
  CMD_GR_UserStatus,
  MDM_GR_USER,
  SUB_GR_USER_COME,
  SUB_GR_USER_SCORE,
  SUB_GR_USER_STATUS,
} from '../../src/base/CMD_Game';
import { INVALID_TABLE, NAME_LEN, tagUserInfoHead, tagUserScore } from '../../src/base/GlobalDef';
import { DTP_USER_NICKNAME, DTP_USER_UTF8NICKNAME } from '../../src/base/GlobalField';
import { fill } from '../../src/base/record';
import { toGbk } from '../../src/base/tools/encodings';
import type { User } from '../users/User';
import { bytesOf, joined, type Message, message } from '../wire/packet';
import { tag, textTag } from '../wire/tags';
import type { Member } from './Member';

/**
 * Only a missing table gives INVALID_TABLE. Table 0 is a real one, so `??` must not become `||`.
 */
const tableId = (member: Member) => member.table?.id ?? INVALID_TABLE;

/** Tells that a user is in the room. Clients need their own user before all others. */
export function cameMessage(member: Member): Message {
  const { user } = member;
  const head = fill(tagUserInfoHead, {
    wFaceID: user.face,
    cbGender: user.gender,
    dwUserID: user.id,
    dwUserRight: user.rights,
    wTableID: tableId(member),
    wChairID: member.chair,
    cbUserStatus: member.status,
    UserScoreInfo: scoreOf(member),
  });
  return { main: MDM_GR_USER, sub: SUB_GR_USER_COME, body: joined([bytesOf(head), ...nameTags(user)]) };
}

/**
 * The name goes out twice: as GBK, held to NAME_LEN, and as base64 of its UTF-8 bytes, since GBK
 * lacks many characters. 你好 becomes 5L2g5aW9 in the second one.
 */
export const nameTags = ({ nickname }: User) => [
  textTag(DTP_USER_NICKNAME, toGbk(nickname), NAME_LEN),
  tag(DTP_USER_UTF8NICKNAME, Buffer.from(Buffer.from(nickname).toString('base64'))),
];

/**
 * A caller can announce a status other than the stored one. Table and chair still come from the
 * member.
 */
export function statusMessage(member: Member, status = member.status): Message {
  const record = fill(CMD_GR_UserStatus, {
    dwUserID: member.user.id,
    wTableID: tableId(member),
    wChairID: member.chair,
    cbUserStatus: status,
  });
  return message(MDM_GR_USER, SUB_GR_USER_STATUS, record);
}

export function scoreMessage(member: Member): Message {
  const record = fill(CMD_GR_UserScore, { dwUserID: member.user.id, UserScore: scoreOf(member) });
  return message(MDM_GR_USER, SUB_GR_USER_SCORE, record);
}

/**
 * Gold and the counts of games belong to the user, but `lScore` is the total of the chair at this
 * table, and 0 for a member without one.
 */
function scoreOf({ user, table, chair }: Member) {
  return fill(tagUserScore, {
    lGold: user.gold,
    lScore: table?.totals[chair] ?? 0,
    lWinCount: user.wins,
    lLostCount: user.losses,
    lDrawCount: user.draws,
    lExperience: user.experience,
  });
}
