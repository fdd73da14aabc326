import { guard, isAlive } from '../engine';

export { get_exp_level, get_gold_level, struct_level_data } from '../base/facts/levels';

// biome-ignore lint/suspicious/noExplicitAny: each owner hands its callbacks arguments of its own
export type Method = (this: any, ...args: any[]) => void;

/** A method and the object that it is called on. */
export class funCallBack {
  pTarget: object | null = null;
  selector: Method | null = null;
  /** A text that the owner may set for its own use. */
  tag = '';

  set(target: object | null = null, selector: Method | null = null) {
    this.pTarget = target;
    this.selector = selector;
  }

  /**
   * Calls the method. Without a target or method, or after the target's screen was closed, it does nothing.
   */
  call(...args: unknown[]) {
    const { pTarget, selector } = this;
    if (pTarget && selector && isAlive(pTarget)) guard(() => selector.apply(pTarget, args));
  }
}

/** Seconds after which a request without an answer counts as failed. */
export const PATIENCE = 20;

/** The looks of a loading overlay: a small ring, or a ring over the darkened screen. */
export const TINY_MODE = 1;
export const INTERCEPT_MODE = 2;

/** A player's head at a table: the seat is taken, free for an onlooker, or free for a friend. */
export const HN_MODE_NORMAL = 0;
export const HN_MODE_SIT = 1;
export const HN_MODE_INVITE = 2;

/** Pages of the gift-voucher exchange. */
export const EXCHANGE_PHONECARD = 1;
export const EXCHANGE_DIGITALPRODUCT = 2;
export const EXCHANGE_DAILYUSE = 3;
export const EXCHANGE_HISTORY = 4;
export const EXCHANGE_ADDRESS = 5;

/** Goods of the gift-voucher exchange. */
export const PHONECARD_20 = 1;
export const PHONECARD_50 = 2;
export const POWERBANK = 3;
export const RICE = 4;
export const OIL = 5;
export const XIAOMI_PHONE = 6;
export const IPAD_MINI2 = 7;
export const IPHONE_7 = 8;
export const DIAMOND_10 = 100;
export const MAX_OBJ_ID = DIAMOND_10;
