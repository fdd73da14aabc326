import { MSG_UPDATE_SELF_DIAMOND, MSG_UPDATE_SELF_GOLD } from '../../base/class_global_data';
import type { SceneConcern } from '../../base/frame/Concern';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import { hasPurchaseCome, isPurchaseExpected, outcomeOfPurchase } from '../../base/payment/expectedPurchase';
import { g_the_game_room } from '../../base/room/class_game_room';
import { stage } from '../../engine';
import { toast } from '../speech';
import type { FastPayLayer } from './FastPayLayer';
import { noteArrival, type PayScene } from './PayScreen';

/** Seconds in which the servers send all balances. */
const MOMENT = 1.5;

interface Shop extends PayScene {
  m_pFastPayLayer: FastPayLayer | null;
}

/** Tells a player who comes back from a payment page how the purchase ended. */
export class PagePayments implements SceneConcern {
  private isLooking = false;

  constructor(private readonly scene: Shop) {}

  readonly hears = {
    [MSG_UPDATE_SELF_GOLD]: () => this.look(),
    [MSG_UPDATE_SELF_DIAMOND]: () => this.look(),
  };

  /**
   * Called when a table opens: the lobby before it may have had no time to look. What has come is told at once, because
   * the player's first shots would change the balance, too. The gold in the safe is unknown until the gate has signed the
   * player in, which is news.
   */
  enter() {
    if (hasPurchaseCome()) this.tell();
    else if (g_the_web_socket.m_bIsAuthSuccess) this.look(true);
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
      // The panel would offer the same pack again. At a table its end leads to the lobby, which then tells.
      if (hasPurchaseCome() && this.scene.m_pFastPayLayer?.leave()) return this.look();
      // Told once: by the next scene, if this one is being replaced.
      if (!stage.isChanging) this.tell();
    });
  }

  private tell() {
    const outcome = outcomeOfPurchase();
    if (!outcome) return;
    noteArrival(this.scene);
    toast(outcome, 5);
  }
}
