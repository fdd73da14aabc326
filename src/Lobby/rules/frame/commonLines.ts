import type { RuleLayer } from './RuleLayer';

/** How many rounds the room lasts, in the dialogs whose options stand on panels. */
export const panelRounds = {
  caption: '局数选择：',
  panel: 'm_pPanelJS',
  group: 'toggleJS',
  oneOf: {
    m_pCBJS4: { text: '4局', value: 4, word: 'js4', name: 'toggle4' },
    m_pCBJS8: { text: '8局', value: 8, word: 'js8', name: 'toggle8' },
  },
} as const;

/** The same in the others. */
export const rounds = {
  caption: '局数选择：',
  oneOf: { m_pCB4J: { text: '4局', value: 4 }, m_pCB8J: { text: '8局', value: 8 } },
} as const;

/** What a room is paid in; all dialogs have this line. */
export const fee = {
  caption: '支付方式：',
  panel: 'm_pPanelKF',
  oneOf: {
    m_pZuan: { text: '钻石', value: 1, word: 'zuan' },
    m_pJin: { text: '金币', value: 2, word: 'jin' },
  },
} as const;

/** The last line of all: a base score, for gold alone. Players may also write one of their own. */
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
