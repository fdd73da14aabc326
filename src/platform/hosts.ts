import { readStage } from '../engine/readStage';
import type { ImagePicture } from '../engine/visual';
import type { PlatformName } from './profile';
import type { sockets } from './sockets';
import { browserStore, memoryStore, storeIn, type TextStore } from './stores';
import type { UpdateHost } from './updates';
import { browserRequest, type WebRequest } from './web';

/**
 * The app around the client on a phone: static methods of its classes, its files, and what the screen shows.
 */
export interface NativeHost {
  /** Android wants the signature of the method; iOS has none and ignores it. */
  call(className: string, method: string, signature: string, args: readonly unknown[]): unknown;
  /** Folder in which the app may write; ends with "/". */
  readonly writablePath: string;
  fileExists(path: string): boolean;
  readFile(path: string): Uint8Array<ArrayBuffer>;
  makeFolder(path: string): void;
  removeFile(path: string): void;
  /** The picture in a file, or null when it can't be read. */
  loadPicture(path: string): Promise<ImagePicture | null>;
  /** Writes a picture file. The pixels have four bytes each and begin at the upper left. */
  savePicture(path: string, pixels: Uint8Array, width: number, height: number): boolean;
  /** Ends the app. A page without one closes itself, where the browser lets it. */
  end(): void;
}

/**
 * The messenger's runtime around the mini game. Everything else that the client uses, the mini game's start
 * provides as browsers have it: canvas, pictures, sound, `TextDecoder`, `crypto`.
 */
export interface MiniGame {
  readonly store: TextStore;
  /** In the runtime's own pixels. */
  readonly screen: { readonly width: number; readonly height: number };
  showModal(dialog: { title: string; content: string; showCancel: boolean }): void;
  shareMessage(card: { title: string; query: string; imageUrl: string }): void;
  /** Lets the user share from the menu too; `card` is asked each time. */
  offerShare(card: () => { title: string; imageUrl: string }): void;
  /**
   * A code with which a server learns who the user is. It is good for one request; empty when there is none.
   */
  logonCode(): Promise<string>;
  /**
   * Lays a picture over the stage that asks the user, when tapped, to show who they are;
   * null when they refuse.
   */
  createUserInfoButton(
    picture: string,
    box: Box,
    onTap: (user: UserProof | null) => void,
  ): { destroy(): void };
  /** Sells gold by the messenger's payment. Returns null once it is paid, else the reason. */
  requestPayment(payment: VirtualPayment): Promise<null | { message: string; code: number }>;
  /** Opens the talk with support and returns whether it is open. The player can send the card there. */
  openSupport(card?: { from: string; title: string; imageUrl: string }): Promise<boolean>;
  /** The parameters of the link that opened the game. */
  launchQuery(): LinkQuery;
  /** Calls the handler each time the game comes to the front, which another link may have done. */
  onShow(handler: ShowHandler): void;
  offShow(handler: ShowHandler): void;
  /** Fetches a part of the code that the start of the game leaves out. */
  loadScripts(name: string): Promise<void>;
  /** Opens another mini program and returns whether the user has gone there. */
  openProgram(program: { appId: string; path: string; env: string }): Promise<boolean>;
  /** Saves that part of the screen to the user's album. */
  saveScreen(box: Box): Promise<boolean>;
  showToast(text: string, milliseconds: number): void;
  /** Shows an advert, or nothing when there is none. */
  showAdvert(unit: string): void;
  /** Shows a film and gives whether it was seen to its end; without a word it was. Fails when there is none to show. */
  showFilm(unit: string): Promise<boolean | undefined>;
  /** True on phones where nothing may be sold inside the messenger. */
  readonly isOnApple?: boolean;
}

interface Box {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** What the messenger's payment wants to know. */
interface VirtualPayment {
  mode: 'game';
  env: number;
  /** The game's name as a seller. */
  offerId: string;
  currencyType: string;
  platform: string;
  zoneId: string;
  buyQuantity: number;
}

/** Empty without a link. */
export type LinkQuery = Readonly<Record<string, string | undefined>>;
export type ShowHandler = (shown: { query?: LinkQuery }) => void;

/** The user's data, encrypted: only the messenger's servers can read it. */
export interface UserProof {
  encryptedData: string;
  iv: string;
}

const noApp: NativeHost = {
  call: () => undefined,
  writablePath: '',
  fileExists: () => false,
  readFile: () => new Uint8Array(),
  makeFolder() {},
  removeFile() {},
  loadPicture: async () => null,
  savePicture: () => false,
  end: () => globalThis.close?.(),
};

const noMessenger: MiniGame = {
  store: memoryStore(),
  screen: { width: 0, height: 0 },
  showModal() {},
  shareMessage() {},
  offerShare() {},
  logonCode: async () => '',
  createUserInfoButton: () => ({ destroy() {} }),
  requestPayment: async () => ({ message: '', code: -1 }),
  openSupport: async () => false,
  launchQuery: () => ({}),
  onShow() {},
  offShow() {},
  loadScripts: async () => {},
  openProgram: async () => false,
  saveScreen: async () => false,
  showToast() {},
  showAdvert() {},
  showFilm: () => Promise.reject(new Error('no films here')),
};

/**
 * What an app or the messenger puts on the page as `gameHost`, before the client starts. `docs/hosts.md` says what each
 * of them offers and is told.
 */
export interface GameHost {
  platform: Exclude<PlatformName, 'browser'>;
  native?: NativeHost;
  updates?: UpdateHost;
  miniGame?: MiniGame;
  openTask?: typeof sockets.openTask;
  request?: WebRequest;
  store?: TextStore;
}

declare global {
  var gameHost: GameHost | undefined;
}

/** The hosts around the client. The start sets those that exist; tests set stand-ins. */
export const hosts = {
  native: noApp,
  miniGame: noMessenger,
  store: browserStore('localStorage'),
  /** What only this tab remembers, also when it loads anew. */
  tab: browserStore('sessionStorage'),
  /** Sends every web request. The mini game has no `fetch`: its start sets the messenger's own. */
  request: browserRequest,
  /** Only the Android app renews its own files. */
  updates: null as UpdateHost | null,
  readPixels: readStage,
};

/** From now on remembers everything in a folder, apart from what others keep at the same address. */
export function rememberIn(folder: string) {
  const nameOf = (name: string) => `${folder}/${name}`;
  hosts.store = storeIn(hosts.store, nameOf);
  hosts.tab = storeIn(hosts.tab, nameOf);
}
