import { utf8Bytes } from './encodings';

const turns = [
  [7, 12, 17, 22],
  [5, 9, 14, 20],
  [4, 11, 16, 23],
  [6, 10, 15, 21],
];
const constants = Int32Array.from({ length: 64 }, (_, i) => Math.floor(Math.abs(Math.sin(i + 1)) * 2 ** 32));

/** MD5 digest of the text's UTF-8 bytes, as 32 small hexadecimal digits. */
export function md5(text: string) {
  const message = padded(utf8Bytes(text));
  const state = Int32Array.of(0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476);
  for (let at = 0; at < message.byteLength; at += 64) addBlock(state, message, at);
  return Array.from(new Uint8Array(state.buffer), (byte) => byte.toString(16).padStart(2, '0')).join('');
}

/** A one bit, zeros to a multiple of 64 bytes, and the length in bits at the end. */
function padded(bytes: Uint8Array) {
  const message = new Uint8Array(Math.ceil((bytes.length + 9) / 64) * 64);
  message.set(bytes);
  message[bytes.length] = 0x80;
  const view = new DataView(message.buffer);
  view.setBigUint64(message.length - 8, BigInt(bytes.length) * 8n, true);
  return view;
}

function addBlock(state: Int32Array, message: DataView, at: number) {
  let [a, b, c, d] = state;
  for (let i = 0; i < 64; i++) {
    const [mix, word] = step(i, b, c, d);
    const sum = a + mix + constants[i] + message.getInt32(at + word * 4, true);
    const turn = turns[i >> 4][i & 3];
    [a, b, c, d] = [d, (b + ((sum << turn) | (sum >>> (32 - turn)))) | 0, b, c];
  }
  [a, b, c, d].forEach((word, i) => {
    state[i] += word;
  });
}

/** The mixed value of step `i`, and the index of the block's word that it adds. */
function step(i: number, b: number, c: number, d: number) {
  if (i < 16) return [(b & c) | (~b & d), i];
  if (i < 32) return [(d & b) | (~d & c), (5 * i + 1) % 16];
  if (i < 48) return [b ^ c ^ d, (3 * i + 5) % 16];
  return [c ^ (b | ~d), (7 * i) % 16];
}
