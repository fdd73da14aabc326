import type { Rect } from '../engine';
import { hosts, type NativeHost } from './hosts';
import { type PlatformName, runOn } from './profile';
import { memoryStore } from './stores';
import { browserRequest, type WebAnswer, type WebRequest } from './web';

type Answer = (...args: never[]) => unknown;

/** Runs the client on another platform, with empty stores and a host that notes calls and plays answers. */
export function pretend(platform: PlatformName, answers: Record<string, Answer> = {}) {
  const calls: [method: string, ...args: unknown[]][] = [];
  const files = new Map<string, Uint8Array>();
  const note =
    (method: string) =>
    (...args: readonly unknown[]) => {
      calls.push([method, ...args]);
      return answers[method]?.(...(args as never[]));
    };
  const native: NativeHost = {
    call: (_className, method, _signature, args) => note(method)(...args),
    writablePath: '/app/',
    fileExists: (path) => files.has(path),
    readFile: (path) => new Uint8Array(files.get(path) ?? []),
    makeFolder() {},
    removeFile: (path) => files.delete(path),
    loadPicture: async (path) => (files.has(path) ? { name: path, width: 1, height: 1, image: null! } : null),
    savePicture: (path, pixels) => !!files.set(path, pixels),
    end: note('end'),
  };
  const miniGame = {
    ...hosts.miniGame,
    store: memoryStore(),
    showModal: note('showModal'),
    shareMessage: note('shareMessage'),
    offerShare: note('offerShare'),
    openSupport: async (...args: unknown[]) => note('openSupport')(...args) === true,
    openProgram: async (...args: unknown[]) => note('openProgram')(...args) === true,
    showToast: note('showToast'),
    showAdvert: note('showAdvert'),
    showFilm: async (...args: unknown[]) => note('showFilm')(...args) === true,
  };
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
    readPixels: ({ width, height }: Rect) => Uint8Array.from({ length: width * height * 4 }, (_, i) => i),
    request: platform === 'minigame' ? request : browserRequest,
  });
  return { calls, files, methods: () => calls.map(([method]) => method) };
}
