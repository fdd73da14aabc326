/*
 * Builds the room dialog of Rule298Layer. Most keys name a fixed group of toggles, but the caps
 * and the edge wait are asked of the dialog, because the chosen variant decides what they mean.
 */
import { prefab } from '../../../engine';
import { baseScore, fee, rounds } from '../frame/commonLines';
import { wordDialog } from '../frame/ruleDialog';
import type { RuleTableOf } from '../frame/ruleTable';
import { Rule298Layer } from './Rule298Layer';
import { caps } from './variants';

const variant = {
  caption: '玩法选择：',
  oneOf: {
    first: { text: '标准玩法', value: 10, word: 'ZOV' },
    second: { text: '低倍玩法', value: 11, word: 'ZOW' },
  },
} as const;

/**
 * Codes rather than head counts: four players are style 1, which the layer compares with
 * FOUR_PLAYERS.
 */
const players = {
  caption: '人数选择：',
  oneOf: {
    m_pCBSiRen: { text: '四人', value: 1 },
    m_pCBSanRen: { text: '三人', value: 2 },
    m_pCBErRen: { text: '二人', value: 3 },
  },
} as const;

const missingSuit = {
  caption: '缺门选择：',
  panel: 'm_pPanelBase',
  oneOf: {
    m_pCBBQ: { text: '必缺', value: 2 },
    m_pCBXQ: { text: '选缺', value: 1 },
    m_pCBNQ: { text: '不缺', value: 0 },
  },
  explains: 'm_pTxtDesc',
  without: '四人房可选',
} as const;

const table: RuleTableOf<Rule298Layer> = {
  lines: [
    variant,
    players,
    missingSuit,
    {
      caption: '听牌加番：',
      panel: 'm_pPanelBkd',
      switches: { m_pCBBKD: { text: '边卡吊' } },
      without: '标准玩法可选',
    },
    { caption: '封顶倍数：', ...caps.first },
    rounds,
  ],
  keys: {
    que: missingSuit,
    // Yields 0 in the second variant, whatever the hidden toggle says.
    bkd: (dialog) => dialog.edgeWait,
    // The third toggle means 64 in the first variant and 32 in the second, so 64倍 followed by 低倍玩法
    // writes 32.
    fd: (dialog) => dialog.caps,
    js: rounds,
    feetype: fee,
    base: baseScore,
    limit: 0,
    pwd: 3,
    style: players,
    mj: variant,
  },
  // The variant is restored first, because the meaning of the others depends on it.
  restores: { mj: 10, style: 1, que: 0, bkd: 0, fd: 16, js: 4 },
};

export const dialog = prefab(wordDialog(Rule298Layer, table));
