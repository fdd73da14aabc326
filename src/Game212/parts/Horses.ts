/*
 * Takes in the horses message, stores it in the table data, and then opens the layer and runs its
 * animation. The end of the game closes the layer again.
 */
import { set } from '../../base/record';
import { type Concern, reader } from '../../table/Concern';
import { ASS_MAI_MA, CMD_MaiMa_Mah, SUB_S_GAMEEND } from '../common/GameMessage212';
import type { GameScene212 } from '../GameScene212';

/** Shows the winner's bonus horses until the result comes. */
export class Horses implements Concern {
  constructor(private readonly table: GameScene212) {}

  readonly plays = {
    [ASS_MAI_MA]: reader(CMD_MaiMa_Mah, ({ bMah, bWin, nCount }) => {
      // Each chair has ten places, so a count of 11 drops the whole message before the table is
      // touched.
      if (nCount.some((count, chair) => count > bMah[chair].length)) return;
      this.table.hand.hasResult = true;
      set(this.table.data, { m_bMaMah: bMah, m_bMaWin: bWin, m_bMaCount: nCount });
      this.table.m_pClockNode.KillClock();
      this.table.sounds.playMusic('triplet');
      this.table.m_pBuyHorseLayer.node.active = true;
      this.table.m_pBuyHorseLayer.RunBuyHorseAction();
    }),
    [SUB_S_GAMEEND]: () => this.clear(),
  };

  clear() {
    this.table.m_pBuyHorseLayer.node.active = false;
  }
}
