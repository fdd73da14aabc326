/** Ways to log on. Accounts of other services have 100 plus their user type. */
export const LOGON_TYPE = {
  LOGON_KIND_TEMP: 0,
  LOGON_KIND_LOCAL: 1,
  LOGON_KIND_REGNONICK: 2,
  LOGON_KIND_3RD_START: 100,
  LOGON_KIND_3RD_WEIXIN: 107,
  LOGON_KIND_3RD_MOBILE: 200,
} as const;

export const PAY_CHANNEL = {
  PC_IOSPAY: 1,
  PC_ZIFBPAY: 2,
  PC_WIPAY: 3,
  PC_SKPAY: 4,
  PC_WFTPAY: 6,
  PC_WEXPAY: 7,
  PC_HWPAY: 12,
} as const;

export const PAY_TYPE = { PT_WEIXIN: 1, PT_QQ: 2, PT_ZHIFUBAO: 3, PT_HUAWEI: 4 } as const;

/** App market of a build. */
export const MARKECT_TYPE = { MT_HUAWEI: 1, MT_APPLE: 2 } as const;

/** Station of the servers that hold friend tables; gold rooms have 1 to 4, by level. */
export const FRIEND_STATION = 5;

/** Bits for the bounds of a room that apply. */
export const ROOM_LIMIT = {
  ROOM_LIMIT_SCORE_MIN: 1,
  ROOM_LIMIT_SCORE_MAX: 2,
  ROOM_LIMIT_GOLD_MIN: 4,
  ROOM_LIMIT_GOLD_MAX: 8,
  ROOM_LIMIT_CHARM_MIN: 16,
  ROOM_LIMIT_CHARM_MAX: 32,
} as const;

/**
 * Bits of a user's rights: an uploaded picture, the real name checked, a guest, a phone number bound, a
 * robot.
 */
export const USER_RIGHT_FACE_URL = 1 << 24;
export const UR_REALNAME = 1 << 27;
export const USER_RIGHT_VISITOR = 1 << 28;
export const USER_RIGHT_BINDMOBILE = 1 << 29;
export const USER_RIGHT_ROBOT = 1 << 30;

/** What the lobby opens for a user who has too little gold or diamonds. */
export const SHOW_BANK = 1;
export const SHOW_SHOP = 2;
export const SHOW_DIAMOND2GOLD = 3;
export const SHOW_FASTPAY = 4;
export const SHOW_FASTPAY_6 = 5;
export const SHOW_FASTPAY_30 = 6;
/** Code in parentheses in the text with which a room refuses a user for lack of gold. */
export const SHOW_FASTPAY_LAYER_CODE = 100;
