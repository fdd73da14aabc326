/*
 * Describes the room dialog of Rule205Layer as data and lets panelDialog build the exported tree
 * from it. A group such as players stands both in lines, where it is shown, and in keys, where its
 * chosen value goes into the rule text.
 */
import { prefab } from '../../../engine';
import { baseScore, fee, panelRounds } from '../frame/commonLines';
import { panelDialog } from '../frame/ruleDialog';
import type { RuleTableOf } from '../frame/ruleTable';
import { Rule205Layer } from './Rule205Layer';

/**
 * The values are codes, not head counts: 三人 is written as style 1 and 二人 as style 2.
 */
const players = {
  caption: '人数选择：',
  panel: 'm_pPanelPS',
  group: 'togglePF',
  oneOf: {
    m_pCBMJ3: { text: '三人', value: 1, word: 'MJ3', name: 'toggle3' },
    m_pCBMJ2: { text: '二人', value: 2, word: 'MJ2', name: 'toggle2' },
  },
} as const;

const table: RuleTableOf<Rule205Layer> = {
  lines: [
    panelRounds,
    players,
    {
      caption: '玩法选择：',
      panel: 'm_pPanelKX',
      switches: {
        m_pCBWuFeng: { text: '无风', name: 'togglewufeng' },
        m_pCBChouZhuang: { text: '臭庄', name: 'togglechouzhuang' },
        m_pCBZiMo: { text: '自摸加番', name: 'togglezimo' },
      },
    },
  ],
  keys: {
    cz: 'm_pCBChouZhuang',
    wf: 'm_pCBWuFeng',
    zm: 'm_pCBZiMo',
    js: panelRounds,
    df: baseScore,
    pwd: 4,
    style: players,
    feetype: fee,
  },
  restores: { wf: 0, cz: 0, zm: 0, js: 4, style: 0 },
};

export const dialog = prefab(panelDialog(Rule205Layer, table));
