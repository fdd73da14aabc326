import { CMD_GF_DiamondFee, SUB_GF_DIAMOND_FEE } from '../../../base/GlobalFrame';
import { type Concern, reader } from '../../../table/Concern';
import { ASS_WIN_LOSE, SUB_S_GAMEEND, SUB_S_GAMEEND3 } from '../../subIds';
import type { Bill } from '../../widgets/Settlement';
import type { MahjongScene } from '../MahjongScene';

/** From here on a payment is announced with a sound. */
const markedPayment = 10;

/** Where the buttons for the next hand stand while the tiles of the last one still lie there: beside them. */
const besideTiles = { changeTable: 160, ready: 400 };

/** What a hand came to, and in the end the whole friend table. */
export class Results implements Concern {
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
  }

  private showHand(end: object) {
    const { data, endings, isWatching, m_pClockNode, sounds } = this.table;
    Object.assign(data, { m_bEnd: true, m_tEnd: end });
    m_pClockNode.KillClock();
    endings.handIsOver();
    sounds.stopBgMusic();
    this.placeButtons(true);
    this.layer.ShowWinLoseDetail(end);
    if (!isWatching) return;
    this.layer.m_pBtnReady.active = this.layer.m_pBtnShare.active = false;
    this.layer.m_pBtnClose.active = true;
  }

  /** The bill waits while the last hand's result is read, unless the table says that it ends early. */
  private showTable(bill: Bill) {
    const { data, endings, m_pClockNode } = this.table;
    Object.assign(data, { m_tEnd3: bill });
    m_pClockNode.KillClock();
    endings.tableIsOver();
    this.layer.m_pBtnClose.active = false;
    const { nReason = data.m_bEnd ? 0 : 1 } = bill;
    if (nReason > 0) return this.layer.ShowRoundEnd(bill);
    this.layer.m_pBtnBill.active = true;
    this.layer.m_pBtnReady.active = false;
  }

  /** Friends have one button, on an empty table. Behind a result, which they can't close, nobody needs it. */
  private placeButtons(areTilesThere: boolean) {
    const { gettingReady, isFriendTable } = this.table;
    const ready = this.table.nodeOf('ready');
    if (!isFriendTable) gettingReady.stand(areTilesThere ? besideTiles : undefined);
    else if (ready) ready.visible = !areTilesThere;
  }

  private get layer() {
    return this.table.m_pEndLayer;
  }
}
