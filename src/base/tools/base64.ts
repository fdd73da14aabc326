import { fromUtf8, toUtf8 } from './encodings';

export const base64_chars = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/=';

/** Base64 of the text's UTF-8 bytes. */
export const base64_encode = (text: string) => btoa(toUtf8(text));

/** Decodes Base64 of UTF-8; an invalid text gives the empty one. */
export function base64_decode(base64: string) {
  try {
    return fromUtf8(atob(base64));
  } catch {
    return '';
  }
}
