// Days and times as the players' own clocks show them: they are where the server is.

const local = (seconds: number) => seconds - 60 * new Date(seconds * 1000).getTimezoneOffset();

/** The day, counted from the first one of 1970. */
export const dayOf = (seconds: number) => Math.floor(local(seconds) / 86_400);

/** Date and time, like 2026-03-05 20:15:08. */
export const dateOf = (seconds: number) =>
  new Date(local(seconds) * 1000).toISOString().slice(0, 19).replace('T', ' ');
