/*
 * Offers rice and oil: a button hands the product's id to the inherited offer, with a callback
 * that passes the same id to exchange.
 */
import { OIL, RICE } from '../../Public/Constant';
import { ProductPage } from './ProductPage';

/** What every kitchen needs. */
export class DailyUseLayer extends ProductPage {
  static override id = 'DailyUseLayer';

  OnBtnRiceExchange() {
    this.offer(RICE, () => this.on_btn_exchange_rice_ok());
  }

  OnBtnOilExchange() {
    this.offer(OIL, () => this.on_btn_exchange_oil_ok());
  }

  on_btn_exchange_rice_ok() {
    this.exchange(RICE);
  }

  on_btn_exchange_oil_ok() {
    this.exchange(OIL);
  }
}
