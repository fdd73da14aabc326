/*
 * Builds the 197 dialog, which offers the rounds besides fee and base score; `fd` is written as 8
 * whatever is chosen.
 */
import { prefab } from '../../../engine';
import { baseScore, fee, rounds } from '../frame/commonLines';
import { wordDialog } from '../frame/ruleDialog';
import type { RuleTableOf } from '../frame/ruleTable';
import { Rule197Layer } from './Rule197Layer';

const table: RuleTableOf<Rule197Layer> = {
  lines: [rounds],
  keys: { df: baseScore, fd: 8, feetype: fee, js: rounds, pwd: 7 },
  restores: { js: 4 },
};

export const dialog = prefab(wordDialog(Rule197Layer, table));
