/*
 * Builds the 108 dialog from a table with rounds, hand size and two switches.
 */
import { prefab } from '../../../engine';
import { baseScore, fee, panelRounds } from '../frame/commonLines';
import { panelDialog } from '../frame/ruleDialog';
import type { RuleTableOf } from '../frame/ruleTable';
import { Rule108Layer } from './Rule108Layer';

/**
 * The stored value is not the number of cards: 27 is kept as 0, and 26 as 1.
 */
const handSize = {
  caption: '手牌选择：',
  panel: 'm_pPanelSP',
  group: 'toggleSP',
  oneOf: {
    m_pCBZs27: { text: '27张', value: 0, word: 'zs27', name: 'toggle3' },
    m_pCBZs26: { text: '26张', value: 1, word: 'zs26', name: 'toggle2' },
  },
} as const;

/**
 * `restores` names the keys that are put back and their values when a stored rule lacks them.
 * `clicks` gives the button sound to choices other than the rounds, which have it anyway.
 */
const table: RuleTableOf<Rule108Layer> = {
  lines: [
    panelRounds,
    handSize,
    {
      caption: '玩法选择：',
      panel: 'm_pPanelKX',
      switches: {
        m_pCBBw: { text: '霸王', name: 'togglebawang' },
        m_pCBAward: { text: '只比奖', name: 'togglezhibijiang' },
      },
    },
  ],
  keys: {
    bwa: 'm_pCBBw',
    jl: 'm_pCBAward',
    js: panelRounds,
    zs: handSize,
    df: baseScore,
    pwd: 3,
    feetype: fee,
  },
  restores: { js: 4, zs: 0, bwa: 0, jl: 0 },
  clicks: true,
};

export const dialog = prefab(panelDialog(Rule108Layer, table));
