import type { Row } from '../../base/storage/TableStore';
import { instantiate, type NodeData } from '../../engine';
import { GateRows } from '../../Public/panels/GateRows';
import { ExchangeHistoryNode } from './ExchangeHistoryNode';
import type { MissionLayer } from './MissionLayer';

/** The player's past exchanges, the newest first. */
export class ExchangeHistoryLayer extends GateRows<Row> {
  static override id = 'ExchangeHistoryLayer';
  m_pExChangeHisNode!: NodeData;
  centre!: MissionLayer;

  createHisNode() {
    return instantiate(this.m_pExChangeHisNode);
  }

  protected ask(page: number) {
    this.centre.SendMissionWSMessage('dhhis', page);
  }

  /** Makes the row of an exchange. The time of day is cut off its date. */
  protected makeRow({ dhid, price, dhdate, sj, status2 }: Row) {
    const row = this.createHisNode();
    const day = String(dhdate ?? '').slice(0, 10);
    row
      .getComponent(ExchangeHistoryNode)!
      .SetValue(day, Number(dhid), Number(price) || 0, String(sj ?? ''), Number(status2) || 0);
    return row;
  }
}
