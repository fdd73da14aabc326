import { Emitter } from '../Emitter';
import type { Sound } from './strike';

/** A sound, or the way to fetch it when it is first wanted. */
export type SoundSource = Sound | (() => Promise<Sound>);

/** Everything that can be heard besides speech. A sound that nobody defined is silent. */
export class Sounds {
  /** 'play' (path, volume, isLoop): also told where nothing can be heard. */
  readonly events = new Emitter();
  private readonly sources = new Map<string, SoundSource>();

  define(path: string, source: SoundSource): void {
    this.sources.set(path, source);
  }

  /** Gives the id by which it can be changed and ended. */
  play(path: string, volume = 1, isLoop = false): number {
    this.events.emit('play', path, volume, isLoop);
    return 0;
  }

  setVolume(_id: number, _volume: number): void {}
  stop(_id: number): void {}
  pauseAll(): void {}
  resumeAll(): void {}
}

export const sounds = new Sounds();
