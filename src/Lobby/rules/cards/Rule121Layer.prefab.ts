import { prefab } from '../../../engine';
import { baseScore, fee, rounds } from '../frame/commonLines';
import { wordDialog } from '../frame/ruleDialog';
import type { RuleTableOf } from '../frame/ruleTable';
import { Rule121Layer } from './Rule121Layer';

const players = {
  caption: '人数选择：',
  oneOf: {
    m_Gp2R: { text: '二人', value: 2, word: '2人' },
    m_Gp3R: { text: '三人', value: 3, word: '3人' },
  },
} as const;

/** Whether a player must beat the cards on the table when they can. */
const mustBeat = {
  caption: '有大必压：',
  oneOf: {
    m_GpDaYaYes: { text: '是', value: 0, word: '是压' },
    m_GpDaYaNo: { text: '否', value: 1, word: '不压' },
  },
} as const;

/** Which three leads in the first hand. */
const firstLead = {
  caption: '首出选择：',
  oneOf: {
    m_GpHei3: { text: '黑桃3', value: 0, word: '黑3' },
    m_GpHong3: { text: '红桃3', value: 1, word: '红3' },
    m_GpFang3: { text: '方块3', value: 2, word: '方3' },
  },
} as const;

/** Which player leads the next hand: the winner, or the one who holds that three. */
const nextLead = {
  caption: '下局出牌：',
  oneOf: {
    m_GpWin: { text: '赢家先出', value: 0, word: '赢家' },
    m_GpThree: { text: '持三先出', value: 1, word: '三先' },
  },
} as const;

const table: RuleTableOf<Rule121Layer> = {
  lines: [players, rounds, mustBeat, firstLead, nextLead],
  keys: {
    js: rounds,
    pr: players,
    biya: mustBeat,
    fcd: firstLead,
    nof: nextLead,
    df: baseScore,
    feetype: fee,
    pwd: 0,
  },
  restores: { pr: 2, js: 4, biya: 0, fcd: 0, nof: 0 },
};

export const dialog = prefab(wordDialog(Rule121Layer, table));
