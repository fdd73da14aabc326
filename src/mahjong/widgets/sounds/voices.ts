import { enumMahType } from '../../tiles';

const suits = {
  [enumMahType.MT_TONG]: 'tong',
  [enumMahType.MT_WAN]: 'wan',
  [enumMahType.MT_SUO]: 'tiao',
} as const;
const honours = ['dong', 'nan', 'xi', 'bei', 'zhong', 'fa', 'bai'] as const;
const values = [1, 2, 3, 4, 5, 6, 7, 8, 9] as const;

export type Speaker = 'male' | 'female';
export type Word = (typeof honours)[number] | 'peng' | 'gang' | 'chi' | 'shao' | 'Tan' | 'hu' | 'zimo';
export type Suit = (typeof suits)[keyof typeof suits];
/** The name of a recording of a tile or claim. */
export type VoiceSlot = `${Speaker}Mah${(typeof values)[number]}${Suit}` | `${Speaker}${Word}`;

/** Tiles with more than one recording. */
const variants = new Map<VoiceSlot, number>([['femalezhong', 3]]);
const twice: [Speaker, Partial<Record<Suit, (typeof values)[number][]>>, Word[]][] = [
  ['male', { wan: [1], tong: [1, 2, 3, 4, 9], tiao: [1] }, ['dong', 'nan', 'xi', 'bei', 'zhong', 'fa']],
  ['female', { wan: [2, 7], tong: [1, 2, 5, 7, 8, 9], tiao: [1] }, ['dong', 'nan', 'xi']],
];
for (const [who, numbered, words] of twice) {
  for (const word of words) variants.set(`${who}${word}`, 2);
  for (const suit of Object.values(suits)) {
    for (const value of numbered[suit] ?? []) variants.set(`${who}Mah${value}${suit}`, 2);
  }
}

/** Only 1 is a man. */
export const speaker = (gender: number): Speaker => (gender === 1 ? 'male' : 'female');

/** The recordings that name a tile, and how many there are to choose from; flowers have none. */
export function tileVoice(gender: number, value: number, suit: number): [VoiceSlot, number] | null {
  const slot = slotOf(speaker(gender), value, suit);
  return slot ? [slot, variants.get(slot) ?? 1] : null;
}

function slotOf(who: Speaker, value: number, suit: number): VoiceSlot | undefined {
  const honour = honours[value - 1];
  if (suit === enumMahType.MT_ZI) return honour && `${who}${honour}`;
  const number = values.find((one) => one === value);
  return number && Object.hasOwn(suits, suit)
    ? `${who}Mah${number}${suits[suit as keyof typeof suits]}`
    : undefined;
}

/** One of so many, each as likely as the others. */
export const anyOf = (count: number) => Math.floor(Math.random() * count);
