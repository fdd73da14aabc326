/*
 * Builds the room dialog of Rule299Layer from its own groups for rounds and cap and from seven
 * switches, which the rule text carries as 0 or 1.
 */
import { prefab } from '../../../engine';
import { baseScore, fee } from '../frame/commonLines';
import { wordDialog } from '../frame/ruleDialog';
import type { RuleTableOf } from '../frame/ruleTable';
import { Rule299Layer } from './Rule299Layer';

const rounds = {
  caption: '局数选择：',
  oneOf: {
    m_pCBJS4: { text: '4局', value: 4, word: '4ju' },
    m_pCBJS8: { text: '8局', value: 8, word: '8ju' },
  },
} as const;

/** How many times a win can be doubled. */
const cap = {
  caption: '封顶番数：',
  oneOf: {
    m_pCBFD4: { text: '2番', value: 4, word: '2fan' },
    m_pCBFD8: { text: '3番', value: 8, word: '3fan' },
    m_pCBFD16: { text: '4番', value: 16, word: '4fan' },
  },
} as const;

/**
 * The key fd carries the multiple, not the number of doublings: 4番 is written as 16, which is 2
 * doubled to the fourth power. A stored 32 fits no toggle and is read as 4. The keys keep their
 * own order, in which bdt comes before hjzy although the dialog shows them the other way round.
 */
const table: RuleTableOf<Rule299Layer> = {
  lines: [
    rounds,
    cap,
    {
      caption: '玩法选择：',
      switches: {
        m_pCBZMJD: { text: '自摸加底' },
        m_pCBZMJF: { text: '自摸加番' },
        m_pCBDYJJD: { text: '幺九将对' },
        m_pCBHSZ: { text: '换三张' },
      },
    },
    {
      caption: '更多玩法：',
      switches: {
        m_pCBMQZZ: { text: '门清中张' },
        m_pCBHJZY: { text: '呼叫转移' },
        m_pCBBDT: { text: '报听' },
      },
    },
  ],
  keys: {
    zmjd: 'm_pCBZMJD',
    zmjf: 'm_pCBZMJF',
    dyjjd: 'm_pCBDYJJD',
    hsz: 'm_pCBHSZ',
    mqzz: 'm_pCBMQZZ',
    bdt: 'm_pCBBDT',
    hjzy: 'm_pCBHJZY',
    fd: cap,
    js: rounds,
    pwd: 3,
    base: baseScore,
    feetype: fee,
  },
  restores: { zmjd: 0, zmjf: 0, dyjjd: 0, mqzz: 0, hjzy: 0, bdt: 0, hsz: 0, fd: 4, js: 4 },
};

export const dialog = prefab(wordDialog(Rule299Layer, table));
