import { hosts } from '../../platform/hosts';
import { g_the_global_data, ownId } from '../class_global_data';
import { PAY_CHANNEL } from '../facts/lobbyEnums';
import type { WebReply } from '../gate/gate';
import { type FailureTexts, readWebReply, refusals } from '../gate/webReply';
import { settings } from '../settings';
import { showModal } from '../tools/dialogs';
import { ReportData } from '../tools/ReportData';
import { checkOrder } from './checkOrder';
import type { class_payment } from './class_payment';

const failures: FailureTexts = {
  transport: '发货失败...({0})',
  unreadable: '解析发货失败...',
  fields: '解析发货时发生错误...',
  refused: refusals.codeInBrackets,
};

/** Quantities that the messenger sells, by product; 0 for any other product. */
const quantities: Record<string, number> = {
  1: 1,
  6: 6,
  12: 12,
  30: 30,
  60: 60,
  98: 98,
  1000: 6,
  1001: 18,
  1002: 50,
};

const reportStep = (step: string, order: string, why = '') =>
  void ReportData(g_the_global_data.getAppid(), 1, ownId(), step, order, why);

/** Purchases in the mini game. An order stays in the user's list until the servers have delivered it. */
export class MiniGamePayments {
  /** The last order, if the messenger has called it paid. */
  private paid = '';

  constructor(private readonly desk: typeof class_payment) {}

  pay(channel: number, product: string, order: string) {
    if (channel !== PAY_CHANNEL.PC_WEXPAY) return false;
    this.payOrder(order, quantities[product] ?? 0);
    return true;
  }

  private async payOrder(order: string, buyQuantity: number): Promise<void> {
    g_the_global_data.set_orderids_value(String(ownId()), order);
    reportStep('start', order);
    const code = await this.logOn(order);
    if (!code) return;
    const { offerId } = settings.editions[g_the_global_data.get_kind_id()] ?? { offerId: '' };
    const kind = { mode: 'game', env: 0, currencyType: 'CNY', platform: 'android', zoneId: '1' } as const;
    const refusal = await hosts.miniGame
      .requestPayment({ ...kind, offerId, buyQuantity })
      .catch((error) => ({ message: String(error?.message ?? error), code: -1 }));
    this.desk.canTouch = true;
    this.paid = refusal ? '' : order;
    // Also after a refusal: the servers ask the messenger, which knows whether the user has paid.
    checkOrder({ orderid: order, code }, this, this.on_http_midas, order);
    if (refusal) return reportStep('fail', order, `${refusal.message}, code=${refusal.code}`);
    this.desk.wait(true);
    reportStep('success', order);
  }

  /** The code of the messenger's log-on. Empty if there is none; then the purchase has been ended. */
  private async logOn(order: string) {
    try {
      const code = await hosts.miniGame.logonCode();
      if (!code) this.giveUp(order, 'code fail', '获得code失败！');
      return code;
    } catch (error) {
      this.giveUp(order, 'login fail', `login fail, ${(error as Error)?.message ?? error}`);
      return '';
    }
  }

  private giveUp(order: string, step: string, text: string) {
    g_the_global_data.del_orderid(String(ownId()), order);
    reportStep(step, order);
    this.desk.end('payment_fail', text);
  }

  on_http_midas(_sender: null, reply: WebReply) {
    this.desk.wait(false);
    const failure = readWebReply(reply, failures, () => {
      g_the_global_data.del_orderid(String(ownId()), reply.tag);
      showModal('充值成功');
    });
    if (!failure) return;
    // Without an answer nothing has failed yet: the next lobby asks again.
    if (failure.rescode === undefined && reply.tag === this.paid)
      showModal(
        `付款成功，但暂未到账。${g_the_global_data.keepsOrders ? '' : '请不要关闭游戏，'}下次进入大厅时会自动补发`,
      );
    // Below 0 the order is still being checked.
    else if (!(Number(failure.rescode) < 0)) showModal(failure.text);
  }
}
