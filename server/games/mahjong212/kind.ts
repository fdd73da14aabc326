import { PlayerAction } from '../../../src/Game212/common/GameData212';
import * as messages from '../../../src/Game212/common/GameMessage212';
import { MAH_COMBO_COUNT, MAH_HAND_COUNT } from '../../../src/Game212/common/sizes';
import { enumMahType, MAKE_MAH } from '../../../src/mahjong/tiles';
import type { MahjongKind } from '../mahjong/MahjongKind';

const { MT_TONG, MT_WAN, MT_SUO, MT_ZI } = enumMahType;
const faces = [MT_TONG, MT_WAN, MT_SUO, MT_ZI].flatMap((type) =>
  Array.from({ length: type === MT_ZI ? 7 : 9 }, (_, i) => MAKE_MAH(type, i + 1)),
);

export const kind: MahjongKind = {
  tiles: [faces, faces, faces, faces].flat(),
  waits: faces,
  handSize: MAH_HAND_COUNT,
  meldPlaces: MAH_COMBO_COUNT,
  actions: PlayerAction,
  messages,
};
