import { WordRuleLayer } from '../frame/WordRuleLayer';

/** Landlord for two. Its rooms take diamonds alone, and play for the base score 1. */
export class Rule110Layer extends WordRuleLayer {
  static override id = 'Rule110Layer';

  override UpdateHint() {
    this.offer(this.m_pPanelKF, false);
    super.UpdateHint();
  }

  protected override chooseFee() {}
}
