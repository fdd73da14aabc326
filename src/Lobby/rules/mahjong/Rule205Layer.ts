import type { Node, Toggle } from '../../../engine';
import { PanelRuleLayer } from '../frame/PanelRuleLayer';

/** Mahjong for three players, which two can play as well. */
export class Rule205Layer extends PanelRuleLayer {
  static override id = 'Rule205Layer';
  m_pPanelPS!: Node;
  m_pCBMJ3!: Toggle;
  m_pCBMJ2!: Toggle;
  m_pPanelKX!: Node;
  m_pCBWuFeng!: Toggle;
  m_pCBChouZhuang!: Toggle;
  m_pCBZiMo!: Toggle;
}
