import { MSG_UPDATE_SELF_DIAMOND, MSG_UPDATE_SELF_GOLD } from '../../base/class_global_data';
import type { SceneConcern } from '../../base/frame/Concern';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import { isPurchaseExpected, outcomeOfPurchase } from '../../base/payment/expectedPurchase';
import { stage } from '../../engine';
import { noteArrival, type PayScene } from '../../Public/pay/PayScreen';
import { toast } from '../../Public/speech';

/** Seconds in which the servers send all balances. */
const MOMENT = 1.5;

/** Tells a player who comes back from a payment page how the purchase ended. */
export class PagePayments implements SceneConcern {
  private isLooking = false;

  constructor(private readonly lobby: PayScene) {}

  readonly hears = {
    [MSG_UPDATE_SELF_GOLD]: () => this.look(),
    [MSG_UPDATE_SELF_DIAMOND]: () => this.look(),
  };

  /**
   * Asks for all balances, because the news bring only the gold at hand, which may also come out of the safe.
   */
  private look() {
    if (this.isLooking || !isPurchaseExpected()) return;
    this.isLooking = true;
    g_the_web_socket.refreshUserData();
    this.lobby.after(MOMENT, () => {
      this.isLooking = false;
      // Told once: by the next lobby, if this one is being replaced.
      const outcome = !stage.isChanging && outcomeOfPurchase();
      if (!outcome) return;
      noteArrival(this.lobby);
      toast(outcome, 5);
    });
  }
}
