/** Ids of the tagged fields that may follow a record. 0 ends them. */
export const DTP_NULL = 0;
export const DTP_USER_ID = 1;
export const DTP_USER_REGACCOUNTS = 2;
export const DTP_USER_PASS = 3;
export const DTP_USER_GENDER = 4;
export const DTP_USER_FACE = 5;
export const DTP_USER_RIGHT = 6;
export const DTP_MASTER_RIGHT = 7;
export const DTP_USER_CAMERA = 8;
export const DTP_USER_HAND = 9;
export const DTP_USER_NICKNAME = 10;
export const DTP_USER_MOBILE = 11;
export const DTP_USER_PHONE = 12;
/**
 * Has its own id beside `DTP_USER_NICKNAME`, which is 10, so a reader has to tell the two fields
 * apart.
 */
export const DTP_USER_UTF8NICKNAME = 13;
export const DTP_USER_DIAMOND = 14;

/**
 * The ids jump from 14 to 100 here and have further gaps below, so they don't suit a dense array
 * index.
 */
export const DTP_USER_STATUS = 100;
export const DTP_USER_TABLE = 101;
export const DTP_USER_CHAIR = 102;
export const DTP_USER_PING = 103;
export const DTP_USER_INDEX = 104;
export const DTP_USER_ROUND = 105;

export const DTP_USER_WIN = 200;
export const DTP_USER_LOST = 201;
export const DTP_USER_DRAW = 202;
export const DTP_USER_FLEE = 203;
/**
 * The four rates keep the order of the four counts above, so the id of a rate is that of its count
 * plus 4: `DTP_USER_WIN` is 200 and `DTP_WIN_RATE` is 204.
 */
export const DTP_WIN_RATE = 204;
export const DTP_LOST_RATE = 205;
export const DTP_DRAW_RATE = 206;
export const DTP_FLEE_RATE = 207;
export const DTP_USER_TAX = 208;
export const DTP_USER_GOLD = 209;
export const DTP_USER_SCORE = 210;
export const DTP_USER_PLAY_COUNT = 211;
export const DTP_USER_EXPERIENCE = 212;
export const DTP_GAME_LEVEL = 213;
export const DTP_COMMUNITY_LEVEL = 214;
export const DTP_USERBEAUTY = 215;

export const DTP_USER_GROUP_ID = 300;
export const DTP_USER_GROUP_NAME = 301;
export const DTP_USER_NOTE = 302;
export const DTP_USER_DESCRIBE = 303;
export const DTP_USER_COMPANION = 304;

/**
 * Both fields of `tagDataDescribe` have 16 bits, so an id there can't exceed 65535.
 */
export const DTP_COMPUTER_ID = 1000;
export const DTP_STATION_PAGE = 1001;
export const DTP_OPTION_BUFFER = 1002;
export const DTP_BUSINESS_VERSION = 1003;
