/*
 * Shows the product that is being bought and turns the touched button into an order. PayScreen's
 * buy stores the product in class_payment before it opens this node, and the click handler reads
 * it back from there together with the chosen pay type.
 */
import { coinHeap, gemHeap } from '../../art/lobby/goods';
import { g_the_global_data } from '../../base/class_global_data';
import { PAY_CHANNEL, PAY_TYPE } from '../../base/facts/lobbyEnums';
import { class_payment } from '../../base/payment/class_payment';
import type { Product } from '../../base/payment/Product';
import { Component, type Label, type Sprite } from '../../engine';
import { isIOS } from '../../platform/profile';
import { Popup } from '../Popup';
import type { PayScreen } from './PayScreen';

/**
 * The keys must equal the captions in the prefab. A string without an entry, such as 关闭, gives
 * undefined, which the handler takes as leaving without a choice.
 */
const payTypes: Record<string, number> = { 微信支付: PAY_TYPE.PT_WEIXIN, 支付宝支付: PAY_TYPE.PT_ZHIFUBAO };

/** Lets the player choose how to pay, on platforms with several ways. */
export class PayTypeNode extends Component {
  static override id = 'PayTypeNode';
  picture!: Sprite;
  content!: Label;
  price!: Label;
  screen!: PayScreen;

  show({ _int_icon, _str_type, _str_content, _str_title }: Product) {
    this.picture.picture = (_str_type === 'gold' ? coinHeap : gemHeap)(_int_icon);
    this.content.text = _str_content;
    this.price.text = _str_title;
    this.part(Popup).open();
  }

  onClickBtn(_button: unknown, data: string) {
    g_the_global_data.playMusic('button');
    const payType = payTypes[data];
    const product = class_payment.m_tProductData;
    if (payType === undefined || !product) {
      // buy cleared this flag before the choice. If it stayed false, mayBuy would refuse the next
      // purchase on platforms other than Android.
      class_payment.canTouch = true;
      this.part(Popup).close();
      return;
    }
    // Set before the order goes out. If the order fails, PayScreen's end resets the flag, so a
    // refused order causes no new start.
    if (isIOS()) this.screen.expectReturn(true);
    class_payment.get_instance().create_order(product._int_gold, PAY_CHANNEL.PC_WFTPAY, payType);
  }
}
