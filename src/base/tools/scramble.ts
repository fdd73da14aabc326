export const MakecodeChar = (byte: number, key: number) => byte ^ key;
export const CutcodeChar = MakecodeChar;

/** Scrambles the first `count` bytes in place with a key of five; a second time restores them. */
export function Makecode(bytes: number[], key: ArrayLike<number>, count: number) {
  for (let i = 0; i < count && i < bytes.length; i++) bytes[i] = MakecodeChar(bytes[i], key[i % 5]);
}
export const Cutecode = Makecode;
