/*
 * Asks the gate for past rounds page by page and turns them into rows. `ask` and `makeRow` supply
 * GateRows with its questions and rows, and OnWSMessage feeds it the answers through `take`.
 */
import { sendCommand } from '../../base/gate/sendCommand';
import type { Row } from '../../base/storage/TableStore';
import { instantiate, type NodeData } from '../../engine';
import { GateRows } from '../../Public/panels/GateRows';
import { PaymentNode, type struct_payment_data } from './PaymentNode';

const SEATS = [0, 1, 2, 3];

/** The past rounds of one kind of table, the newest first. */
export class PaymentPage extends GateRows<Row> {
  static override id = 'PaymentPage';
  m_pPaymenNodeFab!: NodeData;
  /** The gate's command for these rounds. */
  command!: string;
  /**
   * Comes from the prefab and not from the server. It is added to each round, because the replay
   * download is given it.
   */
  station!: number;
  protected override readonly pageRows = 5;

  OnWSMessage({ totalCount, pageNum, list }: Row) {
    this.take(pageNum, totalCount, list);
  }

  SendMissionWSMessage(cmd: string, pageNum: number) {
    sendCommand(cmd, 'friend', { pageNum, pageSize: this.pageRows });
  }

  protected ask(page: number) {
    this.SendMissionWSMessage(this.command, page);
  }

  protected makeRow(round: Row, index: number) {
    const row = instantiate(this.m_pPaymenNodeFab);
    row.getComponent(PaymentNode)!.SetValue(index, { ...readRound(round), station: this.station });
    return row;
  }
}

/** Reads a round. Seats without a name were empty. */
function readRound(round: Row): Omit<struct_payment_data, 'station'> {
  // Names and scores are read from the same seats, so their indexes agree: with seats 0 and 2
  // taken, score2 comes second. `msec` holds seconds, which PaymentNode multiplies by 1000.
  const taken = SEATS.filter((seat) => round[`account${seat}`]);
  return {
    kindid: Number(round.kindid),
    password: Number(round.passwd),
    time: Number(round.msec),
    vUserNickName: taken.map((seat) => String(round[`account${seat}`])),
    vWinLose: taken.map((seat) => Number(round[`score${seat}`])),
  };
}
