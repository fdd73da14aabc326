import { MSG_UPDATE_SELF_DIAMOND, MSG_UPDATE_SELF_GOLD } from '../../base/class_global_data';
import type { Concern } from '../../base/frame/Concern';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import { isPurchaseExpected, outcomeOfPurchase } from '../../base/payment/expectedPurchase';
import type { Component } from '../../engine';
import { noteArrival } from '../../Public/pay/PayScreen';
import { toast } from '../../Public/words';

/** Seconds in which the servers tell all balances. */
const MOMENT = 1.5;

/** Whoever comes back from a payment page hears what has become of the purchase. */
export class PagePayments implements Concern {
  private isLooking = false;

  constructor(private readonly lobby: Component) {}

  readonly hears = {
    [MSG_UPDATE_SELF_GOLD]: () => this.look(),
    [MSG_UPDATE_SELF_DIAMOND]: () => this.look(),
  };

  /** News tell of the gold at hand alone; only with that in the safe it can be seen where it comes from. */
  private look() {
    if (this.isLooking || !isPurchaseExpected()) return;
    this.isLooking = true;
    g_the_web_socket.refreshUserData();
    this.lobby.after(MOMENT, () => {
      this.isLooking = false;
      const outcome = outcomeOfPurchase();
      if (!outcome) return;
      noteArrival();
      toast(outcome, 5);
    });
  }
}
