/*
 * Builds the 119 dialog, whose one line of its own is the rounds; fee and base score come from the
 * shared frame.
 */
import { prefab } from '../../../engine';
import { baseScore, fee, panelRounds } from '../frame/commonLines';
import { panelDialog } from '../frame/ruleDialog';
import type { RuleTableOf } from '../frame/ruleTable';
import { Rule119Layer } from './Rule119Layer';

const table: RuleTableOf<Rule119Layer> = {
  lines: [panelRounds],
  keys: { js: panelRounds, df: baseScore, pwd: 9, feetype: fee },
  restores: { js: 4 },
  clicks: true,
};

export const dialog = prefab(panelDialog(Rule119Layer, table));
