/** Whether fingers are the main way to point, as on phones and tablets. */
export const isPhone = () => globalThis.matchMedia?.('(pointer: coarse)').matches ?? false;
