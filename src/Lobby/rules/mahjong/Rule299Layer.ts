import type { Toggle } from '../../../engine';
import { WordRuleLayer } from '../frame/WordRuleLayer';

/** The mahjong of edition 299, with seven extra rules that can be combined freely. */
export class Rule299Layer extends WordRuleLayer {
  static override id = 'Rule299Layer';
  m_pCBJS4!: Toggle;
  m_pCBJS8!: Toggle;
  m_pCBFD4!: Toggle;
  m_pCBFD8!: Toggle;
  m_pCBFD16!: Toggle;
  m_pCBZMJD!: Toggle;
  m_pCBZMJF!: Toggle;
  m_pCBDYJJD!: Toggle;
  m_pCBHSZ!: Toggle;
  m_pCBMQZZ!: Toggle;
  m_pCBBDT!: Toggle;
  m_pCBHJZY!: Toggle;
}
