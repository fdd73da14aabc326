export const MDM_GF_GAME = 100;
export const MDM_GF_FRAME = 101;
export const MDM_GF_TOOLS = 102;

/** Under `MDM_GF_FRAME`. */
export const SUB_GF_INFO = 1;
export const SUB_GF_USER_READY = 2;
export const SUB_GF_OPTION = 100;
export const SUB_GF_SCENE = 101;
export const SUB_GF_USER_CHAT = 200;
export const SUB_GF_MESSAGE = 300;
export const SUB_GF_EMOTION = 301;
export const SUB_GF_SOUNDCHAT = 302;
export const SUB_GF_SENDGIFT = 303;
export const SUB_GF_ALLOWLOOK = 304;
export const SUB_GF_APPLYLOOK = 305;
export const SUB_GF_REQ_DISS_TABLE = 306;
export const SUB_GF_RESP_DISS_TABLE = 307;
export const SUB_GF_DIAMOND_FEE = 308;
export const SUB_GF_VOICE = 309;
export const SUB_GF_ASKFORLEAVE = 400;
export const SUB_GF_LEFTMONEY = 401;
export const SUB_GF_PLAYER_DISMISS_STATE = 402;
export const SUB_GF_REQ_DISSTABLE_INFO = 403;
export const SUB_GF_PLAYSOUND = 500;

/** Game status: no hand, or a hand being played. A game may have others. */
export const GS_FREE = 0;
export const GS_PLAYING = 100;

/** Bits of a frame message. */
export const SMT_INFO = 1;
export const SMT_EJECT = 2;
export const SMT_GLOBAL = 4;
export const SMT_CLOSE_GAME = 4096;

/** The vote of a chair on dissolving the table. */
export const DismissState = {
  STATE_NONE: 0,
  STATE_REPLYING: 1,
  STATE_REPLY_DISSMIS: 2,
  STATE_REPLY_CONTINUE_GAME: 3,
} as const;
