/*
 * Turns a press on a product's button into an offer. The button's data picks an entry of a table,
 * which lets the base class question the player; a yes then calls the handler that sends the
 * exchange.
 */
import { DIAMOND_10, PHONECARD_20, PHONECARD_50 } from '../../Public/Constant';
import { ProductPage } from './ProductPage';

/** Credit for phones, and diamonds. */
export class PhoneCardLayer extends ProductPage {
  static override id = 'PhoneCardLayer';
  private readonly acts: Readonly<Record<string, () => void>> = {
    '20Change': () => this.offer(PHONECARD_20, () => this.on_btn_exchange20_ok()),
    '50Change': () => this.offer(PHONECARD_50, () => this.on_btn_exchange50_ok()),
    DimChange: () => this.offer(DIAMOND_10, () => this.on_btn_exchange_diamond10_ok()),
  };

  OnClickChangeEvent(_button: unknown, data: string) {
    // Data without an entry does nothing.
    this.acts[data]?.();
  }

  on_btn_exchange20_ok() {
    this.exchange(PHONECARD_20);
  }

  on_btn_exchange50_ok() {
    this.exchange(PHONECARD_50);
  }

  on_btn_exchange_diamond10_ok() {
    this.exchange(DIAMOND_10);
  }
}
