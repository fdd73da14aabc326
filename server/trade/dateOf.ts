/** Date and time from seconds, like 2026-03-05 20:15:08. */
export const dateOf = (seconds: number) =>
  new Date(seconds * 1000).toISOString().slice(0, 19).replace('T', ' ');
