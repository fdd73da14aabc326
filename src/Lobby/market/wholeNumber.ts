/** The number at the beginning of a text; 0 when there is none. */
export const wholeNumber = (text: string) => Number.parseInt(text, 10) || 0;
