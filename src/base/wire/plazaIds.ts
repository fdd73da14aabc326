/** The bank gets requests under `MDM_GP_AUXI`, and answers under `MDM_GP_LOGON`. */
export const MDM_GP_LOGON = 7;
/**
 * Sub ids are unique only within their main id: 100 is a log-on success, a list of types or a
 * version, depending on the group. Compare both numbers.
 */
export const MDM_GP_SERVER_LIST = 2;
export const MDM_GP_SYSTEM = 3;
export const MDM_GP_AUXI = 4;

/** Under `MDM_GP_LOGON`. */
export const SUB_GP_LOGON_ACCOUNTS = 1;
export const SUB_GP_LOGON_USERID = 2;
export const SUB_GP_REGISTER_ACCOUNTS = 3;
export const SUB_GP_AUTOREG = 4;
/**
 * The second variants have ids of their own with no fixed distance from the first: 1 becomes 5,
 * but 3 becomes 6. They cannot be computed from each other.
 */
export const SUB_GP_LOGON_ACCOUNTS2 = 5;
export const SUB_GP_REGISTER_ACCOUNTS2 = 6;
export const SUB_GP_AUTOREG2 = 7;
export const SUB_GP_LOGIN3RD = 8;
export const SUB_GP_LOGON_SUCCESS = 100;
export const SUB_GP_LOGON_ERROR = 101;
export const SUB_GP_LOGON_FINISH = 102;
export const SUB_GP_MESSAGEBOX = 103;
export const SUB_GP_AUTOUPDATE = 104;

/** Under `MDM_GP_SERVER_LIST`. */
export const SUB_GP_LIST_TYPE = 100;
export const SUB_GP_LIST_KIND = 101;
export const SUB_GP_LIST_STATION = 102;
export const SUB_GP_LIST_SERVER = 103;
export const SUB_GP_LIST_FINISH = 104;
export const SUB_GP_LIST_CONFIG = 105;
export const SUB_GP_LIST_PROCESS = 106;
export const SUB_GP_LIST_KINDEX = 107;
export const SUB_GP_LIST_SERVEREX = 108;
/**
 * Stands apart from the run of 100 to 108, so a range check over that run would miss it.
 */
export const SUB_GP_LIST_SERVER_APPEND = 203;

/** Under `MDM_GP_SYSTEM`. */
export const SUB_GP_VERSION = 100;
export const SUB_GP_SYS_MESSAGE = 102;
export const SUB_GP_REQVERSION = 103;
export const SUB_GP_RESPVERSION = 104;

/** Under `MDM_GP_AUXI`. */
export const SUB_GP_ASK_GOLD = 116;
export const SUB_GP_TRAN_GAMEGOLD = 117;

/** Reasons for a refused log-on. */
export const ERC_GP_LOGON_SUCCESS = 0;
/**
 * Counting starts above 0, which is kept for success, so a zero code is no refusal.
 */
export const ERC_GP_ACCOUNTS_NOT_EXIST = 1;
export const ERC_GP_LONG_NULLITY = 2;
export const ERC_GP_PASSWORD_ERCOR = 3;
export const ERC_GP_MAC_ERROR = 4;
export const ERC_GP_AUTOREG_ERROR = 5;

/**
 * Both bounds are 13, so as a range they cover a single version.
 */
export const VER_PLAZA_LOW = 13;
export const VER_PLAZA_HIGH = 13;
