import { Refusal } from './Refusal';

/** Runs an action, and returns the fields in which JSON commands tell whether it was done. */
export function settled(act: () => void) {
  try {
    act();
    return { rescode: 0, resmsg: '' };
  } catch (refusal) {
    if (!(refusal instanceof Refusal)) throw refusal;
    return { rescode: refusal.code, resmsg: refusal.text };
  }
}

const PAGE = 10;

/** A page of a list under the list's own name. Pages are counted from 0. */
export function pageOf<T>(name: string, asked: unknown, all: readonly T[], describe: (one: T) => object) {
  const page = Math.max(0, Math.trunc(Number(asked)) || 0);
  const entries = all.slice(page * PAGE, (page + 1) * PAGE).map(describe);
  return { cmd: name, all: all.length, page, [name]: entries };
}
