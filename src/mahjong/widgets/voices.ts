import { enumMahType } from '../tiles';

const suits = {
  [enumMahType.MT_TONG]: 'tong',
  [enumMahType.MT_WAN]: 'wan',
  [enumMahType.MT_SUO]: 'tiao',
} as const;
const honours = ['dong', 'nan', 'xi', 'bei', 'zhong', 'fa', 'bai'] as const;
const values = [1, 2, 3, 4, 5, 6, 7, 8, 9] as const;

export type Speaker = 'male' | 'female';
type Suit = (typeof suits)[keyof typeof suits];
export type Word = (typeof honours)[number] | 'peng' | 'gang' | 'chi' | 'shao' | 'Tan' | 'hu' | 'zimo';
/** Where a table keeps its recordings of the players' calls. */
export type VoiceSlot = `${Speaker}Mah${(typeof values)[number]}${Suit}` | `${Speaker}${Word}`;

/** Tiles with more than one recording. */
const variants: Partial<Record<VoiceSlot, number>> = { femalezhong: 3 };
for (const slot of [
  ...['male1wan', 'male1tong', 'male2tong', 'male3tong', 'male4tong', 'male9tong', 'male1tiao'],
  ...['female2wan', 'female7wan', 'female1tong', 'female2tong', 'female5tong', 'female7tong', 'female8tong'],
  ...['female9tong', 'female1tiao', 'maledong', 'malenan', 'malexi', 'malebei', 'malezhong', 'malefa'],
  ...['femaledong', 'femalenan', 'femalexi'],
]) {
  variants[slot.replace(/\d/, 'Mah$&') as VoiceSlot] = 2;
}

/** Only 1 is a man. */
export const speaker = (gender: number): Speaker => (gender === 1 ? 'male' : 'female');

/** The recordings that name a tile, and how many there are to choose from; flowers have none. */
export function tileVoice(gender: number, value: number, suit: number): [VoiceSlot, number] | null {
  const who = speaker(gender);
  const number = values.find((one) => one === value);
  let slot: VoiceSlot | undefined;
  if (suit === enumMahType.MT_ZI && value >= 1 && value <= honours.length)
    slot = `${who}${honours[value - 1]!}`;
  else if (number && Object.hasOwn(suits, suit))
    slot = `${who}Mah${number}${suits[suit as keyof typeof suits]}`;
  return slot ? [slot, variants[slot] ?? 1] : null;
}

/** One of so many, each as likely as the others. */
export const anyOf = (count: number): number => Math.floor(Math.random() * count);
