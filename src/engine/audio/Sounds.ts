import { reportError } from '../alive';
import { heard } from './heard';
import { output } from './output';
import { hush } from './speech';
import { type Sound, strike } from './strike';

interface Playing {
  path: string;
  volume: number;
  isLoop: boolean;
  /** By the page's clock; later it does not begin any more. */
  latest: number;
  /** Unset until it has loaded. */
  buffer?: AudioBuffer;
  /** Unset until it begins. */
  gain?: GainNode;
  source?: AudioBufferSourceNode;
}

/** Milliseconds after which an effect that is still loading is not played any more. */
const tooLate = 400;
/** Seconds in which a second start of the same effect is left out: it would only be louder. */
const sameMoment = 0.03;
/** Seconds in which a stopped sound fades: a sudden end would crack. */
const fadeOut = 0.02;

/** Plays sounds by their path. A path without a sound is silent. */
export class Sounds {
  /** Where sounds come from: asked once for each path. */
  source: (path: string) => Promise<Sound | undefined> = async () => undefined;

  private lastId = 0;
  private music = 0;
  private readonly all = new Map<number, Playing>();
  /** When each path was last begun, by the clock of the sound. */
  private readonly begun = new Map<string, number>();
  private readonly buffers = new Map<string, Promise<AudioBuffer | undefined>>();

  constructor() {
    output.onOpen = () => this.beginLoaded();
  }

  /** The paths of the sounds that play now. Where nothing can be heard, only loops stay in the list. */
  get playing() {
    return Array.from(this.all.values(), ({ path }) => path);
  }

  /** Gives the id by which it can be changed and ended. */
  play(path: string, volume = 1, isLoop = false) {
    const id = ++this.lastId;
    heard.emit('sound', path, volume, isLoop);
    const latest = isLoop ? Infinity : performance.now() + tooLate;
    const one: Playing = { path, volume, isLoop, latest };
    if (output.exists || isLoop) this.all.set(id, one);
    if (output.exists)
      this.load(path).then((buffer) => {
        one.buffer = buffer;
        if (!buffer) this.all.delete(id);
        this.beginLoaded();
      });
    return id;
  }

  /** The music channel: one at a time, always at its own volume. */
  playMusic(path: string, isLoop = false) {
    this.stop(this.music);
    this.music = this.play(path, 1, isLoop);
    return this.music;
  }

  setVolume(id: number, volume: number) {
    const one = this.all.get(id);
    if (!one) return;
    one.volume = volume;
    one.gain?.gain.setTargetAtTime(volume, one.gain.context.currentTime, fadeOut);
  }

  stop(id: number) {
    const { gain, source } = this.all.get(id) ?? {};
    this.all.delete(id);
    if (!gain || !source) return;
    const now = gain.context.currentTime;
    gain.gain.setTargetAtTime(0, now, fadeOut / 4);
    source.stop(now + fadeOut);
  }

  /** Stops all sounds, the music and speech. */
  stopAll() {
    for (const id of [...this.all.keys()]) this.stop(id);
    hush();
  }

  pauseAll() {
    output.pause();
    hush();
  }

  resumeAll() {
    output.resume();
  }

  /** Computes a sound ahead, so that it comes without delay. */
  prepare(path: string) {
    if (output.exists) this.load(path);
  }

  /** Begins what has loaded, once it can be heard. What is too late by then goes, or it would pile up. */
  private beginLoaded() {
    for (const [id, one] of this.all) {
      if (!one.buffer || one.source) continue;
      if (performance.now() > one.latest) this.all.delete(id);
      else if (output.opened) this.begin(output.opened, id, one);
    }
  }

  private begin(context: AudioContext, id: number, one: Playing) {
    const { currentTime: now } = context;
    if (!one.isLoop && now - (this.begun.get(one.path) ?? -1) < sameMoment) {
      this.all.delete(id);
      return;
    }
    this.begun.set(one.path, now);
    one.gain = new GainNode(context, { gain: one.volume });
    one.source = new AudioBufferSourceNode(context, { buffer: one.buffer, loop: one.isLoop });
    one.source.connect(one.gain).connect(context.destination);
    one.source.onended = () => this.all.delete(id);
    one.source.start();
  }

  private load(path: string) {
    const known = this.buffers.get(path);
    if (known) return known;
    const loading = this.source(path)
      .then((sound) => sound && strike(sound))
      .catch((error) => {
        // Forgets the failure, so that the next call tries again.
        this.buffers.delete(path);
        reportError(error);
        return undefined;
      });
    this.buffers.set(path, loading);
    return loading;
  }
}

export const sounds = new Sounds();
