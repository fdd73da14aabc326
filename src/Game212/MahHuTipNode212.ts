/*
 * Adds the 番 of a winning tile to the shared hint, which shows the tile and its count.
 */
import type { Label } from '../engine';
import { WinningTile } from '../mahjong/widgets/hands/WinningTile';

export class MahHuTipNode212 extends WinningTile {
  static override id = 'MahHuTipNode212';
  m_pTextFan!: Label;

  SetJiaoInfo(tile: number, fan: number, count: number) {
    this.show(tile, count);
    this.m_pTextFan.text = `${fan}番`;
  }
}
