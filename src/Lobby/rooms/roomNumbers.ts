/**
 * The first digit of a friend room's number names its game, in each edition another one. By the edition's
 * kind, the games of the digits 0 to 9; 0 for a digit without a game.
 */
const games: Record<number, readonly number[]> = {
  205: [121, 108, 205, 108, 205, 110, 102, 115, 212, 119],
  298: [121, 298, 106, 298, 106, 110, 0, 0, 212, 119],
  299: [121, 299, 106, 299, 106, 110, 199, 197, 212, 119],
};

/** A room number has as many characters. */
const length = 6;
/** What the room server reads of a join text; longer ones lose their end. */
const mostRead = 31;

/** The game whose room a number names; undefined when it does not begin with a digit. */
export function gameOfNumber(edition: number, number: string): number | undefined {
  return /^\d/.test(number) ? (games[edition]?.[Number(number[0])] ?? 0) : undefined;
}

/** The second digit is the last one of the friend-room server's id. */
export const isOnServer = (number: string, roomId: number) => roomId % 10 === Number.parseInt(number[1], 10);

/** An odd third digit marks a room whose fee is paid in gold. */
export const isPaidInGold = (number: string) => Number(number[2]) % 2 === 1;

/** The room number in a join text: the text itself, or the last part of an invitation. Empty without one. */
export function numberIn(joinText: string): string {
  const last = joinText.slice(joinText.lastIndexOf('.') + 1);
  return last.length === length ? last : '';
}

/** A friend room's server finds the table by the number alone, so that may stand for a long invitation. */
export const sentJoinText = (joinText: string) =>
  joinText.length > mostRead ? numberIn(joinText) || joinText : joinText;
