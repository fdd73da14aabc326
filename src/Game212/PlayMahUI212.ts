import type { Node } from '../engine';
import { HandTouches } from '../mahjong/widgets/hands/HandTouches';
import { g_GameData } from './common/GameClientData212';

/** Seconds for which the wild tile is announced. */
const noticeTime = 1.5;

/** The tiles before a seat. The user's own can be touched. */
export class PlayMahUI212 extends HandTouches {
  static override id = 'PlayMahUI212';
  protected override readonly locksReadyHand = true;
  m_pImageFeiBao!: Node;

  override onLoad() {
    this.m_pImageFeiBao = this.child('Image_feibao');
    super.onLoad();
  }

  /** Announces at this seat that a wild tile is in play. */
  showFeibao() {
    this.m_pImageFeiBao.active = true;
    this.unschedule(this.hideFeibao);
    this.scheduleOnce(this.hideFeibao, noticeTime);
  }

  protected override get readyDiscards() {
    const { nJiao, bMah } = g_GameData.m_tJiaoInfo;
    return bMah.slice(0, nJiao);
  }

  protected override isWild(tile: number) {
    return g_GameData.IsBaoPai(tile);
  }

  protected override hideAll() {
    super.hideAll();
    this.hideFeibao();
  }

  /**
   * The arrow to the giver. The server counts chairs from the winner, so its direction depends on the seat.
   */
  protected override winArrow(value: number) {
    return `Arrows${(this.viewChair + value) % 4}`;
  }

  private hideFeibao() {
    this.m_pImageFeiBao.active = false;
  }
}
