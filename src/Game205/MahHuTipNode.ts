/*
 * One cell of the hint panel, filled by PlayMahUI with a winning tile and its count.
 */
import { WinningTile } from '../mahjong/widgets/hands/WinningTile';

export class MahHuTipNode extends WinningTile {
  static override id = 'MahHuTipNode';

  SetJiaoInfo(tile: number, count: number) {
    this.show(tile, count);
  }
}
