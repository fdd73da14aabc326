import type { Node, Toggle } from '../../../engine';
import { PanelRuleLayer } from '../frame/PanelRuleLayer';

/** Bombs and partners for four, with 27 cards each, or 26 and four that lie out. */
export class Rule108Layer extends PanelRuleLayer {
  static override id = 'Rule108Layer';
  m_pPanelSP!: Node;
  m_pCBZs27!: Toggle;
  m_pCBZs26!: Toggle;
  m_pPanelKX!: Node;
  m_pCBBw!: Toggle;
  m_pCBAward!: Toggle;
}
