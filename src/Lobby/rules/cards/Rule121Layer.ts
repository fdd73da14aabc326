import type { Row } from '../../../base/storage/TableStore';
import type { Toggle } from '../../../engine';
import { WordRuleLayer } from '../frame/WordRuleLayer';

/** The game of 17 cards for two or three players: the first without cards wins. */
export class Rule121Layer extends WordRuleLayer {
  static override id = 'Rule121Layer';
  m_Gp2R!: Toggle;
  m_Gp3R!: Toggle;
  m_GpDaYaYes!: Toggle;
  m_GpDaYaNo!: Toggle;
  m_GpHei3!: Toggle;
  m_GpHong3!: Toggle;
  m_GpFang3!: Toggle;
  m_GpWin!: Toggle;
  m_GpThree!: Toggle;

  /** Reads a stored rule. One without rounds is from an older client, which had only the base score. */
  protected override understood(rule: Row) {
    return 'js' in rule ? rule : super.understood({ df: rule.df });
  }
}
