import { PanelRuleLayer } from '../frame/PanelRuleLayer';

/** The trump game for four. */
export class Rule119Layer extends PanelRuleLayer {
  static override id = 'Rule119Layer';
}
