import { expect } from 'vitest';

/** The order of the messages in a hand: how it begins, what may come again and again, and how it ends. */
interface Order {
  opening: string;
  course: readonly string[];
  ending: string;
}

/** Makes a pattern out of names with the signs of a regular expression between them. Spaces mean nothing. */
const pattern = (text: string) => text.replace(/[A-Z]\w+/g, '(?:$&,)').replace(/\s/g, '');

/**
 * Makes a check of what a player hears in a hand. The order names messages as `ids` does; all others may come
 * at any time.
 */
export function messageOrder(ids: Readonly<Record<string, number>>, { opening, course, ending }: Order) {
  const names = new Map(Object.entries(ids).map(([name, id]) => [id, `${name},`]));
  const begun = `^${pattern(opening)}(?:${course.map(pattern).join('|')})*`;
  const whole = new RegExp(`${begun}(?:${pattern(ending)})$`);
  /** `heard` lists the ids of all messages that the player got. */
  return (heard: string) => {
    const told = heard.split(' ').map((id) => names.get(Number(id)) ?? '');
    const line = told.join('');
    const right = whole.exec(line) ?? new RegExp(begun).exec(line) ?? [''];
    expect(line.slice(right[0].length), 'out of order').toBe('');
  };
}
