/*
 * Builds the 110 dialog, where the rounds are the one choice and fee and base score are written as
 * constants.
 */
import { prefab } from '../../../engine';
import { rounds } from '../frame/commonLines';
import { wordDialog } from '../frame/ruleDialog';
import type { RuleTableOf } from '../frame/ruleTable';
import { withoutFee } from './landlord';
import { Rule110Layer } from './Rule110Layer';

/**
 * `withoutFee` explains why no fee is offered.
 */
const table: RuleTableOf<Rule110Layer> = {
  lines: [rounds],
  keys: { js: rounds, feetype: 1, df: 1, limit: 15_000, pwd: 5 },
  restores: { js: 4 },
  withoutFee,
};

export const dialog = prefab(wordDialog(Rule110Layer, table));
