/*
 * Builds the dialog for the rules of a 205 room from one table, which lays out the options and
 * also tells how they are written to the rule text and restored from it.
 */
import { prefab } from '../../engine';
import { rounds } from './PanelRuleLayer';
import { Rule205Layer } from './Rule205Layer';
import { ruleDialog } from './ruleDialog';
import { baseScore, fee, type RuleTableOf } from './ruleTable';

/**
 * The order of `keys` is their order in the rule text. When a stored text lacks `js` it counts as
 * 4. Other missing keys count as 0, which turns a switch off but matches no `style`, so that
 * choice stays as it is.
 */
const table: RuleTableOf<Rule205Layer> = {
  lines: [
    rounds.line,
    {
      panel: 'm_pPanelPS',
      group: 'togglePF',
      caption: '人数',
      options: [
        { toggle: 'm_pCBMJ3', name: 'toggle3', text: '三人', word: 'MJ3' },
        { toggle: 'm_pCBMJ2', name: 'toggle2', text: '二人', word: 'MJ2' },
      ],
    },
    {
      panel: 'm_pPanelKX',
      caption: '玩法',
      options: [
        { toggle: 'm_pCBWuFeng', name: 'togglewufeng', text: '无风' },
        { toggle: 'm_pCBChouZhuang', name: 'togglechouzhuang', text: '臭庄' },
        { toggle: 'm_pCBZiMo', name: 'togglezimo', text: '自摸加番' },
      ],
    },
  ],
  keys: {
    cz: 'm_pCBChouZhuang',
    wf: 'm_pCBWuFeng',
    zm: 'm_pCBZiMo',
    js: rounds.values,
    df: baseScore,
    pwd: 4,
    style: { m_pCBMJ3: 1, m_pCBMJ2: 2 },
    feetype: fee,
  },
  absent: { js: 4 },
};

export const dialog = prefab(ruleDialog(Rule205Layer, table));
