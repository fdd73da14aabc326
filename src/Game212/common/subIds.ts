/** Ids of the game's messages; some mean one thing from the server and another from the player. */
export * from '../../mahjong/subIds';

export const ASS_HUA_MAH = 76;
export const ASS_FANPAI_MAH = 80;
export const ASS_DIRECTION = 81;
export const ASS_MING_MAH_REPLAY = 82;
export const ASS_REQ_DO_MAH = 83;
export const ASS_TAKE_FIRST = 84;
export const ASS_DO_MAH_OK = 84;
export const ASS_DICE_POWER = 85;
export const ASS_DICE2 = 86;
export const ASS_MAI_MA = 87;
export const ASS_PLAYING_CHAIRS = 88;
