import { g_the_global_data } from '../../base/class_global_data';
import { PAY_CHANNEL } from '../../base/facts/lobbyEnums';
import { BEGIN_ANEW } from '../../base/frame/Stay';
import { class_payment } from '../../base/payment/class_payment';
import { class_payment_callback } from '../../base/payment/class_payment_callback';
import type { Product } from '../../base/payment/Product';
import { type Component, stage } from '../../engine';
import { isAndroid, isH5, isIOS, isWeChatGame } from '../../platform/profile';
import type { LoadingLayer } from '../overlays/LoadingLayer';
import { takeBack, tell } from '../speech';
import type { PayTypeNode } from './PayTypeNode';

/** The scene around a screen that sells. */
export interface PayScene extends Component {
  m_pLoadingLayer: LoadingLayer | null;
  reloadFlag: number;
}

/** Seconds that the player may take to pay in the host's own screen. */
const PAYING = 1000;
/** Seconds that the host may take to answer once the player is back. */
const PATIENCE = 15;

/** The mini game's lobby asks the servers about open orders when it begins. */
const notAnswered = () =>
  `没有收到支付结果。如已付款，${isWeChatGame() ? '下次进入大厅时自动到账' : '请稍候到账'}，不要重复支付`;

const PAY_THERE = '请在打开的页面中完成支付，付款后自动到账';

/**
 * Called when the purchase has arrived: removes the hint to pay on the other page. The new balance is known, so the
 * client needs no new start for it.
 */
export function noteArrival(scene: PayScene) {
  class_payment.canTouch = true;
  scene.reloadFlag = 0;
  takeBack(PAY_THERE);
}

/** Base of all screens that sell: leads from the touch on a price to the result of the purchase. */
export abstract class PayScreen extends class_payment_callback {
  m_pPayTypeNode!: PayTypeNode;
  private isWaiting = false;
  private waitsSince = 0;
  private stopPatience = () => {};

  protected abstract readonly scene: PayScene | null;

  override onLoad() {
    this.begin();
    stage.events.on('show', this.comeBack, this);
  }

  override onDestroy() {
    stage.events.off('show', this.comeBack, this);
  }

  /**
   * Limits the wait once the player is back from the host's screen, which may have been
   * left without an answer.
   */
  private comeBack() {
    this.stopPatience();
    if (this.isWaiting) this.stopPatience = this.after(PATIENCE, () => this.giveUp());
  }

  /** The host's screen covers the game: whoever touches it is back, even where no host has told. */
  private noteTouch() {
    if (stage.time - this.waitsSince > PATIENCE) this.giveUp();
  }

  private giveUp() {
    class_payment.canTouch = true;
    this.end(notAnswered());
  }

  /** Prepares payments. This also brings back purchases of earlier runs that have not arrived. */
  begin() {
    class_payment.initalize();
    class_payment.set_callback(this);
  }

  /**
   * Has the client start anew when the player returns from a payment page, so that it loads the new balance.
   */
  expectReturn(isExpected: boolean) {
    if (this.scene) this.scene.reloadFlag = isExpected ? BEGIN_ANEW : 0;
  }

  /**
   * Whether a purchase can start. On Android the host covers the game during a payment, so
   * none can still run.
   */
  protected get mayBuy() {
    return class_payment.canTouch || isAndroid();
  }

  /** Starts a purchase. Without a pay type the player chooses one first. */
  protected buy(product: Product, payType?: number) {
    class_payment.canTouch = false;
    class_payment.m_tProductData = product;
    class_payment.set_callback(this);
    this.m_pPayTypeNode.node.active = false;
    if (payType === undefined) this.m_pPayTypeNode.show(product);
    else class_payment.get_instance().create_order(product._int_gold, PAY_CHANNEL.PC_WFTPAY, payType);
  }

  order_start() {
    this.wait(true);
  }

  order_success(_product: string, _order: string) {}

  order_fail(_product: string, text: string) {
    this.end(text);
  }

  /**
   * Shows a hint while the player pays on another page. The game goes on, because it never learns that
   * the page was closed.
   */
  payment_start() {
    if (!isH5() && !isIOS()) return;
    this.wait(false);
    tell(PAY_THERE, () => {
      class_payment.canTouch = true;
    });
  }

  payment_success() {
    this.wait(false);
    tell('购买成功');
  }

  /** Without a text the host has failed, which is none of the player's business while nothing is bought. */
  payment_fail(_product: string, text: string) {
    if (text || this.isWaiting) this.end(text || '购买失败');
  }

  override wait(isWaiting: boolean) {
    this.isWaiting = isWaiting;
    this.waitsSince = stage.time;
    this.stopPatience();
    const overlay = this.scene?.m_pLoadingLayer;
    // There is one purchase at a time, whichever screen hears of it.
    overlay?.ShowLoading(isWaiting, PAYING, class_payment);
    overlay?.node[isWaiting ? 'on' : 'off']('touchstart', this.noteTouch, this);
  }

  /** Ends a purchase that failed, and tells why in a message that waits to be read. */
  private end(text: string) {
    this.expectReturn(false);
    this.wait(false);
    takeBack(PAY_THERE);
    tell(text);
  }

  protected sound() {
    g_the_global_data.playMusic('button');
  }
}
