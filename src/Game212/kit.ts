/*
 * Ties the shared mahjong widgets to this game's single table object, which is asked again at each
 * call.
 */
import type { TableKit } from '../mahjong/widgets/TableKit';
import { AudioUtils } from './AudioUtils212';
import { type CGameClientData, g_GameData } from './common/GameClientData212';

/** The settings of this game for the common mahjong widgets. */
export const kit: TableKit<CGameClientData> = {
  scene: 'GameScene212',
  data: g_GameData,
  sounds: AudioUtils,
  largestHand: 1.25,
  discardScales: [1.18, 1],
  locksReadyHand: true,
  isWild: (tile) => g_GameData.IsBaoPai(tile),
  // Places of bMah from nJiao on hold no hint, so they are cut off.
  readyDiscards() {
    const { nJiao, bMah } = g_GameData.m_tJiaoInfo;
    return bMah.slice(0, nJiao);
  },
};
