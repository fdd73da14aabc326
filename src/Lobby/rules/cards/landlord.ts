/** The number of players. Two play a game of their own, whose rooms are paid in diamonds only. */
export const players = {
  caption: '人数选择：',
  oneOf: {
    m_pPlayer3: { text: '三人', value: 3, word: '3人' },
    m_pPlayer2: { text: '二人', value: 2, word: '2人' },
  },
} as const;

export const withoutFee = '二人房只收钻石';
