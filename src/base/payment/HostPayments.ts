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
import { StoreOrders } from './StoreOrders';

const { PC_ZIFBPAY, PC_WEXPAY, PC_HWPAY } = PAY_CHANNEL;

/**
 * Payments by the Android host. A purchase from the phone's store is kept on the device until the web service
 * has delivered it and the host has marked it as used. What is left over is continued at the next start.
 */
export class HostPayments {
  /** Whether the store has sold what was ordered last. */
  private isSold = false;
  /** The product and the order that are being paid, or were last. */
  private asked: [product: string, order: string] = ['', ''];
  private readonly orders = new StoreOrders();

  constructor(private readonly desk: typeof class_payment) {}

  private get answer() {
    return waitingFor(this, this.JavaPayCallBack);
  }

  begin() {
    if (!isAndroid()) return;
    const { _the_user_data, _str_app_key } = g_the_global_data;
    AndroidHostBridge.setUserInfoJNI(String(_the_user_data._int_user_id), _str_app_key);
    if (!g_the_global_data.sellsByStore) return;
    this.orders.search();
    AndroidHostBridge.checkProductJNI(this.answer);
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
    if (channel === PC_HWPAY) this.orders.add(product, order);
    this.asked = [product, order];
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
      if (isUse) return this.tellSuccess();
      if (type !== 'deliver') this.orders.refuse(...this.asked);
      return this.desk.report('payment_fail');
    }
    const [product, key, order] = [pid, token, orderid].map((one) => String(one ?? '')) as [
      string,
      string,
      string,
    ];
    if (isOpen) return this.deliver(product, key, order, type === 'buy');
    this.orders.use(product, key);
    this.tellSuccess();
  }

  /** An app that comes back from a payment leaves the table, and then the screen that sold is gone. */
  private tellSuccess() {
    if (isAlive(this.desk.m_pPayCallback)) this.desk.report('payment_success');
    else showModal('购买成功');
  }

  private deliver(product: string, token: string, told: string, isNew: boolean) {
    if (this.orders.isUsed(token)) return;
    this.isSold ||= isNew;
    this.deliver_product(this.orders.take(product, token, told, isNew), product, token);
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
