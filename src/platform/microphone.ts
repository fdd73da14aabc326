/** Samples of a channel in a second, where the browser lets us choose. */
export const SAMPLE_RATE = 44100;
/** Samples of a channel that come at once. */
const BLOCK = 4096;

/** Two channels of a moment: from -1 to 1. */
export type SoundBlock = readonly [left: Float32Array, right: Float32Array];

/** Callbacks of an open microphone. */
interface Listener {
  hear(block: SoundBlock): void;
  /** The user unplugged the microphone or withdrew the permission. */
  lose(): void;
}

/** The sound context, kept from one recording to the next. It rests between them. */
let context: AudioContext | null = null;
let isNeeded = false;

/** The browser's microphone. Tests put in a stand-in. */
export const microphone = {
  exists: () => typeof globalThis.navigator?.mediaDevices?.getUserMedia === 'function',

  /**
   * Asks the user for permission. While the stream is open, the browser shows that the page records. The sound context
   * wakes meanwhile, so that the first word is heard.
   */
  open() {
    isNeeded = true;
    wakeOrRest();
    return navigator.mediaDevices.getUserMedia({ audio: { sampleRate: SAMPLE_RATE, channelCount: 2 } });
  },

  /** Hears what is spoken until `end`, which also closes the stream. */
  listen(stream: MediaStream, { hear, lose }: Listener): { rate: number; end(): void } {
    const source = sourceOf(stream);
    wakeOrRest();
    const { context } = source;
    const ear = (context as AudioContext).createScriptProcessor(BLOCK, 2, 2);
    ear.onaudioprocess = ({ inputBuffer }) =>
      // Copies the samples, because the browser reuses its buffers.
      hear([inputBuffer.getChannelData(0).slice(), inputBuffer.getChannelData(1).slice()]);
    // A processor runs only when it is connected to the loudspeaker. It plays nothing there.
    source.connect(ear).connect(context.destination);
    for (const track of stream.getAudioTracks()) track.addEventListener('ended', lose, { once: true });
    const end = () => {
      source.disconnect();
      ear.disconnect();
      ear.onaudioprocess = null;
      microphone.close(stream);
    };
    return { rate: context.sampleRate, end };
  },

  close(stream: MediaStream) {
    for (const track of stream.getTracks()) track.stop();
  },

  /** Nothing is to be heard until the microphone is opened again. */
  rest() {
    isNeeded = false;
    wakeOrRest();
  },

  /**
   * Drops the sound context, because the present one delivered no sound; the next recording makes a new one.
   */
  renew() {
    context?.close().catch(() => {});
    context = null;
  },
};

function sourceOf(stream: MediaStream) {
  context ??= makeContext({ sampleRate: SAMPLE_RATE });
  try {
    return context.createMediaStreamSource(stream);
  } catch {
    // Some browsers connect a microphone only to a context with its own sample rate.
    microphone.renew();
    context = makeContext();
    return context.createMediaStreamSource(stream);
  }
}

function makeContext(options?: AudioContextOptions) {
  const made = new AudioContext(options);
  // Phones stop and start it for calls, and some browsers begin a short rest only when it is over.
  made.addEventListener('statechange', wakeOrRest);
  return made;
}

function wakeOrRest() {
  if (!context || context.state === (isNeeded ? 'running' : 'suspended')) return;
  (isNeeded ? context.resume() : context.suspend()).catch(() => {});
}
