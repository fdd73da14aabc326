import { isAndroid, isWeChatGame } from '../../platform/profile';
import { MARKECT_TYPE } from '../facts/lobbyEnums';
import type { Identity } from './Identity';
import type { Tables } from './Tables';

/**
 * Purchases that are not delivered yet. The mini game keeps a list of orders for each user, and its open id.
 * The app for the store with its own payment keeps a row for each purchase.
 */
export class Orders {
  /** The mini game's orders by user, as long as the store has no room for them. */
  readonly unkept: Record<string, string[]> = {};

  constructor(
    private readonly data: Identity,
    private readonly tables: Tables,
  ) {}

  get_openid_value(key: string, start = '') {
    return isWeChatGame() ? this.tables.textIn('orderids', key, start) : start;
  }

  set_openid_value(key: string, value: string) {
    if (isWeChatGame()) this.tables.keepText('orderids', key, value);
  }

  get_all_orderid_value(user: string) {
    return this.unkept[user] ?? this.keptOrders(user);
  }

  set_orderids_value(user: string, order: string) {
    this.keepOrders(user, [...this.get_all_orderid_value(user), order]);
  }

  del_orderid(user: string, order: string) {
    const orders = this.get_all_orderid_value(user);
    const place = orders.indexOf(order);
    if (place < 0) return;
    orders.splice(place, 1);
    this.keepOrders(user, orders);
  }

  /** A single order, as earlier versions kept it. */
  get_orderid_value(key: string, start = '') {
    return isWeChatGame() ? this.tables.textIn('orderid', key, start) : start;
  }

  set_orderid_value(key: string, value: string) {
    if (isWeChatGame()) this.tables.keepText('orderid', key, value);
  }

  set_orderid2(product: string, token: string, order: string) {
    this.savePurchase(3, { pid: product, token, orderid: order });
  }

  get_orderid2(product: string, token: string) {
    if (!this.sellsByStore) return '';
    return String(this.tables.store.ParseTable('orderids', [product, token])?.orderid ?? '');
  }

  del_orderid2(product: string, token: string) {
    this.savePurchase(4, { pid: product, token });
  }

  /** Whether this build is for the app store with its own payment. */
  get sellsByStore() {
    return isAndroid() && this.data.m_MarkectType === MARKECT_TYPE.MT_HUAWEI;
  }

  private savePurchase(mode: number, row: Record<string, string>) {
    if (!this.sellsByStore) return;
    this.tables.store.OpenTable('orderids');
    for (const [column, value] of Object.entries(row)) this.tables.store.AddMember(column, value);
    this.tables.store.SaveTable(mode);
  }

  private keptOrders(user: string): string[] {
    const orders = isWeChatGame() ? this.tables.store.ParseTable('orderids')?.[user] : [];
    return Array.isArray(orders) ? orders.map(String) : [];
  }

  private keepOrders(user: string, orders: string[]) {
    if (!isWeChatGame()) return;
    this.tables.store.OpenTable('orderids');
    this.tables.store.AddMember(user, orders);
    this.tables.store.SaveTable();
    if (this.keptOrders(user).join() === orders.join()) delete this.unkept[user];
    else this.unkept[user] = orders;
  }
}
