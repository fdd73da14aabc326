/*
 * Makes the sounds of a mahjong table: fixed effects, two pieces of music, and words spoken in a
 * man's or a woman's voice. `tableClips` gathers effects, voices and phrases into one new record,
 * whose voice keys must match `VoiceSlot`. A text's place in its list is the recording number that
 * the callers pass, so reordering a list changes what is called: for `gang`, 0 is 暗杠, 1 is 补杠 and
 * 2 is 杠.
 */
import { effect, music } from '../../../art/sounds';
import { type AudioClip, musicClip, soundClip, spokenClip, together } from '../../../engine';
import { phrases } from '../../../table/widgets/sounds/recordings';
import type { Clips } from '../../../table/widgets/sounds/tableAudio';
import type { Effect } from './mahjongAudio';
import type { Speaker, Suit, VoiceSlot, Word } from './voices';

const effects: Clips<Effect> = {
  btnClick: soundClip(effect('button')),
  timer: soundClip(effect('second')),
  shaizi: soundClip(effect('dice')),
  Winner: soundClip(effect('win')),
  Lost: soundClip(effect('loss')),
  special_win: soundClip(effect('great_win')),
  win_normal: musicClip(effect('self_drawn')),
  win_self: soundClip(effect('win')),
  triplet: soundClip(effect('payment')),
  take_first: soundClip(effect('claim')),
  tile: soundClip(effect('tile')),
  tile_up: soundClip(effect('tile_up')),
  tiles: soundClip(effect('tiles')),
};

export const tableMusic = [soundClip(music('waiting')), soundClip(music('playing'))];

/** The texts for honours that are discarded. */
const honours: Partial<Record<Word, readonly string[]>> = {
  dong: ['东风', '东'],
  nan: ['南风', '南'],
  xi: ['西风', '西'],
  bei: ['北风', '北'],
  zhong: ['红中', '中', '红中啦'],
  fa: ['发财', '发'],
  bai: ['白板'],
};

const digits = '一二三四五六七八九';
/** The texts for numbered tiles, by suit. Some tiles have a second name. */
const numbered = {
  wan: (digit: string) => [`${digit}万`, `${digit}万啦`],
  tong: (digit: string) => [`${digit}筒`, `${digit}饼`],
  // Only the 1 has two names, in step with `variants`, which counts two recordings of `tiao` for 1
  // alone.
  tiao: (digit: string) => (digit === '一' ? ['一条', '幺鸡'] : [`${digit}条`]),
} satisfies Record<Suit, unknown>;

/** The texts for claims, which come with a drum. */
const claims: Partial<Record<Word, readonly string[]>> = {
  peng: ['碰', '碰一个', '我碰'],
  gang: ['暗杠', '补杠', '杠'],
  chi: ['吃', '我吃'],
  hu: ['胡了'],
  zimo: ['自摸'],
};

const speakers = { male: 'man', female: 'woman' } as const;
const drum = soundClip(effect('claim'));

interface Voices {
  /** The texts for claims that only this game has. */
  more?: Partial<Record<Word, readonly string[]>>;
  /** Whether numbered tiles are called as well. */
  namesNumbers?: boolean;
}

/** Everything that is heard at a table besides its music. */
export function tableClips(
  kind: number,
  { more, namesNumbers = false }: Voices = {},
): Clips<Effect | VoiceSlot> {
  const voices: Partial<Record<string, readonly AudioClip[]>> = {};
  for (const who of Object.keys(speakers) as Speaker[]) {
    const speak = (text: string) => spokenClip(text, speakers[who]);
    for (const [word, texts] of Object.entries(honours)) voices[who + word] = texts.map(speak);
    // Without `namesNumbers` numbered tiles get no slot, while honours are still named.
    for (const [suit, names] of namesNumbers ? Object.entries(numbered) : []) {
      // Spreading the string yields single characters, counted from 0: 三 has `i` = 2, so with
      // `wan` the male slot is `maleMah3wan`, holding 三万 and 三万啦.
      for (const [i, digit] of [...digits].entries()) {
        voices[`${who}Mah${i + 1}${suit}`] = names(digit).map(speak);
      }
    }
    // `more` comes last, so a game's list for a word such as `hu` replaces the usual one entirely
    // instead of extending it.
    for (const [word, texts] of Object.entries({ ...claims, ...more })) {
      voices[who + word] = texts.map((text) => together(drum, speak(text)));
    }
  }
  return { ...effects, ...voices, ...phrases(kind) };
}
