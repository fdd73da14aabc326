import { AndroidHostBridge } from '../../android/AndroidHostBridge';
import { isAndroid } from '../../platform/profile';
import { g_the_global_data, HTTP_HWPAY_DELIVERY } from '../class_global_data';
import { mapOf } from '../containers';
import { gate, type WebReply } from '../gate';
import { PAY_CHANNEL } from '../lobbyEnums';
import { parseObject } from '../storage/TableStore';
import { waitingFor } from '../structCallback';
import { failuresOf, readWebReply } from '../webReply';
import type { class_payment, PayData } from './class_payment';

const { PC_ZIFBPAY, PC_WEXPAY, PC_HWPAY } = PAY_CHANNEL;

/**
 * Payments by the Android host. What its store has sold is kept on the device until the web service has delivered
 * it and the host has used it up; what is left over comes back at the next start.
 */
export class HostPayments {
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

  pay(channel: number, product: string, order: string, { orderinfo = '', signstr = '' }: PayData): boolean {
    const ways: Record<number, [data: string, kind: string]> = {
      [PC_WEXPAY]: [orderinfo, 'WXPay'],
      [PC_ZIFBPAY]: [signstr, 'ALIPay'],
      [PC_HWPAY]: [order, 'HWPay'],
    };
    const way = ways[channel];
    if (way) AndroidHostBridge.payMoneyJNI(product, way[0], '', way[1], this.answer);
    return way !== undefined;
  }

  /** What the host answers to every payment, question and use. */
  JavaPayCallBack(result: string, text: string) {
    if (!this.desk.m_pPayCallback) return;
    const isGood = result === 'success';
    if (text === '') return this.desk.report(isGood ? 'payment_success' : 'payment_fail');
    const purchase = parseObject(text);
    if (!purchase) return;
    if (!isGood) return this.desk.report('payment_fail');
    const [pid, token, order] = [purchase.pid, purchase.token, purchase.orderid].map((one) =>
      String(one ?? ''),
    );
    if (purchase.type === 'buy') {
      g_the_global_data.set_orderid2(pid!, token!, order!);
      this.deliver_product(order!, pid!, token!);
    } else if (purchase.type === 'deliver') {
      this.deliver_product(order || g_the_global_data.get_orderid2(pid!, token!), pid!, token!);
    } else {
      g_the_global_data.del_orderid2(pid!, token!);
      this.desk.report('payment_success');
    }
  }

  deliver_product(orderid: string, productId: string, purchaseToken: string) {
    const pairs = mapOf<string>(g_the_global_data.sellsByStore ? { orderid, productId, purchaseToken } : {});
    const url = g_the_global_data.make_url3(HTTP_HWPAY_DELIVERY, pairs);
    gate.channel.sendWeb(url, this, this.on_http_deliver_product);
  }

  /** Without a delivery the purchase stays on the device. */
  on_http_deliver_product(_sender: null, reply: WebReply) {
    const failure = readWebReply(reply, failuresOf('发货结果'), ({ orderid }) => {
      this.desk.m_strOrderid = String(orderid);
      AndroidHostBridge.consumeProductJNI(this.desk.m_strOrderid, this.answer);
    });
    if (failure) this.desk.end('payment_fail', '付款成功，但暂未到账。下次进入游戏时会自动补发');
  }
}
