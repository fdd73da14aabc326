import { WordRuleLayer } from '../frame/WordRuleLayer';

/** Landlord with flower cards. */
export class Rule197Layer extends WordRuleLayer {
  static override id = 'Rule197Layer';
}
