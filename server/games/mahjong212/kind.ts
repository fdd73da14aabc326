/*
 * Describes the tile set and sizes for the shared mahjong code: the wall holds four copies of each
 * face, and any face can be waited for.
 */
import { PlayerAction } from '../../../src/Game212/common/GameData212';
import * as messages from '../../../src/Game212/common/GameMessage212';
import { MAH_COMBO_COUNT, MAH_HAND_COUNT } from '../../../src/Game212/common/sizes';
import { faces } from '../../../src/mahjong/tiles';
import type { MahjongKind } from '../mahjong/MahjongKind';

export const kind: MahjongKind = {
  tiles: [faces, faces, faces, faces].flat(),
  waits: faces,
  handSize: MAH_HAND_COUNT,
  meldPlaces: MAH_COMBO_COUNT,
  actions: PlayerAction,
  messages,
};
