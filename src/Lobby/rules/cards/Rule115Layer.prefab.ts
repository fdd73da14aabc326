/*
 * Builds the 115 dialog, with a choice of rounds and of two to four players.
 */
import { prefab } from '../../../engine';
import { baseScore, fee, rounds } from '../frame/commonLines';
import { wordDialog } from '../frame/ruleDialog';
import type { RuleTableOf } from '../frame/ruleTable';
import { Rule115Layer } from './Rule115Layer';

const players = {
  caption: '人数选择：',
  oneOf: {
    m_pCB2R: { text: '二人', value: 2, word: '2人' },
    m_pCB3R: { text: '三人', value: 3, word: '3人', isUsual: true },
    m_pCB4R: { text: '四人', value: 4, word: '4人' },
  },
} as const;

/**
 * `restores` applies to a stored rule alone: one without `player` is read as two, while with
 * nothing stored the toggles stay as they were.
 */
const table: RuleTableOf<Rule115Layer> = {
  lines: [rounds, players],
  keys: { df: baseScore, player: players, js: rounds, feetype: fee, pwd: 7 },
  restores: { js: 4, player: 2 },
};

export const dialog = prefab(wordDialog(Rule115Layer, table));
