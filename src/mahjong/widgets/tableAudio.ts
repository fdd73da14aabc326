import { g_the_global_data } from '../../base/class_global_data';
import { Component, stage } from '../../engine';
import { anyOf, speaker, tileVoice, type VoiceSlot } from './voices';

/** Something that can be heard; playing it gives the way to end it. */
export interface Clip {
  play(volume: number, isLoop?: boolean): () => void;
}

type TalkSlot = 'talk_man' | 'talk_woman' | 'talk_man_pth' | 'talk_woman_pth';
/** The recordings of each call. An empty place is silent. */
export type Voices = Partial<Record<VoiceSlot | TalkSlot, readonly Clip[]>>;

/** Effects by the names under which the table asks for them. */
const effects = {
  btn: 'btnClick',
  timer: 'timer',
  shaizi: 'shaizi',
  Winner: 'Winner',
  Lost: 'Lost',
  special_win: 'special_win',
  win_normal: 'win_normal',
  win_self: 'win_self',
  triplet: 'triplet',
  take_first: 'take_first',
} as const;
export type Effects = Partial<Record<(typeof effects)[keyof typeof effects], Clip>>;

/** The sounds of one game's table: the scene brings them on the node at that path, and anybody there may play them. */
export function tableAudio(path: string) {
  abstract class TableAudio extends Component {
    static audioUtils: TableAudio | null = null;

    effects: Effects = {};
    voices: Voices = {};
    /** While the table waits, and while a hand is played. */
    bg_music: readonly Clip[] = [];
    private endMusic: (() => void) | null = null;

    static init(): void {
      TableAudio.audioUtils = stage.find(path)?.getComponent(TableAudio as never) ?? null;
    }

    static freeAudios(): void {
      TableAudio.stopBgMusic();
      TableAudio.audioUtils = null;
    }

    static playMusic(name: string): void {
      const slot = Object.hasOwn(effects, name) ? effects[name as keyof typeof effects] : undefined;
      if (slot) TableAudio.hear(TableAudio.audioUtils?.effects[slot]);
    }

    static playMahEffect(gender: number, value: number, suit: number): void {
      const voice = tileVoice(gender, value, suit);
      if (voice) TableAudio.say(voice[0], anyOf(voice[1]));
    }

    static PlayTalkEffect(gender: number, phrase: number, isStandardSpeech: boolean): void {
      const slot = `talk_${gender === 0 ? 'woman' : 'man'}${isStandardSpeech ? '_pth' : ''}` as const;
      TableAudio.say(slot, phrase);
    }

    /** By a discard, or by the own draw. */
    static PlayWin(gender: number, isDiscard: boolean): void {
      TableAudio.say(`${speaker(gender)}${isDiscard ? 'hu' : 'zimo'}`, 0);
    }

    static playBgMusic(track: number): void {
      const volume = g_the_global_data.get_music_volume();
      const { audioUtils } = TableAudio;
      if (volume === 0 || !audioUtils) return;
      TableAudio.stopBgMusic();
      audioUtils.endMusic = audioUtils.bg_music[track]?.play(volume, true) ?? null;
    }

    static stopBgMusic(): void {
      const { audioUtils } = TableAudio;
      audioUtils?.endMusic?.();
      if (audioUtils) audioUtils.endMusic = null;
    }

    protected static say(slot: keyof Voices, entry: number): void {
      TableAudio.hear(TableAudio.audioUtils?.voices[slot]?.[entry]);
    }

    private static hear(clip?: Clip): void {
      const volume = g_the_global_data.get_effects_volume();
      if (volume !== 0) clip?.play(volume);
    }
  }
  return TableAudio;
}
