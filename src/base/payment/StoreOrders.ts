import { g_the_global_data } from '../class_global_data';

/** Stand for the tokens of purchases that the store has not reported. Their orders are one text, a line each. */
const NOT_SOLD = '';
const REFUSED = 'refused';

const ordersOf = (product: string, state: string) =>
  g_the_global_data.get_orderid2(product, state).split('\n').filter(Boolean);
function keep(product: string, state: string, orders: string[]) {
  if (orders.length) g_the_global_data.set_orderid2(product, state, orders.slice(-10).join('\n'));
  else g_the_global_data.del_orderid2(product, state);
}

/**
 * Finds the order of each purchase in the phone's own store, which does not always name it. All is kept on the
 * device, because the app may be closed before the store answers.
 */
export class StoreOrders {
  /** The order that is being paid, or was last. */
  private newest = '';
  /** Whether a purchase that is found now was made before the newest order. */
  private findsOlder = false;
  /** Tokens of purchases that were used up since the store was last asked. It may still tell them. */
  private readonly used = new Set<string>();

  add(product: string, order: string) {
    keep(product, NOT_SOLD, [...ordersOf(product, NOT_SOLD), order]);
    this.newest = order;
    this.findsOlder = true;
  }

  /** Called when the store is asked for its purchases. From now on that of the newest order may be among them. */
  search() {
    this.findsOlder = false;
    this.used.clear();
  }

  /** Stores also refuse payments that went through, so the order stays, but any other one is likelier. */
  refuse(product: string, order: string) {
    if (!ordersOf(product, NOT_SOLD).includes(order)) return;
    this.forget(product, order);
    keep(product, REFUSED, [...ordersOf(product, REFUSED), order]);
  }

  /** The order of a purchase, which no other one gets. `told` is its name in the store, if that has one. */
  take(product: string, token: string, told: string, isNew: boolean) {
    const known = g_the_global_data.get_orderid2(product, token);
    const waiting = [...ordersOf(product, REFUSED), ...ordersOf(product, NOT_SOLD)];
    const isGuessed = !known && !waiting.includes(told) && (isNew || !told);
    const own = isGuessed ? this.guess(waiting, isNew) : told || known;
    this.forget(product, own);
    g_the_global_data.set_orderid2(product, token, told || own);
    return told || own;
  }

  isUsed(token: string) {
    return this.used.has(token);
  }

  use(product: string, token: string) {
    if (!token) return;
    this.used.add(token);
    g_the_global_data.del_orderid2(product, token);
  }

  private guess(waiting: string[], isNew: boolean) {
    if (isNew && waiting.includes(this.newest)) return this.newest;
    const older = waiting.filter((order) => !this.findsOlder || order !== this.newest);
    return older.at(-1) ?? waiting.at(-1) ?? '';
  }

  private forget(product: string, order: string) {
    for (const state of [NOT_SOLD, REFUSED]) {
      const others = ordersOf(product, state).filter((one) => one !== order);
      keep(product, state, others);
    }
  }
}
