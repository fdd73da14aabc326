import type { Row } from '../../../base/storage/TableStore';
import type { Toggle } from '../../../engine';
import { WordRuleLayer } from '../frame/WordRuleLayer';

/** The game with a called partner, who may stay secret. */
export class Rule199Layer extends WordRuleLayer {
  static override id = 'Rule199Layer';
  m_baoPai_yes!: Toggle;
  m_baoPai_no!: Toggle;
  m_play_stjd!: Toggle;
  m_play_hz!: Toggle;
  m_play_ytl!: Toggle;

  /** Reads a stored rule. An unknown `bd` leaves its switch as it is. */
  protected override understood(rule: Row): Row {
    const known = super.understood(rule);
    const bd = [0, 1].includes(Number(known.bd)) ? known.bd : Number(this.m_play_stjd.isChecked);
    return { ...known, bd };
  }
}
