import { AndroidHostBridge } from '../../android/AndroidHostBridge';
import { isAlive } from '../../engine';
import { isAndroid } from '../../platform/profile';
import { waitingFor } from '../../platform/structCallback';
import { g_the_global_data, HTTP_HWPAY_DELIVERY } from '../class_global_data';
import { mapOf } from '../containers';
import { PAY_CHANNEL } from '../facts/lobbyEnums';
import { gate, type WebReply } from '../gate/gate';
import { failuresOf, readWebReply } from '../gate/webReply';
import { parseObject } from '../storage/TableStore';
import { showModal } from '../tools/dialogs';
import type { class_payment, PayData } from './class_payment';

/** Stands for the token of purchases that the store has not reported yet. Their orders are one text, a line each. */
const NOT_SOLD = '';
const unsoldOf = (product: string) =>
  g_the_global_data.get_orderid2(product, NOT_SOLD).split('\n').filter(Boolean);
function keepUnsold(product: string, orders: string[]) {
  if (orders.length) g_the_global_data.set_orderid2(product, NOT_SOLD, orders.join('\n'));
  else g_the_global_data.del_orderid2(product, NOT_SOLD);
}
const { PC_ZIFBPAY, PC_WEXPAY, PC_HWPAY } = PAY_CHANNEL;

/**
 * Payments by the Android host. A purchase from the phone's store is kept on the device until the web service
 * has delivered it and the host has marked it as used. What is left over is continued at the next start.
 */
export class HostPayments {
  /** Whether the store has sold what was ordered last. */
  private isSold = false;
  /** The order that is being paid, or was last. */
  private newest = '';

  constructor(private readonly desk: typeof class_payment) {}

  private get answer() {
    return waitingFor(this, this.JavaPayCallBack);
  }

  begin() {
    if (!isAndroid()) return;
    const { _the_user_data, _str_app_key } = g_the_global_data;
    AndroidHostBridge.setUserInfoJNI(String(_the_user_data._int_user_id), _str_app_key);
    if (g_the_global_data.sellsByStore) AndroidHostBridge.checkProductJNI(this.answer);
  }

  pay(channel: number, product: string, order: string, { orderinfo = '', signstr = '' }: PayData) {
    const ways: Record<number, [data: string, kind: string]> = {
      [PC_WEXPAY]: [orderinfo, 'WXPay'],
      [PC_ZIFBPAY]: [signstr, 'ALIPay'],
      [PC_HWPAY]: [order, 'HWPay'],
    };
    const way = ways[channel];
    // The app may be closed before the store answers. The store then reports the purchase at the next start,
    // without its order.
    if (channel === PC_HWPAY) keepUnsold(product, [...unsoldOf(product).slice(-9), order]);
    this.newest = order;
    this.isSold = false;
    if (way) AndroidHostBridge.payMoneyJNI(product, way[0], '', way[1], this.answer);
    return way !== undefined;
  }

  /** Gets the host's answers: to payments, to the search for open purchases, and to their use. */
  JavaPayCallBack(result: string, text: string) {
    const purchase = text === '' ? {} : parseObject(text);
    if (!this.desk.m_pPayCallback || !purchase) return;
    const { type, pid, token, orderid } = purchase;
    const isOpen = type === 'buy' || type === 'deliver';
    if (result !== 'success') {
      // Only what was delivered is used up. A failure of that is none for the player: the next start does it again.
      const isUse = type ? !isOpen : this.isSold;
      return isUse ? this.tellSuccess() : this.desk.report('payment_fail');
    }
    const [product, key, order] = [pid, token, orderid].map((one) => String(one ?? '')) as [
      string,
      string,
      string,
    ];
    this.isSold ||= type === 'buy';
    if (isOpen) return this.keepAndDeliver(product, key, order, type === 'buy');
    g_the_global_data.del_orderid2(product, key);
    this.tellSuccess();
  }

  /** An app that comes back from a payment leaves the table, and then the screen that sold is gone. */
  private tellSuccess() {
    if (isAlive(this.desk.m_pPayCallback)) this.desk.report('payment_success');
    else showModal('购买成功');
  }

  /**
   * The store may not name the order. That of a purchase found again is older than the one that is being paid now.
   */
  private keepAndDeliver(product: string, token: string, told: string, isNew: boolean) {
    const known = told || g_the_global_data.get_orderid2(product, token);
    const unsold = unsoldOf(product);
    const isOlder = !isNew && unsold.length > 1 && unsold.at(-1) === this.newest;
    const [last = ''] = isNew || !known ? unsold.splice(isOlder ? -2 : -1, 1) : [];
    keepUnsold(product, unsold);
    const order = known || last;
    g_the_global_data.set_orderid2(product, token, order);
    this.deliver_product(order, product, token);
  }

  deliver_product(orderid: string, productId: string, purchaseToken: string) {
    const pairs = mapOf<string>(g_the_global_data.sellsByStore ? { orderid, productId, purchaseToken } : {});
    const url = g_the_global_data.make_url3(HTTP_HWPAY_DELIVERY, pairs);
    gate.channel.sendWeb(url, this, this.on_http_deliver_product, undefined, purchaseToken);
  }

  /**
   * Marks a delivered purchase as used, by its token, which is the reply's tag. After a failure it stays on
   * the device.
   */
  on_http_deliver_product(_sender: null, reply: WebReply) {
    const failure = readWebReply(reply, failuresOf('发货结果'), (data) => {
      this.desk.m_strOrderid = String(data?.orderid ?? '');
      AndroidHostBridge.consumeProductJNI(reply.tag, this.answer);
    });
    if (failure) this.desk.end('payment_fail', '付款成功，但暂未到账。下次进入游戏时会自动补发');
  }
}
