import type { RuleLayer } from './RuleLayer';

/** The choice of the number of rounds, for dialogs with options on panels. */
export const panelRounds = {
  caption: '局数选择：',
  panel: 'm_pPanelJS',
  group: 'toggleJS',
  oneOf: {
    m_pCBJS4: { text: '4局', value: 4, word: 'js4', name: 'toggle4' },
    m_pCBJS8: { text: '8局', value: 8, word: 'js8', name: 'toggle8' },
  },
} as const;

/** The same choice for the other dialogs. */
export const rounds = {
  caption: '局数选择：',
  oneOf: { m_pCB4J: { text: '4局', value: 4 }, m_pCB8J: { text: '8局', value: 8 } },
} as const;

/** The choice of the fee, which all dialogs have. */
export const fee = {
  caption: '支付方式：',
  panel: 'm_pPanelKF',
  oneOf: {
    m_pZuan: { text: '钻石', value: 1, word: 'zuan' },
    m_pJin: { text: '金币', value: 2, word: 'jin' },
  },
} as const;

/**
 * The choice of the base score, the last line of all dialogs. It is offered for gold only, and players can
 * type one of their own.
 */
export const bases = {
  caption: '底分选择：',
  panel: 'm_pPanelDF',
  oneOf: {
    m_pCBDF1: { text: '1分', value: 1, word: '1fen' },
    m_pCBDF2: { text: '2分', value: 2, word: '2fen' },
    m_pCBDF5: { text: '5分', value: 5, word: '5fen' },
    m_pCBDFZDY: { text: '自定义', value: 0, word: 'zdyfen' },
  },
} as const;

export const baseScore = (dialog: RuleLayer) => dialog.baseScore;
