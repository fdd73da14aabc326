/*
 * Builds the 199 dialog from rounds, the choice about a secret partner and three switches.
 */
import { prefab } from '../../../engine';
import { baseScore, fee, rounds } from '../frame/commonLines';
import { wordDialog } from '../frame/ruleDialog';
import type { RuleTableOf } from '../frame/ruleTable';
import { Rule199Layer } from './Rule199Layer';

/**
 * These options have no `word`, so isChosen finds them by their `text`, which must differ from the
 * words of the other options.
 */
const secretPartner = {
  caption: '暗包选择：',
  oneOf: {
    m_baoPai_no: { text: '不能暗包', value: 0 },
    m_baoPai_yes: { text: '允许暗包', value: 1 },
  },
} as const;

/**
 * Keys that name a toggle are written as 1 or 0.
 */
const table: RuleTableOf<Rule199Layer> = {
  lines: [
    rounds,
    secretPartner,
    {
      caption: '玩法选择：',
      switches: {
        m_play_stjd: { text: '四头加底' },
        m_play_hz: { text: '红庄' },
        m_play_ytl: { text: '一条龙' },
      },
    },
  ],
  keys: {
    bm: secretPartner,
    bd: 'm_play_stjd',
    hz: 'm_play_hz',
    ytl: 'm_play_ytl',
    df: baseScore,
    feetype: fee,
    js: rounds,
    pwd: 6,
  },
  restores: { bm: 0, bd: 0, hz: 0, ytl: 0, js: 4 },
};

export const dialog = prefab(wordDialog(Rule199Layer, table));
