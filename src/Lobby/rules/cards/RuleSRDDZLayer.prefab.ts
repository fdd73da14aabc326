/*
 * Builds the dialog for landlord with three players or two.
 */
import { prefab } from '../../../engine';
import { baseScore, fee, rounds } from '../frame/commonLines';
import { wordDialog } from '../frame/ruleDialog';
import type { RuleTableOf } from '../frame/ruleTable';
import { players, withoutFee } from './landlord';
import { RuleSRDDZLayer } from './RuleSRDDZLayer';

/**
 * With two players `forTwo` is written in place of `keys`, with fee and base score fixed at 1. The
 * number of players itself is not stored.
 */
const table: RuleTableOf<RuleSRDDZLayer> = {
  lines: [rounds, players],
  keys: { js: rounds, df: baseScore, pwd: 6, feetype: fee },
  forTwo: { limit: 15_000, js: rounds, df: 1, pwd: 5, feetype: 1 },
  restores: { js: 4 },
  withoutFee,
};

export const dialog = prefab(wordDialog(RuleSRDDZLayer, table));
