/*
 * Packs blocks of recorded sound into one WAV file in memory. The blocks of each side are first
 * joined, then brought to the fixed sample rate, and only then does the length of the left side
 * decide the size of the file. The header is written from that size, so the buffer must exist
 * before it.
 */
import { SAMPLE_RATE, type SoundBlock } from '../../platform/microphone';

const HEADER = 44;
const CHANNELS = 2;
const SAMPLE_SIZE = 2;
const FRAME_SIZE = CHANNELS * SAMPLE_SIZE;

/** What was heard, as a file that every browser plays: 16 bits a sample, left and right in turn. */
export function wavFile(blocks: readonly SoundBlock[], rate = SAMPLE_RATE) {
  const channel = (side: 0 | 1) => resampled(joined(blocks.map((block) => block[side])), rate);
  const [left, right] = [channel(0), channel(1)];
  const file = new ArrayBuffer(HEADER + left.length * FRAME_SIZE);
  writeHeader(new DataView(file));
  const samples = new Int16Array(file, HEADER);
  for (let frame = 0; frame < left.length; frame++) {
    // Maps -1 to 1 onto 16 bits; `Int16Array` drops the fraction, so 0.5 becomes 16383.
    samples[2 * frame] = left[frame] * 32767;
    samples[2 * frame + 1] = right[frame] * 32767;
  }
  return file;
}

function writeHeader(view: DataView) {
  const { byteLength } = view;
  const word = (offset: number, letters: string) =>
    Array.from(letters, (letter, i) => view.setUint8(offset + i, letter.charCodeAt(0)));
  word(0, 'RIFF');
  // The size in a RIFF header doesn't count the 8 bytes up to its own end.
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

/** Converts samples of another rate, for browsers that cannot choose it. */
function resampled(samples: Float32Array, rate: number) {
  if (rate === SAMPLE_RATE) return samples;
  const length = Math.floor((samples.length * SAMPLE_RATE) / rate);
  return Float32Array.from({ length }, (_, i) => {
    const place = (i * rate) / SAMPLE_RATE;
    const before = Math.floor(place);
    const one = samples[before];
    // Draws a straight line between two neighbours: from 22050, sample 1 lies at place 0.5,
    // halfway between samples 0 and 1. The last sample has no follower and is held.
    return one + ((samples[before + 1] ?? one) - one) * (place - before);
  });
}
