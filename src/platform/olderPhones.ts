// Adds functions that iOS 15 and browsers of 2021 lack. Loads before everything else. The project's type
// check knows nothing newer than this.

/** As `find` and `findIndex`, from the end. */
interface Backwards<T> {
  findLast<S extends T>(isIt: (one: T, place: number) => one is S): S | undefined;
  findLast(isIt: (one: T, place: number) => unknown): T | undefined;
  findLastIndex(isIt: (one: T, place: number) => unknown): number;
}

declare global {
  interface ReadonlyArray<T> extends Backwards<T> {}
  interface Array<T> extends Backwards<T> {}
}

function at<T>(this: ArrayLike<T>, place: number): T | undefined {
  return this[place < 0 ? this.length + place : place];
}

function findLastIndex<T>(this: ArrayLike<T>, isIt: (one: T, place: number) => unknown) {
  let place = this.length - 1;
  while (place >= 0 && !isIt(this[place]!, place)) place--;
  return place;
}

function findLast<T>(this: T[], isIt: (one: T, place: number) => unknown): T | undefined {
  return this[this.findLastIndex(isIt)];
}

/** Adds the missing functions. Like built-in ones they do not show up in loops. */
function complete(owner: object, functions: Record<string, unknown>) {
  for (const [name, value] of Object.entries(functions)) {
    if (!(name in owner)) Object.defineProperty(owner, name, { value, writable: true, configurable: true });
  }
}

complete(Array.prototype, { at, findLast, findLastIndex });
complete(String.prototype, { at });
const { hasOwnProperty: owns } = Object.prototype;
complete(Object, { hasOwn: (owner: object, name: PropertyKey) => owns.call(owner, name) });

export {};
