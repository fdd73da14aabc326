import { fromUtf8, toUtf8 } from './encodings';

export const base64_chars = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/=';

/** Base64 of the text's UTF-8 bytes. */
export const base64_encode = (text: string) => btoa(toUtf8(text));

/** The text behind such Base64; the empty one when it is none. */
export function base64_decode(base64: string) {
  try {
    return fromUtf8(atob(base64));
  } catch {
    return '';
  }
}
