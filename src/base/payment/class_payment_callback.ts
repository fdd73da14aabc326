import { Component } from '../../engine';

/**
 * A screen that sells. It gets the steps of its purchase, each with the product's id and a text, which may be
 * empty.
 */
export abstract class class_payment_callback extends Component {
  abstract payment_start(product: string, text: string): void;
  abstract payment_success(product: string, text: string): void;
  abstract payment_fail(product: string, text: string): void;
  abstract order_start(product: string, text: string): void;
  /** `order` is the order's id. */
  abstract order_success(product: string, order: string): void;
  abstract order_fail(product: string, text: string): void;
  /** Called while the servers ask the messenger whether the order is paid. */
  wait?(isWaiting: boolean): void;
}

export type PaymentStep =
  'order_start' | 'order_success' | 'order_fail' | `payment_${'start' | 'success' | 'fail'}`;
