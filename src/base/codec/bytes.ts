/** Byte helpers of the packet buffers. A buffer is a plain array of bytes or a typed one. */
export type Bytes = number[] | Uint8Array;

export function memset(buffer: Bytes, offset: number, count: number) {
  buffer.fill(0, offset, offset + count);
}

/** Copies as many bytes as both sides allow. */
export function memcpy(
  to: Bytes,
  toOffset: number,
  count: number,
  from: ArrayLike<number>,
  fromOffset: number,
  fromCount: number,
) {
  const length = Math.min(count, fromCount);
  for (let i = 0; i < length; i++) to[toOffset + i] = from[fromOffset + i];
}

/** Copies `from` to the start of `to`; both may be views of one buffer. */
export function memmove(to: Bytes, from: ArrayLike<number>, count: number) {
  for (let i = 0; i < count; i++) to[i] = from[i];
}

export const BYTE = (n: number) => n & 0xff;
export const WORD = (n: number) => n & 0xffff;
export const DWORD = (n: number) => n >>> 0;

const widths: { [kind: string]: (n: number) => number } = { BYTE, WORD, DWORD };

/** The common form of `BYTE`, `WORD` and `DWORD`; another kind gives 0. */
export function Convert(_width: number, kind: string, n: number) {
  return Object.hasOwn(widths, kind) ? widths[kind](n) : 0;
}
