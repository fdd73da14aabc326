import type { Node, Toggle } from '../../../engine';
import { PanelRuleLayer } from '../frame/PanelRuleLayer';

/** Mahjong for two to four players, with horses for the winner. */
export class Rule212Layer extends PanelRuleLayer {
  static override id = 'Rule212Layer';
  m_pPanelPS!: Node;
  m_pCBMJ4!: Toggle;
  m_pCBMJ3!: Toggle;
  m_pCBMJ2!: Toggle;
  m_pPanelKX!: Node;
  m_pCBMa1!: Toggle;
  m_pCBMa2!: Toggle;
  m_pCBMa4!: Toggle;
  m_pCBMa6!: Toggle;
  m_pCBMa8!: Toggle;
  m_pCBMa10!: Toggle;
}
