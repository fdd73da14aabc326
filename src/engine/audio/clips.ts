import { sounds } from './Sounds';
import { type Speaker, say } from './speech';

/** Something that can be heard, for the named slots of a component. */
export interface AudioClip {
  /** Gives the id by which the sound can be changed and ended, or 0. */
  play(volume: number, isLoop?: boolean): number;
}

export const soundClip = (path: string): AudioClip => ({
  play: (volume, isLoop) => sounds.play(path, volume, isLoop),
});

/** Plays on the music channel, whatever the volume. */
export const musicClip = (path: string): AudioClip => ({
  play: (_volume, isLoop) => sounds.playMusic(path, isLoop),
});

/** Speaks a text. Give a function when the text is known only at the moment of speaking. */
export const spokenClip = (text: string | (() => string), speaker: Speaker): AudioClip => ({
  play(volume) {
    say(typeof text === 'string' ? text : text(), speaker, volume);
    return 0;
  },
});

/** Several at once; the id is that of the first. */
export const together = (...clips: readonly AudioClip[]): AudioClip => ({
  play: (volume, isLoop) => clips.map((clip) => clip.play(volume, isLoop))[0] ?? 0,
});
