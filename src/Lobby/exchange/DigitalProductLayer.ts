/*
 * Offers a power bank, two phones and a tablet. A button hands the product's id to the inherited
 * offer, together with a callback that ends in exchange.
 */
import { IPAD_MINI2, IPHONE_7, POWERBANK, XIAOMI_PHONE } from '../../Public/Constant';
import { ProductPage } from './ProductPage';

/** Phones and what goes with them. */
export class DigitalProductLayer extends ProductPage {
  static override id = 'DigitalProductLayer';

  ShowLayer() {
    this.node.active = true;
  }

  OnBtnPowerBankExchange() {
    // The id stands here and again in the callback's method; both must name the same product.
    this.offer(POWERBANK, () => this.on_btn_exchange_powerbank_ok());
  }

  OnBtnXiaoMiExchange() {
    this.offer(XIAOMI_PHONE, () => this.on_btn_exchange_xiaomi_ok());
  }

  OnBtnMini2Exchange() {
    this.offer(IPAD_MINI2, () => this.on_btn_exchange_mini2_ok());
  }

  OnBtnIphone7Exchange() {
    this.offer(IPHONE_7, () => this.on_btn_exchange_iphone7_ok());
  }

  on_btn_exchange_powerbank_ok() {
    this.exchange(POWERBANK);
  }

  on_btn_exchange_xiaomi_ok() {
    this.exchange(XIAOMI_PHONE);
  }

  on_btn_exchange_mini2_ok() {
    this.exchange(IPAD_MINI2);
  }

  on_btn_exchange_iphone7_ok() {
    this.exchange(IPHONE_7);
  }
}
