import { SAMPLE_RATE, type SoundBlock } from '../../platform/microphone';

const HEADER = 44;
const CHANNELS = 2;
const SAMPLE_SIZE = 2;
const FRAME_SIZE = CHANNELS * SAMPLE_SIZE;

/** What was heard, as a file that every browser plays: 16 bits a sample, left and right in turn. */
export function wavFile(blocks: readonly SoundBlock[], rate = SAMPLE_RATE): ArrayBuffer {
  const [left, right] = [0, 1].map((channel) => joined(blocks.map((block) => block[channel]!)));
  const frames = Math.floor((left!.length * SAMPLE_RATE) / rate);
  const file = new ArrayBuffer(HEADER + frames * FRAME_SIZE);
  writeHeader(new DataView(file));
  const samples = new Int16Array(file, HEADER);
  for (let frame = 0; frame < frames; frame++) {
    const place = (frame * rate) / SAMPLE_RATE;
    samples[2 * frame] = sampleAt(left!, place) * 32767;
    samples[2 * frame + 1] = sampleAt(right!, place) * 32767;
  }
  return file;
}

function writeHeader(view: DataView): void {
  const { byteLength } = view;
  const word = (offset: number, letters: string) =>
    Array.from(letters, (letter, i) => view.setUint8(offset + i, letter.charCodeAt(0)));
  word(0, 'RIFF');
  view.setUint32(4, byteLength - 8, true);
  word(8, 'WAVEfmt ');
  view.setUint32(16, 16, true);
  view.setUint16(20, 1, true);
  view.setUint16(22, CHANNELS, true);
  view.setUint32(24, SAMPLE_RATE, true);
  view.setUint32(28, SAMPLE_RATE * FRAME_SIZE, true);
  view.setUint16(32, FRAME_SIZE, true);
  view.setUint16(34, 8 * SAMPLE_SIZE, true);
  word(36, 'data');
  view.setUint32(40, byteLength - HEADER, true);
}

function joined(blocks: readonly Float32Array[]): Float32Array {
  const all = new Float32Array(blocks.reduce((length, block) => length + block.length, 0));
  let end = 0;
  for (const block of blocks) {
    all.set(block, end);
    end += block.length;
  }
  return all;
}

/** Between two samples in proportion. */
function sampleAt(samples: Float32Array, place: number): number {
  const before = Math.floor(place);
  const one = samples[before]!;
  return one + ((samples[before + 1] ?? one) - one) * (place - before);
}
