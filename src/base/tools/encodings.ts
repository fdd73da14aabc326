import { ConvertStringToByteArray, unitsToText } from '../codec/text';

/**
 * Texts in packets have one character per byte: GBK from log-on, rooms and tables, UTF-8 from the gate. The
 * codec extends bytes above 127 to 16 bits, so only the low byte counts.
 */
const gbk = new TextDecoder('gbk');
const utf8 = new TextDecoder('utf-8', { ignoreBOM: true });

const wireBytes = (text: string) => Uint8Array.from(ConvertStringToByteArray(text));
export const utf8Bytes = (text: string) => new TextEncoder().encode(text);

export const fromGbk = (wireText: string) => gbk.decode(wireBytes(wireText));
export const fromUtf8 = (wireText: string) => utf8.decode(wireBytes(wireText));

let pairs: Map<string, string> | undefined;

/** The GBK bytes of a text, one character each. Characters that GBK lacks become "?". */
export function toGbk(text: string) {
  pairs ??= gbkPairs();
  return Array.from(text, (letter) => (letter < '\x80' ? letter : (pairs!.get(letter) ?? '?'))).join('');
}

/** The table for `toGbk`, made by decoding all GBK characters, because platforms can't encode GBK. */
function gbkPairs() {
  const wireTexts: string[] = ['\x80'];
  for (let first = 0x81; first <= 0xfe; first++) {
    for (let second = 0x40; second <= 0xfe; second++) {
      if (second !== 0x7f) wireTexts.push(String.fromCharCode(first, second));
    }
  }
  const letters = fromGbk(wireTexts.join('\n')).split('\n');
  // In reverse, so that the first of two codes for a character is used.
  return new Map(letters.map((letter, i): [string, string] => [letter, wireTexts[i]]).reverse());
}

/** Decode the codec's byte lists, such as "97,-80,-95". */
export const GBK2UTF8 = (list: string) => gbk.decode(listedBytes(list));
export const UTF2UTF8 = (list: string) => utf8.decode(listedBytes(list));
export const UTF82GBK = toGbk;
/** Marks a text of the client, which needs no conversion. */
export const UTF8 = (text: string) => text;

function listedBytes(list: string) {
  return list ? Uint8Array.from(list.split(','), (piece) => Number.parseInt(piece, 10)) : new Uint8Array();
}

export const toUtf8 = (text: string) => unitsToText(utf8Bytes(text));
