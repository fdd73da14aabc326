import { dayAndTime } from '../../../base/tools/time';

/** +48, +0 or -32. */
export const signed = (value: number) => (value >= 0 ? `+${value}` : String(value));

/** The result of a friend table as a text for a chat. */
export function billText(
  game: string,
  date: Date,
  players: readonly (readonly [name: string, total: number])[],
  { colon = ':', amount = signed } = {},
) {
  return [
    game + colon,
    dayAndTime(date),
    ...players.map(([name, total]) => `[${name}]: ${amount(total)}`),
  ].join('\n');
}
