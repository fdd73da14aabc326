// Times and dates as texts, in the time zone of the device.

const two = (n: number) => String(n).padStart(2, '0');
const dateOf = (seconds: number) => new Date(seconds * 1000);

/** Today, as 2024-03-07. */
export function getlocaltime() {
  const today = new Date();
  return `${today.getFullYear()}-${two(today.getMonth() + 1)}-${two(today.getDate())}`;
}

/** 3月7号 */
export function getmonthtime(seconds: number) {
  const date = dateOf(seconds);
  return `${date.getMonth() + 1}月${date.getDate()}号`;
}

/** 9:05 */
export function gethourtime(seconds: number) {
  const date = dateOf(seconds);
  return `${date.getHours()}:${two(date.getMinutes())}`;
}

/** 2024-3-7 9:05:8 */
export const dayAndTime = (date: Date) =>
  `${date.getFullYear()}-${date.getMonth() + 1}-${date.getDate()} ` +
  `${date.getHours()}:${two(date.getMinutes())}:${date.getSeconds()}`;

/** The rest of a countdown, as 04:59. */
export const minutesAndSeconds = (seconds: number) =>
  `${two(Math.floor(seconds / 60))}:${two(Math.floor(seconds % 60))}`;

export const gettimestamp = () => Math.floor(Date.now() / 1000);

/** Whether the clock was there a moment ago. One that was set back since then must not hold up anything for hours. */
export const isRecent = (time: number, milliseconds: number) => Math.abs(Date.now() - time) < milliseconds;

let lastClick = 0;

/** Whether this click follows another one within `seconds`. All buttons share the time of the last click. */
export function isQuickClicked(seconds = 1) {
  const quick = isRecent(lastClick, seconds * 1000);
  lastClick = quick ? 0 : Date.now();
  return quick;
}

/** Blocks the client for a time. */
export function sleep(milliseconds: number) {
  const end = Date.now() + milliseconds;
  while (Date.now() < end);
}
