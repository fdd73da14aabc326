/*
 * Builds the room dialog of Rule212Layer from a table: three groups of toggles to choose from, and
 * the keys that carry the choices into the rule text.
 */
import { prefab } from '../../../engine';
import { baseScore, fee, panelRounds } from '../frame/commonLines';
import { panelDialog } from '../frame/ruleDialog';
import type { RuleTableOf } from '../frame/ruleTable';
import { Rule212Layer } from './Rule212Layer';

const players = {
  caption: '人数选择：',
  panel: 'm_pPanelPS',
  group: 'togglePF',
  oneOf: {
    m_pCBMJ4: { text: '四人', value: 4, word: 'MJ4', name: 'toggle4' },
    m_pCBMJ3: { text: '三人', value: 3, word: 'MJ3', name: 'toggle3' },
    m_pCBMJ2: { text: '二人', value: 2, word: 'MJ2', name: 'toggle2' },
  },
} as const;

/**
 * Here the value is the number on the label, so 10马 is written as "ma":10.
 */
const horses = {
  caption: '买马选择：',
  panel: 'm_pPanelKX',
  group: 'toggleContainer',
  oneOf: {
    m_pCBMa1: { text: '1马', value: 1, name: 'toggleMa_1' },
    m_pCBMa2: { text: '2马', value: 2, name: 'toggleMa_2' },
    m_pCBMa4: { text: '4马', value: 4, name: 'toggleMa_4' },
    m_pCBMa6: { text: '6马', value: 6, name: 'toggleMa_6' },
    m_pCBMa8: { text: '8马', value: 8, name: 'toggleMa_8' },
    m_pCBMa10: { text: '10马', value: 10, name: 'toggleMa_10' },
  },
} as const;

/**
 * The text follows the order of keys, not that of lines. A stored value that fits no toggle falls
 * back to restores: ma 3 is read as 1.
 */
const table: RuleTableOf<Rule212Layer> = {
  lines: [panelRounds, players, horses],
  keys: { ma: horses, js: panelRounds, df: baseScore, pwd: 8, playcount: players, feetype: fee },
  restores: { ma: 1, js: 4, playcount: 4 },
};

export const dialog = prefab(panelDialog(Rule212Layer, table));
