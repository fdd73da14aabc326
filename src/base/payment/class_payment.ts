import { isAlive } from '../../engine';
import { app } from '../../platform/app';
import type { PageWindow } from '../../platform/browserPage';
import { isAndroid, isH5, platformName } from '../../platform/profile';
import { g_the_global_data, HTTP_CREATEORDER } from '../class_global_data';
import { mapOf } from '../containers';
import { PAY_CHANNEL } from '../facts/lobbyEnums';
import { gate, type WebReply } from '../gate/gate';
import { type FailureTexts, readWebReply, refusals } from '../gate/webReply';
import { set } from '../record';
import type { class_payment_callback, PaymentStep } from './class_payment_callback';
import { HostPayments } from './HostPayments';
import { MiniGamePayments } from './MiniGamePayments';
import { orderPairs } from './orderPairs';
import type { Product } from './Product';
import { payOnPage } from './payPages';

const failures: FailureTexts = {
  transport: '创建订单失败...({0})',
  unreadable: '解析创建订单失败...',
  fields: '解析创建订单时发生错误...',
  refused: refusals.codeInBrackets,
};
/**
 * Milliseconds to wait for the order in a browser. A real timer, because the game's own clock stops behind
 * the payment window.
 */
const PATIENCE = 15_000;

/** The data for paying an accepted order, by the channel that the servers have chosen. */
export interface PayData {
  channeltype?: number | string;
  orderinfo?: string;
  signstr?: string;
}

/**
 * Buys one product at a time: the web service makes an order, which is then paid in the way of the platform.
 * Each object of the class handles the answer to one order.
 */
export class class_payment {
  /** The product being bought. */
  static m_tProductData: Product | null = null;
  /** Whether a purchase can begin: none is running. */
  static canTouch = true;
  static m_pPayCallback: class_payment_callback | null = null;
  /** The payment window. On computers it opens at the touch on the price, and gets its address after the order. */
  static winRef: PageWindow | null = null;
  static m_nPayChannel = 0;
  static m_nPayType = 0;
  static m_strPropid = '';
  static m_strOrderid = '';

  private static readonly host = new HostPayments(class_payment);
  private static readonly miniGame = new MiniGamePayments(class_payment);
  static JavaPayCallBack = class_payment.host.JavaPayCallBack.bind(class_payment.host);
  static deliver_product = class_payment.host.deliver_product.bind(class_payment.host);
  static on_http_deliver_product = class_payment.host.on_http_deliver_product.bind(class_payment.host);
  static on_http_midas = class_payment.miniGame.on_http_midas.bind(class_payment.miniGame);

  private isAnswered = false;
  private patience?: ReturnType<typeof setTimeout>;

  /** Prepares payments. The screen that sells calls `set_callback` right after. */
  static initalize() {
    class_payment.m_pPayCallback = null;
    class_payment.host.begin();
  }

  static set_callback(screen: class_payment_callback) {
    class_payment.m_pPayCallback = screen;
  }

  /** Must be called while the touch is handled: later the browser would block the window. */
  static get_instance() {
    if (isH5())
      class_payment.winRef = app.openWindow(
        '正在创建订单，请稍候。如长时间没有反应，请关闭本页，返回游戏重试',
      );
    return new class_payment();
  }

  create_order(prop: number, channel: number, payType: number) {
    const desk = class_payment;
    desk.report('order_start');
    set(desk, { m_nPayChannel: channel, m_nPayType: payType, m_strPropid: String(prop) });
    const pairs = mapOf(orderPairs(prop, channel, payType, desk.m_tProductData!));
    const late = { flag: 1, result: '', tag: '' };
    if (isH5()) this.patience = setTimeout(() => this.on_http_order(null, late), PATIENCE);
    gate.channel.sendWeb(g_the_global_data.make_url3(HTTP_CREATEORDER, pairs), this, this.on_http_order);
    return true;
  }

  on_http_order(_sender: null, reply: WebReply) {
    if (this.isAnswered) return;
    this.isAnswered = true;
    clearTimeout(this.patience);
    const desk = class_payment;
    const failure = readWebReply(reply, failures, ({ orderid, ext }) => {
      desk.m_strOrderid = String(orderid);
      desk.report('order_success', desk.m_strOrderid);
      desk.report('payment_start');
      desk.buy_product(desk.m_tProductData!._str_product_id, desk.m_strOrderid, ext, desk.m_pPayCallback);
    });
    if (failure) this.fail(failure.text);
  }

  private fail(text: string) {
    class_payment.end('order_fail', text);
  }

  /** Pays an order. Returns false if it lacks the data for its channel. */
  static buy_product(product: string, order: string, data: PayData, callback: class_payment_callback | null) {
    class_payment.m_pPayCallback = callback;
    const channel = Number(data.channeltype);
    const signed = isAndroid() && channel === PAY_CHANNEL.PC_ZIFBPAY && 'signstr';
    const needed = channel === PAY_CHANNEL.PC_WEXPAY ? 'orderinfo' : signed;
    if (needed && data[needed] === undefined) {
      class_payment.end('payment_fail', 'orderinfo获取失败');
      return false;
    }
    const pay = {
      android: () => class_payment.host.pay(channel, product, order, data),
      ios: () => payOnPage(channel, order, class_payment.m_tProductData),
      browser: () => payOnPage(channel, order, class_payment.m_tProductData, class_payment.winRef),
      minigame: () => class_payment.miniGame.pay(channel, product, order),
    }[platformName()];
    if (pay()) return true;
    // The payment has not begun, so the purchase ends here.
    const isLeft = class_payment.winRef?.closed;
    const text = isLeft ? '支付页面已关闭，没有付款' : '暂时无法使用该支付方式，请稍后重试';
    class_payment.end('payment_fail', text);
    return true;
  }

  static report(step: PaymentStep, text = '') {
    const { m_pPayCallback: screen, m_tProductData: product } = class_payment;
    if (screen && product && isAlive(screen)) screen[step](product._str_product_id, text);
  }

  static wait(isWaiting: boolean) {
    const { m_pPayCallback: screen } = class_payment;
    if (isAlive(screen)) screen?.wait?.(isWaiting);
  }

  /** Ends a failed purchase, so that the next one can begin. */
  static end(step: 'order_fail' | 'payment_fail', text: string) {
    class_payment.canTouch = true;
    class_payment.report(step, text);
    class_payment.winRef?.close();
    class_payment.winRef = null;
  }
}
