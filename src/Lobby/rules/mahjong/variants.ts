/** The choice of the highest multiple, whose values depend on the variant. */
const capsFrom = (lowest: number) =>
  ({
    oneOf: {
      m_pCB16: { text: `${lowest}倍`, value: lowest, word: '16倍' },
      m_pCB32: { text: `${2 * lowest}倍`, value: 2 * lowest, word: '32倍' },
      m_pCB64: { text: `${4 * lowest}倍`, value: 4 * lowest, word: '64倍' },
    },
  }) as const;

export const caps = { first: capsFrom(16), second: capsFrom(8) };
