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
import { fill, type WireRecord } from '../record';
import { g_the_game_room } from '../room/class_game_room';
import type { TableUsers } from './TableUsers';

const LONGEST_CHAT = 500;
const LONGEST_ADDRESS = 255;
/** Bytes before the text of a record that is sent only up to the end of its text. */
const TEXT_AT = 16;
const REASON_AT = 4;

/** Requests of a player or an onlooker to the table. They return false if the user may not make them. */
export class TableRequests {
  constructor(private readonly users: TableUsers) {}

  /** `szChatMessage` holds one character per GBK byte. */
  chat(szChatMessage: string) {
    const { own } = this.users;
    if (!own || szChatMessage.length > LONGEST_CHAT) return false;
    const wChatLength = szChatMessage.length + 1;
    const chat = fill(CMD_GF_UserChat, { wChatLength, dwSendUserID: own.dwUserID, szChatMessage });
    return g_the_game_room.send_data_to_server2(MDM_GF_FRAME, SUB_GF_USER_CHAT, chat, TEXT_AT + wChatLength);
  }

  /** Asks the player on the watched chair to show the cards to this onlooker. */
  look(chairid: number, userid: number) {
    const { own } = this.users;
    const watched = this.users.at(chairid);
    if (own?.cbUserStatus !== US_LOOKON || own.wChairID !== chairid) return false;
    if (!watched || watched !== this.users.find(userid)) return false;
    return this.ask(SUB_GF_APPLYLOOK, fill(CMD_GF_ApplyLook, { chairid, userid }));
  }

  /** Answers an onlooker who asked to see the cards. */
  allowLook(userid: number, isAllowed: boolean | number) {
    const { own } = this.users;
    if (!own || own.cbUserStatus === US_LOOKON || this.users.at(own.wChairID) !== own) return false;
    return this.ask(SUB_GF_ALLOWLOOK, fill(CMD_GF_AllowLook, { userid, look: isAllowed ? 1 : 0 }));
  }

  dissolve() {
    const { own } = this.users;
    if (!own) return false;
    const request = fill(CMD_GF_ReqDissTable, { userid: own.dwUserID });
    return this.ask(SUB_GF_REQ_DISS_TABLE, request, REASON_AT);
  }

  /** Votes on dissolving the table: 1 agrees, 0 plays on. */
  answerDissolving(opcode: number) {
    const { own } = this.users;
    if (!own) return false;
    return this.ask(SUB_GF_RESP_DISS_TABLE, fill(CMD_GF_RespDissTable, { userid: own.dwUserID, opcode }));
  }

  /** Tells the table of a voice clip that has been uploaded. */
  voice(url: string, sec: number) {
    const { own } = this.users;
    if (!own || url.length > LONGEST_ADDRESS) return false;
    const urllen = url.length;
    const { wChairID: chair, dwUserID: userid } = own;
    const voice = fill(CMD_GF_Voice, { chair, userid, sec, urllen, url });
    return this.ask(SUB_GF_VOICE, voice, TEXT_AT + urllen + 1);
  }

  /** Throws a thing at a user, or with user id 0 at all other players. */
  gift(userId: number, gift: number) {
    const { own } = this.users;
    const target = this.users.find(userId);
    if (!own || (userId !== 0 && !target)) return false;
    const hit = target ? [target] : this.everybodyElse(own);
    for (const { wChairID: to, dwUserID: touserid } of hit) {
      const { wChairID: from, dwUserID: fromuserid } = own;
      this.ask(SUB_GF_SENDGIFT, fill(CMD_GF_SendGift, { from, to, gift, fromuserid, touserid }));
    }
    return true;
  }

  /** The users on the other chairs, one for each. */
  private everybodyElse(own: tagUserData) {
    const users = Array.from({ length: this.users.chairCount }, (_, chair) => this.users.at(chair));
    return users.filter((user) => user !== null && user.dwUserID !== own.dwUserID) as tagUserData[];
  }

  private ask(sub: number, request: WireRecord, size = sizeof(request)) {
    g_the_game_room.send_data_to_server2(MDM_GF_FRAME, sub, request, size);
    return true;
  }
}
