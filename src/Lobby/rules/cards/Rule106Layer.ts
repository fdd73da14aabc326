import type { Node, Toggle } from '../../../engine';
import { RuleSRDDZLayer } from './RuleSRDDZLayer';

/** The landlord of the other editions, where three players choose how high the multiple may go. */
export class Rule106Layer extends RuleSRDDZLayer {
  static override id = 'Rule106Layer';
  m_pPanelFD!: Node;
  m_pCB8!: Toggle;
  m_pCB16!: Toggle;
  m_pCB32!: Toggle;

  override UpdateHint(): void {
    this.offer(this.m_pPanelFD, !this.isForTwo);
    super.UpdateHint();
  }
}
