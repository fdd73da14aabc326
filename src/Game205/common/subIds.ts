/** Ids of the game's messages; some mean one thing from the server and another from the player. */
export * from '../../mahjong/subIds';

export const ASS_RESP_HULOG2 = 74;
export const ASS_TAN_MAH = 76;
export const ASS_MING_MAH2 = 80;
export const ASS_COMBO_MAH2 = 81;
export const ASS_WAIT_TAN_MAH = 82;
export const ASS_PLAY_STYLE = 83;
export const ASS_PLAYTING_USER = 84;
export const ASS_MISSION_INFO3 = 85;
export const ASS_JIAO_INFO2 = 86;
