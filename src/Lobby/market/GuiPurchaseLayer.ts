/*
 * Gives MarketList the command and search type for the offers, and makes a row for each one it
 * passes in. The row gets the data of the offer and a `choose` callback, which leads from the row
 * to the purchase layer.
 */
import { ownId } from '../../base/class_global_data';
import type { Row } from '../../base/storage/TableStore';
import { instantiate, type NodeData } from '../../engine';
import { MarketList } from './MarketList';
import type { PropPurchaseLayer } from './PropPurchaseLayer';
import { PurchaseNode } from './PurchaseNode';
import { FIND_TYPE_PURCH } from './searches';

/** The offers of all players. */
export class GuiPurchaseLayer extends MarketList {
  static override id = 'GuiPurchaseLayer';
  m_purchaselayer!: PropPurchaseLayer;
  purchaseNodeItem!: NodeData;
  protected readonly command = 'pmlist';
  protected readonly findType = FIND_TYPE_PURCH;

  protected makeRow({ id, selluserid, sellnick, selltype, sellcnt, sellprice }: Row) {
    const node = instantiate(this.purchaseNodeItem);
    node.name = String(id);
    const row = node.getComponent(PurchaseNode)!;
    // Compared as numbers, so an id that comes as text still matches.
    const isOwn = Number(selluserid) === ownId();
    row.SetValue(
      Number(id),
      String(sellnick ?? ''),
      Number(selltype),
      Number(sellcnt) || 0,
      Number(sellprice) || 0,
      isOwn,
    );
    // The values are read from the row when it is chosen, not when it is made, so the purchase
    // layer gets what the row holds by then.
    row.choose = () => this.m_purchaselayer.showLayer(row.m_id, row.m_iptype, row.m_ipcount, row.m_igold);
    return node;
  }
}
