import { sendCommand } from '../../base/sendCommand';
import type { Row } from '../../base/storage/TableStore';
import { Component, instantiate, type NodeData } from '../../engine';
import { PagedRows, SVPageData } from '../../Public/panels/PagedRows';
import type { PageState } from '../../Public/panels/PageState';
import type { RowList } from '../../Public/panels/RowList';
import { PaymentNode, type struct_payment_data } from './PaymentNode';

/** Rounds that the server hands out at once. */
const PAGE_SIZE = 5;
/** Seconds after which a further page will hardly come any more. */
const PATIENCE = 20;
const SEATS = [0, 1, 2, 3];

/** The past rounds of one kind of table, the newest first. */
export class PaymentPage extends Component {
  static override id = 'PaymentPage';
  list!: RowList;
  state!: PageState;
  m_pPaymenNodeFab!: NodeData;
  /** What it asks the gate. */
  command!: string;
  station!: number;
  private rows!: PagedRows;
  private stopWaiting = () => {};

  /** Forgets what it showed: the player may have played since. */
  open(): void {
    this.rows ??= new PagedRows(this.list, new SVPageData(), {
      size: PAGE_SIZE,
      ask: (page) => this.SendMissionWSMessage(this.command, page),
    });
    if (this.rows.start()) this.state.wait();
    else this.state.fail();
  }

  /** Whatever has not come yet can be asked for again. */
  giveUp(): void {
    this.stopWaiting();
    this.rows.giveUp();
  }

  OnWSMessage({ totalCount, pageNum, list }: Row): void {
    const entries = Array.isArray(list)
      ? list.map((round) => ({ ...readRound(round), station: this.station }))
      : [];
    this.stopWaiting();
    const isNews = this.rows.take(
      { page: Number(pageNum), all: Number(totalCount) || 0, entries },
      this.makeRow,
    );
    if (!isNews) return;
    if (this.list.rows.length > 0) this.state.clear();
    else this.state.beEmpty();
  }

  private readonly makeRow = (round: struct_payment_data, index: number) => {
    const row = instantiate(this.m_pPaymenNodeFab);
    row.getComponent(PaymentNode)!.SetValue(index, round);
    return row;
  };

  SendMissionWSMessage(cmd: string, pageNum: number): boolean {
    this.stopWaiting();
    this.stopWaiting = this.after(PATIENCE, () => this.rows.giveUp());
    return sendCommand(cmd, 'friend', { pageNum, pageSize: PAGE_SIZE });
  }
}

/** Empty seats have no name. */
function readRound(round: Row): Omit<struct_payment_data, 'station'> {
  const taken = SEATS.filter((seat) => round[`account${seat}`]);
  return {
    kindid: Number(round.kindid),
    password: Number(round.passwd),
    time: Number(round.msec),
    vUserNickName: taken.map((seat) => String(round[`account${seat}`])),
    vWinLose: taken.map((seat) => Number(round[`score${seat}`])),
  };
}
