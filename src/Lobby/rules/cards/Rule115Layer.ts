import type { Row } from '../../../base/storage/TableStore';
import type { Toggle } from '../../../engine';
import { WordRuleLayer } from '../frame/WordRuleLayer';

/** Large bombs for two to four players. */
export class Rule115Layer extends WordRuleLayer {
  static override id = 'Rule115Layer';
  m_pCB2R!: Toggle;
  m_pCB3R!: Toggle;
  m_pCB4R!: Toggle;

  /** Reads any other number of players as two. */
  protected override understood(rule: Row): Row {
    const player = [3, 4].includes(Number(rule.player)) ? rule.player : 2;
    return { ...super.understood(rule), player };
  }
}
