import { reportError } from '../engine/alive';
import type { MiniGame } from './hosts';
import { PATIENCE, type WebRequest } from './web';

/** What waits for the user may take any time. */
const ANY_TIME = 0;
/** Milliseconds in which the messenger has to keep its promises, by method. */
const promises: Partial<Record<string, number>> = {
  logonCode: 10_000,
  loadScripts: 60_000,
  requestPayment: ANY_TIME,
  openSupport: ANY_TIME,
  openProgram: ANY_TIME,
  saveScreen: ANY_TIME,
  showFilm: ANY_TIME,
} satisfies Partial<Record<keyof MiniGame, number>>;

/** Asks a host. Fails when it throws, promises nothing good, or is silent for too long. */
async function answerOf<T>(ask: () => T | Promise<T>, milliseconds: number) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const silence = new Promise<never>((_, fail) => {
    if (milliseconds !== ANY_TIME)
      timer = setTimeout(() => fail(new Error('The host is silent')), milliseconds);
  });
  try {
    return await Promise.race([ask(), silence]);
  } finally {
    clearTimeout(timer);
  }
}

/**
 * The messenger as the client can rely on it, whoever wrote it: promises that need no user end in time, and `spare` does
 * what it lacks or throws at. The host's own object stays as it is; it may be closed to changes.
 */
export function reliable(host: Partial<MiniGame>, spare: MiniGame) {
  const names = [...Object.keys(spare), 'isOnApple'] as (keyof MiniGame)[];
  const members = names.map((name) => {
    const source = name in host ? host : spare;
    const isMethod = typeof source[name] === 'function';
    return [name, isMethod ? { value: methodOf(source, name, spare) } : { get: () => source[name] }];
  });
  return Object.defineProperties({}, Object.fromEntries(members)) as MiniGame;
}

function methodOf(source: Partial<MiniGame>, name: keyof MiniGame, spare: MiniGame) {
  const limit = promises[name];
  const call = (owner: object, args: unknown[]) => Reflect.apply(Reflect.get(owner, name), owner, args);
  return (...args: unknown[]) => {
    if (limit !== undefined) return answerOf(() => call(source, args), limit);
    try {
      return call(source, args);
    } catch (error) {
      reportError(error);
      return call(spare, args);
    }
  };
}

/** The host's way to ask a web server, which gives up as browsers do. The status may come as a text. */
export const patient =
  (request: WebRequest): WebRequest =>
  async (address, question) => {
    const { status, text } = await answerOf(() => request(address, question), question?.patience ?? PATIENCE);
    return { status: Number(status), text };
  };
