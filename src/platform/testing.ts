/*
 * Replaces the hosts around the client for tests. `pretend` builds one noting function, which
 * records a call and then plays the answer listed under the method's name, and makes the
 * messenger, the native host and the mini game's requests from it. The results are written into
 * the shared `hosts` object, so they stay until something else is put there.
 */
import type { Rect } from '../engine';
import { hosts, type NativeHost } from './hosts';
import { type PlatformName, runOn } from './profile';
import { memoryStore } from './stores';
import { browserRequest, type WebAnswer, type WebRequest } from './web';

type Answer = (...args: never[]) => unknown;

type Note = (method: string) => (...args: readonly unknown[]) => unknown;

/** A messenger that notes what it is asked. It uses nothing around it, so that it can run on a page, too. */
export function messenger(note: Note) {
  // Only an answer of exactly true counts as agreement; a method without an answer resolves to
  // false.
  const agrees =
    (method: string) =>
    async (...args: unknown[]) =>
      note(method)(...args) === true;
  return {
    showModal: note('showModal'),
    shareMessage: note('shareMessage'),
    offerShare: note('offerShare'),
    openSupport: agrees('openSupport'),
    openProgram: agrees('openProgram'),
    showToast: note('showToast'),
    showAdvert: note('showAdvert'),
    showFilm: agrees('showFilm'),
  };
}

/** Runs the client on another platform, with empty stores and a host that notes calls and plays answers. */
export function pretend(platform: PlatformName, answers: Record<string, Answer> = {}) {
  const calls: [method: string, ...args: unknown[]][] = [];
  const files = new Map<string, Uint8Array>();
  // The answer is looked up at the time of the call, so a test can change `answers` in between.
  const note: Note =
    (method) =>
    (...args) => {
      calls.push([method, ...args]);
      return answers[method]?.(...(args as never[]));
    };
  // Work with files goes to the map and is not noted; a test sees it in `files`. Calls of the host
  // are noted by method alone: `call('A', 'b', 'c', [1, 2])` becomes `['b', 1, 2]`.
  const native: NativeHost = {
    call: (_className, method, _signature, args) => note(method)(...args),
    writablePath: '/app/',
    fileExists: (path) => files.has(path),
    // Gives a copy, so that changes by the reader do not reach the kept file. A missing file reads
    // as empty.
    readFile: (path) => new Uint8Array(files.get(path) ?? []),
    makeFolder() {},
    removeFile: (path) => files.delete(path),
    loadPicture: async (path) => (files.has(path) ? { name: path, width: 1, height: 1, image: null! } : null),
    savePicture: (path, pixels) => !!files.set(path, pixels),
    end: note('end'),
  };
  const miniGame = { ...hosts.miniGame, store: memoryStore(), ...messenger(note) };
  const request: WebRequest = async (address, question) => {
    const answer = note('request')(address, question);
    if (!answer) throw new Error('Nobody answers');
    return answer as WebAnswer;
  };
  runOn(platform);
  Object.assign(hosts, {
    native,
    miniGame,
    store: memoryStore(),
    tab: memoryStore(),
    // Bytes count up from 0, so the order of rows can be seen: one pixel by two gives 0 to 7, and
    // `filpYImage` makes 4 to 7, 0 to 3 of it. After 255 they begin at 0 again.
    readPixels: ({ width, height }: Rect) => Uint8Array.from({ length: width * height * 4 }, (_, i) => i),
    request: platform === 'minigame' ? request : browserRequest,
  });
  return { calls, files, methods: () => calls.map(([method]) => method) };
}
