import { g_the_global_data } from '../../../base/class_global_data';
import { type AudioClip, Component, sounds, stage } from '../../../engine';
import { clipPlayer } from '../../../platform/clipPlayer';

/** Slots of the quick phrases: in the local dialect, or with `_pth` in standard speech. */
export type TalkSlot = `talk_${'man' | 'woman'}${'' | '_pth'}`;

/** For each slot one clip, or several to choose from. An empty slot is silent. */
export type Clips<Slot extends string> = Partial<Record<Slot | TalkSlot, AudioClip | readonly AudioClip[]>>;

/**
 * Makes the audio component of a game's table. The scene has it on the node at `path`, and its static methods
 * play the sounds. `effects` are the slots by the names that the table uses: "btn" is a button, "timer" one
 * of the last seconds.
 */
export function tableAudio<Slot extends string>(path: string, effects: Readonly<Record<string, Slot>>) {
  abstract class TableAudio extends Component {
    static audioUtils: TableAudio | null = null;

    clips: Clips<Slot> = {};
    /** Music between hands, and during a hand; some games have one piece for both. */
    bg_music: readonly AudioClip[] = [];
    bg_audio_id = 0;
    /** The music of that id. */
    private tune?: AudioClip;

    static init() {
      const found = stage.find(path)?.components.find((component) => component instanceof TableAudio);
      TableAudio.audioUtils = found ?? null;
    }

    static freeAudios() {
      TableAudio.stopBgMusic();
      TableAudio.audioUtils = null;
    }

    static playMusic(name: string) {
      if (Object.hasOwn(effects, name)) TableAudio.play(effects[name]);
    }

    static playBtnClick() {
      TableAudio.playMusic('btn');
    }

    static playSecond() {
      TableAudio.playMusic('timer');
    }

    static PlayTalkEffect(gender: number, phrase: number, isStandardSpeech: boolean) {
      TableAudio.play(`talk_${gender === 0 ? 'woman' : 'man'}${isStandardSpeech ? '_pth' : ''}`, phrase);
    }

    /** Plays a track at the current volume. If it plays already, it goes on. */
    static playBgMusic(track = 0) {
      const { audioUtils } = TableAudio;
      if (!audioUtils) return;
      const volume = g_the_global_data.get_music_volume();
      const tune = audioUtils.bg_music[track];
      if (volume && audioUtils.bg_audio_id && tune === audioUtils.tune) {
        sounds.setVolume(audioUtils.bg_audio_id, volume);
        return;
      }
      TableAudio.stopBgMusic();
      audioUtils.tune = tune;
      if (volume) audioUtils.bg_audio_id = tune?.play(volume, true) ?? 0;
    }

    static stopBgMusic() {
      const { audioUtils } = TableAudio;
      if (!audioUtils?.bg_audio_id) return;
      sounds.stop(audioUtils.bg_audio_id);
      audioUtils.bg_audio_id = 0;
    }

    /** Stops the music, and everything else that can be heard, also a voice message. */
    static stopAllMusic() {
      TableAudio.stopBgMusic();
      sounds.stopAll();
      clipPlayer.stop();
    }

    protected static play(slot: Slot | TalkSlot, recording = 0) {
      const volume = g_the_global_data.get_effects_volume();
      const clips = TableAudio.audioUtils?.clips[slot];
      if (volume && clips) [clips].flat()[recording]?.play(volume);
    }

    // Scripts may call this name; the client itself does not need it.
    static setBgVolume(track = 0) {
      TableAudio.playBgMusic(track);
    }
  }
  return TableAudio;
}
