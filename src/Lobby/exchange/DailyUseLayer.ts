import { OIL, RICE } from '../../Public/Constant';
import { ProductPage } from './ProductPage';

/** What every kitchen needs. */
export class DailyUseLayer extends ProductPage {
  static override id = 'DailyUseLayer';

  OnBtnRiceExchange(): void {
    this.offer(RICE, () => this.on_btn_exchange_rice_ok());
  }

  OnBtnOilExchange(): void {
    this.offer(OIL, () => this.on_btn_exchange_oil_ok());
  }

  on_btn_exchange_rice_ok(): void {
    this.exchange(RICE);
  }

  on_btn_exchange_oil_ok(): void {
    this.exchange(OIL);
  }
}
