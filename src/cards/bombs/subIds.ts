/** Message ids that kinds 108 and 115 share. Ids of one game are in its own folder. */
export const SUB_S_GAMESTART = 1;
export const SUB_S_GAMEEND = 2;
export const SUB_S_MESSAGE = 3;
export const SUB_S_REQKANPAI = 4;
export const SUB_S_RESPKANPAI = 5;
export const SUB_S_TUOGUAN_STATE = 6;
export const SUB_S_BASEPOINT = 7;
export const SUB_S_GAMEEND3 = 9;
export const SUB_S_GAME_CONFIG = 107;
export const SUB_S_GAME_BANKER = 108;
export const SUB_S_BUTTON_POWER = 109;
export const SUB_S_HAND_CARDS = 110;
/** From here on, players' answers have the same ids as the server's messages. */
export const SUB_S_OUT_CARDS = 111;
export const SUB_S_HAND_CARDS_COUNT = 112;
export const SUB_S_MAX_CARDS = 113;
export const SUB_S_USER_STATUS = 114;
export const SUB_S_USER_RANK = 115;
export const SUB_S_GAME_CLOCK = 116;
export const SUB_S_USER_IDENTITY = 117;
export const SUB_S_GAME_FINISH = 118;
export const SUB_S_USER_TRUST = 119;
export const SUB_S_REMAIN_CARDS = 120;
export const SUB_S_WRAP_CARDS = 121;
export const SUB_S_PARTNER_CARD = 122;
export const SUB_S_AWARD = 123;
export const SUB_S_PASS = 124;
export const SUB_S_MISSON_INFO = 125;
export const SUB_S_GET_MISSON = 126;

export const SUB_C_SOUNDCHAT = 10;
export const SUB_C_REQKANPAI = 101;
export const SUB_C_RESPKANPAI = 102;
export const SUB_C_SENDGIFT = 105;
export const SUB_C_TUOGUAN = 106;
