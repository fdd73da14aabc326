/** Checks and changes of typed texts. */

/** Whether a text holds an ASCII character that is neither letter nor digit. */
export const have_special_characters = (text: string) => /[^0-9A-Za-z\u0080-\uffff]/.test(text);
export const is_simple_characters = (text: string) => /^[0-9A-Za-z]*$/.test(text);
export const is_phone_characters = (text: string) => /^[0-9]{11}$/.test(text);

/**
 * A text of another player in one line, without control characters that begin new lines or change the
 * direction.
 */
export const oneLine = (text: string) => text.replace(/[\p{Cc}\u2028-\u202e\u2066-\u2069]+/gu, ' ');

/** A phone number with its middle digits hidden, so that only its owner recognises it. */
export const maskedPhone = (phone: string) =>
  phone.length > 10 ? `${phone.slice(0, 2)}****${phone.slice(7)}` : phone;

/** Replaces every match of the pattern. The value is inserted literally. */
export function string_replace_key(text: string, key: string, value: string | number) {
  return text.replace(new RegExp(key, 'g'), () => String(value));
}
