/*
 * Fills the result panel after a hand and marks the banker on the final bill. The end message
 * brings gold, winners and the giver of the tile, whereas tiles and user records are read from the
 * shared game data, which must therefore still hold the finished hand. The title is judged for the
 * user's chair, the badges for every row.
 */
import { Settlement, winnerTime } from '../mahjong/widgets/results/Settlement';
import { g_GameData } from './common/GameClientData';
import { HuType, ULS_WUFENG } from './common/GameData';
import type { CMD_S_GameEnd, CMD_S_GameEnd3 } from './common/GameMessage';
import type { HeadNodeUI } from './widgets';

export class EndLayer extends Settlement {
  static override id = 'EndLayer';

  ShowWinLoseDetail(end: CMD_S_GameEnd) {
    const data = g_GameData;
    const gold = end.nWinLoseGold[data.GetMyChair()] ?? 0;
    // Zero gold alone is no draw: someone may have won without the user paying. That case then
    // passes as `isWon`, because zero is not below zero.
    const isDrawn = gold === 0 && !end.dwHuType.some(Boolean);
    const isWon = gold >= 0;
    this.showTitle(isDrawn ? 'liuju' : isWon ? 'win' : 'lost', isWon ? 'won' : 'lost', winnerTime);
    this.addRows((row, chair) => {
      const head = row.m_pHeadNodeUI as HeadNodeUI;
      head.SetUserData(data.m_UserData[chair]);
      if (chair === end.nBanker) head.SetBanker();
      if (data.m_dwUserStatus[chair] & ULS_WUFENG) head.SetUserStatus(data.m_dwUserStatus[chair]);
      row.m_pTxtFanNum.text = `${end.nLeiNum[chair]}垒`;
      row.m_pTxtFanNum.node.active = true;
      row.showScore(row.m_pTxtWinLose, end.nWinLoseGold[chair]);
      this.showBadge(row, badgeOf(end, chair));
      row.ComboMahSet(data.m_comboMah[chair], data.m_nComboCount[chair]);
      row.MingMahSet(data.m_bHandMah[chair], data.m_nHandCount[chair]);
      row.TanMahSet(data.m_bTanMah[chair], data.m_nTanCount[chair]);
    });
    this.offerNext();
  }

  /**
   * The banker is marked after the shared code has run, and is skipped when no row belongs to that
   * chair.
   */
  override ShowRoundEnd(bill: CMD_S_GameEnd3) {
    super.ShowRoundEnd(bill);
    this.rowOf(g_GameData.m_nBanker)?.m_pHeadNodeUI.SetBanker();
  }

  /**
   * Uses the bill message kept in the game data, so the bill can be opened later than it arrived.
   */
  protected override showBill() {
    this.ShowRoundEnd(g_GameData.m_tEnd3);
  }
}

/**
 * The mark of a player. The giver of the tile comes first, then the winner, then a banker's
 * hand without a winner.
 */
function badgeOf({ nLoser, nBanker, nChouZhuang, dwHuType }: CMD_S_GameEnd, chair: number): string | null {
  if (chair === nLoser) return 'repao';
  const type = dwHuType[chair];
  if (type) return type & HuType.HT_HU_ZIMO ? 'rezimo' : 'rehu';
  return chair === nBanker && nChouZhuang ? 'cz' : null;
}
