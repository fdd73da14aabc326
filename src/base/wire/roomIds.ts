/**
 * Numbers the messages of a room on two levels: a main id picks the group, and a sub id picks the
 * message inside it. Sub ids are unique only within their group: 100 is `SUB_GR_LOGON_SUCCESS`
 * under `MDM_GR_LOGON` but `SUB_GR_MESSAGE` under `MDM_GR_SYSTEM`. Code that handles a message
 * therefore has to compare both ids.
 */
export const MDM_GR_LOGON = 1;
export const MDM_GR_USER = 2;
export const MDM_GR_INFO = 3;
export const MDM_GR_STATUS = 4;
/**
 * The sub ids of this group are in `SubCmdRecord`, in replay.ts.
 */
export const MDM_GR_RECORD = 9;
export const MDM_GR_SYSTEM = 10;
export const MDM_GR_SERVER_INFO = 11;

/** Under `MDM_GR_LOGON`. */
export const SUB_GR_LOGON_ACCOUNTS = 1;
export const SUB_GR_LOGON_USERID = 2;
export const SUB_GR_LOGON_USERID2 = 3;
export const SUB_GR_LOGON_SUCCESS = 100;
export const SUB_GR_LOGON_ERROR = 101;
export const SUB_GR_LOGON_FINISH = 102;
export const SUB_GR_TRAN_GOLD_R = 105;

/** Under `MDM_GR_USER`. */
export const SUB_GR_USER_SIT_REQ = 1;
export const SUB_GR_USER_LOOKON_REQ = 2;
export const SUB_GR_USER_STANDUP_REQ = 3;
export const SUB_GR_USER_LEFT_GAME_REQ = 4;
export const SUB_GR_USER_REQ_LOOK_USER = 5;
export const SUB_GR_USER_REQ_NEW_TABLE = 6;
export const SUB_GR_USER_REQ_JOIN_TABLE = 7;
export const SUB_GR_USER_SIT_FROM_LOOK = 8;
export const SUB_GR_USER_SIT_AND_READY = 9;
export const SUB_GR_USER_REQ_ENTER_MATCH_ROOM = 10;
export const SUB_GR_USER_COME = 100;
export const SUB_GR_USER_STATUS = 101;
export const SUB_GR_USER_SCORE = 102;
export const SUB_GR_SIT_FAILED = 103;
export const SUB_GR_USER_SITREADY = 104;
export const SUB_GR_USER_RESP_NEW_TABLE = 106;
export const SUB_GR_USER_CHAT = 200;
export const SUB_GR_USER_WISPER = 201;
export const SUB_GR_USER_RULE = 202;
export const SUB_GR_USER_MEMBER = 203;
export const SUB_GR_USER_INVITE = 300;
export const SUB_GR_USER_INVITE_REQ = 301;
export const SUB_GR_USERINFOR = 302;
export const SUB_GR_CAMERA_STATUS = 400;
export const SUB_GR_PLAYER_INFOR = 500;

/** Under `MDM_GR_INFO`. */
export const SUB_GR_SERVER_INFO = 100;
export const SUB_GR_ORDER_INFO = 101;
export const SUB_GR_MEMBER_INFO = 102;
export const SUB_GR_COLUMN_INFO = 103;
export const SUB_GR_CONFIG_FINISH = 104;

/** Under `MDM_GR_STATUS`. */
export const SUB_GR_TABLE_INFO = 100;
export const SUB_GR_TABLE_STATUS = 101;
export const SUB_GR_START_GAMECLIENT = 102;
export const SUB_GR_TABLE_INFO2 = 103;
export const SUB_GR_TABLE_STATUS2 = 104;

/**
 * These are plain numbers, not bits, so they have to be compared for equality: 3 is `TS_DISS`, not
 * begin plus playing.
 */
export const STATUS = { TS_FREE: 0, TS_BEGIN: 1, TS_PLAYING: 2, TS_DISS: 3, TS_END: 4 } as const;

/** Under `MDM_GR_SYSTEM`. */
export const SUB_GR_MESSAGE = 100;
export const SUB_GR_SYSMESSAGE = 101;

/** Bits of a room message. */
export const SMT_INFO = 1;
/**
 * Each of these values is a single bit, so they combine by OR and are tested by AND: 17 is
 * `SMT_INFO` with `SMT_POP`.
 */
export const SMT_EJECT = 2;
export const SMT_GLOBAL = 4;
export const SMT_POP = 16;
export const SMT_BROADCAST_INFO = 32;
export const SMT_CLOSE_ROOM = 4096;
/**
 * The highest bit here; it still fits the 16-bit `wMessageType` of `CMD_GR_Message`.
 */
export const SMT_INTERMIT_LINE = 16384;

/** Under `MDM_GR_SERVER_INFO`. */
export const SUB_GR_ONLINE_COUNT_INFO = 100;
