/** The number that a text begins with; 0 when there is none. */
export const wholeNumber = (text: string): number => Number.parseInt(text, 10) || 0;
