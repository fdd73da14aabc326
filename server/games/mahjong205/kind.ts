/*
 * Bundles this game's tiles, sizes, actions and messages for the shared mahjong code; the waits
 * name each kind of tile once.
 */
import { g_pAllMahs, PlayerAction } from '../../../src/Game205/common/GameData';
import * as messages from '../../../src/Game205/common/GameMessage';
import { MAH_COMBO_COUNT, MAH_HAND_COUNT } from '../../../src/Game205/common/sizes';
import type { MahjongKind } from '../mahjong/MahjongKind';

export const kind: MahjongKind = {
  tiles: g_pAllMahs,
  waits: [...new Set(g_pAllMahs)],
  handSize: MAH_HAND_COUNT,
  meldPlaces: MAH_COMBO_COUNT,
  actions: PlayerAction,
  messages,
};
