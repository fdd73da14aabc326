import type { Node, Toggle } from '../../../engine';
import { RuleSRDDZLayer } from './RuleSRDDZLayer';

/** Landlord in the other editions, with a choice of the highest multiple for three players. */
export class Rule106Layer extends RuleSRDDZLayer {
  static override id = 'Rule106Layer';
  m_pPanelFD!: Node;
  m_pCB8!: Toggle;
  m_pCB16!: Toggle;
  m_pCB32!: Toggle;

  override UpdateHint() {
    this.offer(this.m_pPanelFD, !this.isForTwo);
    super.UpdateHint();
  }
}
