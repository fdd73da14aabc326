/**
 * Replaces "{0}", "{1}" and so on, each once. A list counts as several values. Marks within an inserted value
 * are replaced by later values, too.
 */
export function format(template = '', ...values: unknown[]) {
  return values
    .flat()
    .reduce<string>((text, value, number) => text.replace(`{${number}}`, () => String(value)), template);
}

/** Writes `part` over the characters from `index` on. */
export function changeStr(text: string, index: number, part: string) {
  return text.slice(0, index) + part + text.slice(index + part.length);
}
