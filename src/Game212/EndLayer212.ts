/*
 * Fills the result of a hand from the end message and from the table data that g_GameData holds.
 * ShowWinLoseDetail writes the title, then one row for each chair, and finishes with offerNext.
 * The bill of a friend table is drawn from m_tEnd3 by showBill.
 */
import { g_the_game_room } from '../base/room/class_game_room';
import { Settlement } from '../mahjong/widgets/results/Settlement';
import { signed } from '../table/widgets/results/bill';
import { g_GameData } from './common/GameClientData212';
import type { CMD_S_GameEnd } from './common/GameMessage212';

/** The result of a hand with its kongs and horses, and the bill of a friend table. */
export class EndLayer extends Settlement {
  static override id = 'EndLayer212';

  ShowWinLoseDetail(end: CMD_S_GameEnd) {
    const data = g_GameData;
    // Zero or a missing score counts as won, so a user who neither gained nor paid gets the title
    // of a winner.
    const isWon = (end.nWinLoseGold[data.GetMyChair()] ?? 0) >= 0;
    this.showTitle(end.nLiuJu > 0 ? 'liuju' : isWon ? 'win' : 'lost', isWon ? 'won' : 'lost');
    this.addRows((row, chair) => {
      row.m_pHeadNodeUI.SetUserData(data.m_UserData[chair]);
      if (chair === data.m_nBanker) row.m_pHeadNodeUI.SetBanker();
      row.m_pTxtFanType.text = scores(end, chair);
      row.m_pTxtFanType.node.active = true;
      row.showScore(row.m_pTxtWinLose, end.nWinLoseGold[chair]);
      // The test for nLoser comes first, so that chair gets reqiang even if its dwHuType is set.
      this.showBadge(row, chair === end.nLoser ? 'reqiang' : end.dwHuType[chair] ? 'rehu' : null);
      row.ComboMahSet(data.m_comboMah[chair], data.m_nComboCount[chair]);
      row.MingMah212Set(data.m_bHandMah[chair], data.m_nHandCount[chair]);
      row.MaMahSet(data.m_bMaMah[chair], data.m_bMaCount[chair], data.m_bMaWin[chair]);
    });
    this.offerNext();
  }

  protected override showBill() {
    this.ShowRoundEnd(g_GameData.m_tEnd3);
  }

  protected override get isLastHand() {
    const { wTablePlayRanderTimes: played, nJS: ordered } = g_the_game_room._the_table_info2;
    // In a replay the numbers are those of the table where the user was last.
    const isTold = g_the_game_room.isFriendRoom && !this.scene.isReplay;
    // In a friend room 8 played of 8 ordered is the last hand; at 7 of 8 the base class alone
    // decides.
    return super.isLastHand || (isTold && played === ordered);
  }
}

const scores = ({ nGangScore, nHuScore, nMaScore }: CMD_S_GameEnd, chair: number) =>
  `杠分:${signed(nGangScore[chair])} 胡牌:${signed(nHuScore[chair])} 买马:${signed(nMaScore[chair])}`;
