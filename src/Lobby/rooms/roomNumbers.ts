import { editions } from '../../base/editions';

/** Digits of a room number. */
export const ROOM_DIGITS = 6;
/** Characters of a join text that the room server reads; it cuts off the rest. */
const mostRead = 31;

/** The game of a room number: 0 without one, undefined when the number does not begin with a digit. */
export function gameOfNumber(edition: number, number: string) {
  return /^\d/.test(number) ? (editions[edition]?.roomDigits[Number(number[0])] ?? 0) : undefined;
}

/** Whether the room is on that server: the number's second digit is the last digit of the server's id. */
export const isOnServer = (number: string, roomId: number) => roomId % 10 === Number.parseInt(number[1], 10);

/** Whether the room's fee is paid in gold, which an odd third digit says. */
export const isPaidInGold = (number: string) => Number(number[2]) % 2 === 1;

/** The room number in a join text: the text itself, or the last part of an invitation. Empty without one. */
export function numberIn(joinText: string) {
  const last = joinText.slice(joinText.lastIndexOf('.') + 1);
  return last.length === ROOM_DIGITS ? last : '';
}

/** The join text for the room server. A long invitation is replaced by its room number, which suffices. */
export const sentJoinText = (joinText: string) =>
  joinText.length > mostRead ? numberIn(joinText) || joinText : joinText;
