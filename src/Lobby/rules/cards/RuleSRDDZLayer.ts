/*
 * Switches one dialog between two games: the toggle for two players changes the kind, the keys and
 * the fee on offer.
 */
import type { Toggle } from '../../../engine';
import { isWeChatGame } from '../../../platform/profile';
import type { Order } from '../frame/RuleLayer';
import { WordRuleLayer } from '../frame/WordRuleLayer';

const FOR_TWO = 110;

/** Landlord for three, or a room of the game for two. */
export class RuleSRDDZLayer extends WordRuleLayer {
  static override id = 'RuleSRDDZLayer';
  m_pPlayer2!: Toggle;
  m_pPlayer3!: Toggle;

  override UpdateHint() {
    this.offer(this.m_pPanelKF, !this.isForTwo);
    // Must precede the base method, which takes the hints and the price from the chosen fee.
    if (this.isForTwo) this.m_pZuan.isChecked = true;
    super.UpdateHint();
  }

  protected override get order(): Order {
    const { forTwo } = this.table;
    // A room for two is stored under 110, so it doesn't replace the rule under the dialog's own
    // kind.
    return forTwo && this.isForTwo ? { kind: FOR_TWO, keys: forTwo } : super.order;
  }

  protected get isForTwo() {
    return this.m_pPlayer2.isChecked;
  }

  protected override chooseFee() {
    if (isWeChatGame()) {
      this.m_pPlayer2.node.active = this.hasDiamonds;
      // Must come before the fee is chosen: with two players still chosen, UpdateHint would turn
      // gold back into diamonds.
      if (!this.hasDiamonds) this.m_pPlayer3.isChecked = true;
    }
    super.chooseFee();
  }
}
