import { Popup } from '../../../../Public/Popup';
import { type Concern, reader } from '../../../../table/Concern';
import { LANDLORDS_HAND } from '../../deck';
import { SELFVIEWSEAT, SUB_S_GAME_END, SUB_S_GAMEEND2 } from '../../messages';
import { type HandEnd, type LandlordKind, SPRING } from '../LandlordKind';
import type { LandlordScene } from '../LandlordScene';

/** Seconds to look at the last play first. */
const springAfter = 0.5;
/** Reason code: a player has left. The bill then waits for the last result, too. */
const GER_USER_LEFT = 2;

/** The result of a hand, and the bill of a friend table. */
export class Results implements Concern {
  /** By chair, the cards that were left at the end of the last hand. */
  left: readonly number[][] = [];

  constructor(private readonly table: LandlordScene) {}

  readonly plays = {
    [SUB_S_GAME_END]: reader(this.table.kind.records.CMD_S_GameEnd, (end) => this.showHand(end)),
    [SUB_S_GAMEEND2]: reader(this.table.kind.records.CMD_S_GameEnd2, (results) => this.showTable(results)),
  };
  readonly obeys = { bill: () => this.openBill() };

  clear() {
    this.table.m_pSettlementLayer.part(Popup).close();
  }

  private showHand(end: HandEnd) {
    const { table } = this;
    const { data, chairs, isFriendTable } = table;
    this.endPlay();
    data.m_bSpringMul = end.wSpring;
    for (const chair of chairs) {
      const view = table.viewOf(chair);
      const score = end.lGameScore[chair];
      data.m_nWinLoseScore[view] = isFriendTable ? score : 0;
      data.m_nWinLoseGold[view] = isFriendTable ? 0 : score;
    }
    this.left = handsLeft(end);
    table.showLeft(this.left, end);
    table.deal.crown(-1);
    table.settle();
    this.copyAssets();
    table.m_pEndLayer.node.active = false;
    table.clocks.waitForReady();
    table.UpdateButton();
    if (end.wSpring === SPRING) table.scheduleOnce(table.moments.tellSpring, springAfter);
  }

  /** Prepares the bill, to which the last result leads. If friends have broken up, it opens at once. */
  private showTable(results: InstanceType<LandlordKind['records']['CMD_S_GameEnd2']>) {
    const { nReason } = results;
    const { table } = this;
    const { m_pEndLayer: layer, m_pSettlementLayer: settlement, data } = table;
    const isSudden = nReason > 0 && nReason !== GER_USER_LEFT;
    const isRead = layer.part(Popup).isOpen;
    data.m_bDiss = true;
    this.endPlay();
    layer.ShowRoundEnd(results);
    settlement.offerWay();
    if (isSudden) settlement.node.active = false;
    else if (!isRead) layer.waitBehind(settlement.part(Popup), this.openBill);
  }

  private readonly openBill = () => this.table.m_pEndLayer.part(Popup).open();

  /** Copies the player's current gold from the own head. */
  copyAssets() {
    const { players, m_pSettlementLayer } = this.table;
    m_pSettlementLayer.shengNum.text = players[SELFVIEWSEAT].m_pHeadNode.m_pTextGold.text;
  }

  endPlay() {
    const { table } = this;
    table.m_pDissRoomLayer.node.active = false;
    table.data.m_bIsTuoGuan = false;
    table.clocks.clear();
    table.seeking.clear?.();
    table.ownTurn.end();
    table.hand.end();
    table.stakes.endHand();
    for (const seat of table.players) seat.clear();
  }
}

function handsLeft({ bCardCount, bCardData }: HandEnd) {
  let start = 0;
  return bCardCount.map((count) => bCardData.slice(start, (start += Math.min(count, LANDLORDS_HAND))));
}
