/**
 * Fills "{0}", "{1}" … in turn, each once; a list fills as many as it has items. What an argument brings
 * in is searched for the later ones too.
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
