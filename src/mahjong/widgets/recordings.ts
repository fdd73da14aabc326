/*
 * Gives the sounds of a mahjong table their clips. tableClips joins the fixed effects, the voices
 * it builds for both speakers and the phrases for the kind of game into one record; the music is
 * kept apart.
 */
import { effect, music } from '../../art/sounds';
import { type AudioClip, musicClip, soundClip, spokenClip, together } from '../../engine';
import { phrases } from '../../table/widgets/recordings';
import type { Clips } from '../../table/widgets/tableAudio';
import type { Effect } from './mahjongAudio';
import type { Speaker, VoiceSlot, Word } from './voices';

/**
 * Names may share a recording, as Winner and win_self do; win_normal is the only musicClip.
 */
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

/** What is called when such a tile is discarded; nobody names the numbered ones. */
const honours: Partial<Record<Word, readonly string[]>> = {
  dong: ['东风', '东'],
  nan: ['南风', '南'],
  xi: ['西风', '西'],
  bei: ['北风', '北'],
  zhong: ['红中', '中', '红中啦'],
  fa: ['发财', '发'],
  bai: ['白板'],
};

/** Words that change the game come with a drum. */
const claims: Partial<Record<Word, readonly string[]>> = {
  peng: ['碰', '碰一个', '我碰'],
  gang: ['暗杠', '补杠', '杠'],
  chi: ['吃', '我吃'],
  hu: ['胡了'],
  zimo: ['自摸'],
};

/**
 * The keys begin the names of voices, as in malepeng; the values choose who speaks.
 */
const speakers = { male: 'man', female: 'woman' } as const;
const drum = soundClip(effect('claim'));

/** Everything that is heard at a table besides its music; `more` are the claims that only this game has. */
export function tableClips(
  kind: number,
  more: Partial<Record<Word, readonly string[]>> = {},
): Clips<Effect | VoiceSlot> {
  // Keyed by plain strings, so the names must be kept in step with VoiceSlot by hand.
  const voices: Partial<Record<string, readonly AudioClip[]>> = {};
  for (const who of Object.keys(speakers) as Speaker[]) {
    const speak = (text: string) => spokenClip(text, speakers[who]);
    for (const [word, texts] of Object.entries(honours)) voices[who + word] = texts.map(speak);
    // A word in more replaces the whole list of texts from claims instead of adding to it.
    for (const [word, texts] of Object.entries({ ...claims, ...more })) {
      // Each text becomes a clip of its own, so peng has three to choose from.
      voices[who + word] = texts.map((text) => together(drum, speak(text)));
    }
  }
  // On equal names the later record wins, so phrases go before voices and effects.
  return { ...effects, ...voices, ...phrases(kind) };
}
