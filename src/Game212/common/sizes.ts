export const GAME_PLAYER = 4;
/** Tiles of a whole wall; places for a player's hand, melds, discards, flowers and horses. */
export const MAH_COUNT = 136;
export const MAH_HAND_COUNT = 14;
export const MAH_COMBO_COUNT = 4;
export const MAH_PLAY_COUNT = 30;
export const MAH_HUA_COUNT = 8;
export const MAH_MA_COUNT = 10;
