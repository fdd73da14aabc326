const two = (n: number) => String(n).padStart(2, '0');

/** +48, +0 or -32. */
export const signed = (value: number) => (value >= 0 ? `+${value}` : String(value));

/** The result of a friend table as a text for a chat. Of the time only the minutes are padded. */
export function billText(
  game: string,
  date: Date,
  players: readonly (readonly [name: string, total: number])[],
  { colon = ':', amount = signed } = {},
) {
  const day = `${date.getFullYear()}-${date.getMonth() + 1}-${date.getDate()}`;
  const time = `${date.getHours()}:${two(date.getMinutes())}:${date.getSeconds()}`;
  return [
    game + colon,
    `${day} ${time}`,
    ...players.map(([name, total]) => `[${name}]: ${amount(total)}`),
  ].join('\n');
}
