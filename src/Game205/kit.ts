import type { TableKit } from '../mahjong/widgets/TableKit';
import { AudioUtils } from './AudioUtils';
import { type CGameClientData, g_GameData } from './common/GameClientData';

/** The settings of this game for the common mahjong widgets. */
export const kit: TableKit<CGameClientData> = {
  scene: 'GameScene205',
  data: g_GameData,
  sounds: AudioUtils,
  largestHand: 1.18,
  discardScales: [0.96, 0.816],
  readyDiscards() {
    const { nJiao, bMah } = g_GameData.m_tJiaoInfo2;
    return bMah.slice(0, nJiao);
  },
};
