import { g_the_global_data } from '../../../base/class_global_data';
import { type AudioClip, Component, sounds, stage } from '../../../engine';

/** Where the quick phrases are: in the local dialect, or in standard speech. */
export type TalkSlot = `talk_${'man' | 'woman'}${'' | '_pth'}`;

/** One recording, or several to choose from. An empty place is silent. */
export type Clips<Slot extends string> = Partial<Record<Slot | TalkSlot, AudioClip | readonly AudioClip[]>>;

/**
 * The sounds of one game's table: the scene brings them on the node at that path, and anybody there may play them.
 * `effects` are the slots behind the names by which the table asks; "btn" is a button, "timer" one of the last seconds.
 */
export function tableAudio<Slot extends string>(path: string, effects: Readonly<Record<string, Slot>>) {
  abstract class TableAudio extends Component {
    static audioUtils: TableAudio | null = null;

    clips: Clips<Slot> = {};
    /** While the table waits, and while a hand is played; some games have one piece for both. */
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
      if (Object.hasOwn(effects, name)) TableAudio.play(effects[name]!);
    }

    static playBtnClick(): void {
      TableAudio.playMusic('btn');
    }

    static playSecond(): void {
      TableAudio.playMusic('timer');
    }

    static PlayTalkEffect(gender: number, phrase: number, isStandardSpeech: boolean): void {
      TableAudio.play(`talk_${gender === 0 ? 'woman' : 'man'}${isStandardSpeech ? '_pth' : ''}`, phrase);
    }

    /** From the beginning, at the volume that is set now. */
    static playBgMusic(track = 0): void {
      const { audioUtils } = TableAudio;
      const volume = g_the_global_data.get_music_volume();
      TableAudio.stopBgMusic();
      if (volume && audioUtils) audioUtils.bg_audio_id = audioUtils.bg_music[track]?.play(volume, true) ?? 0;
    }

    static stopBgMusic(): void {
      const { audioUtils } = TableAudio;
      if (!audioUtils?.bg_audio_id) return;
      sounds.stop(audioUtils.bg_audio_id);
      audioUtils.bg_audio_id = 0;
    }

    /** The music goes on at the volume that is set now. */
    static setBgVolume(track = 0): void {
      const id = TableAudio.audioUtils?.bg_audio_id;
      const volume = g_the_global_data.get_music_volume();
      if (id && volume) sounds.setVolume(id, volume);
      else TableAudio.playBgMusic(track);
    }

    protected static play(slot: Slot | TalkSlot, recording = 0): void {
      const volume = g_the_global_data.get_effects_volume();
      const clips = TableAudio.audioUtils?.clips[slot];
      if (volume && clips) [clips].flat()[recording]?.play(volume);
    }
  }
  return TableAudio;
}
