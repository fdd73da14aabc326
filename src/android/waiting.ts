import type { structCallback } from '../platform/structCallback';

/** Who waits for an answer of the host, by what was asked. The latest to ask gets it. */
export const waiting = {
  dialog: null,
  battery: null,
  payment: null,
  photo: null,
  messenger: null,
  logon: null,
  recording: null,
  upload: null,
  download: null,
} as Record<Question, Holder>;

/** Who waits for which file: several may be on their way, and the answers name them. */
export const downloads = new Map<string, Holder>();

export type Question =
  'dialog' | 'battery' | 'payment' | 'photo' | 'messenger' | 'logon' | 'recording' | 'upload' | 'download';
export type Holder = structCallback | null;

/** Who hears of each open socket, by its number. */
export const socketHolders = new Map<number, structCallback>();

/** Where the host's package lies, as it says itself, and the edition's mini program. */
export const appPackage = { path: '', miniProgramId: '' };
