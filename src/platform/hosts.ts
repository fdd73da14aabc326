import { readStage } from '../engine/readStage';
import type { ImagePicture } from '../engine/visual';
import type { PlatformName } from './profile';
import type { sockets } from './sockets';
import { browserStore, memoryStore, type TextStore } from './stores';
import type { UpdateHost } from './updates';
import { browserRequest, type WebRequest } from './web';

/** The app around the client on a phone: static methods of its classes, its files, and what the screen shows. */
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
}

/**
 * The messenger's runtime around the mini game. What the client uses besides, its start brings as browsers have it:
 * canvas, pictures, sound, `TextDecoder`, `crypto`.
 */
export interface MiniGame {
  readonly store: TextStore;
  /** In the runtime's own pixels. */
  readonly screen: { readonly width: number; readonly height: number };
  showModal(dialog: { title: string; content: string; showCancel: boolean }): void;
  shareMessage(card: { title: string; query: string; imageUrl: string }): void;
  /** Lets the user share from the menu too; `card` is asked each time. */
  offerShare(card: () => { title: string; imageUrl: string }): void;
  /** With it a server learns who uses the messenger. Good for one question; empty when there is none. */
  logonCode(): Promise<string>;
  /** A picture over the stage that asks the user, when tapped, to show who they are; null is a no. */
  createUserInfoButton(
    picture: string,
    box: Box,
    onTap: (user: UserProof | null) => void,
  ): { destroy(): void };
  /** Sells gold by the messenger's own payment; null once it is paid, else why not. */
  requestPayment(payment: VirtualPayment): Promise<null | { message: string; code: number }>;
  /** Gives whether the talk is open; with a card, the player can send that into it. */
  openSupport(card?: { from: string; title: string; imageUrl: string }): Promise<boolean>;
  /** What the link says that opened the game. */
  launchQuery(): LinkQuery;
  /** Told each time when the game comes to the front, maybe by another link. */
  onShow(handler: ShowHandler): void;
  offShow(handler: ShowHandler): void;
  /** Fetches a part of the code that the start of the game leaves out. */
  loadScripts(name: string): Promise<void>;
  /** Gives whether the user is in the other program now. */
  openProgram(program: { appId: string; path: string; env: string }): Promise<boolean>;
  /** Saves that part of the screen to the user's album. */
  saveScreen(box: Box): Promise<boolean>;
  showToast(text: string, milliseconds: number): void;
  /** Shows an advert between two things. Nobody minds when there is none. */
  showAdvert(unit: string): void;
  /** Shows a film and gives whether it was seen to its end. Fails when there is none to show. */
  showFilm(unit: string): Promise<boolean>;
  /** On such phones nothing may be sold inside the messenger. */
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

/** What only the messenger's servers can read. */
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

/** What is around the client. Its start puts in what is there, tests put stand-ins. */
export const hosts = {
  native: noApp,
  miniGame: noMessenger,
  store: browserStore(),
  /** Every web request goes this way. The mini game knows no `fetch`: its start puts in the messenger's own. */
  request: browserRequest,
  /** Only the Android app renews its own files. */
  updates: null as UpdateHost | null,
  readPixels: readStage,
};
