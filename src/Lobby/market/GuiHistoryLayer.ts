/*
 * Gives MarketList the command and search type for the player's own trades, and a way to turn one
 * trade into a row. `makeRow` copies the row template, finds out which side the player was on and
 * hands HistoryNode the name of the other side.
 */
import { ownId } from '../../base/class_global_data';
import type { Row } from '../../base/storage/TableStore';
import { instantiate, type NodeData } from '../../engine';
import { HistoryNode } from './HistoryNode';
import { MarketList } from './MarketList';
import { FIND_TYPE_HIS } from './searches';

/** The player's past sales and purchases. */
export class GuiHistoryLayer extends MarketList {
  static override id = 'GuiHistoryLayer';
  historyNodeItem!: NodeData;
  protected readonly command = 'pmhis';
  protected readonly findType = FIND_TYPE_HIS;

  /** Makes the row of a trade, with the name of the other player. */
  protected makeRow(trade: Row) {
    // A count or price that is missing or no number becomes 0. Of the purchase time only the first
    // ten characters are kept, the length of YYYY-MM-DD.
    const node = instantiate(this.historyNodeItem);
    const hasSold = Number(trade.selluserid) === ownId();
    node
      .getComponent(HistoryNode)!
      .SetValue(
        String((hasSold ? trade.buynick : trade.sellnick) ?? ''),
        Number(trade.selltype),
        Number(trade.sellcnt) || 0,
        Number(trade.sellprice) || 0,
        String(trade.buydate ?? '').slice(0, 10),
        Number(trade.id),
      );
    return node;
  }
}
