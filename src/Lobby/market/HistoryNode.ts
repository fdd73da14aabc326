/*
 * Fills one row of the trade history. SetValue copies the values of a trade straight into the
 * labels and keeps nothing else.
 */
import { class_tools } from '../../base/class_tools';
import { Component, type Label } from '../../engine';
import { nameOf } from './kinds';

/** A past trade of the market. */
export class HistoryNode extends Component {
  static override id = 'HistoryNode';
  m_pTextID!: Label;
  m_pTextCount!: Label;
  m_pTextitem!: Label;
  m_pTextgold!: Label;
  /** The name of the other player. */
  m_pTextnnp!: Label;
  m_pTextTime!: Label;

  /**
   * The kind goes through nameOf, so 1 reads 门票 and any other number 礼券. The price is formatted
   * first; the count is shown as it is.
   */
  SetValue(nickname: string, kind: number, count: number, price: number, date: string, id: number | string) {
    this.m_pTextnnp.text = nickname;
    this.m_pTextitem.text = nameOf(kind);
    this.m_pTextCount.text = count;
    this.m_pTextgold.text = class_tools.convert_gold_tostring2(price);
    this.m_pTextTime.text = date;
    this.m_pTextID.text = id;
  }
}
