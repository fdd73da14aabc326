import { ConvertByteArrayToString, ConvertStringToByteArray } from '../codec/text';
import { settings } from '../settings';
import { base64_decode, base64_encode } from '../tools/base64';
import { Makecode } from '../tools/scramble';

/** Scrambles server addresses for the device's storage, so that they can't simply be read there. */
export const scrambledAddresses = (list: string) => base64_encode(scramble(list));

export const plainAddresses = (kept: string) => scramble(base64_decode(kept));

function scramble(text: string) {
  const codes = ConvertStringToByteArray(text);
  Makecode(codes, settings.addressListKey, codes.length);
  return ConvertByteArrayToString(codes);
}
