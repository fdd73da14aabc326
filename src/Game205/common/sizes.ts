export const GAME_PLAYER = 3;
/** Tiles of a whole wall; places for a player's hand, melds, discards and laid-out tiles. */
export const MAH_COUNT = 102;
export const MAH_HAND_COUNT = 17;
export const MAH_COMBO_COUNT = 5;
export const MAH_PLAY_COUNT = 30;
export const MAH_TAN_COUNT = 20;
