/*
 * Builds the 106 dialog, which adds a cap on the multiple to the choices of rounds and players.
 */
import { prefab } from '../../../engine';
import { baseScore, fee, rounds } from '../frame/commonLines';
import { wordDialog } from '../frame/ruleDialog';
import type { RuleTableOf } from '../frame/ruleTable';
import { players, withoutFee } from './landlord';
import { Rule106Layer } from './Rule106Layer';

/**
 * `without` is the text that takes the place of the panel while two players are chosen.
 */
const cap = {
  caption: '封顶倍数：',
  panel: 'm_pPanelFD',
  oneOf: {
    m_pCB8: { text: '8倍', value: 8 },
    m_pCB16: { text: '16倍', value: 16 },
    m_pCB32: { text: '32倍', value: 32 },
  },
  without: '三人房可选',
} as const;

/**
 * `forTwo` replaces `keys` while two players are chosen. It still writes `fd`, since hiding the
 * panel leaves its toggle chosen.
 */
const table: RuleTableOf<Rule106Layer> = {
  lines: [rounds, players, cap],
  keys: { df: baseScore, fd: cap, js: rounds, pwd: 4, feetype: fee },
  forTwo: { limit: 15_000, df: 1, fd: cap, js: rounds, pwd: 5, feetype: 1 },
  restores: { fd: 8, js: 4 },
  withoutFee,
};

export const dialog = prefab(wordDialog(Rule106Layer, table));
