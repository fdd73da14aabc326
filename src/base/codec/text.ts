/** Texts with one character per byte, and lists of byte values in decimal, as the wire needs them. */

const CHUNK = 8192;

/**
 * A text with one character per element. It is made in pieces, because a call takes a limited number of
 * arguments.
 */
export function unitsToText(units: ArrayLike<number>, length = units.length) {
  let text = '';
  for (let start = 0; start < length; start += CHUNK) {
    const piece = Array.prototype.slice.call(units, start, Math.min(start + CHUNK, length));
    text += String.fromCharCode.apply(null, piece);
  }
  return text;
}

/** The bytes behind a decoded text, signed, as "97,-80,-95". */
export function byteList(text: string) {
  return ConvertStringToByteArray(text)
    .map((unit) => (unit << 16) >> 16)
    .join(',');
}

export function ConvertStringToByteArray(text: string) {
  return Array.from({ length: text.length }, (_, i) => text.charCodeAt(i));
}

export function ConvertByteArrayToString(values: ArrayLike<number>) {
  return unitsToText(values);
}

export function Uint8ArrayToString(bytes: Uint8Array) {
  return unitsToText(bytes);
}

/** The units of a text in decimal, without zeros, as "97,98". */
export function ConvertStringToSplitType(text: string) {
  return ConvertStringToByteArray(text)
    .filter((unit) => unit !== 0)
    .join(',');
}

/**
 * The UTF-8 bytes of a text, one character each. Surrogate halves are left out, because the gate can't read
 * them.
 */
export function UnicodeToUtf8(text: string) {
  return unitsToText(ConvertStringToByteArray(text).flatMap(utf8Bytes));
}

function utf8Bytes(unit: number) {
  if (unit < 0x80) return [unit];
  if (unit < 0x800) return [0xc0 | (unit >> 6), 0x80 | (unit & 0x3f)];
  if (unit >= 0xd800 && unit <= 0xdfff) return [];
  return [0xe0 | (unit >> 12), 0x80 | ((unit >> 6) & 0x3f), 0x80 | (unit & 0x3f)];
}

/** The same JSON with surrogate halves as `\u` escapes, so that every character passes the gate. */
export const pairsAsNumbers = (json: string) =>
  json.replace(/[\ud800-\udfff]/g, (half) => `\\u${half.charCodeAt(0).toString(16)}`);
