import { MSG_UPDATE_SELF_DIAMOND, MSG_UPDATE_SELF_GOLD } from '../../base/class_global_data';
import type { Concern } from '../../base/frame/Concern';
import { outcomeOfPurchase } from '../../base/payment/expectedPurchase';
import { toast } from '../../Public/words';

/** Whoever comes back from a payment page hears what has become of the purchase. */
export class PagePayments implements Concern {
  readonly hears = {
    [MSG_UPDATE_SELF_GOLD]: () => this.tell('gold'),
    [MSG_UPDATE_SELF_DIAMOND]: () => this.tell('diamond'),
  };

  private tell(kind: 'gold' | 'diamond') {
    const outcome = outcomeOfPurchase(kind);
    if (outcome) toast(outcome, 5);
  }
}
