/** A thing that sounds when it is struck, plucked or rubbed. */
export interface Body {
  /** What rings: each a multiple of the pitch, and the seconds until it has died away. */
  modes?: readonly (readonly [ratio: number, loudness: number, seconds: number])[];
  /** The touch itself: noise around a pitch that does not depend on the note. */
  touch?: { hertz: number; sharpness: number; loudness: number; seconds: number; rise?: number };
  /** How much higher a skin sounds while it is hit. */
  strain?: number;
}

export interface Strike {
  body: Body;
  hertz?: number;
  /** Seconds after the beginning. */
  at?: number;
  loudness?: number;
}

export interface Sound {
  /** At its loudest; 1 is the most that a loudspeaker gets. */
  loudness: number;
  strikes: readonly Strike[];
  /**
   * Seconds after which it begins again when looped. What still rings by then goes on over the new beginning.
   */
  loop?: number;
}

/** Without a pause for the ear, a beginning or an end would crack. */
const attack = 0.002;
const silence = 0.001;

/** Strikes and samples that are computed without a pause, so that the page does not stand still. */
const strikesAtOnce = 4;
const samplesAtOnce = 2 ** 17;

/** Computes a sound into a buffer, which costs next to nothing to play. */
export async function strike({ strikes, loudness, loop }: Sound) {
  // Long sounds are music of low strings, for which half the sample rate is enough.
  const rate = loop ? 22050 : 44100;
  const seconds = Math.max(...strikes.map(endOf));
  const context = new OfflineAudioContext(1, Math.ceil(seconds * rate), rate);
  await inSteps(strikes.length, strikesAtOnce, (i) => ring(context, strikes[i]));
  const samples = (await context.startRendering()).getChannelData(0);
  return level(loop ? fold(samples, Math.round(loop * rate)) : samples, loudness, rate);
}

/** Does the work in portions and lets the page run a frame between them. */
async function inSteps(count: number, atOnce: number, work: (i: number) => void) {
  for (let i = 0; i < count; i++) {
    if (i > 0 && i % atOnce === 0) await new Promise((goOn) => setTimeout(goOn));
    work(i);
  }
}

function endOf({ at = 0, body: { modes = [], touch } }: Strike) {
  const rings = modes.map(([, , seconds]) => seconds);
  return at + Math.max(...rings, touch ? (touch.rise ?? 0) + touch.seconds : 0) + attack;
}

function ring(context: BaseAudioContext, { body, hertz = 0, at = 0, loudness = 1 }: Strike) {
  const { modes = [], touch, strain = 1 } = body;
  for (const [ratio, part, seconds] of modes) {
    const tone = new OscillatorNode(context, { frequency: hertz * ratio });
    if (strain !== 1) {
      tone.frequency.setValueAtTime(hertz * ratio * strain, at);
      tone.frequency.exponentialRampToValueAtTime(hertz * ratio, at + seconds / 4);
    }
    fade(tone, at, loudness * part, attack, seconds);
  }
  if (!touch) return;
  const { rise = attack, seconds } = touch;
  const noise = new AudioBufferSourceNode(context, { buffer: noiseOf(context, rise + seconds) });
  const band = new BiquadFilterNode(context, {
    type: 'bandpass',
    frequency: touch.hertz,
    Q: touch.sharpness,
  });
  noise.connect(band);
  fade(noise, at, loudness * touch.loudness, rise, seconds, band);
}

/** Lets a source swell and die away. */
function fade(
  source: AudioScheduledSourceNode,
  at: number,
  loudness: number,
  rise: number,
  seconds: number,
  last: AudioNode = source,
) {
  const { context } = source;
  const gain = new GainNode(context, { gain: 0 });
  gain.gain.setValueAtTime(0, at);
  gain.gain.linearRampToValueAtTime(loudness, at + rise);
  gain.gain.exponentialRampToValueAtTime(loudness * silence, at + rise + seconds);
  last.connect(gain).connect(context.destination);
  source.start(at);
  source.stop(at + rise + seconds);
}

function noiseOf(context: BaseAudioContext, seconds: number) {
  const buffer = context.createBuffer(1, Math.ceil(seconds * context.sampleRate), context.sampleRate);
  const samples = buffer.getChannelData(0);
  for (let i = 0; i < samples.length; i++) samples[i] = 2 * Math.random() - 1;
  return buffer;
}

/** Lays what rings on after the end over the beginning. */
function fold(samples: Float32Array, length: number) {
  for (let i = length; i < samples.length; i++) samples[i % length] += samples[i];
  return samples.subarray(0, length);
}

async function level(samples: Float32Array, loudness: number, sampleRate: number) {
  const { length } = samples;
  const sound = new AudioBuffer({ length, sampleRate });
  const levelled = sound.getChannelData(0);
  let peak = 0;
  await inSteps(length, samplesAtOnce, (i) => {
    peak = Math.max(peak, Math.abs(samples[i]));
  });
  const factor = peak && loudness / peak;
  await inSteps(length, samplesAtOnce, (i) => {
    levelled[i] = samples[i] * factor;
  });
  return sound;
}
