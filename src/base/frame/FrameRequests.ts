import { type tagUserData, US_LOOKON } from '../GlobalDef';
import {
  CMD_GF_AllowLook,
  CMD_GF_ApplyLook,
  CMD_GF_ReqDissTable,
  CMD_GF_RespDissTable,
  CMD_GF_SendGift,
  CMD_GF_UserChat,
  CMD_GF_Voice,
  MDM_GF_FRAME,
  SUB_GF_ALLOWLOOK,
  SUB_GF_APPLYLOOK,
  SUB_GF_REQ_DISS_TABLE,
  SUB_GF_RESP_DISS_TABLE,
  SUB_GF_SENDGIFT,
  SUB_GF_USER_CHAT,
  SUB_GF_VOICE,
} from '../GlobalFrame';
import { sizeof } from '../lobby_define';
import type { WireRecord } from '../record';
import { fill } from '../record';
import { FrameUserMessages } from './FrameUserMessages';

const LONGEST_CHAT = 500;
const LONGEST_ADDRESS = 255;
/** Bytes before the text, where a record is cut behind it. */
const TEXT_AT = 16;
const REASON_AT = 4;

/** What a player or an onlooker asks of the table. False when that makes no sense for who they are. */
export abstract class FrameRequests extends FrameUserMessages {
  /** `szChatMessage` holds one character per GBK byte. */
  send_user_chat(szChatMessage: string) {
    const own = this.get_self_user_data();
    if (!own || szChatMessage.length > LONGEST_CHAT) return false;
    const wChatLength = szChatMessage.length + 1;
    const chat = fill(CMD_GF_UserChat, {
      wChatLength,
      dwSendUserID: own.dwUserID,
      szChatMessage,
    });
    return this.send_data2(MDM_GF_FRAME, SUB_GF_USER_CHAT, chat, TEXT_AT + wChatLength);
  }

  /** An onlooker asks the player on the chair that they watch to show the cards. */
  send_appply_look(chairid: number, userid: number) {
    const own = this.get_self_user_data();
    const watched = this.get_user_data(chairid);
    if (own?.cbUserStatus !== US_LOOKON || own.wChairID !== chairid) return false;
    if (!watched || watched !== this.get_user_data_by_user_id(userid)) return false;
    return this.askTable(SUB_GF_APPLYLOOK, fill(CMD_GF_ApplyLook, { chairid, userid }));
  }

  /** The player's answer to that. */
  send_allow_look(userid: number, isAllowed: boolean | number) {
    const own = this.get_self_user_data();
    if (!own || own.cbUserStatus === US_LOOKON || this.get_user_data(own.wChairID) !== own) return false;
    const look = isAllowed ? 1 : 0;
    return this.askTable(SUB_GF_ALLOWLOOK, fill(CMD_GF_AllowLook, { userid, look }));
  }

  send_req_diss() {
    const own = this.get_self_user_data();
    if (!own) return false;
    const request = fill(CMD_GF_ReqDissTable, { userid: own.dwUserID });
    return this.askTable(SUB_GF_REQ_DISS_TABLE, request, REASON_AT);
  }

  /** 1 agrees to dissolve the table, 0 plays on. */
  send_resp_diss(opcode: number) {
    const own = this.get_self_user_data();
    if (!own) return false;
    const answer = fill(CMD_GF_RespDissTable, { userid: own.dwUserID, opcode });
    return this.askTable(SUB_GF_RESP_DISS_TABLE, answer);
  }

  /** Tells the table of a voice clip that has been uploaded. */
  send_voice(url: string, sec: number) {
    const own = this.get_self_user_data();
    if (!own || url.length > LONGEST_ADDRESS) return false;
    const urllen = url.length;
    const { wChairID: chair, dwUserID: userid } = own;
    const voice = fill(CMD_GF_Voice, { chair, userid, sec, urllen, url });
    return this.askTable(SUB_GF_VOICE, voice, TEXT_AT + urllen + 1);
  }

  /** Throws something at a user, or with user id 0 at everybody else. */
  send_gift(userId: number, gift: number) {
    const own = this.get_self_user_data();
    const target = this.get_user_data_by_user_id(userId);
    if (!own || (userId !== 0 && !target)) return false;
    const hit = target ? [target] : this.everybodyElse(own);
    for (const { wChairID: to, dwUserID: touserid } of hit) {
      const { wChairID: from, dwUserID: fromuserid } = own;
      const request = fill(CMD_GF_SendGift, { from, to, gift, fromuserid, touserid });
      this.askTable(SUB_GF_SENDGIFT, request);
    }
    return hit.length > 0;
  }

  /** One user for each chair that has any. */
  private everybodyElse(own: tagUserData) {
    const users = Array.from({ length: this.chairCount }, (_, chair) => this.get_user_data(chair));
    return users.filter((user) => user !== null && user.dwUserID !== own.dwUserID) as tagUserData[];
  }

  private askTable(sub: number, request: WireRecord, size = sizeof(request)) {
    this.send_data2(MDM_GF_FRAME, sub, request, size);
    return true;
  }
}
