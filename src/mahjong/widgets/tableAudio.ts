import { g_the_global_data } from '../../base/class_global_data';
import { type AudioClip, Component, sounds, stage } from '../../engine';
import { anyOf, type TalkSlot, tileVoice, type VoiceSlot } from './voices';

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
  tile: 'tile',
  tile_up: 'tile_up',
  tiles: 'tiles',
} as const;
export type Effects = Partial<Record<(typeof effects)[keyof typeof effects], AudioClip>>;

/** The recordings of each call. An empty place is silent. */
export type Voices = Partial<Record<VoiceSlot | TalkSlot, readonly AudioClip[]>>;

/** The sounds of one game's table: the scene brings them on the node at that path, and anybody there may play them. */
export function tableAudio(path: string) {
  abstract class TableAudio extends Component {
    static audioUtils: TableAudio | null = null;

    effects: Effects = {};
    voices: Voices = {};
    /** While the table waits, and while a hand is played. */
    bg_music: readonly AudioClip[] = [];
    bg_audio_id = 0;

    static init(): void {
      const found = stage.find(path)?.components.find((component) => component instanceof TableAudio);
      TableAudio.audioUtils = found ?? null;
    }

    static freeAudios(): void {
      TableAudio.stopBgMusic();
      TableAudio.audioUtils = null;
    }

    static playMusic(name: string): void {
      const slot = Object.hasOwn(effects, name) ? effects[name as keyof typeof effects] : undefined;
      if (slot) TableAudio.hear(TableAudio.audioUtils?.effects[slot]);
    }

    /** A tile is put on the table and, if there is a recording, named. */
    static playMahEffect(gender: number, value: number, suit: number): void {
      const voice = tileVoice(gender, value, suit);
      if (!voice) return;
      TableAudio.playMusic('tile');
      TableAudio.say(voice[0], anyOf(voice[1]));
    }

    static PlayTalkEffect(gender: number, phrase: number, isStandardSpeech: boolean): void {
      TableAudio.say(`talk_${gender === 0 ? 'woman' : 'man'}${isStandardSpeech ? '_pth' : ''}`, phrase);
    }

    static playBgMusic(track: number): void {
      const volume = g_the_global_data.get_music_volume();
      const { audioUtils } = TableAudio;
      if (volume === 0 || !audioUtils) return;
      TableAudio.stopBgMusic();
      audioUtils.bg_audio_id = audioUtils.bg_music[track]?.play(volume, true) ?? 0;
    }

    static stopBgMusic(): void {
      const { audioUtils } = TableAudio;
      if (!audioUtils?.bg_audio_id) return;
      sounds.stop(audioUtils.bg_audio_id);
      audioUtils.bg_audio_id = 0;
    }

    protected static say(slot: keyof Voices, recording: number): void {
      TableAudio.hear(TableAudio.audioUtils?.voices[slot]?.[recording]);
    }

    private static hear(clip?: AudioClip): void {
      const volume = g_the_global_data.get_effects_volume();
      if (volume !== 0) clip?.play(volume);
    }
  }
  return TableAudio;
}
