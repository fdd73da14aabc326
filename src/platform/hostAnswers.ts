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
 * Has the messenger's methods keep their word, whoever wrote them: promises that need no user end in time, and a method
 * that throws does what `spare` does in its place, so that the client goes on.
 */
export function holdToWord(messenger: object, spare: MiniGame) {
  const methods = messenger as Record<string, unknown>;
  for (const [name, instead] of Object.entries(spare)) {
    const method = methods[name];
    if (typeof method !== 'function') continue;
    const limit = promises[name];
    methods[name] = (...args: unknown[]) => {
      const ask = () => method.apply(messenger, args);
      if (limit !== undefined) return answerOf(ask, limit);
      try {
        return ask();
      } catch (error) {
        reportError(error);
        return instead(...args);
      }
    };
  }
}

/** The host's way to ask a web server, which gives up as browsers do. */
export const patient =
  (request: WebRequest): WebRequest =>
  (address, question) =>
    answerOf(() => request(address, question), question?.patience ?? PATIENCE);
