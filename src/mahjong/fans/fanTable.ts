/** Name, multiplier and label of every fan that a bill can show, in its order. */
const FANS = [
  ['HT_HU_ZIMO', 0, '自摸'],
  ['HT_HU_PENGPENGHU', 1, '大对子'],
  ['HT_HU_QINGYISE', 2, '清一色'],
  ['HT_HU_DAIYAOJIU', 2, '带幺九'],
  ['HT_HU_QIDUI', 2, '七对'],
  ['HT_HU_QINGDUI', 3, '清对'],
  ['HT_HU_JIANGDUI', 3, '将对'],
  ['HT_HU_LONGQIDUI', 3, '龙七对'],
  ['HT_HU_QINGQIDUI', 4, '清七对'],
  ['HT_HU_QINGYAOJIU', 4, '清幺九'],
  ['HT_HU_QINGLONGQIDUI', 5, '清龙七对'],
  ['HT_HU_GANGSHANGHUA', 1, '杠上花'],
  ['HT_HU_GANGSHANGPAO', 1, '杠上炮'],
  ['HT_HU_QIANGGANG', 1, '抢杠'],
  ['HT_HU_TIANTING', 4, '天叫', true],
  ['HT_HU_TIANHU', 5, '天和', true],
  ['HT_HU_DIHU', 5, '地和', true],
] as const;

type FanName = (typeof FANS)[number][0] | 'HT_HU_PIHU';

/** The bits that a game uses for fans. It leaves out those that it does not know. */
export type FanBits = { readonly [name in FanName]?: number };

export interface FanType {
  /** 0 when the game doesn't know the fan. */
  dwFanType: number;
  nMul: number;
  strName: string;
  /** Whether the bit is in the high word of a hand's type. */
  isHigh: boolean;
}

export const fanTable = (bits: FanBits): FanType[] =>
  FANS.map(([name, nMul, strName, isHigh = false]) => ({
    dwFanType: bits[name] ?? 0,
    nMul,
    strName,
    isHigh,
  }));

/** Reads a 64-bit hand type, which arrives as the text "high,low". Unreadable text counts as 0. */
export function readWords(text: unknown) {
  const [high = 0, low = 0] =
    typeof text === 'string' ? text.split(',').map((word) => parseInt(word, 10)) : [];
  return { high, low };
}

/** The fans that combine with "one suit", and what they become. */
const IN_ONE_SUIT = [
  ['HT_HU_PENGPENGHU', 'HT_HU_QINGDUI'],
  ['HT_HU_QIDUI', 'HT_HU_QINGQIDUI'],
  ['HT_HU_LONGQIDUI', 'HT_HU_QINGLONGQIDUI'],
  ['HT_HU_DAIYAOJIU', 'HT_HU_QINGYAOJIU'],
] as const;

/** Puts the higher fan in place of two that combine into it. */
export function mergeFans(type: number, bits: FanBits) {
  const has = (name: FanName) => (type & (bits[name] ?? 0)) !== 0;
  const replace = (gone: FanName[], merged?: FanName) => {
    for (const name of gone) type &= ~(bits[name] ?? 0);
    if (merged) type |= bits[merged] ?? 0;
  };
  if (has('HT_HU_JIANGDUI') && has('HT_HU_PENGPENGHU')) replace(['HT_HU_PENGPENGHU']);
  const merge = has('HT_HU_QINGYISE') && IN_ONE_SUIT.find(([fan]) => has(fan));
  if (merge) replace(['HT_HU_QINGYISE', merge[0]], merge[1]);
  return type;
}
