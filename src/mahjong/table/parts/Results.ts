import { CMD_GF_DiamondFee, SUB_GF_DIAMOND_FEE } from '../../../base/GlobalFrame';
import { set } from '../../../base/record';
import { Popup } from '../../../Public/Popup';
import { type Concern, reader } from '../../../table/Concern';
import { IDC_START } from '../../messages';
import { ASS_WIN_LOSE, SUB_S_GAMEEND, SUB_S_GAMEEND3 } from '../../subIds';
import type { Bill } from '../../widgets/results/Settlement';
import type { MahjongScene } from '../MahjongScene';

/** Amount from which a payment has a sound. */
const markedPayment = 10;

/** Places of the buttons for the next hand beside the tiles of the last one. */
const besideTiles = { changeTable: 160, ready: 400 };

/** The results: of each hand, and at the end of a friend table. */
export class Results implements Concern {
  /** Whether the result stays when the table is cleared the next time. */
  stays = false;

  constructor(private readonly table: MahjongScene) {}

  readonly reads = {
    [SUB_GF_DIAMOND_FEE]: reader(CMD_GF_DiamondFee, (fee) => {
      this.layer.node.active = true;
      this.layer.ShowDiamondFee(fee);
    }),
  };
  readonly plays = {
    [ASS_WIN_LOSE]: reader(this.table.protocol.WinLose, ({ type }) => {
      if (type >= markedPayment) this.table.sounds.playMusic('triplet');
    }),
    [SUB_S_GAMEEND]: reader(this.table.protocol.GameEnd, (end) => this.showHand(end)),
    [SUB_S_GAMEEND3]: reader(this.table.protocol.GameEnd3, (bill) => this.showTable(bill)),
  };

  clear() {
    this.placeButtons(false);
    // Then the bill of friends waits behind it, and the next hand clears the table once more.
    this.table.data.m_bEnd = this.table.hand.isLeft = this.stays;
    if (!this.stays) {
      this.layer.m_pImgDiamondFee.active = false;
      this.layer.part(Popup).close();
    }
    this.stays = false;
  }

  endPlay() {
    const { claims, hand, m_pClockNode, sounds } = this.table;
    // The clock for getting ready may have come already.
    if (m_pClockNode._int_id !== IDC_START) m_pClockNode.KillClock();
    claims.withdraw();
    hand.end();
    sounds.stopBgMusic();
  }

  private showHand(end: object) {
    const { data, isWatching, replay } = this.table;
    set(data, { m_bEnd: true, m_tEnd: end });
    this.endPlay();
    this.placeButtons(true);
    this.layer.ShowWinLoseDetail(end);
    replay.makeRoom();
    if (!isWatching) return;
    this.layer.m_pBtnReady.active = this.layer.m_pBtnShare.active = false;
    this.layer.m_pBtnClose.active = true;
  }

  /**
   * Shows the bill of a friend table. After a full last hand it waits until the user has
   * read that hand's result. Onlookers may have closed that one already, and players may have gone on to the bill.
   */
  private showTable(bill: Bill) {
    const { claims, data, hand, m_pClockNode } = this.table;
    data.m_tEnd3 = bill;
    m_pClockNode.KillClock();
    // The table may end during a turn.
    claims.withdraw();
    hand.endTable();
    this.layer.m_pBtnClose.active = false;
    const { nReason = data.m_bEnd ? 0 : 1 } = bill;
    const isHandRead = data.m_bEnd && (!this.table.isSettling || this.layer.m_pBtnDiss.active);
    if (nReason > 0 || isHandRead) return this.layer.ShowRoundEnd(bill);
    this.layer.m_pBtnBill.active = true;
    this.layer.m_pBtnReady.active = false;
  }

  /**
   * Places the buttons for the next hand. A friend table has only one, which is hidden while tiles lie on the
   * table, because the result has its own.
   */
  placeButtons(areTilesThere: boolean) {
    const { gettingReady, isFriendTable } = this.table;
    const ready = this.table.nodeOf('ready');
    if (!isFriendTable) gettingReady.stand(areTilesThere ? besideTiles : undefined);
    else if (ready) ready.visible = !areTilesThere;
  }

  private get layer() {
    return this.table.m_pEndLayer;
  }
}
