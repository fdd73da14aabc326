import { MSG_UPDATE_SELF_DIAMOND, MSG_UPDATE_SELF_GOLD } from '../../base/class_global_data';
import type { SceneConcern } from '../../base/frame/Concern';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import { isPurchaseExpected, outcomeOfPurchase } from '../../base/payment/expectedPurchase';
import { g_the_game_room } from '../../base/room/class_game_room';
import { stage } from '../../engine';
import { toast } from '../speech';
import { noteArrival, type PayScene } from './PayScreen';

/** Seconds in which the servers send all balances. */
const MOMENT = 1.5;

/** Tells a player who comes back from a payment page how the purchase ended. */
export class PagePayments implements SceneConcern {
  private isLooking = false;

  constructor(private readonly scene: PayScene) {}

  readonly hears = {
    [MSG_UPDATE_SELF_GOLD]: () => this.look(),
    [MSG_UPDATE_SELF_DIAMOND]: () => this.look(),
  };

  /** Called when a table opens: the lobby before it may have had no time to look. */
  enter() {
    this.look(true);
  }

  /**
   * Asks for all balances, because the news bring only the gold at hand, which may also come out of the safe. Not for
   * each result at a table, where nothing does.
   */
  private look(isToAsk = !g_the_game_room.hasSeat) {
    if (this.isLooking || !isPurchaseExpected()) return;
    this.isLooking = true;
    if (isToAsk) g_the_web_socket.refreshUserData();
    this.scene.after(MOMENT, () => {
      this.isLooking = false;
      // Told once: by the next scene, if this one is being replaced.
      const outcome = !stage.isChanging && outcomeOfPurchase();
      if (!outcome) return;
      noteArrival(this.scene);
      toast(outcome, 5);
    });
  }
}
